public sealed class DefenseAllianceRankingRequestPacket(int defense_id, bool is_last_week) : RequestPacket
{
    public int defense_id = defense_id;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.I32(ref defense_id);
        c.Bool(ref is_last_week);
    }
}

public sealed class DefenseAllianceRankingResponsePacket : ResponsePacket
{
    public DefenseAllianceRanking[]? dataS = [];

    /// <summary>Converts the ranking of alliances to the format of a guild ranking, so that the same code can show it.</summary>
    public DefenseGuildRankingResponsePacket ConvertToGuild() => new() { dataS = [.. (dataS ?? []).Select(alliance => alliance.ConvertToGuild())] };

    public override void Body(Codec c) => c.List16(ref dataS, (c, ref item) => item.Body(c));
}
