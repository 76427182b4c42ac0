/*
 * Describes one quest and offers the commands that fit the situation. UpdateContent with
 * parameters stores the NPC, group, quest and room in fields; the version without draws the page
 * from them, with the blocks first and the buttons last. The blocks come from the iterators
 * Progress, Conditions and Rewards, which the Fill methods of the base class turn into rows.
 * Clicks leave as events for a listener to carry out, except for tracking, which is handled here.
 * OnCreate must have run before, since it sets the labels and handlers.
 */
using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Quest;

/// <summary>Description of the chosen quest, with buttons for the commands that are possible where the window was opened.</summary>
public sealed class QuestDetailView : FactsViewAbstract
{
    [Bound] SceneObject _content = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _descArea = null!, _progressArea = null!, _acceptConditionArea = null!, _forceClearArea = null!;
    [Bound] Text _descLabel = null!, _progressLabel = null!, _acceptConditionLabel = null!, _rewardLabel = null!, _forceClearLabel = null!;
    [Bound] SceneObject _progressContent = null!, _acceptConditionContent = null!;
    [Bound] Text _descText = null!, _forceClearText = null!, _enableWeekText = null!, _deilyResetInfoText = null!;

    /// <summary>
    /// These four fields are the state of the page and are replaced together. Drawing, the button
    /// rules and the click handlers read them, and a null questInfo means that nothing is shown.
    /// </summary>
    NPCElement? npcElement;
    GroupKey groupKey;
    QuestInfo? questInfo;
    PvpRoomDetailInfo? roomDetailInfo;
    [Bound] Button _acceptButton = null!, _abortButton = null!, _reportButton = null!, _payableReportButton = null!, _roomJoinButton = null!, _trackingButton = null!;

    [Bound] Text _acceptButtonText = null!, _abortButtonText = null!, _reportButtonText = null!, _payableReportButtonText = null!,
        _roomJoinButtonText = null!, _trackingButtonText = null!;

    // Rows that contain the buttons.
    [Bound] SceneObject _asideButtons = null!, _mainButtons = null!;

    static QuestData questData => GameSystem.inst.questData;

    /// <summary>Shows a quest; null clears the page.</summary>
    /// <param name="npcElement">NPC to whom the player is talking; null for the main menu.</param>
    /// <param name="groupKey">Group in which the quest was chosen.</param>
    /// <param name="questInfo">The quest.</param>
    /// <param name="roomDetailInfo">The quest room, if one was chosen.</param>
    public void UpdateContent(NPCElement? npcElement, GroupKey groupKey, QuestInfo? questInfo, PvpRoomDetailInfo? roomDetailInfo = null)
    {
        // Goes back to the top only for a different quest, so drawing the same one again keeps the
        // player's place. The comparison must come before the field is overwritten below.
        if (this.questInfo?.element != questInfo?.element)
            _scrollRect.VerticalNormalizedPosition = 1;
        this.npcElement = npcElement;
        this.groupKey = groupKey;
        this.questInfo = questInfo;
        this.roomDetailInfo = roomDetailInfo;
        UpdateContent();
    }

    /// <summary>
    /// Draws the page again from the stored fields. Call it when the state of the quest has changed
    /// but the selection has not.
    /// </summary>
    public void UpdateContent()
    {
        // Without a quest the content is hidden and the rest is skipped, so the labels keep their
        // old values unseen until the next quest.
        _content.Active = questInfo is not null;
        if (questInfo is null)
            return;
        _titleText.Value = questInfo.element.name;
        // Only the inserted name is escaped: markup in the description itself keeps working, while
        // markup characters in a player's name appear as plain text.
        _descText.Value = questInfo.questDescription.Replace(PagedMessageTags.PLAYER_NAME_TAG, Markup.Escape(PlayerController.inst.playerName));
        _descArea.Active = _descText.Value.Length > 0;
        // Fill runs through the iterator at once and hides the area if nothing was yielded, so
        // Progress and Conditions decide by their output whether their block appears.
        Fill(_progressArea, _progressContent, Progress(questInfo));
        Fill(_acceptConditionArea, _acceptConditionContent, Conditions(questInfo));
        Fill(Rewards(questInfo));
        ShowRules(questInfo.element);
        ShowButtons(questInfo);
    }

    protected override void OnCreate()
    {
        // The base class hides the template cells and the dividing line, of which Fill later shows
        // copies.
        base.OnCreate();
        foreach (var (label, text) in new[]
        {
            (_descLabel, IntegrateQuestDescLabel1), (_progressLabel, IntegrateQuestDescLabel2), (_rewardLabel, IntegrateQuestDescLabel3),
            (_acceptConditionLabel, IntegrateQuestDescLabel4), (_forceClearLabel, IntegrateQuestLabel16),
        })
            label.Value = StringTable.GetStringTable(text);
        // Handlers are added, not replaced, so running this twice would raise the events twice for
        // one click.
        PrepareButtons();
    }

    /// <summary>
    /// Shows the item that opens the quest, the weekday and the repeat rule. A quest with Week.None
    /// and daily repetition, for example, shows only the daily text of the last two.
    /// </summary>
    void ShowRules(QuestElement quest)
    {
        _forceClearArea.Active = quest.openItemInfo.isValid;
        _forceClearText.Value = $"<color=yellow>{quest.openItemInfo}</color>";
        Show(_enableWeekText, quest.week == Week.None ? "" : StringTable.GetStringTable(IntegrateQuestLabel17, Morvik.CommonUtil.GetWeekName((int)quest.week)));
        // A repeat type that is not listed gives an empty text, and Show then hides the label.
        Show(_deilyResetInfoText, quest.repeatType switch
        {
            QuestElement.RepeatType.Daily => StringTable.GetStringTable(QuestDetailUI60),
            QuestElement.RepeatType.Weekly => StringTable.GetStringTable(QuestDetailUI61),
            QuestElement.RepeatType.Repeat => StringTable.GetStringTable(QuestDetailUI62),
            _ => "",
        });
    }

    // Raised when the player presses a button. The window then carries out the command.
    public GameEvent<QuestInfo> onSelectAcceptQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectAbortQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectReportQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectPayableReportQuestEvent { get; } = new();
    /// <summary>
    /// The second value is null if the quest was not chosen through a room, so listeners must
    /// handle both cases.
    /// </summary>
    public GameEvent<QuestInfo, PvpRoomDetailInfo?> onSelectRoomJoinEvent { get; } = new();
    public GameEvent<QuestInfo, ItemElement> onSelectRewardDetailEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectOtherQuestDetail { get; } = new();
    public GameEvent<int> onSelectAchieveDetail { get; } = new();

    /// <summary>Button that the player most likely wants to press.</summary>
    public Button? firstButton =>
        Array.Find([_acceptButton, _reportButton, _roomJoinButton, _trackingButton, _abortButton, _payableReportButton], button => button.Object.ActiveInHierarchy);

    /// <summary>Whether the player follows the quest already, and can only stop following it here or give it up.</summary>
    public bool isOnlyFollowed => firstButton == _trackingButton && IsTracked;

    /// <summary>Button for taking or reporting the quest; null if neither is possible.</summary>
    public Button? questButton => Array.Find([_acceptButton, _reportButton], button => button.Object.ActiveInHierarchy);

    /// <summary>
    /// Reads the tracked ID anew, so call it whenever tracking may have changed while the page
    /// stays open.
    /// </summary>
    public void UpdateTrackingButton() => _trackingButtonText.Value = StringTable.GetStringTable(IsTracked ? IntegrateQuestButtonText7 : IntegrateQuestButtonText8);

    public void OnClickTrackingButton()
    {
        // IsTracked is evaluated before the call, so the same button starts or, with null, stops
        // the tracking. The guide is asked to try again only if SetTrackingQuest returns true,
        // while the label is refreshed either way.
        if (questData.SetTrackingQuest(IsTracked ? null : questInfo))
            PlayerController.inst.autoGuideController.TryAgain(questInfo!);
        UpdateTrackingButton();
    }

    /// <summary>
    /// Compares IDs and not objects, so another QuestInfo for the same quest still counts as
    /// tracked.
    /// </summary>
    bool IsTracked => questInfo is { } quest && questData.trackingQuestId == quest.element.questId;

    void PrepareButtons()
    {
        Prepare(_acceptButton, _acceptButtonText, IntegrateQuestButtonText1, onSelectAcceptQuestEvent.Raise);
        Prepare(_abortButton, _abortButtonText, IntegrateQuestButtonText2, onSelectAbortQuestEvent.Raise);
        Prepare(_reportButton, _reportButtonText, IntegrateQuestButtonText3, onSelectReportQuestEvent.Raise);
        Prepare(_payableReportButton, _payableReportButtonText, IntegrateQuestButtonText4, onSelectPayableReportQuestEvent.Raise);
        // The lambda takes roomDetailInfo at the time of the click, so the event carries the room
        // that belongs to the quest on the page.
        Prepare(_roomJoinButton, _roomJoinButtonText, IntegrateQuestButtonText6, quest => onSelectRoomJoinEvent.Raise(quest, roomDetailInfo));
        _trackingButton.OnClick.Add(OnClickTrackingButton);
    }

    /// <summary>
    /// Sets the label once and binds the button once. The handler looks up questInfo when it is
    /// clicked, so it needs no new binding for another quest, but it does not check for null: the
    /// button must be out of reach while no quest is shown.
    /// </summary>
    void Prepare(Button button, Text label, StringTable.TableData text, Action<QuestInfo> action)
    {
        label.Value = StringTable.GetStringTable(text);
        button.OnClick.Add(() => action(questInfo!));
    }

    /// <summary>
    /// Works out which commands are possible and shows only their buttons. It reads npcElement,
    /// groupKey and roomDetailInfo, so UpdateContent stores these before it gets here.
    /// </summary>
    void ShowButtons(QuestInfo quest)
    {
        var element = quest.element;
        // False for a direct-clear group or a chosen room. It is part of the conditions for
        // accepting, aborting, tracking and reporting, so none of these is then offered.
        var isFree = !META.CheckDirectClearGroup(groupKey) && roomDetailInfo is null;
        var isAccepted = quest.acceptStatus == AcceptStatus.Accept;
        // A quest can be reported to every NPC who offers it.
        var isHere = isFree && isAccepted && npcElement?.ContainShopNo(element.shopNo) == true;
        // Taking a quest needs an NPC, so it is not possible from the main menu. Unlike isHere,
        // this does not check that the NPC offers the quest.
        var canBegin = isFree && quest.acceptStatus == AcceptStatus.NoAccept && npcElement is not null;
        Show(_acceptButton, canBegin);
        Show(_abortButton, isFree && isAccepted);
        Show(_trackingButton, isFree && isAccepted && element.enableTrackProgress);
        Show(_reportButton, isHere && META.CanReport(quest, npcElement));
        // Read as: direct-clear group, or else (isHere or canBegin) together with
        // canForceClearWithOrder. An accepted quest opened from the main menu has neither isHere
        // nor canBegin, so outside such a group the button stays hidden.
        Show(_payableReportButton, META.CheckDirectClearGroup(groupKey) || (isHere || canBegin) && quest.canForceClearWithOrder);
        // Two ways lead to joining: an accepted quest at an NPC who offers it, or a chosen room
        // outside a direct-clear group. In both cases the quest must have isTargetSpDefeat.
        Show(_roomJoinButton, element.isTargetSpDefeat && (isHere || roomDetailInfo is not null && !META.CheckDirectClearGroup(groupKey)));
        UpdateTrackingButton();
        // Runs last because it looks at the buttons set above. A row without an active button is
        // switched off as a whole.
        foreach (var row in (SceneObject[])[_asideButtons, _mainButtons])
            row.Active = row.Children.Any(button => button.Active);
    }

    static void Show(Button button, bool isShown) => button.Object.Active = isShown;

    // Lines of the description. Some have a button that opens an item or another quest.

    IEnumerable<(string, Action?)> Progress(QuestInfo quest)
    {
        // Achievement targets are listed only while the quest is not cleared. In other cases the
        // quest's own progress text is used, and an empty one gives no line.
        if (quest.isClear || !quest.element.isTargetAchieve)
        {
            if (quest.progressText.Length > 0)
                yield return (quest.progressText, null);
            // What still locks the quest follows in red, even if there was no progress text.
            foreach (var text in quest.LockedTexts)
                yield return (Colored(false, text), null);
        }
        else
        {
            // Targets and their states are matched by position, and the shorter list sets the end:
            // three targets with two states give two lines.
            foreach (var (achievement, isDone) in quest.element.targetAchieves.Zip(quest.achieveProgresses))
            {
                // Skipping here, after the pairing, keeps the later targets next to their own
                // states. It also comes before achieveElement is used, which is taken to be
                // non-null below.
                if (!achievement.isValid)
                    continue;
                var deeds = GameSystem.inst.achieveData;
                var progress = deeds.FindAchieveInfo(achievement.achieveNo) is { } info ? $"({info.progressText})" : "";
                // The progress in brackets is missing if no achievement info is found, and the
                // button is missing if there is none that can be shown. The two lookups are
                // separate, so a line can have one without the other.
                yield return (Colored(isDone, achievement.achieveElement!.name.ToFlatText(nonBreak: true) + progress),
                    deeds.FindShowAchieveInfo(achievement.achieveNo) is null ? null : () => onSelectAchieveDetail.Raise(achievement.achieveNo));
            }
        }
        // For an accepted quest that is ready to report, a last line names the NPC to visit. It is
        // dropped if that is the NPC in the conversation, and it appears in the main menu, where
        // npcElement is null.
        if (quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } && META.FindListener(quest.element) is { } listener
            && listener.npcNo != npcElement?.npcNo)
            yield return (StringTable.GetStringTable(QuestProgressUI6, listener.name), null);
    }

    IEnumerable<(string, Action?)> Conditions(QuestInfo quest)
    {
        var element = quest.element;
        var level = PlayerController.inst.playerStatus.level;
        // An invalid range gives no line. A valid one is shown even if the player's level fits,
        // and only its colour tells the difference.
        foreach (var (range, label) in new[] { (element.showLvRange, IntegrateQuestLabel6), (element.raidJoinLvRange, IntegrateQuestLabel7) })
        {
            if (range.isValid)
                yield return ($"{StringTable.GetStringTable(label)} {Colored(range.InRange(level, true, true), META.LevelText(range))}", null);
        }
        // The pattern requires both a valid entry and a known item, and names them for use below.
        // An item that is needed but unknown gives no line.
        if (element.keyItemInfo is { isValid: true, itemElement: { } key } needed)
        {
            var have = questData.FindInventoryInfo(needed.itemNo).itemCount;
            // The owned count turns red while it is below the needed one, so two of three gives a
            // red 2 before "/3". The button opens the description of the item through the same
            // event as the rewards.
            yield return ($"{StringTable.GetStringTable(IntegrateQuestLabel1)}:{key.fullName.ToFlatText(nonBreak: true)}"
                + $"({Colored(have >= needed.count, have.DigitText())}/{needed.count.DigitText()})", () => onSelectRewardDetailEvent.Raise(quest, key));
        }
        // Lists the quests that have to be cleared first. IDs of zero or less are passed over
        // without a lookup.
        foreach (var id in element.triggerQuestIds.Where(id => id > 0))
        {
            // A quest missing from the game data has no name to show, so its line is left out.
            if (GlobalResources.instance.questData.Find(id) is not { } trigger)
                continue;
            var isClear = questData.CheckQuestClear(id);
            var other = questData.FindQuestInfo(id);
            // A cleared quest is white and has no button. One that is not cleared is red, and has
            // a button only if FindQuestInfo found something to open.
            yield return (Colored(isClear, StringTable.GetStringTable(IntegrateQuestLabel8, trigger.name.ToFlatText(nonBreak: true))),
                isClear || other is null ? null : () => onSelectOtherQuestDetail.Raise(other));
        }
    }

    /// <summary>
    /// Yields the rewards in the order of their cells: items, money, the two kinds of experience,
    /// gems, tickets. Each kind has its own switch in the element, and if nothing is yielded, the
    /// reward block is hidden.
    /// </summary>
    IEnumerable<Reward> Rewards(QuestInfo quest)
    {
        var element = quest.element;
        var campaign = quest.campaignElement;
        // The switch for items is part of the filter, so when it is off, no item passes, valid or
        // not.
        foreach (var reward in element.rewardItems.Where(reward => element.isShowRewardItem && reward.isValid))
        {
            // Declared inside the loop, so that the action of each cell captures its own item and
            // not the last one.
            var item = reward.itemInfo.itemElement!;
            yield return Reward.Item($"{reward}", item, () => onSelectRewardDetailEvent.Raise(quest, item));
        }
        // The campaign goes into the texts for money and experience. Gems and tickets further down
        // are given as plain counts without it.
        if (element.isShowRewardMoney)
            yield return Reward.Money(element.rewardMoneyRange.MoneyText(campaign));
        if (element.isShowRewardExp)
            yield return Reward.Exp(element.rewardExpRange.ExpText(campaign));
        if (element.isShowRewardJexp)
            yield return Reward.Jexp(element.rewardJexpRange.JexpText(campaign));
        if (element.isShowRewardCurrency)
            yield return Reward.Gems(element.rewardShopCoin);
        if (element.isShowRewardTicket)
            yield return Reward.Tickets(element.rewardGachaTicket);
    }

    /// <summary>
    /// Wraps the text in a colour tag without escaping it, so markup already in the text stays in
    /// force.
    /// </summary>
    static string Colored(bool isMet, string text) => $"<color={(isMet ? "white" : "red")}>{text}</color>";
}
