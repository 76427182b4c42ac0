/// <summary>Appearance of a character: the body, the gear, and the costumes that cover the gear.</summary>
public abstract class ChrAvatarLook : ResponsePacket
{
    public int inSex_no, inFace_no, inHair_no, inHead_no, inTops_no, inBottoms_no, inBody_color_no, inHair_color_no;
    public int inRightweapon_no, inLeftweapon_no;
    public int avatarHead_no, avatarTops_no, avatarBottoms_no, avatarRightweapon_no, avatarLeftweapon_no;
    public int avatarAccessoryA_no, avatarAccessoryB_no, avatarAccessoryCapacity, avatarAccessoryC_no, avatarAccessoryD_no;
    public int avatarAccessoryE_no, avatarAccessoryF_no, avatarAccessoryG_no, avatarAccessoryH_no;

    /// <summary>
    /// Handles the part of the layout that both appearance packets share. The costumes come in
    /// optional blocks that are recognised only by whether data remains, so a later block can be
    /// present only if the earlier ones are. Fields of an absent block keep their value, which is 0
    /// in a new packet.
    /// </summary>
    protected void Look(Codec c)
    {
        c.I32(ref inSex_no);
        c.I32(ref inFace_no);
        c.I32(ref inHair_no);
        c.I32(ref inTops_no);
        c.I32(ref inBottoms_no);
        c.I32(ref inBody_color_no);
        c.I32(ref inHair_color_no);
        c.I32(ref inRightweapon_no);
        c.I32(ref inLeftweapon_no);
        // The head comes last here, after the weapons, although among the costumes below it stands
        // before them.
        c.I32(ref inHead_no);
        if (c.More())
        {
            c.I32(ref avatarTops_no);
            c.I32(ref avatarBottoms_no);
            c.I32(ref avatarHead_no);
            c.I32(ref avatarRightweapon_no);
        }
        // The left weapon is not in the same block as the right one, so a body can end between the
        // two.
        if (c.More())
        {
            c.I32(ref avatarLeftweapon_no);
            c.I32(ref avatarAccessoryA_no);
            c.I32(ref avatarAccessoryB_no);
        }
    }

    /// <summary>
    /// Separate from Look, which has to run first, because ChrAvatarResponsePacket has the rest of
    /// its seat number between the two.
    /// </summary>
    protected void LaterAccessories(Codec c)
    {
        if (!c.More())
            return;
        c.I32(ref avatarAccessoryCapacity);
        c.I32(ref avatarAccessoryC_no);
        c.I32(ref avatarAccessoryD_no);
    }
}
