/// <summary>Restores a deleted character in exchange for an item.</summary>
public sealed class DeleteChrResurrectionRequest(int characterNo, long itemUid) : RequestPacket
{
    public int characterNo = characterNo;
    public long itemUid = itemUid;

    public override void Body(Codec c)
    {
        c.I32(ref characterNo);
        c.I64(ref itemUid);
    }
}

public sealed class DeleteChrResurrectionResponse : ResultResponsePacket;
