using System.Collections;

namespace GELM.Dungeon;

// Rankings of a dungeon for this week and last week.
public abstract partial class DungeonData
{
    readonly Dictionary<(int dungeon, bool isLastWeek), DungeonRankingInfo> dungeonRankingInfos = [];

    public IEnumerator DungeonRanking(Action<DungeonRankingInfo>? dest, int dungeonId, bool isLastWeek, bool isForce)
    {
        var key = (dungeonId, isLastWeek);
        if (isForce || !dungeonRankingInfos.ContainsKey(key))
            yield return DungeonRankingInternal(ranking => dungeonRankingInfos[key] = ranking, dungeonId, isLastWeek, isForce);
        dest?.Invoke(dungeonRankingInfos.GetValueOrDefault(key, DungeonRankingInfo.empty));
    }

    public sealed partial class TechnicalData
    {
        readonly Dictionary<(int dungeon, bool isLastWeek), long> technicalBestScores = [];

        /// <summary>Passes the player's own best score to the callback; 0 for none.</summary>
        public IEnumerator TechnicalMyScore(Action<long>? dest, int dungeonId, bool isLastWeek, bool isForce)
        {
            if (isForce || !technicalBestScores.ContainsKey((dungeonId, isLastWeek)))
            {
                yield return Morvik.ServerAPI.TechnicalBestRanking(scores =>
                {
                    foreach (var score in scores)
                        technicalBestScores[(score.id, isLastWeek)] = dungeonData.Find(score.id) is { isTimed: true } ? score.min_score : score.max_score;
                    // The server only names battles in which the player has a score. The others need no further request either.
                    foreach (var battle in dungeonData.values)
                        technicalBestScores.TryAdd((battle.id, isLastWeek), 0);
                }, isLastWeek);
            }
            dest?.Invoke(technicalBestScores.GetValueOrDefault((dungeonId, isLastWeek)));
        }

        protected override IEnumerator DungeonRankingInternal(Action<DungeonRankingInfo> dest, int dungeonId, bool isLastWeek, bool isForce)
        {
            if (dungeonData.Find(dungeonId) is not { } dungeon)
            {
                dest(DungeonRankingInfo.empty);
                yield break;
            }
            DungeonRankingInfo? ranking = null;
            yield return Morvik.ServerAPI.TechnicalRanking(reply => ranking = reply, dungeonId, isLastWeek);
            var best = 0L;
            yield return TechnicalMyScore(score => best = score, dungeonId, isLastWeek, isForce);
            if (ranking is { } found)
                dest(META.SortRanking(dungeon, found with { topScore = best }));
        }
    }
}
