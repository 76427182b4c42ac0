/// <summary>A character in the field changed its look.</summary>
public sealed class ChrAvatarResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public int inSex_no, inFace_no, inHair_no, inHead_no, inTops_no, inBottoms_no, inBody_color_no, inHair_color_no;
    public int inRightweapon_no, inLeftweapon_no;
    public int avatarHead_no, avatarTops_no, avatarBottoms_no, avatarRightweapon_no, avatarLeftweapon_no;
    public int avatarAccessoryA_no, avatarAccessoryB_no, avatarAccessoryCapacity, avatarAccessoryC_no, avatarAccessoryD_no;
    public int avatarAccessoryE_no, avatarAccessoryF_no, avatarAccessoryG_no, avatarAccessoryH_no;
    public bool isAccessoryE_available, isAccessoryF_available, isAccessoryG_available, isAccessoryH_available;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.I32(ref inSex_no);
        c.I32(ref inFace_no);
        c.I32(ref inHair_no);
        c.I32(ref inTops_no);
        c.I32(ref inBottoms_no);
        c.I32(ref inBody_color_no);
        c.I32(ref inHair_color_no);
        c.I32(ref inRightweapon_no);
        c.I32(ref inLeftweapon_no);
        c.I32(ref inHead_no);
        if (c.More())
        {
            c.I32(ref avatarTops_no);
            c.I32(ref avatarBottoms_no);
            c.I32(ref avatarHead_no);
            c.I32(ref avatarRightweapon_no);
        }
        if (c.More())
        {
            c.I32(ref avatarLeftweapon_no);
            c.I32(ref avatarAccessoryA_no);
            c.I32(ref avatarAccessoryB_no);
        }
        if (c.More())
            c.SeatNoHi(ref inSeatNumber);
        if (c.More())
        {
            c.I32(ref avatarAccessoryCapacity);
            c.I32(ref avatarAccessoryC_no);
            c.I32(ref avatarAccessoryD_no);
        }
        if (c.More())
        {
            c.Bool(ref isAccessoryE_available);
            c.I32(ref avatarAccessoryE_no);
            c.Bool(ref isAccessoryF_available);
            c.I32(ref avatarAccessoryF_no);
            c.Bool(ref isAccessoryG_available);
            c.I32(ref avatarAccessoryG_no);
            c.Bool(ref isAccessoryH_available);
            c.I32(ref avatarAccessoryH_no);
        }
    }
}
