public sealed class PvpTotalRankingRequest(PvpTotalRankingCorse corse, int touNo, int featureNo, bool is_last_week) : RequestPacket
{
    public PvpTotalRankingCorse corse = corse;
    public int touNo = touNo;
    public int featureNo = featureNo;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.U8(ref corse);
        c.I32(ref touNo);
        c.I32(ref featureNo);
        c.Bool(ref is_last_week);
    }
}

public sealed class PvpTotalRankingResponsePacket : ResponsePacket
{
    public PvpTotalRanking[]? infoS = [];
    public bool isExtraScore;

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref player) =>
        {
            c.I32(ref player.character_no);
            c.I32(ref player.pvp_point);
            c.U8(ref player.job_no);
            c.U16(ref player.level);
            c.Str8(ref player.name);
        });
        var hasRanks = true;
        c.Bool(ref hasRanks);
        if (hasRanks)
            c.Each(infoS, (c, ref player) => c.I32(ref player.rankingRank));
        c.Bool(ref isExtraScore);
        if (isExtraScore)
            c.Each(infoS, (c, ref player) =>
            {
                c.I32(ref player.killdeath_point);
                c.I64(ref player.sub_score);
            });
        if (c.More())
            c.Each(infoS, (c, ref player) => c.I32(ref player.job_no));
    }
}
