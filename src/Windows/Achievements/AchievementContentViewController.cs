using System.Collections;
using GELM.Quest;
using static StringTable.TableData;

namespace GELM.Achievement;

/// <summary>Fills the achievement window with the player's progress, and hands out rewards.</summary>
public sealed partial class AchievementContentViewController : GroupedContentViewController
{
    const string ViewPath = "GELM/Achievement/AchievementContentView";

    /// <summary>Seconds between two checks for progress while the window is open.</summary>
    const double LookInterval = 5;

    static readonly AchieveRateType[] ShownRates =
        [AchieveRateType.SkillPoint, AchieveRateType.StatusPoint, AchieveRateType.Event, AchieveRateType.Daily, AchieveRateType.Standard];

    // Keeps its own reference to the achievements, because the game system may be destroyed before this window when the game ends.
    readonly AchieveData achieveData = GameSystem.inst.achieveData;

    AchievementContentView? _contentView;
    bool isGuildAchieve;

    // Achievements and their groups, as last loaded.
    List<AchievementInfo> achieveInfoList = [];
    List<QuestQuotaInfo> achieveQuotaInfoList = [];
    List<AchievementGroup> currentGroupedInfoList = [];

    // Achievement to choose after the next load.
    AchievementElement? targetAchieveElement;
    bool isFirstUpdate = true;

    public AchievementContentView contentView => _contentView ??= Get<AchievementContentView>()!;

    /// <param name="targetAchieveNo">Achievement to choose first, or 0.</param>
    /// <param name="isGuildAchieve">Whether to show the guild's achievements in place of the player's own.</param>
    public static AchievementContentViewController Create(int targetAchieveNo, bool isGuildAchieve)
    {
        var page = UIUtil.CreateUI<AchievementContentView>(ViewPath).Object.Add<AchievementContentViewController>();
        page.targetAchieveElement = GlobalResources.instance.achievementData.Find(targetAchieveNo);
        page.isGuildAchieve = isGuildAchieve;
        return page;
    }

    /// <param name="isForce">Whether to ask the server again even if its answer is still cached.</param>
    public TaskHandle UpdateContent(bool isForce) => StartTask(UpdateContentInternal(isForce));

    /// <summary>Shows the given achievements without asking the server.</summary>
    public void SetContent(List<AchievementInfo> achievements, List<QuestQuotaInfo> quotas)
    {
        // Looks up the chosen achievement again, because completed achievements may have moved within the lists. When the window opens, an
        // achievement with a reward to take is chosen.
        var chosen = targetAchieveElement ?? selectedAchieveInfo?.element ?? achievements.Find(HasRewardHere)?.element;
        var isAmongFavorites = targetAchieveElement is null && isFavoriteGroup;
        // The lists scroll to it as well.
        if (selectedAchieveInfo is null && !isAmongFavorites)
            targetAchieveElement = chosen;
        achieveInfoList = achievements;
        achieveQuotaInfoList = quotas;
        currentGroupedInfoList = META.Convert(achievements, isGuildAchieve);
        ShowAll(chosen, isAmongFavorites);
    }

    protected override void OnCreate()
    {
        var view = contentView;
        view.achieveEmptyText.Value = StringTable.GetStringTable(AchievementCategoryUI52);
        view.allReceiptButtonText.Value = StringTable.GetStringTable(AchievementMenuUI8);
        view.noContentText.Value = StringTable.GetStringTable(AchievementDirectClearUI2);
        view.categoryForceClearButtonText.Value = StringTable.GetStringTable(AchievementMenuUI24);
        view.allReceiptButton.OnClick.Add(OnSelectAllReceipt);
        view.categoryForceClearButton.OnClick.Add(OnSelectCategoryForceClear);
        view.effectButton.OnClick.Add(() => AchievementEffect.MainContentViewController.Open(frameWindowController.frameWindowNavigation));
        view.achieveGroupListViewController.onSelectCell.Add(EnterGroup);
        view.achieveCategoryListViewController.onSelectCell.Add(OnSelectCategory);
        view.achieveCategoryListViewController.onSelectFavorite.Add(OnSelectFavorite);
        view.achieveItemListViewController.onSelectCell.Add(OnSelectItem);
        view.achievementQuotaView.onSelectRewardDetailEvent.Add(OnSelectQuotaNode);
        var detail = view.achievementDetailView;
        detail.onSelectReceiptEvent.Add(OnSelectReceipt);
        detail.onSelectForceClearEvent.Add(OnSelectForceClear);
        detail.onSelectAcceptQuestEvent.Add(OnSelectAcceptQuest);
        detail.onSelectRewardDetailEvent.Add(OnSelectRewardDetail);
        detail.onSelectOtherAchieveDetail.Add(OnSelectOtherAchieveDetail);
        Follow(achieveData.onAddNewClearAchieve, OnAddNewClearAchieve);
        Follow(achieveData.onRemoveNewClearAchieve, OnRemoveNewClearAchieve);
    }

    protected override void OnDestroy()
    {
        achieveData.RemoveNewAchieve(lastSelectAchieveNo);
        lesson?.SetStep(TutorialTaskAbstract.BaseStep.EndTutorial);
        base.OnDestroy();
    }

    IEnumerator UpdateContentInternal(bool isForce)
    {
        var window = frameWindowController.frameWindow;
        if (isFirstUpdate)
            UIUtil.Visible(window, false);
        yield return CommonUtilBase.WhileConnecting(Load(isForce), isFirstUpdate ? 0 : 0.5f);
        SetContent(achieveInfoList, achieveQuotaInfoList);
        UIUtil.Visible(window, true);
        if (isFirstUpdate)
            StartTask(FollowProgress());
        isFirstUpdate = false;
        if (isForce)
            CanvasManager.instance.LeadTo(contentView.firstControl);
        Guide();
    }

    // Checks for progress regularly, because auto-play may complete achievements while the window is open.
    IEnumerator FollowProgress()
    {
        var status = PlayerController.inst.playerStatus;
        var seen = status.experience;
        while (true)
        {
            yield return new Seconds(LookInterval);
            if (status.experience == seen || !IsInFront())
                continue;
            seen = status.experience;
            yield return Load(isForce: true);
            if (IsInFront())
                SetContent(achieveInfoList, achieveQuotaInfoList);
        }

        bool IsInFront() => !taskBlockGroup.isBlocking && CanvasManager.instance.focusedUIPanel == frameWindowController.frameWindow;
    }

    IEnumerator Load(bool isForce)
    {
        yield return achieveData.ShowAchieveInfoList(list => achieveInfoList = list, isForce);
        yield return achieveData.AchieveQuotaInfoList(list => achieveQuotaInfoList = list, isForce);
    }

    void ShowAll(AchievementElement? chosen, bool isAmongFavorites)
    {
        var isEmpty = currentGroupedInfoList.Count == 0;
        contentView.noContentText.Object.Active = isEmpty;
        contentView.upperArea.Active = !isEmpty;
        if (isEmpty)
            return;
        if (chosen is not null && achieveInfoList.Exists(info => info.element == chosen))
            Choose(chosen, isAmongFavorites);
        else if (selectedGroupIndex < 0)
            selectedGroupIndex = currentGroupedInfoList.FindIndex(group => group.key != META.favoriteGroupKey);
        contentView.achieveGroupListViewController.UpdateContent(currentGroupedInfoList);
        UpdateGroupContent();
        UpdateAchieveRateText();
    }

    void RefreshContent()
    {
        contentView.achieveGroupListViewController.UpdateContent();
        contentView.achieveCategoryListViewController.UpdateContent();
        contentView.achieveItemListViewController.UpdateContent();
    }

    // Called when an achievement is completed while the window is open.
    void OnAddNewClearAchieve(int achieveNo)
    {
        if (isFirstUpdate)
            return;
        RefreshContent();
        if (selectedAchieveInfo is { } chosen && chosen.element.achive_no == achieveNo)
            contentView.achievementDetailView.UpdateContent(chosen);
        UpdateAllReceiptButton();
        UpdateAchieveRateText();
    }

    // Closing the page also removes the "new" mark of the last chosen achievement. Nothing is refreshed then, because the page is about to
    // disappear.
    void OnRemoveNewClearAchieve(int achieveNo)
    {
        if (!IsDying)
            RefreshContent();
    }

    void UpdateAllReceiptButton() => contentView.allReceiptButton.Interactable = achieveData.GainWaitAchievementInfos().Length > 0;

    void UpdateAchieveRateText()
    {
        var rates = META.AchieveRateData(achieveInfoList);
        var lines = ShownRates.Select(type => META.AchieveRateDataToDesc(rates, type)).ToArray();
        RateLines.Show(contentView.achieveRateText, lines);
        contentView.effectButton.Object.Active = Array.Exists(lines, line => line.Length > 0);
    }
}
