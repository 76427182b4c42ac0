public sealed class GetCharacterProfileRequest(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class GetCharacterProfileRespons : ResponsePacket
{
    /// <summary>Public profile of a character.</summary>
    public struct CharacterProfileInfo
    {
        public int character_no;
        public string? character_name;
        public int guild_no;
        public string? guild_name;
        public int guild_level, guild_leader_no;
        public int level, job_no, job_level;
        public string? message;
        public int alli_no, reincarnationCount;

        /// <summary>Whether other players may see the character's combat power.</summary>
        public bool release_enabled;
        public int inspection_index;
        public long create_date;

        /// <summary>Folder of the character's profile picture on the picture server.</summary>
        public string? cdn_dir;
        public bool is_login;
        public int chanel_no;
        public DateTime login_date;

        /// <summary>1 if the character is on auto-play, otherwise 0.</summary>
        public byte autohunt_flag;
        public DateTime guild_join_date;
        public float equipRank;
        public int equipElementType, solo_ranking_trophy_id;
    }

    public CharacterProfileInfo info;

    public override void Body(Codec c)
    {
        c.I32(ref info.character_no);
        c.Str8(ref info.character_name);
        c.U8(ref info.job_no);
        c.I16(ref info.level);
        c.I16(ref info.job_level);
        c.I32(ref info.guild_no);
        c.Str8(ref info.guild_name);
        c.I16(ref info.guild_level);
        c.I32(ref info.guild_leader_no);
        c.Str16(ref info.message);
        c.I32(ref info.alli_no);
        if (c.More())
            c.I32(ref info.reincarnationCount);
        if (c.More())
        {
            c.Bool(ref info.release_enabled);
            c.I32(ref info.inspection_index);
        }
        if (c.More())
            c.I64(ref info.create_date);
        if (c.More())
            c.Str16(ref info.cdn_dir);
        if (c.More())
        {
            c.Bool(ref info.is_login);
            c.U8(ref info.chanel_no);
            c.UnixSeconds(ref info.login_date);
            c.U8(ref info.autohunt_flag);
        }
        if (c.More())
            c.UnixSeconds(ref info.guild_join_date);
        if (c.More())
            c.I32(ref info.job_no);
        if (c.More())
            c.F32(ref info.equipRank);
        if (c.More())
            c.I32(ref info.equipElementType);
        if (c.More())
            c.I32(ref info.solo_ranking_trophy_id);
    }
}
