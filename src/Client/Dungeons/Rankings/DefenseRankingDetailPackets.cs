/// <summary>Requests the members of one group in the ranking of a defence battle.</summary>
public sealed class DefenseRankingDetailRequestPacket(int defense_id, bool is_last_week, int data_no) : RequestPacket
{
    public int defense_id = defense_id;
    public bool is_last_week = is_last_week;
    public int data_no = data_no;

    public override void Body(Codec c)
    {
        c.I32(ref defense_id);
        c.Bool(ref is_last_week);
        c.I32(ref data_no);
    }
}

public sealed class DefenseRankingDetailResponsePacket : ResponsePacket
{
    public DefenseRanking.CharaInfo[]? dataS = [];

    public override void Body(Codec c)
    {
        c.List16(ref dataS, (c, ref member) => member.Body(c));
        if (c.More())
            c.Each(dataS, (c, ref member) => c.I32(ref member.job_no));
    }
}
