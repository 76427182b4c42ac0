namespace GELM.Dungeon;

/// <summary>Lists the rewards for places in a ranking.</summary>
public abstract class RankingRewardContentViewController : FrameContentViewControllerAbstract
{
    public RewardContentView contentView => field ??= Get<RewardContentView>()!;

    public virtual void UpdateContent(DungeonElement dungeonElement)
    {
        contentView.dungeonNameText.Value = META.FlatName(dungeonElement);
        contentView.lastPlaceText.Object.Active = true;
    }

    /// <summary>Rewards for places in the weekly ranking of a skill battle.</summary>
    public sealed class TechnicalController : RankingRewardContentViewController
    {
        public static TechnicalController Create() => RewardContentView.Create().GetOrAddComponent<TechnicalController>();

        public static TechnicalBattleRankingRewardElement? Find(DungeonElement dungeonElement) =>
            dungeonElement is TechnicalBattleElement ? GlobalResources.instance.technicalBattleRankingRewardData.Find(dungeonElement.id) : null;

        public override void UpdateContent(DungeonElement dungeonElement)
        {
            base.UpdateContent(dungeonElement);
            Show(Find(dungeonElement));
        }
    }

    /// <summary>Rewards for places in a single race.</summary>
    public sealed class BattleWayController : RankingRewardContentViewController
    {
        public static BattleWayController Create() => RewardContentView.Create().GetOrAddComponent<BattleWayController>();

        public static TechnicalBattleRankingRewardElement? Find(DungeonElement dungeonElement) =>
            dungeonElement is TechnicalBattleElement ? GlobalResources.instance.technicalBattleWayRankingRewardData.Find(dungeonElement.id) : null;

        public override void UpdateContent(DungeonElement dungeonElement)
        {
            base.UpdateContent(dungeonElement);
            Show(Find(dungeonElement));
        }
    }

    /// <summary>Rewards for places in the weekly ranking of a defence battle.</summary>
    public sealed class DefenseController : RankingRewardContentViewController
    {
        public static DefenseController Create() => RewardContentView.Create().GetOrAddComponent<DefenseController>();

        public static List<DefenseRankingRewardElement> Find(DungeonElement dungeonElement) =>
            dungeonElement is DefenseElement ? GlobalResources.instance.defenseRankingRewardData.Find(dungeonElement.id) : [];

        public override void UpdateContent(DungeonElement dungeonElement)
        {
            base.UpdateContent(dungeonElement);
            foreach (var reward in Find(dungeonElement))
                contentView.AddCell().UpdateContent(reward);
        }
    }

    void Show(TechnicalBattleRankingRewardElement? rewards)
    {
        foreach (var reward in (rewards?.rewardList ?? []).Where(reward => reward.isValid))
            contentView.AddCell().UpdateContent(reward);
    }
}
