/// <summary>
/// Carries the jobs a character has had: an empty request, and a reply whose Body reads a counted
/// list and then up to two optional runs that fill further fields of the same entries.
/// </summary>
public sealed class JobStrageRequest : EmptyRequestPacket;

/// <summary>All jobs that the character has had so far.</summary>
public sealed class JobStrageRespons : ResponsePacket
{
    public JobStrageInfo[]? infoS = [];

    public struct JobStrageInfo
    {
        public int job_no;
        public int job_exp;
        public int master_skillitem_no;
        public bool is_skill_complete;
    }

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref info) =>
        {
            // Holds only 0 to 255; the 32-bit run at the end replaces it.
            c.U8(ref info.job_no);
            c.I32(ref info.job_exp);
            c.I32(ref info.master_skillitem_no);
        });
        if (c.More())
            c.Each(infoS, (c, ref info) => c.Bool(ref info.is_skill_complete));
        if (c.More())
            c.Each(infoS, (c, ref info) => c.I32(ref info.job_no));
    }
}
