/// <summary>Ways to pay for a draw.</summary>
public enum SpinType
{
    Gem, Ticket, Free,

    /// <summary>Paid with items of the game instead of coins.</summary>
    Game,
}

/// <summary>A draw that the player has chosen to make.</summary>
public sealed record GachaSpinData(SpinType type, GachaDetailInfo info, GachaSet set);
