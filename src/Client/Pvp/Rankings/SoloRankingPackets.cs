using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests a ranking, either for the current period or for the previous one.</summary>
public abstract class RankingRequestPacket(int rankingId, bool isLast) : RequestPacket
{
    public int rankingId = rankingId;
    public bool isLast = isLast;

    public sealed override void Body(Codec c)
    {
        c.I32(ref rankingId);
        c.Bool(ref isLast);
    }
}

public sealed class SoloRankingV2RankInfoRequestPacket(int rankingId, bool isLast) : RankingRequestPacket(rankingId, isLast);

/// <summary>Characters in a ranking, and the position of the player's own character.</summary>
public sealed class SoloRankingV2RankInfoResponsePacket : ResponsePacket
{
    public SoloRankingInfo myRank;
    public SoloRankingInfo[]? rankS = [];

    public override void Body(Codec c)
    {
        Fields(c, ref myRank);
        c.List32(ref rankS, Fields);
    }

    static void Fields(Codec c, ref SoloRankingInfo info)
    {
        c.I32(ref info.character_no);
        c.I32(ref info.rank);
        c.I64(ref info.score);
    }
}

/// <summary>A character in a ranking. Position 0 means that it is not ranked.</summary>
public struct SoloRankingInfo
{
    public int rank, character_no;
    public long score;
}

public sealed class SoloRankingV2ScoreInfoRequestPacket(int rankingId, bool isLast) : RankingRequestPacket(rankingId, isLast);

public sealed class SoloRankingV2ScoreInfoResponsePacket : ScoreInfoResponsePacket;

public abstract class ScoreInfoResponsePacket : ResponsePacket
{
    public long score;

    public sealed override void Body(Codec c) => c.I64(ref score);
}

public sealed class SoloRankingV2ScoreRewardInfoRequestPacket(int rankingId, bool isLast)
    : RankingRequestPacket(rankingId, isLast);

/// <summary>Scores for which the player has already received the reward.</summary>
public sealed class SoloRankingV2ScoreRewardInfoResponsePacket : ResponsePacket
{
    public ScoreReward[]? rewardS = [];

    public struct ScoreReward
    {
        public int scoreRewardId;
        public bool isGained;
    }

    public override void Body(Codec c) => c.List32(ref rewardS, (c, ref reward) =>
    {
        c.I32(ref reward.scoreRewardId);
        c.Bool(ref reward.isGained);
    });
}

static class SoloRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<SoloRankingV2RankInfoRequestPacket, SoloRankingV2RankInfoResponsePacket>(PACKET_TYPE_SOLO_RANKING_V2_RANK_INFO);
        PacketRegistry.Add<SoloRankingV2ScoreInfoRequestPacket, SoloRankingV2ScoreInfoResponsePacket>(PACKET_TYPE_SOLO_RANKING_V2_SCORE_INFO);
        PacketRegistry.Add<SoloRankingV2ScoreRewardInfoRequestPacket, SoloRankingV2ScoreRewardInfoResponsePacket>(
            PACKET_TYPE_SOLO_RANKING_V2_SCORE_REWARD_INFO);
        PacketRegistry.Add<GuildRankingRankInfoRequestPacket, GuildRankingRankInfoResponsePacket>(PACKET_TYPE_GUILD_RANKING_RANK_INFO);
        PacketRegistry.Add<GuildRankingScoreInfoRequestPacket, GuildRankingScoreInfoResponsePacket>(PACKET_TYPE_GUILD_RANKING_SCORE_INFO);
    }
}
