/// <summary>A completed sale on the market.</summary>
public struct AuctionBidInfo
{
    public long transactionNo, productsNo;
    public int itemNo, itemCount;
    public long price;
    public int sellerPlayerNo, buyerPlayerNo;

    /// <summary>
    /// UserMarketTransactionRespons calls this for each sale in its list, so the order and widths
    /// here fix the layout of every entry.
    /// </summary>
    internal void Body(Codec c)
    {
        c.I64(ref transactionNo);
        c.I64(ref productsNo);
        c.I32(ref itemNo);
        c.I32(ref itemCount);
        c.I64(ref price);
        c.I32(ref sellerPlayerNo);
        c.I32(ref buyerPlayerNo);
    }
}
