public sealed class GuildInspectionRankingListRequestPacket : EmptyRequestPacket;

/// <summary>Ranking of guilds by combat power.</summary>
public sealed class GuildInspectionRankingListResponsePacket : ResponsePacket
{
    public RankingData[]? rankingInfo = [];

    public struct RankingData
    {
        public int guildNo, rank;

        /// <summary>Name of the guild. Other rankings use this value for a character's name.</summary>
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
