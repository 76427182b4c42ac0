/// <summary>Changes the character's gender in exchange for an item.</summary>
public sealed class ChrGenderChangeRequestPacket(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public override void Body(Codec c) => c.I64(ref item_uid);
}

/// <summary>Result of a change of gender, with the face and hair of the new body.</summary>
public sealed class ChrGenderChangeResponse : ResponsePacket
{
    public ServerApiResult result;
    public byte gender, face_type;
    public short hair_type;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.U8(ref gender);
        c.U8(ref face_type);
        c.I16(ref hair_type);
    }
}
