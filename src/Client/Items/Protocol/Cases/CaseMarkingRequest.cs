/// <summary>Lets an item count in a case.</summary>
/// <param name="item_uid">The item.</param>
/// <param name="targetIndex">The slot; -1 for any free one.</param>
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

/// <summary>Lets an item count no more.</summary>
public abstract class CaseUnMarkingRequest(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public sealed override void Body(Codec c) => c.I64(ref item_uid);
}
