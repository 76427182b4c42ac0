/// <summary>Locks an item, so that it cannot be sold or thrown away, or unlocks it.</summary>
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
