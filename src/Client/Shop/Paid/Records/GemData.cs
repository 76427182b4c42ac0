/// <summary>Number of the account's coins and tickets, as last sent by the web server.</summary>
public sealed class GemData
{
    /// <summary>Number of all coins; number of free coins, which are included in the first value.</summary>
    public int gem, freeGem;
    public int ticket;

    public int paidGem => gem - freeGem;
}

/// <summary>Coins that would remain after a purchase; below 0 if the player has too few.</summary>
public readonly record struct AfterBuyGemResult(bool isEnough, int remainPaidGem, int remainFreeGem);
