/// <summary>Requests the best scores of players (1), parties (2), guilds (3) or alliances (4).</summary>
public sealed class TechnicalBattleBestRankingListRequest(int course, bool is_last_week) : RequestPacket
{
    public int course = course;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.U8(ref course);
        c.Bool(ref is_last_week);
    }
}

public sealed class TechnicalBattleBestRankingListResponsePacket : ResponsePacket
{
    public TechnicalBattleBestRankingInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref info) =>
        {
            c.I32(ref info.id);
            c.I32(ref info.min.score_int);
            c.I32(ref info.max.score_int);
        });
        c.Each(infoS, (c, ref info) =>
        {
            c.I64(ref info.min.score_long);
            c.I64(ref info.max.score_long);
        });
    }
}
