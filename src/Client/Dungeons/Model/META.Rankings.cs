using static DungeonElement;

namespace GELM.Dungeon;

public static partial class META
{
    /// <summary>
    /// Sorts a ranking, best score first, and finds the player's position in it. Players without a score have no position.
    /// </summary>
    public static DungeonRankingInfo SortRanking(DungeonElement dungeonElement, DungeonRankingInfo ranking)
    {
        var scores = ranking.scoreInfos ?? [];
        DungeonRankingScoreInfo[] sorted = dungeonElement.isTimed ? [.. scores.OrderBy(row => row.score)] : [.. scores.OrderByDescending(row => row.score)];
        return ranking with { scoreInfos = sorted, myRank = ranking.topScore < 1 ? 0 : 1 + Array.FindIndex(sorted, row => IsOwn(dungeonElement.joinGroupType, row)) };
    }

    static bool IsOwn(JoinGroupType joinGroupType, DungeonRankingScoreInfo row) => joinGroupType switch
    {
        JoinGroupType.Single => row.leaderInfo.id == Own.playerNo,
        JoinGroupType.Party => row.memberInfos?.Any(member => member.id == Own.playerNo) ?? false,
        JoinGroupType.Guild => row.leaderInfo.id == Own.guildNo,
        JoinGroupType.Alliance => row.leaderInfo.id == Own.alliNo,
        _ => false,
    };
}
