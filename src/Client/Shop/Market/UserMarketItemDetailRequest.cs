/// <summary>
/// Requests all data of an item on the market. The response has the same form as for <see cref="ItemInfoRequestPacket"/>.
/// </summary>
public sealed class UserMarketItemDetailRequest(long itemUid, long productsNo = 0) : RequestPacket
{
    public long itemUid = itemUid, productsNo = productsNo;

    public override void Body(Codec c)
    {
        c.I64(ref itemUid);
        c.I64(ref productsNo);
    }
}
