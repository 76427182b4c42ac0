public sealed class GuildRankingRankInfoRequestPacket(int rankingId, bool isLast) : RankingRequestPacket(rankingId, isLast);

/// <summary>Guilds in a ranking, and the position of the player's guild.</summary>
public sealed class GuildRankingRankInfoResponsePacket : ResponsePacket
{
    public GuildRankingInfo myRank;
    public GuildRankingInfo[]? rankS = [];

    public override void Body(Codec c)
    {
        Fields(c, ref myRank);
        c.List32(ref rankS, Fields);
    }

    static void Fields(Codec c, ref GuildRankingInfo info)
    {
        c.I32(ref info.guild_no);
        c.I32(ref info.rank);
        c.I64(ref info.score);
    }
}

/// <summary>A guild in a ranking. Position 0 means that it is not ranked.</summary>
public struct GuildRankingInfo
{
    public int rank, guild_no;
    public long score;
}

public sealed class GuildRankingScoreInfoRequestPacket(int rankingId, bool isLast) : RankingRequestPacket(rankingId, isLast);

public sealed class GuildRankingScoreInfoResponsePacket : ScoreInfoResponsePacket;
