/// <summary>Requests the appearance of any character.</summary>
public sealed class CharacterLooksInfoRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

/// <summary>
/// Describes a look as plain item numbers. Fields that start with equip_ hold the gear and those
/// with avatar_ the costumes over it, slot by slot, so the same slot appears once in each set.
/// </summary>
public sealed class CharacterLooksInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int sex_no, face_no, hair_no, body_color_no, hair_color_no, equip_top_no, equip_bottom_no, equip_cap_no;
    public int equip_right_weapon_no, equip_left_weapon_no, equip_accessoryA_no, equip_accessoryB_no, equip_accessoryC_no;
    public int equip_accessoryD_no, avatar_top_no, avatar_bottom_no, avatar_cap_no, avatar_right_weapon_no;
    public int avatar_left_weapon_no, avatar_accessoryA_no, avatar_accessoryB_no, avatar_accessoryC_no, avatar_accessoryD_no;
    public int equip_accessoryE_no, equip_accessoryF_no, equip_accessoryG_no, equip_accessoryH_no, avatar_accessoryE_no;
    public int avatar_accessoryF_no, avatar_accessoryG_no, avatar_accessoryH_no;

    /// <summary>
    /// The calls define the layout, so their order must not change. Unlike ChrAvatarLook, nothing
    /// here is optional: no step asks whether more data follows.
    /// </summary>
    public override void Body(Codec c)
    {
        // Nothing branches on the result, so the numbers after it are processed even if it reports
        // a failure. Check it before using them.
        c.I32(ref result);
        c.I32(ref sex_no);
        c.I32(ref face_no);
        c.I32(ref hair_no);
        c.I32(ref body_color_no);
        c.I32(ref hair_color_no);
        c.I32(ref equip_top_no);
        c.I32(ref equip_bottom_no);
        c.I32(ref equip_cap_no);
        c.I32(ref equip_right_weapon_no);
        c.I32(ref equip_left_weapon_no);
        c.I32(ref equip_accessoryA_no);
        c.I32(ref equip_accessoryB_no);
        c.I32(ref equip_accessoryC_no);
        c.I32(ref equip_accessoryD_no);
        c.I32(ref avatar_top_no);
        c.I32(ref avatar_bottom_no);
        c.I32(ref avatar_cap_no);
        c.I32(ref avatar_right_weapon_no);
        c.I32(ref avatar_left_weapon_no);
        c.I32(ref avatar_accessoryA_no);
        c.I32(ref avatar_accessoryB_no);
        c.I32(ref avatar_accessoryC_no);
        c.I32(ref avatar_accessoryD_no);
        // Accessories E to H come after both complete sets instead of next to A to D. For example,
        // equip_accessoryD_no is the 14th number after the result, but equip_accessoryE_no is the
        // 24th.
        c.I32(ref equip_accessoryE_no);
        c.I32(ref equip_accessoryF_no);
        c.I32(ref equip_accessoryG_no);
        c.I32(ref equip_accessoryH_no);
        c.I32(ref avatar_accessoryE_no);
        c.I32(ref avatar_accessoryF_no);
        c.I32(ref avatar_accessoryG_no);
        c.I32(ref avatar_accessoryH_no);
    }
}
