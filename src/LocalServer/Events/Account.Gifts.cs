namespace LocalServer;

public sealed partial class Account
{
    /// <summary>The last day on which it got a gift.</summary>
    public DateOnly? LastGift;

    /// <summary>All gifts of the calendar so far, and those of days without a gap.</summary>
    public int Gifts, GiftsInRow;

    /// <summary>How many times it has been welcomed since its last gift.</summary>
    public int Welcomes;

    /// <summary>The last day of the season whose greeting it has had.</summary>
    public DateOnly? GreetedSeason;
}
