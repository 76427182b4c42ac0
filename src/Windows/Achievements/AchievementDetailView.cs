using GELM.Quest;
using static StringTable.TableData;

namespace GELM.Achievement;

/// <summary>All about the chosen achievement. Its reward is taken here.</summary>
public sealed partial class AchievementDetailView : FactsViewAbstract
{
    [Bound] SceneObject _content = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _descArea = null!, _progressArea = null!, _forceClearArea = null!;
    [Bound] Text _descLabel = null!, _progressLabel = null!, _rewardLabel = null!, _forceClearLabel = null!;
    [Bound] SceneObject _progressContent = null!, _gauge = null!;
    [Bound] Image _progressGaugeImage = null!;
    [Bound] Text _descText = null!, _forceClearText = null!, _enableWeekText = null!, _deilyResetInfoText = null!;
    [Bound] Button _receiptButton = null!;
    [Bound] Text _receiptButtonText = null!;

    AchievementInfo? achievementInfo;

    // Raised when the player wants something done. The window does it.
    public GameEvent<AchievementInfo> onSelectReceiptEvent { get; } = new();
    public GameEvent<AchievementInfo, ItemElement> onSelectRewardDetailEvent { get; } = new();
    public GameEvent<AchievementInfo> onSelectOtherAchieveDetail { get; } = new();

    /// <summary>Takes the reward, when one waits.</summary>
    public Button? receiptButton => _receiptButton is { Object.ActiveInHierarchy: true, Interactable: true } ? _receiptButton : null;

    /// <summary>Shows an achievement, or nothing.</summary>
    public void UpdateContent(AchievementInfo? achievementInfo)
    {
        if (this.achievementInfo?.element != achievementInfo?.element)
            _scrollRect.VerticalNormalizedPosition = 1;
        this.achievementInfo = achievementInfo;
        _content.Active = achievementInfo is not null;
        if (achievementInfo is null)
            return;
        _titleText.Value = achievementInfo.element.name;
        Show(_descText, CreateDescText(achievementInfo.element));
        _descArea.Active = _descText.Object.Active;
        Fill(_progressArea, _progressContent, Progress(achievementInfo));
        _gauge.Active = achievementInfo.element.denominatorValue > 1 && !achievementInfo.isClear;
        _progressGaugeImage.FillAmount = (float)achievementInfo.progressRatio;
        Fill(Rewards(achievementInfo));
        ShowRules(achievementInfo.element);
        ShowReceipt(achievementInfo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (label, text) in new[]
        {
            (_descLabel, AchievementCategoryUI1), (_progressLabel, AchievementCategoryUI2),
            (_rewardLabel, AchievementCategoryUI3), (_forceClearLabel, AchievementCategoryUI37),
        })
            label.Value = StringTable.GetStringTable(text);
        _receiptButton.OnClick.Add(() => onSelectReceiptEvent.Raise(achievementInfo!));
    }

    void ShowRules(AchievementElement element)
    {
        var price = new ItemCountPair(element.forceClearItemNo, element.forceClearItemAmount);
        _forceClearArea.Active = element.rewardNeedCost && price.isValid;
        _forceClearText.Value = $"<color=yellow>{price}</color>";
        Show(_enableWeekText, element.week == AchievementElement.Week.None ? ""
            : StringTable.GetStringTable(AchievementCategoryUI40, Morvik.CommonUtil.GetWeekName((int)element.week)));
        Show(_deilyResetInfoText, element.isDailyReset ? StringTable.GetStringTable(AchievementCategoryUI28)
            : element.isWeeklyReset ? StringTable.GetStringTable(AchievementCategoryUI38)
            : element.isMonthlyReset ? StringTable.GetStringTable(AchievementCategoryUI39) : "");
    }

    void ShowReceipt(AchievementInfo info)
    {
        _receiptButton.Object.Active = info.isClear && hasRewards;
        _receiptButton.Interactable = info.hasGainWaitReward;
        _receiptButtonText.Value = StringTable.GetStringTable(info.hasGainWaitReward ? AchievementCategoryUI4 : AchievementResultUI5);
    }
}
