/// <summary>
/// Carries the purchase of one market offer: the request names the offer, its password and a
/// premiumUid, and the response returns the result, the money paid and the offer's number.
/// </summary>
public sealed class UserMarketBuyProductsRequest : RequestPacket
{
    public long productsNo;
    public string? password;
    public long premiumUid;

    public override void Body(Codec c)
    {
        c.I64(ref productsNo);
        c.Str16(ref password);
        c.I64(ref premiumUid);
    }
}

public sealed class UserMarketBuyProductsResponse : ResponsePacket
{
    public ServerApiResult result;
    public long payedMoney, productsNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I64(ref payedMoney);
        c.I64(ref productsNo);
    }
}
