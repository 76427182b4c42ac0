public sealed class GuildInspectionRankingListRequestPacket : EmptyRequestPacket;

/// <summary>Ranking of guilds by power.</summary>
public sealed class GuildInspectionRankingListResponsePacket : ResponsePacket
{
    public RankingData[]? rankingInfo = [];

    public struct RankingData
    {
        public int guildNo, rank;

        /// <summary>Name of the guild, in the field that other rankings use for a character.</summary>
        public string? characterName;
        public long inspection;
    }

    public override void Body(Codec c) => c.List32(ref rankingInfo, (c, ref guild) =>
    {
        c.I32(ref guild.guildNo);
        c.I32(ref guild.rank);
        c.Str16(ref guild.characterName);
        c.I64(ref guild.inspection);
    });
}
