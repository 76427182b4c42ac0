/// <summary>Requests all applications to a guild; ID 0 is the player's own guild.</summary>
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

        /// <summary>Whether the entry is not an application but an offer to become guild master, or a request to merge guilds.</summary>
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
