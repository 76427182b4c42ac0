public sealed class DefenseRankingRequestPacket(int defense_id, bool is_last_week) : RequestPacket
{
    public int defense_id = defense_id;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.I32(ref defense_id);
        c.Bool(ref is_last_week);
    }
}

public sealed class DefenseRankingResponsePacket : ResponsePacket
{
    public DefenseRanking[]? dataS = [];
    public bool isExistMyRankData;
    public DefenseRanking myRankData;
    public int bestScore;

    public override void Body(Codec c)
    {
        c.List16(ref dataS, (c, ref row) => row.Body(c));
        c.Bool(ref isExistMyRankData);
        myRankData.Body(c);
        c.I32(ref bestScore);
        if (!c.More())
            return;
        c.Each(dataS, (c, ref row) => c.I32(ref row.firstCharaInfo.job_no));
        c.I32(ref myRankData.firstCharaInfo.job_no);
    }
}
