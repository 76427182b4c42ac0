/// <summary>A ranking in the format that windows show. It is the same for all types of dungeons.</summary>
public record struct DungeonRankingInfo
{
    public static readonly DungeonRankingInfo empty = new() { scoreInfos = [] };

    public DungeonRankingScoreInfo[]? scoreInfos;

    /// <summary>Position of the player in the ranking; 0 for none.</summary>
    public int myRank;
    public long topScore;
}

public record struct DungeonRankingScoreInfo(DungeonRankingScoreInfo.MemberInfo leaderInfo, DungeonRankingScoreInfo.MemberInfo[]? memberInfos, long score)
{
    /// <summary>A character, a guild or an alliance in the ranking.</summary>
    public record struct MemberInfo(int id, int jobNo, int level, string? name);
}
