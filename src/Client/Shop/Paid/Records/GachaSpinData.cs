/// <summary>Payment methods for a prize draw.</summary>
public enum SpinType
{
    Gem, Ticket, Free,

    /// <summary>The prize draw is paid with items of the game instead of coins.</summary>
    Game,
}

/// <summary>A prize draw that the player has chosen to make, with its payment method and number of draws.</summary>
public sealed record GachaSpinData(SpinType type, GachaDetailInfo info, GachaSet set);
