using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The page with the rewards of a dungeon: a row for each grade, or for a range of places in the ranking.</summary>
public sealed class RewardContentView : FrameContentViewAbstract
{
    [Bound] RewardCell _rewardCellTemplate = null!;

    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public Text dungeonNameText { get; } = null!;
    [field: Bound] public Text lastPlaceText { get; } = null!;

    public static RewardContentView Create() => UIUtil.CreateUI<RewardContentView>("GELM/Dungeon/RewardContentView");

    public RewardCell AddCell()
    {
        noneText.Object.Active = false;
        return _rewardCellTemplate.AddCopy();
    }

    protected override void OnCreate() => noneText.Value = StringTable.GetStringTable(Common_Empty_Message);
}

/// <summary>Cell with the rewards for a grade, with the score that it needs, or for a range of places in the ranking.</summary>
public sealed class RewardCell : Component
{
    [Bound] Text _rankText = null!, _scoreText = null!, _rewardText = null!;

    public void UpdateContent(DungeonElement dungeonElement, DungeonClearRewardElement clearRewardElement)
    {
        _rankText.Value = clearRewardElement.rankName;
        // Converts times from seconds, as in the table, to milliseconds, as in scores.
        _scoreText.Value = META.ScoreText(dungeonElement, dungeonElement.isTimed ? 1000 * clearRewardElement.scoreThreshold : clearRewardElement.scoreThreshold);
        _rewardText.Value = string.Join('\n', Lines(clearRewardElement));
    }

    public void UpdateContent(TechnicalBattleRankingRewardElement.RankingReward rewardInfo)
    {
        _rankText.Value = StringTable.GetStringTable(Common_Rank_Show, GameNumberUtil.RangeNumberText(rewardInfo.minRank, rewardInfo.maxRank, isDigit: true, isShrink: false, isColor: false));
        _scoreText.Object.Active = false;
        _rewardText.Value = new ItemCountPair(rewardInfo.itemId, rewardInfo.itemCnt).ToString();
    }

    public void UpdateContent(DefenseRankingRewardElement rewardElement)
    {
        _rankText.Value = StringTable.GetStringTable(Common_Rank_Show,
            GameNumberUtil.RangeNumberText(rewardElement.reward_min_rank, rewardElement.reward_max_rank, isDigit: true, isShrink: false, isColor: false));
        _scoreText.Object.Active = false;
        _rewardText.Value = string.Join('\n', rewardElement.items.Select(thing => new ItemCountPair(thing.no, thing.count).ToString()).Where(text => text.Length > 0));
    }

    static IEnumerable<string> Lines(DungeonClearRewardElement reward)
    {
        if (reward.exp > 0)
            yield return reward.exp.ExpText().ExpPrefixed();
        if (reward.jexp > 0)
            yield return reward.jexp.JexpText().JexpPrefixed();
        foreach (var item in reward.itemInfos.Where(item => item.isValid))
            yield return item.ToString();
    }
}
