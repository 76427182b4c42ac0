namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Last day on which the account got a daily gift.</summary>
    public DateOnly? LastGift;

    /// <summary>Number of all daily gifts so far, and of those on consecutive days.</summary>
    public int Gifts, GiftsInRow;

    /// <summary>Number of letters of welcome since the last gift.</summary>
    public int Welcomes;

    /// <summary>Last day of the season whose greeting the account has got.</summary>
    public DateOnly? GreetedSeason;
}
