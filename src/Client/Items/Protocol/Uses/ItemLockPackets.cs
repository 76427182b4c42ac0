/// <summary>Locks or unlocks an item. Locked items cannot be sold or thrown away.</summary>
public sealed class ItemLockRequest(long itemUid, bool locked) : RequestPacket
{
    public long item_uid = itemUid;
    public bool locked = locked;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.Bool(ref locked);
    }
}

public sealed class ItemLockResponse : ResultResponsePacket;
