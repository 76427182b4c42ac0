/// <summary>Puts an item into a case, where it has an effect. The item is only marked for the case, and stays in its storage.</summary>
/// <param name="item_uid">Unique ID of the item.</param>
/// <param name="targetIndex">Slot of the case; -1 for any free slot.</param>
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

/// <summary>Takes an item out of a case (a container whose items give the character bonuses). The item's bonus ends.</summary>
public abstract class CaseUnMarkingRequest(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public sealed override void Body(Codec c) => c.I64(ref item_uid);
}
