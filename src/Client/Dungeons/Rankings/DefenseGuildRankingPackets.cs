public sealed class DefenseGuildRankingRequestPacket(int defense_id, bool is_last_week) : RequestPacket
{
    public int defense_id = defense_id;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.I32(ref defense_id);
        c.Bool(ref is_last_week);
    }
}

public sealed class DefenseGuildRankingResponsePacket : ResponsePacket
{
    public DefenseGuildRanking[]? dataS = [];

    public override void Body(Codec c) => c.List16(ref dataS, (c, ref item) => item.Body(c));
}
