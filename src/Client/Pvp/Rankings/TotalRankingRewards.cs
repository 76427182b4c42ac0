/// <summary>Table of the rewards for positions in a ranking.</summary>
public abstract class TotalRankingRankRewardData : DataParseRecordListAbstract<int, TotalRankingRankRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, TotalRankingRewards.ReadRanking, ReadElement, reward => reward.rankingId);

    public List<TotalRankingRankRewardElement> Find(int rankingId) => FindInternal(rankingId);
}

public sealed class SoloRankingRankRewardData : TotalRankingRankRewardData;
public sealed class GuildRankingRankRewardData : TotalRankingRankRewardData;

/// <summary>Table of the rewards for reaching a score in a ranking, regardless of the position.</summary>
public abstract class TotalRankingScoreRewardData : DataParseRecordListAbstract<int, TotalRankingScoreRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, TotalRankingRewards.ReadRanking, ReadElement, reward => reward.rankingId);

    public List<TotalRankingScoreRewardElement> Find(int rankingId) => FindInternal(rankingId);
}

public sealed class SoloRankingScoreRewardData : TotalRankingScoreRewardData;
public sealed class GuildRankingScoreRewardData : TotalRankingScoreRewardData;

public sealed class TotalRankingRankRewardElement : ITableRecord
{
    public int rankingId;
    public int minRank, maxRank;
    public int itemNo, itemNum;

    public bool isValid => itemNo > 0 && itemNum > 0;

    public void Fields(RecordCodec c)
    {
        c.Skip(4);
        c.I32(ref rankingId, TotalRankingRewards.RankingsOf(c.Table));
        c.I32(ref minRank);
        c.I32(ref maxRank);
        c.I32(ref itemNo, "Items");
        c.I32(ref itemNum);
    }
}

public sealed class TotalRankingScoreRewardElement : ITableRecord
{
    public int rankingId;
    public int rank, score;
    public int itemNo, itemNum;

    public bool isValid => itemNo > 0 && itemNum > 0;

    public void Fields(RecordCodec c)
    {
        c.Skip(4);
        c.I32(ref rankingId, TotalRankingRewards.RankingsOf(c.Table));
        c.I32(ref rank);
        c.I32(ref score);
        c.I32(ref itemNo, "Items");
        c.I32(ref itemNum);
    }
}

static class TotalRankingRewards
{
    internal static string RankingsOf(DataAbstract rewards) =>
        rewards is GuildRankingRankRewardData or GuildRankingScoreRewardData ? "GuildRanking" : "SoloRankingV2";

    // Each row begins with its own ID, followed by the ID of the ranking.
    internal static int ReadRanking(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }
}
