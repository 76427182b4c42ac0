/// <summary>Asks for all applications to a guild; 0 is the player's own one.</summary>
public sealed class GuildApplicationListRequest(int guild_no) : RequestPacket
{
    public int guild_no = guild_no;

    public override void Body(Codec c) => c.I32(ref guild_no);
}

public sealed class GuildApplicationListRespons : ResponsePacket
{
    public struct GuildApplicationInfo
    {
        public int charactor_no;
        public string? name;
        public int lv, job_no, job_lv;

        /// <summary>Mark entries that are no applications, but offers to become master or requests to merge.</summary>
        public bool master_trust, merge_req;
    }

    public GuildApplicationInfo[]? infoS = [];

    public override void Body(Codec c) => c.List8(ref infoS, (c, ref applicant) =>
    {
        c.I32(ref applicant.charactor_no);
        c.Str8(ref applicant.name);
        c.I16(ref applicant.lv);
        c.U8(ref applicant.job_no);
        c.I16(ref applicant.job_lv);
    });
}
