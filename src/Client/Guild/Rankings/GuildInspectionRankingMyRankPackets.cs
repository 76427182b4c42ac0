public sealed class GuildInspectionRankingMyRankRequestPacket : EmptyRequestPacket;

public sealed class GuildInspectionRankingMyRankResponsePacket : ResponsePacket
{
    public int guildNo, rank;
    public string? guildName;
    public long inspection;

    public override void Body(Codec c)
    {
        c.I32(ref guildNo);
        c.I32(ref rank);
        c.Str16(ref guildName);
        c.I32(ref inspection);
    }
}
