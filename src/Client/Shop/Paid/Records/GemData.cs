/// <summary>Coins and tickets of the account, as last known to this device.</summary>
public sealed class GemData
{
    /// <summary>Number of all coins, and of free coins among them.</summary>
    public int gem, freeGem;
    public int ticket;

    public int paidGem => gem - freeGem;
}

/// <summary>Coins that would be left after a purchase; below 0 if it is too expensive.</summary>
public readonly record struct AfterBuyGemResult(bool isEnough, int remainPaidGem, int remainFreeGem);
