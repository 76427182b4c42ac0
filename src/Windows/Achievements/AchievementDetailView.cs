/*
 * Shows one achievement at a time and turns button presses into events. UpdateContent is the way
 * in: it stores the achievement, fills the description, progress and rewards, then lets ShowPrice,
 * ShowRules and ShowButtons set the parts that depend on cost, schedule and state. OnCreate sets
 * the fixed labels and attaches the button handlers, which read the fields achievementInfo and
 * offer at the time of the press. ShowButtons must therefore keep offer in step with the quest
 * button.
 */
using System.Globalization;
using SystemExtension.GameNumber;
using SystemExtension.String;
using GELM.Quest;
using static StringTable.TableData;

namespace GELM.Achievement;

/// <summary>Details of the chosen achievement, with the button that takes its reward.</summary>
public sealed class AchievementDetailView : FactsViewAbstract
{
    /// <summary>
    /// Nothing in this class assigns the Bound fields, so they have to be bound before OnCreate and
    /// UpdateContent use them.
    /// </summary>
    [Bound] SceneObject _content = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _descArea = null!, _progressArea = null!, _forceClearArea = null!;
    [Bound] Text _descLabel = null!, _progressLabel = null!, _rewardLabel = null!, _forceClearLabel = null!;
    [Bound] SceneObject _progressContent = null!, _gauge = null!;
    [Bound] Image _progressGaugeImage = null!;
    [Bound] Text _descText = null!, _forceClearText = null!, _openItemReduceLabel = null!, _enableWeekText = null!, _deilyResetInfoText = null!;
    [Bound] Button _receiptButton = null!, _questButton = null!;
    [Bound] Text _receiptButtonText = null!, _questButtonText = null!;

    /// <summary>
    /// Both fields describe what is on display: UpdateContent sets achievementInfo, null meaning an
    /// empty view, and ShowButtons sets offer, null meaning that no quest can be accepted here.
    /// </summary>
    AchievementInfo? achievementInfo;
    (NPCElement giver, QuestElement quest)? offer;

    // Raised when the player presses one of the buttons; the window handles the event.
    public GameEvent<AchievementInfo> onSelectReceiptEvent { get; } = new();
    /// <summary>
    /// Comes from the same button as onSelectReceiptEvent, but while the achievement is not yet
    /// completed.
    /// </summary>
    public GameEvent<AchievementInfo> onSelectForceClearEvent { get; } = new();
    public GameEvent<NPCElement, QuestElement> onSelectAcceptQuestEvent { get; } = new();
    public GameEvent<AchievementInfo, ItemElement> onSelectRewardDetailEvent { get; } = new();
    /// <summary>
    /// Carries the part that was chosen from the progress lines, not the achievement on display.
    /// </summary>
    public GameEvent<AchievementInfo> onSelectOtherAchieveDetail { get; } = new();

    /// <summary>The button that takes the reward; null if there is no reward to take.</summary>
    public Button? receiptButton => achievementInfo is { hasGainWaitReward: true } ? actionButton : null;

    /// <summary>The first button that can be pressed now.</summary>
    public Button? actionButton => Array.Find([_receiptButton, _questButton], button => button is { Object.ActiveInHierarchy: true, Interactable: true });

    /// <summary>Shows an achievement; null empties the view.</summary>
    public void UpdateContent(AchievementInfo? achievementInfo)
    {
        // Goes back to the top only when the element changes, so refreshing the same achievement
        // keeps the scroll position. The comparison needs the old field value and must come before
        // the assignment.
        if (this.achievementInfo?.element != achievementInfo?.element)
            _scrollRect.VerticalNormalizedPosition = 1;
        this.achievementInfo = achievementInfo;
        _content.Active = achievementInfo is not null;
        // The old texts stay in place, since _content has just been made inactive.
        if (achievementInfo is null)
            return;
        _titleText.Value = achievementInfo.element.name;
        Show(_descText, CreateDescText(achievementInfo.element));
        // Takes over the state that Show has just given the text object, so it has to come after
        // that call.
        _descArea.Active = _descText.Object.Active;
        Fill(_progressArea, _progressContent, Progress(achievementInfo));
        // A goal of 1 has no steps in between, so a gauge appears from 2 upward and disappears on
        // completion.
        _gauge.Active = achievementInfo.element.denominatorValue > 1 && !achievementInfo.isClear;
        _progressGaugeImage.FillAmount = (float)achievementInfo.progressRatio;
        Fill(Rewards(achievementInfo));
        ShowPrice(achievementInfo);
        ShowRules(achievementInfo.element);
        ShowButtons(achievementInfo);
    }

    /// <summary>
    /// Handlers are added once here and not in UpdateContent, where each refresh would add another
    /// and a press would raise its event several times.
    /// </summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (label, text) in new[]
        {
            (_descLabel, AchievementCategoryUI1), (_progressLabel, AchievementCategoryUI2),
            (_rewardLabel, AchievementCategoryUI3), (_openItemReduceLabel, AchievementCategoryUI46), (_questButtonText, QuestNpcUI3),
        })
            label.Value = StringTable.GetStringTable(text);
        // One button serves two purposes, and isClear at the time of the press decides which event
        // is raised.
        _receiptButton.OnClick.Add(() => (achievementInfo!.isClear ? onSelectReceiptEvent : onSelectForceClearEvent).Raise(achievementInfo));
        // Relies on ShowButtons showing this button only while offer has a value.
        _questButton.OnClick.Add(() => onSelectAcceptQuestEvent.Raise(offer!.Value.giver, offer.Value.quest));
    }

    // Shows the items with which the player can complete the achievement at once, or those that its reward costs.
    void ShowPrice(AchievementInfo info)
    {
        var element = info.element;
        var price = new ItemCountPair(element.forceClearItemNo, element.forceClearItemAmount);
        // A valid price alone is not enough: either the reward itself must cost items, or the
        // achievement must be open to completion by items. The label below tells these two cases
        // apart, with rewardNeedCost taking precedence.
        _forceClearArea.Active = price.isValid && (element.rewardNeedCost || info.canForceClear);
        _forceClearLabel.Value = StringTable.GetStringTable(element.rewardNeedCost ? AchievementCategoryUI37 : AchievementMenuUI32);
        var left = info.forceClearItemCount;
        // True only for a remainder strictly between zero and the full price. With a price of 10,
        // a remainder of 4 is shown together with the 10, while 0 or 10 shows the plain price.
        var isReduced = left > 0 && left < price.count;
        _forceClearText.Value = $"<color=yellow>{(isReduced ? price.itemElement?.fullName.KeyCountText(price.count, left) : price)}</color>";
        _openItemReduceLabel.Object.Active = element.canOpenItemReduce;
    }

    /// <summary>
    /// Both texts are set on each call, empty where no rule applies, so nothing remains from the
    /// achievement shown before. If several reset flags were set, daily would win over weekly and
    /// weekly over monthly.
    /// </summary>
    void ShowRules(AchievementElement element)
    {
        Show(_enableWeekText, element.week == Week.None ? ""
            : StringTable.GetStringTable(AchievementCategoryUI40, Morvik.CommonUtil.GetWeekName((int)element.week)));
        Show(_deilyResetInfoText, element.isDailyReset ? StringTable.GetStringTable(AchievementCategoryUI28)
            : element.isWeeklyReset ? StringTable.GetStringTable(AchievementCategoryUI38)
            : element.isMonthlyReset ? StringTable.GetStringTable(AchievementCategoryUI39) : "");
    }

    /// <summary>
    /// Three states share the receipt button: not completed, completed with a reward waiting, and
    /// completed with nothing left to take. In the last state it stays visible if there are
    /// rewards, but cannot be pressed.
    /// </summary>
    void ShowButtons(AchievementInfo info)
    {
        // Completing by items and accepting a quest are both ruled out on a tutorial map and after
        // completion.
        var isOnTheWay = !info.isClear && !SceneManager.inst.isCurrentTutorialMap;
        _receiptButton.Object.Active = info.isClear ? hasRewards : isOnTheWay && info.canForceClearWithOrder;
        // The second half keeps the button usable for completing by items; whether it is visible
        // at all was decided in the line above.
        _receiptButton.Interactable = info.hasGainWaitReward || !info.isClear;
        _receiptButtonText.Value = StringTable.GetStringTable(!info.isClear ? AchievementMenuUI23 : info.hasGainWaitReward ? AchievementCategoryUI4 : AchievementResultUI5);
        // The kind is checked before FindOffer because that method parses value[0] as quest
        // numbers. Assigning null here also clears the offer of the achievement shown before.
        offer = isOnTheWay && info.element.kind == AchieveType.QuestClear ? FindOffer(info.element) : null;
        _questButton.Object.Active = offer is not null;
        // With keys or gamepad, going left from the leftmost visible button leads to the button that takes all rewards.
        _receiptButton.Navigation.Left = offer is not null ? _questButton : _questButton.Navigation.Left;
    }

    // Description of an achievement, line by line. Lines may link to an item or to another achievement.

    static string CreateDescText(AchievementElement element)
    {
        var lines = new List<string>();
        // An empty or missing period text adds neither the yellow line nor the blank line after
        // it.
        if (CommonUtil.PeriodToCurrentText(element.activeSchedule.scheduleElement) is { Length: > 0 } period)
            lines.AddRange([$"<color=yellow>{period}</color>", ""]);
        lines.Add(element.description);
        // From here on value[0] is read as quest numbers, which holds for QuestClear.
        if (element.kind != AchieveType.QuestClear)
            return string.Join('\n', lines);
        lines.AddRange(["", StringTable.GetStringTable(AchievementCategoryUI29)]);
        // Quests appear in the order of their numbers in value[0]; a number without a quest is
        // dropped by OfType.
        foreach (var quest in Numbers(element.value[0]).Select(GlobalResources.instance.questData.Find).OfType<QuestElement>())
        {
            lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI30)}:{quest.name.ToFlatText(nonBreak: true)}");
            // The NPC leads to the field, so the place can be named only when the NPC is found.
            if (GlobalResources.instance.npcData.Find(quest.acceptNpc) is { } npc)
            {
                lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI31)}:{npc.name.ToFlatText(nonBreak: true)}");
                if (GlobalResources.instance.fieldData.Find(npc.fieldNo) is { } field)
                    lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI32)}:{field.field_jname.ToFlatText(nonBreak: true)}");
            }
            if (quest.showLvRange.isValid)
                lines.Add($"{StringTable.GetStringTable(IntegrateQuestLabel6)}:{GELM.Quest.META.LevelText(quest.showLvRange)}");
            lines.Add("");
        }
        // Each quest block ends with a blank line to part it from the next, and the last one is
        // removed here.
        return string.Join('\n', lines).TrimEnd();
    }

    // For achievements that consist of others, lists the progress of each part.
    IEnumerable<(string, Action?)> Progress(AchievementInfo info)
    {
        // The parts are listed only while the achievement is incomplete and value[0] has no '|'.
        // Otherwise the overall progress text is the one line, without a link.
        if (info.isClear || info.element.kind != AchieveType.MultipleTypesAchieve || info.element.value[0].Contains('|'))
        {
            yield return (info.progressText, null);
            yield break;
        }
        var achievements = GameSystem.inst.achieveData;
        // The link depends on FindShowAchieveInfo finding the part; if it does not, the line is
        // plain text. Each pass has its own part variable, so every action raises the event for
        // its own line.
        foreach (var part in info.element.targets.Select(achievements.FindAchieveInfo).OfType<AchievementInfo>())
            yield return ($"{part.element.name.ToFlatText(nonBreak: true)}({part.progressText})",
                achievements.FindShowAchieveInfo(part.element.achive_no) is null ? null : () => onSelectOtherAchieveDetail.Raise(part));
    }

    /// <summary>
    /// Runs while Fill enumerates it. Rows come out in the order written here, items first, and
    /// amounts that are not positive are skipped.
    /// </summary>
    IEnumerable<Reward> Rewards(AchievementInfo info)
    {
        var element = info.element;
        foreach (var reward in element.rewardItems)
        {
            // Unused slots, with number or count 0, and items without data are skipped. The action
            // passes the achievement along with the item.
            if (reward is { item_no: > 0, item_num: > 0 } && GlobalResources.instance.itemData.Find(reward.item_no) is { } item)
                yield return Reward.Item(item.fullName.KeyCountText(reward.item_num), item, () => onSelectRewardDetailEvent.Raise(info, item));
        }
        if (element.reward_money > 0)
            yield return Reward.Money(element.reward_money.MoneyText());
        if (element.reward_exp > 0)
            yield return Reward.Exp(element.reward_exp.ExpText());
        if (element.reward_jexp > 0)
            yield return Reward.Jexp(element.reward_jexp.JexpText());
        if (element.reward_shop_coin > 0)
            yield return Reward.Gems(element.reward_shop_coin);
        if (element.reward_gacha_ticket > 0)
            yield return Reward.Tickets(element.reward_gacha_ticket);
        // The count means status points or skill points depending on etcRewardType, so no more
        // than one of these two rows is yielded.
        if (element.etcRewardType == AchievementElement.EtcRewardType.StatusPoint)
            yield return new(element.etcRewardCount.StatusPtCountText(), Reward.Picture("menu-avatar"));
        if (element.etcRewardType == AchievementElement.EtcRewardType.SkillPoint)
            yield return new(element.etcRewardCount.SkillPtCountText(), Reward.Picture("menu-skills"));
        if (element.resourceText is { } resource)
            yield return new(resource, Reward.Picture("menu-gacha"));
    }

    /// <summary>The first quest of the achievement that the player can accept now, and the NPC who offers it.</summary>
    static (NPCElement, QuestElement)? FindOffer(AchievementElement element)
    {
        foreach (var quest in Numbers(element.value[0]).Select(GlobalResources.instance.questData.Find).OfType<QuestElement>())
        {
            // A trigger below 1 demands nothing, and TrueForAll is true for an empty list, so such
            // quests are open at once. With [0, 7] quest 7 must be cleared. The giver is looked up
            // last, and without one the next quest is tried.
            if (quest.triggerQuestIds.TrueForAll(trigger => trigger < 1 || GameSystem.inst.questData.CheckQuestClear(trigger)) && Quest.META.FindGiver(quest) is { } giver)
                return (giver, quest);
        }
        return null;
    }

    /// <summary>
    /// Splits at '|' and '&amp;' without telling them apart: "4 &amp; 9|" gives 4 and 9. Entries
    /// must be whole numbers, or int.Parse throws when the result is enumerated.
    /// </summary>
    static IEnumerable<int> Numbers(string text) =>
        text.Split(['|', '&'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(no => int.Parse(no, CultureInfo.InvariantCulture));
}
