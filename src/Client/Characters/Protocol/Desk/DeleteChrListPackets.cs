/// <summary>Requests the account's deleted characters.</summary>
public sealed class DeleteChrListRequest : EmptyRequestPacket;

/// <summary>Deleted characters that can be restored, with their appearances.</summary>
public sealed class DeleteChrListResponse : ResponsePacket
{
    /// <summary>
    /// Each is an int here but only one byte in the packet, so they range from 0 to 255.
    /// </summary>
    public int characterMax, characterEnableNum;
    public DeleteCharacterInfo[]? characterInfo = [];

    /// <summary>
    /// Derived from the array, so it cannot disagree with it; a null array counts as 0.
    /// </summary>
    public int characterNum => characterInfo?.Length ?? 0;

    /// <summary>
    /// A struct, so Look and Accessories take it by ref to write into the array element itself.
    /// </summary>
    public struct DeleteCharacterInfo
    {
        public int number;
        public string? name;
        public int level, feature_no, reincarnationCount;
        public int sex_no, face_no, hair_no, tops_no, bottoms_no, body_color_no, hair_color_no, rightweapon_no, leftweapon_no, head_no;
        public int avatarTops_no, avatarBottoms_no, avatarHead_no, avatarRightweapon_no, avatarLeftweapon_no;
        public int avatarAccessoryA_no, avatarAccessoryB_no, avatarAccessoryCapacity, avatarAccessoryC_no, avatarAccessoryD_no;
        /// <summary>
        /// Only the slots E to H have such a flag. They come in a block of their own, and if it is
        /// missing, the flags stay false and the numbers 0.
        /// </summary>
        public bool avatarAccessoryEAvailable, avatarAccessoryFAvailable, avatarAccessoryGAvailable, avatarAccessoryHAvailable;
        public int avatarAccessoryE_no, avatarAccessoryF_no, avatarAccessoryG_no, avatarAccessoryH_no;
    }

    /// <summary>
    /// List8 sets the number of characters, and the optional blocks after it run once for each of
    /// them without a count of their own. As the blocks are not labelled, the wider feature_no can
    /// only follow if the accessories were sent too.
    /// </summary>
    public override void Body(Codec c)
    {
        c.U8(ref characterMax);
        c.U8(ref characterEnableNum);
        c.List8(ref characterInfo, Look);
        if (c.More())
            c.Each(characterInfo, Accessories);
        if (c.More())
            c.Each(characterInfo, (c, ref character) => c.I32(ref character.feature_no));
    }

    /// <summary>
    /// The order is the layout of one entry, which differs from what the names suggest in one
    /// place: the accessory capacity sits between slots B and C.
    /// </summary>
    static void Look(Codec c, ref DeleteCharacterInfo character)
    {
        c.I32(ref character.number);
        c.Str8(ref character.name);
        // An int in the struct but 16 bits in the packet.
        c.I16(ref character.level);
        // Holds only values up to 255; the last block of Body replaces it with the full number.
        // For 300, only that block gives the right value.
        c.U8(ref character.feature_no);
        c.I32(ref character.reincarnationCount);
        c.I32(ref character.sex_no);
        c.I32(ref character.face_no);
        c.I32(ref character.hair_no);
        c.I32(ref character.tops_no);
        c.I32(ref character.bottoms_no);
        c.I32(ref character.body_color_no);
        c.I32(ref character.hair_color_no);
        c.I32(ref character.rightweapon_no);
        c.I32(ref character.leftweapon_no);
        c.I32(ref character.head_no);
        c.I32(ref character.avatarTops_no);
        c.I32(ref character.avatarBottoms_no);
        c.I32(ref character.avatarHead_no);
        c.I32(ref character.avatarRightweapon_no);
        c.I32(ref character.avatarLeftweapon_no);
        c.I32(ref character.avatarAccessoryA_no);
        c.I32(ref character.avatarAccessoryB_no);
        c.I32(ref character.avatarAccessoryCapacity);
        c.I32(ref character.avatarAccessoryC_no);
        c.I32(ref character.avatarAccessoryD_no);
    }

    /// <summary>
    /// Flag and number alternate for each slot, so a new slot needs both, in this order. The number
    /// is present even if the flag is false.
    /// </summary>
    static void Accessories(Codec c, ref DeleteCharacterInfo character)
    {
        c.Bool(ref character.avatarAccessoryEAvailable);
        c.I32(ref character.avatarAccessoryE_no);
        c.Bool(ref character.avatarAccessoryFAvailable);
        c.I32(ref character.avatarAccessoryF_no);
        c.Bool(ref character.avatarAccessoryGAvailable);
        c.I32(ref character.avatarAccessoryG_no);
        c.Bool(ref character.avatarAccessoryHAvailable);
        c.I32(ref character.avatarAccessoryH_no);
    }
}
