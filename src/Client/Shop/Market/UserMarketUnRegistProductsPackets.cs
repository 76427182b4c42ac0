/// <summary>Takes an offer back.</summary>
public sealed class UserMarketUnRegistProductsRequest(long productsNo) : RequestPacket
{
    public long productsNo = productsNo;

    public UserMarketUnRegistProductsRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_AUCTION_SALES_FINISH;

    public override void Body(Codec c) => c.I64(ref productsNo);
}

public sealed class UserMarketUnRegistProductsResponse : ResponsePacket
{
    public ServerApiResult result;
    public long gainMoney, productsNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I64(ref gainMoney);
        c.I64(ref productsNo);
    }
}
