using System.Collections;
using GELM.Quest;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static Morvik.AutoGuide.ParameterType;
using static StringTable.TableData;

namespace Morvik.AutoGuide;

/// <summary>Plays the own character in one of two ways, until the player wants it back or there is nothing left to do.</summary>
public class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>The graph of the way that was begun. It begins anew whenever it has come to its end.</summary>
    IActionNode? savedFirstNode;
    Component? autoPlayConfigControl;
    AutoType shownType;

    /// <summary>Opens the settings that a player looks at before a hunt.</summary>
    public static Func<Component>? openSettings { get; set; }

    /// <summary>The way that was begun last, also when it has ended since.</summary>
    public AutoType CurrentAutoType { get; private set; }

    /// <summary>How it plays now. Others see it, too.</summary>
    public AutoType RunningType => IsRunning ? CurrentAutoType : AutoType.None;

    /// <summary>It ran when the character died, and goes on after a revival.</summary>
    public bool withKillStop { get; set; }

    public bool CheckIsRunning(AutoType type) => IsRunning && CurrentAutoType == type;

    /// <summary>Lets the player look at the settings before a hunt.</summary>
    public void BeginWithSetting(AutoType autoType)
    {
        if (autoType == AutoType.GuideAndQuest)
            GameSystem.inst.tutorialFlowManager.MarkKnown(TutorialGuide1);
        if (!autoPlayConfigControl.Exists())
            StartTask(BeginTask(autoType));
    }

    public void Begin(AutoType autoType)
    {
        if (!IsPossible(autoType))
        {
            StopNodeForced(autoType);
            return;
        }
        if (savedFirstNode is null || CurrentAutoType != autoType)
        {
            RefreshGlobalParameters();
            GlobalParameter.Set(ParameterType.AutoOriginPosition, Owner.Transform.Position);
            savedFirstNode = GetPreset(GetPresetFromAutoType(autoType));
        }
        CurrentAutoType = autoType;
        StartNode(savedFirstNode);
        ShowState();
    }

    /// <summary>Begins anew with other settings.</summary>
    public void ReStart()
    {
        if (!IsRunning)
            return;
        savedFirstNode = null;
        Begin(CurrentAutoType);
    }

    public override void StopNode(bool isKill)
    {
        if (IsRunning)
            withKillStop = isKill;
        if (IsRunning && isKill)
            LearnFromFall();
        // Who sends it on by hand does not want to be led to the same person again.
        if (MainNode?.CurrentActionNode is HandOverActionNode handing)
            handing.Leave();
        var hasLed = IsRunning && CurrentAutoType == AutoType.GuideAndQuest;
        savedFirstNode = null;
        // The player may buy some meanwhile.
        lacksTea = false;
        ForgetTries(isKill);
        ResetActionNode();
        ShowState();
        // What it has left to the player stands on the screen again, unless it was just fetching something else.
        if (hasLed && GameSystem.inst.guideLineManager.fetchedQuestId == 0)
        {
            AutoGuideUtils.FollowWhatIsLeft();
            GameSystem.inst.questData.AutoSelectTrackingQuest();
        }
    }

    public void StopNodeForced() => StopNodeForced(CurrentAutoType);

    /// <summary>Ends because it cannot go on, and says so.</summary>
    public void StopNodeForced(AutoType autoType)
    {
        if (autoType == AutoType.None)
            StopNode(false);
        else
            StopNodeOnError(StringTable.GetStringTable(autoType == AutoType.Hunt ? AutoGuideUI7 : AutoGuideUI2));
    }

    public override void CallOnUpdate()
    {
        base.CallOnUpdate();
        if (MainNode is { IsRunning: false } && savedFirstNode is not null)
            Begin(CurrentAutoType);
        if (IsRunning)
            RestPage();
        WatchBag();
    }

    public static PresetType GetPresetFromAutoType(AutoType autoType) => autoType == AutoType.Hunt
        ? GameSystem.inst.dungeonController?.huntPreset ?? PresetType.AutoHunt
        : PresetType.AutoGuideAndQuest;

    IEnumerator BeginTask(AutoType autoType)
    {
        if (!IsRunning && autoType == AutoType.Hunt && !SceneManager.inst.autoPlayConfig.isSkipViewConfig && openSettings is not null)
        {
            autoPlayConfigControl = openSettings();
            yield return new Until(() => !autoPlayConfigControl.Exists());
        }
        if (!Owner.isDead)
            Begin(autoType);
    }

    // A graph may begin anew ten times a second, and stop itself at once. That needs no message.
    void ShowState()
    {
        if (shownType == RunningType)
            return;
        GiveBackPage();
        shownType = RunningType;
        Owner.ShowAutoIcon(shownType != AutoType.None);
        NetManager.inst.SendAutoState((int)shownType);
        SafeButteryButton.inst?.Object.Active = shownType == AutoType.Hunt;
        if (shownType != AutoType.Hunt)
            UIManager.inst.mainUI?.EndButterySafe();
    }

    // A hunt turns the pages of the bar. Afterwards the player finds the skills under the keys where they were.
    void GiveBackPage()
    {
        if (ShortCutManager.m_inst is not { } bar)
            return;
        if (shownType == AutoType.None)
            bar.pageOfPlayer = bar.shortCutPageIndex;
        else if (RunningType == AutoType.None)
            bar.ShortCutChange(bar.pageOfPlayer);
    }

    // Between two fights, too, there may be something that the player wants to press.
    void RestPage()
    {
        if (ShortCutManager.m_inst is { Mode: ShortcutMode.Normal } bar && bar.shortCutPageIndex != bar.pageOfPlayer && !UIManager.inst.isShortcutRegist
            && !Owner.foes.MayComeSoon)
            bar.ShortCutChange(bar.pageOfPlayer);
    }

    static bool IsPossible(AutoType autoType) => autoType switch
    {
        AutoType.Hunt => SceneManager.inst.showAutoHuntButton,
        AutoType.GuideAndQuest => SceneManager.inst.showAutoGuideButton,
        _ => false,
    };

    // While the character plays by itself the player does not look into the bag. It unpacks more tea, and says in time that the bag fills or lacks any.

    const double LooksEvery = 20;
    const int LittleRoom = 10, HeavyPercent = 90, FewCups = 3;

    double nextLook;
    bool hasToldOfBag, hasToldOfTea, lacksTea, missesTea;
    int refusedTeaOnLevel;

    /// <summary>Whether the guide fetches tea as soon as it can.</summary>
    public bool WantsTea => lacksTea && refusedTeaOnLevel != Level;

    /// <summary>Whether the last cup is gone. Then it is worth the way home.</summary>
    public bool HasNoTea { get; private set; }

    /// <summary>Looks into the bag at once, because there was nothing to drink when it was needed.</summary>
    public void MissTea()
    {
        if (!missesTea)
            nextLook = 0;
        missesTea = true;
    }

    /// <summary>Whether it drinks a kind when the character is hurt: what lies on the bar, and all others if the player allows it.</summary>
    public static bool Drinks(int itemNo) => IsTea(itemNo)
        && (SceneManager.inst.autoPlayConfig.isUsePotionInBag || ShortCutManager.m_inst?.normalShortcut.GetRegistedItemInstance(itemNo) is not null);

    /// <summary>Notes what came of buying some. After a refusal, as of a full bag, it asks again on the next level.</summary>
    public void NoteTea(bool isBought)
    {
        lacksTea = false;
        refusedTeaOnLevel = isBought ? 0 : Level;
    }

    void WatchBag()
    {
        if (!IsRunning || Clock.Now < nextLook)
            return;
        nextLook = Clock.Now + LooksEvery;
        StartTask(LookIntoBag());
    }

    IEnumerator LookIntoBag()
    {
        InventoryListResponsePacket? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        if (bag is null)
            yield break;
        var weight = bag.inBag.Sum(item => (long)(item.itemElement?.weight ?? 0) * item.itemCount);
        var isFilling = bag.inBagFrameCount - bag.inBag.Length <= LittleRoom || weight * 100 >= (long)Owner.playerStatus.maxWeight * HeavyPercent;
        if (isFilling && !hasToldOfBag)
            InformTextWindow.ShowText(StringTable.BagFills);
        hasToldOfBag = isFilling;
        var cups = bag.inBag.Where(item => Drinks(item.itemNo)).Sum(item => item.itemCount);
        lacksTea = cups <= FewCups;
        HasNoTea = cups == 0;
        missesTea &= HasNoTea;
        if (lacksTea)
            yield return Unpack(bag.inBag, () => lacksTea = HasNoTea = false);
        var isFetched = WantsTea && CheckIsRunning(AutoType.GuideAndQuest) && BuyTeaActionNode.FindSeller() is not null;
        var isGone = HasNoTea && !isFetched;
        if (isGone && !hasToldOfTea)
            InformTextWindow.ShowText(Array.Exists(bag.inBag, item => IsTea(item.itemNo)) ? StringTable.TeaIsOnlyInBag : StringTable.TeaIsGone);
        hasToldOfTea = isGone;
    }

    static IEnumerator Unpack(InventoryListResponsePacket.Bag[] bag, Action onFound)
    {
        foreach (var box in bag.Where(item => item.itemElement is { itemsubKind: ItemElement.NewItemSubKind.SETS_BOX }))
        {
            var holdsTea = false;
            yield return CommonApi.ItemBoxContentListGetStart(reply => holdsTea = Array.Exists(reply.dataS ?? [], item => Drinks(item.itemNo)), box.itemNo);
            if (!holdsTea)
                continue;
            var opened = 0;
            yield return NetManager.inst.ExchangePacket<OpenSomeSetBoxsResponsePacket>(reply => opened = reply.openSuccessCount,
                new OpenSomeSetBoxsPacket(box.itemUniqueNo, 1));
            if (opened == 0)
                continue;
            onFound();
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsUnpacked, box.itemElement!.fullName));
            yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
            yield break;
        }
    }

    static bool IsTea(int itemNo) => GlobalResources.instance.constData is var kinds
        && (kinds.autoHpPotionItemNos.Contains(itemNo) || kinds.autoHpSpPotionItemNos.Contains(itemNo));

    // What it cannot do is left to the player, until something has changed. Otherwise it would follow and give up the same quest for ever.

    /// <summary>Quests, how far each was, and the player's level then.</summary>
    readonly Dictionary<int, (int Progress, int Level)> givenUp = [];

    /// <summary>To whom it has led the player for something that only he can do, and his level then. Until the next one it does what it can do alone.</summary>
    readonly Dictionary<int, int> handedOver = [];

    /// <summary>Rulers whom it has left to the player, and his level then.</summary>
    readonly Dictionary<int, int> leftFights = [];

    int growsOnLevel;

    int Level => Owner.playerStatus.level;

    public bool HasGivenUp => givenUp.Values.Any(when => when.Level == Level);

    public void GiveUp(QuestInfo quest) => givenUp[quest.element.questId] = (quest.progressTotalCount, Level);

    public bool HasGivenUpOn(QuestInfo quest) => givenUp.TryGetValue(quest.element.questId, out var when) && when == (quest.progressTotalCount, Level);

    public void NoteHandOver(int person) => handedOver[person] = Level;

    public bool HasEverHandedOver(NPCElement? person) => person is null || handedOver.ContainsKey(person.npcNo);

    public bool HasHandedOver(NPCElement? person) => person is null || handedOver.TryGetValue(person.npcNo, out var level) && level == Level;

    public void NoteLeftFight(int ruler) => leftFights[ruler] = Level;

    public bool HasLeftFight(int ruler) => leftFights.TryGetValue(ruler, out var level) && level == Level;

    /// <summary>It hunts only to grow, for a new level may bring new quests.</summary>
    public bool IsGrowing => growsOnLevel == Level;

    public void Grow() => growsOnLevel = Level;

    // After a fall it goes on with the same thing.
    void ForgetTries(bool isKill)
    {
        givenUp.Clear();
        if (isKill)
            return;
        leftFights.Clear();
        growsOnLevel = 0;
    }

    // The player takes over for a moment.

    /// <summary>Lets the player do something by hand, and begins anew after that; a negative time is the usual one.</summary>
    public virtual void PauseAndRestart(float duration)
    {
        // What a node changes by itself is no reason to begin anew.
        if (savedFirstNode is null || AutoGuideStatus.Current is not null)
            return;
        if (MainNode?.CurrentActionNode is LeaveFightActionNode)
        {
            StopNode(false);
            return;
        }
        GlobalParameter.Set(ParameterType.AutoOriginPosition, Owner.Transform.Position);
        if (MainNode?.CurrentActionNode is PauseActionNode pause)
        {
            pause.Duration = duration;
            pause.OnStart();
        }
        else
            StartNode(new PauseActionNode(duration) { nextNode = new CustomFunctionActionNode(GoOn) });
    }

    /// <summary>Goes on after a revival. If it was hunting and was carried home, it walks back.</summary>
    public void GoOnAfterFall(int fieldNo)
    {
        if (CurrentAutoType != AutoType.Hunt || SceneManager.inst.currentField?.field_no == fieldNo)
        {
            Begin(CurrentAutoType);
            return;
        }
        // Nobody hunts in a town, but everybody may be led.
        CurrentAutoType = AutoType.GuideAndQuest;
        RefreshGlobalParameters();
        StartNode(AutoGuideNodePresets.CreateWayBack(fieldNo, new CustomFunctionActionNode(HuntAgain)));
        ShowState();
    }

    IActionNode? HuntAgain(ref IActionNode? lastNode)
    {
        Begin(AutoType.Hunt);
        return null;
    }

    IActionNode? GoOn(ref IActionNode? lastNode)
    {
        savedFirstNode = null;
        Begin(CurrentAutoType);
        return null;
    }

    // What the player has set for auto-play.

    public override void RefreshGlobalParameters()
    {
        base.RefreshGlobalParameters();
        var settings = SceneManager.inst.autoPlayConfig;
        var constants = GlobalResources.instance.constData;
        GlobalParameter.Set(IsAllCouseType, PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types));
        GlobalParameter.Set(EnableAllyCoop, settings.enableAllyCoop);
        GlobalParameter.Set(EnableAllyCoopType, Morvik.CommonUtil.GetAutoPlayAllyCoopType());
        GlobalParameter.Set(IsUsePotion, settings.isUsePotionInBag);
        GlobalParameter.Set(AutoHpPotionThreshold, settings.useHpPotionThreshold);
        GlobalParameter.Set(AutoSpPotionThreshold, settings.useSpPotionThreshold);
        GlobalParameter.Set(EnableShortcutAutoChange, settings.enableShortcutAutoChange && (constants.isAbolitionAutoExtend || GameSystem.inst.isExtendAuto));
        GlobalParameter.Set(AllySearchRange, settings.allyCheckDistance);
        GlobalParameter.Set(AllyApproachRange, settings.allyApproachDistance);
        GlobalParameter.Set(DefenseTargetSearchRange, settings.defenseTargetCheckDistance);
        GlobalParameter.Set(DefenseMainMosterSearchRange, constants.defenseMainMobSearchDistance);
        GlobalParameter.Set(DefenseSubMosterSearchRange, constants.defenseSubMobSearchDistance);
    }
}
