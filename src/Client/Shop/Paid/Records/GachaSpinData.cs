/// <summary>How a draw is paid.</summary>
public enum SpinType
{
    Gem, Ticket, Free,

    /// <summary>With things of the game.</summary>
    Game,
}

/// <summary>A draw that the player wants.</summary>
public sealed record GachaSpinData(SpinType type, GachaDetailInfo info, GachaSet set);
