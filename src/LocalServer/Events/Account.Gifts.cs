namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Last day on which the account received a daily gift.</summary>
    public DateOnly? LastGift;

    /// <summary>Number of all daily gifts so far, and number of those received on consecutive days.</summary>
    public int Gifts, GiftsInRow;

    /// <summary>Number of welcome-back letters since the last gift.</summary>
    public int Welcomes;

    /// <summary>Last day of the season whose greeting the account has received.</summary>
    public DateOnly? GreetedSeason;
}
