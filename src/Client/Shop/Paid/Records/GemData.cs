/// <summary>The coins and tickets of the account, as far as this device knows.</summary>
public sealed class GemData
{
    /// <summary>All coins, and those of them that were given.</summary>
    public int gem, freeGem;
    public int ticket;

    public int paidGem => gem - freeGem;
}

/// <summary>What a purchase would leave; less than nothing when it costs too much.</summary>
public readonly record struct AfterBuyGemResult(bool isEnough, int remainPaidGem, int remainFreeGem);
