/// <summary>
/// Requests and decodes the list of the account's characters. The request has no content. In the
/// response, List8 first builds the array with the basic data through Character, and later blocks
/// go over the same array again to add fields or replace narrow ones. These blocks are optional but
/// have no labels, so their order is fixed and one can be present only if all before it are.
/// </summary>
public sealed class ChrListRequestPacket : EmptyRequestPacket;

/// <summary>The characters of the account.</summary>
public sealed class ChrListResponsePacket : ResponsePacket
{
    public byte inChrMax, inChrNum;
    public LoginCharacterInfo[]? inCharaInfo = [];
    public int inLastLoginCharacterNo;
    public int charaCreateCount, charaCreateLimitCount;

    /// <summary>
    /// A struct, so the callbacks take it by ref; otherwise they would fill a copy instead of the
    /// array element.
    /// </summary>
    public struct LoginCharacterInfo
    {
        public int inCharaNo;
        public string? inCharaName;
        public byte inGender;
        public short inHairStyle;
        public byte inHairColor, inSkinColor;
        public int inJobNo;
        public byte inCountryNo;
        public short inLv;
        public int inFieldNo;
        public bool need_rename;
        public int reincarnationCount;
        public int wvw_clone_player_no;

        /// <summary>Name of the character's guild; empty for none.</summary>
        public string? guild_name;

        /// <summary>Whether the character is the only member of its guild. Deleting the character then dissolves the guild.</summary>
        public bool is_alone_in_guild;
    }

    public override void Body(Codec c)
    {
        c.U8(ref inChrMax);
        c.List8(ref inCharaInfo, Character);
        // Not a field of the packet on its own, but derived from the array.
        inChrNum = (byte)inCharaInfo.Length;
        c.I32(ref inLastLoginCharacterNo);
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) => c.I32(ref chara.inFieldNo));
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) => c.Bool(ref chara.need_rename));
        if (c.More())
            Clones(c, inCharaInfo);
        // Replaces the single byte from Character, which cannot hold styles above 255. The job
        // number is widened in the same way below.
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) => c.I16(ref chara.inHairStyle));
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) => c.I32(ref chara.reincarnationCount));
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) => c.I32(ref chara.inJobNo));
        if (c.More())
        {
            c.I32(ref charaCreateCount);
            c.I32(ref charaCreateLimitCount);
        }
        if (c.More())
            c.Each(inCharaInfo, (c, ref chara) =>
            {
                c.Str8(ref chara.guild_name);
                c.Bool(ref chara.is_alone_in_guild);
            });
    }

    static void Character(Codec c, ref LoginCharacterInfo chara)
    {
        c.I32(ref chara.inCharaNo);
        c.Str8(ref chara.inCharaName);
        c.U8(ref chara.inGender);
        c.U8(ref chara.inHairStyle);
        c.U8(ref chara.inHairColor);
        c.U8(ref chara.inSkinColor);
        c.U8(ref chara.inJobNo);
        c.U8(ref chara.inCountryNo);
        c.I16(ref chara.inLv);
    }

    static void Clones(Codec c, LoginCharacterInfo[] charas)
    {
        // Computed first so that the flag is right when the packet is written. When it is read,
        // Bool replaces the value, and the numbers follow only if it is true.
        var hasClones = Array.Exists(charas, chara => chara.wvw_clone_player_no != 0);
        c.Bool(ref hasClones);
        if (hasClones)
            c.Each(charas, (c, ref chara) => c.I32(ref chara.wvw_clone_player_no));
    }
}
