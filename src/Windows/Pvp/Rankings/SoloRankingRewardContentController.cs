using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the rewards for ranks or scores in a ranking.</summary>
public sealed class SoloRankingRewardContentController : FrameContentViewControllerAbstract
{
    public DungeonRankingRewardContent contentView => Object.Get<DungeonRankingRewardContent>()!;

    public static SoloRankingRewardContentController Create() => UIUtil.CreateUI<DungeonRankingRewardContent>("GELM/DungeonMenu/DungeonRankingRewardContentView")
        .Object.GetOrAdd<SoloRankingRewardContentController>();

    protected override void OnCreate()
    {
        contentView.rankText.Value = GetStringTable(CommonDungeonUI18);
        contentView.rewardText.Value = GetStringTable(CommonDungeonUI17);
        // Hides the reward for the creator of a room, which dungeons have but rankings do not.
        contentView.createrRewardArea.Active = false;
    }

    public void UpdateContent(TotalRankingElement ranking, bool isByScore)
    {
        var tables = GlobalResources.instance;
        contentView.dungeonNameText.Value = ranking.name;
        contentView.noneText.Value = GetStringTable(isByScore ? TechBattleMenuUI57 : TechBattleMenuUI36);
        var rows = 0;
        if (isByScore)
        {
            foreach (var reward in tables.GetTotalRankingScoreRewardData(ranking.isGuild).Find(ranking.id).Where(reward => reward.isValid))
                AddRow(TotalRankingData.GetAdjustScoreNotation(ranking, reward.score), reward.itemNo, reward.itemNum);
        }
        else
        {
            foreach (var reward in tables.GetTotalRankingRankRewardData(ranking.isGuild).Find(ranking.id).Where(reward => reward.isValid))
                AddRow(reward.minRank == reward.maxRank ? GetStringTable(ExPvUI53, reward.minRank) : GetStringTable(ExPvUI79, reward.minRank, reward.maxRank),
                    reward.itemNo, reward.itemNum);
        }
        contentView.noneText.Object.Active = rows == 0;
        contentView.lastPlaceText.Object.Active = !isByScore;

        void AddRow(string what, int itemNo, int count)
        {
            var row = UIUtil.CreateUI<DungeonRankingRewardCell>("GELM/DungeonMenu/DungeonRankingRewardCell", contentView.rewardListRoot);
            row.createrRewardArea.Active = false;
            row.rankText.Value = what;
            row.rewardText.Value = GetStringTable(ExPvUI80, tables.itemData.Find(itemNo)?.jpName ?? "", count);
            rows++;
        }
    }
}
