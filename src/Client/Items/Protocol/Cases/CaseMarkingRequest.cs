/// <summary>Puts an item into a case, where it takes effect. The item is only marked, and stays in its storage.</summary>
/// <param name="item_uid">Unique number of the item.</param>
/// <param name="targetIndex">Slot of the case; -1 for any free one.</param>
public abstract class CaseMarkingRequest(long item_uid, int targetIndex) : RequestPacket
{
    public long item_uid = item_uid;
    public int targetIndex = targetIndex;

    public sealed override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref targetIndex);
    }
}

/// <summary>Takes an item out of a case, so that it has no effect any more.</summary>
public abstract class CaseUnMarkingRequest(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public sealed override void Body(Codec c) => c.I64(ref item_uid);
}
