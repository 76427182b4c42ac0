/// <summary>A ranking as the windows show it, whatever it is about.</summary>
public record struct DungeonRankingInfo
{
    public static readonly DungeonRankingInfo empty = new() { scoreInfos = [] };

    public DungeonRankingScoreInfo[]? scoreInfos;

    /// <summary>0 without one.</summary>
    public int myRank;
    public long topScore;
}

public record struct DungeonRankingScoreInfo(DungeonRankingScoreInfo.MemberInfo leaderInfo, DungeonRankingScoreInfo.MemberInfo[]? memberInfos, long score)
{
    /// <summary>A character, a guild or an alliance.</summary>
    public record struct MemberInfo(int id, int jobNo, int level, string? name);
}
