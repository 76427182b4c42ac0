/*
 * Fills a reward page, shared with dungeons, with the rewards of one contest. Create stores the
 * contest, OnCreate sets the fixed labels, and OnStart looks up the contest's reward table and has
 * AddRow build one row for each range of ranks that has something to give. The contest must be set
 * before OnStart runs, because both the period and the table ID are read from it.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the rewards for each rank in a contest.</summary>
public sealed class AvatarRankingRewardContentViewController : FrameContentViewControllerAbstract
{
    DungeonRankingRewardContent? _contentView;

    /// <summary>The contest whose rewards are shown.</summary>
    public AvatarNiceRankingTimeTableElement timeTalbeElement { get; set; } = null!;

    public DungeonRankingRewardContent contentView => _contentView ??= Object.Get<DungeonRankingRewardContent>()!;

    public static AvatarRankingRewardContentViewController Create(AvatarNiceRankingTimeTableElement period)
    {
        var page = UIUtil.CreateUI<DungeonRankingRewardContent>("GELM/DungeonMenu/DungeonRankingRewardContentView")
            .Object.GetOrAdd<AvatarRankingRewardContentViewController>();
        // OnStart reads this without a null check, so whoever adds the component without Create
        // has to set it too.
        page.timeTalbeElement = period;
        return page;
    }

    protected override void OnCreate()
    {
        contentView.noneText.Value = GetStringTable(TechBattleMenuUI36);
        contentView.rankText.Value = GetStringTable(CommonDungeonUI18);
        contentView.rewardText.Value = GetStringTable(CommonDungeonUI17);
        contentView.createrRewardText.Value = GetStringTable(CommonDungeonUI16);
        // Dungeons use the same page and also reward their creators. Contests have no such reward, so its area is hidden.
        contentView.createrRewardArea.Active = false;
    }

    protected override void OnStart()
    {
        contentView.dungeonNameText.Value = timeTalbeElement.PeriodText;
        var rewards = GlobalResources.instance.avatarNiceRankingRewardData.Find(timeTalbeElement.rankingRewardTableID);
        contentView.noneText.Object.Active = rewards.Count == 0;
        foreach (var reward in rewards)
            AddRow(reward);
    }

    void AddRow(AvatarNiceRankingRewardElement reward)
    {
        // Invalid items are dropped first, because the next step reads itemElement without a null
        // check.
        var lines = reward.items.Where(item => item.isValid).Select(item => GetStringTable(ExPvUI80, item.itemElement!.jpName, item.count)).ToList();
        // Coins are not part of the item list, so they get a line of their own, placed above the
        // items.
        if (reward.shopCoin > 0)
            lines.Insert(0, GetStringTable(ExPvUI80, GetStringTable(LoginBonusUI27), reward.shopCoin));
        // A range without coins or valid items gets no row, which would otherwise show a rank
        // beside an empty text.
        if (lines.Count == 0)
            return;
        var row = UIUtil.CreateUI<DungeonRankingRewardCell>("GELM/DungeonMenu/DungeonRankingRewardCell", contentView.rewardListRoot);
        row.createrRewardArea.Active = false;
        // A range such as 1 to 1 is written with a single number, one such as 4 to 10 with both
        // ends.
        row.rankText.Value = reward.reward_min_rank == reward.reward_max_rank
            ? GetStringTable(ExPvUI53, reward.reward_min_rank) : GetStringTable(ExPvUI79, reward.reward_min_rank, reward.reward_max_rank);
        row.rewardText.Value = string.Join('\n', lines);
    }
}
