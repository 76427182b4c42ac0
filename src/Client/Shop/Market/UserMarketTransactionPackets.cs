/// <summary>Searches for completed sales on the market. A search condition with the value 0 matches all sales.</summary>
public sealed class UserMarketTransactionRequest : RequestPacket
{
    public int limit;
    public long startTransactionNo;
    public int targetItemNo;
    public int buyerPlayerNo, sellerPlayerNo;
    public long productsNo;

    public override void Body(Codec c)
    {
        c.U8(ref limit);
        c.I64(ref startTransactionNo);
        c.I32(ref targetItemNo);
        c.I32(ref buyerPlayerNo);
        c.I32(ref sellerPlayerNo);
        c.I64(ref productsNo);
    }
}

public sealed class UserMarketTransactionRespons : ResponsePacket
{
    /// <summary>Whether more sales were found than the response contains.</summary>
    public bool existRepeat;
    public AuctionBidInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.Bool(ref existRepeat);
        c.List8(ref infoS, (c, ref sale) => sale.Body(c));
    }
}
