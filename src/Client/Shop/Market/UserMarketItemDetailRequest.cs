/// <summary>Asks for all data of an item on the market. The response is that of <see cref="ItemInfoRequestPacket"/>.</summary>
public sealed class UserMarketItemDetailRequest(long itemUid, long productsNo = 0) : RequestPacket
{
    public long itemUid = itemUid, productsNo = productsNo;

    public override void Body(Codec c)
    {
        c.I64(ref itemUid);
        c.I64(ref productsNo);
    }
}
