/// <summary>
/// Changes the appearance of a character at a hairdresser. Parts that stay the same are sent as 0, but an unchanged face as -1.
/// </summary>
public sealed class HairSalonModifyRequest(ushort newHairType, byte hairColor, byte skinColor, short face, bool useMakeupStone) : RequestPacket
{
    public const int Unchanged = 0, UnchangedFace = -1;

    public byte hair_type = 1;
    public byte color_type = hairColor;
    public byte skin_color_type = skinColor;
    public short face_type = face;
    public bool use_makeup_stone = useMakeupStone;
    public ushort new_hair_type = newHairType;

    public override void Body(Codec c)
    {
        c.U8(ref hair_type);
        c.U8(ref color_type);
        c.U8(ref skin_color_type);
        c.I16(ref face_type);
        c.Bool(ref use_makeup_stone);
        c.U16(ref new_hair_type);
    }
}

public sealed class HairSalonModifyResponse : ResultResponsePacket;
