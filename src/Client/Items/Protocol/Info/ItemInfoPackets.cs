/// <summary>Requests all details of an individual item.</summary>
public sealed class ItemInfoRequestPacket(long uniqueNo) : RequestPacket
{
    public long outUniqueNo = uniqueNo;

    public override void Body(Codec c) => c.I64(ref outUniqueNo);
}

/// <summary>Details of an individual item. The format depends on the item's type.</summary>
public abstract class ItemInfoResponsePacket : ResponsePacket
{
    public long inUniqueNo;

    public override void Body(Codec c) => c.I64(ref inUniqueNo);
}

/// <summary>Details of an item that is neither equipment nor improved in any way.</summary>
public sealed class ItemInfoUnkownResponsePacket : ItemInfoResponsePacket
{
    public DateTime create_date;

    public override void Body(Codec c)
    {
        base.Body(c);
        if (c.More())
            c.LocalUnixMs(ref create_date);
    }
}

/// <summary>Details of a bead (soul gem).</summary>
public sealed class ItemInfoCustomizedResponsePacket : ItemInfoResponsePacket
{
    public int version = ItemPageResponsePacket.NewestLayout;
    public InventoryListResponsePacket.GrowSoulOrbData growSoulOrbData;
    public DateTime getDate;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref version);
        growSoulOrbData.Body(c, version);
        if (c.More())
            c.LocalUnixMs(ref getDate);
    }

    public void CopyInfo(ref InventoryListResponsePacket.Bag bag)
    {
        bag.itemUniqueNo = inUniqueNo;
        bag.growSoulOrbData = growSoulOrbData;
        bag.getDate = getDate;
    }

    public void SetInfo(InventoryListResponsePacket.Bag bag)
    {
        inUniqueNo = bag.itemUniqueNo;
        getDate = bag.getDate;
    }
}
