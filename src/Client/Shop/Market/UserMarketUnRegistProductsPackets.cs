/// <summary>Withdraws an offer from the market.</summary>
public sealed class UserMarketUnRegistProductsRequest(long productsNo) : RequestPacket
{
    public long productsNo = productsNo;

    public override void Body(Codec c) => c.I64(ref productsNo);
}

public sealed class UserMarketUnRegistProductsResponse : ResponsePacket
{
    public ServerApiResult result;
    public long gainMoney, productsNo;

    /// <summary>
    /// All three fields are passed to the codec whatever the result is, so a reply that reports a
    /// failure must also carry gainMoney and productsNo.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I64(ref gainMoney);
        c.I64(ref productsNo);
    }
}
