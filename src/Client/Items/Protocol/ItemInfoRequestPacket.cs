/// <summary>Asks for all that is known of a single item.</summary>
public sealed class ItemInfoRequestPacket(long uniqueNo) : RequestPacket
{
    public long outUniqueNo = uniqueNo;

    public ItemInfoRequestPacket() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_ITEMINFO;

    public override void Body(Codec c) => c.I64(ref outUniqueNo);
}

/// <summary>The answer, in the form of the item's kind.</summary>
public abstract class ItemInfoResponsePacket : ResponsePacket
{
    public long inUniqueNo;
    public DateTime getDate;

    public override void Body(Codec c) => c.I64(ref inUniqueNo);
}

/// <summary>Of an item that is neither equipment nor improved in any way.</summary>
public sealed class ItemInfoUnkownResponsePacket : ItemInfoResponsePacket
{
    public override void Body(Codec c)
    {
        base.Body(c);
        if (c.More())
            c.UnixMs(ref getDate);
    }
}

public sealed class ItemInfoCustomizedResponsePacket : ItemInfoResponsePacket
{
    const int Version = 18;

    public InventoryListResponsePacket.GrowSoulOrbData growSoulOrbData;

    public override void Body(Codec c)
    {
        base.Body(c);
        var version = Version;
        c.I32(ref version);
        growSoulOrbData.Body(c);
        if (c.More())
            c.UnixMs(ref getDate);
    }

    public void CopyInfo(ref InventoryListResponsePacket.Bag bag) =>
        (bag.itemUniqueNo, bag.growSoulOrbData, bag.getDate) = (inUniqueNo, growSoulOrbData, getDate);
}
