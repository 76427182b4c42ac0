using System.Collections;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static Morvik.AutoGuide.ParameterType;
using static StringTable.TableData;

namespace Morvik.AutoGuide;

/// <summary>
/// Auto-play of the player's own character, either following quests ("Guide me") or hunting monsters. It ends when the player stops it or
/// there is nothing left to do.
/// </summary>
public partial class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>First node of the main graph. When the graph has ended, it is started again from here.</summary>
    IActionNode? savedFirstNode;
    Component? autoPlayConfigControl;
    AutoType shownType;

    /// <summary>ID of the map to which the character walks back after dying, to continue hunting there; 0 for none.</summary>
    int huntsAgainIn;

    /// <summary>Opens the auto-play settings, which the player sees before a hunt.</summary>
    public static Func<Component>? openSettings { get; set; }

    /// <summary>The mode of auto-play that was started most recently, even if it has already ended.</summary>
    public AutoType CurrentAutoType { get; private set; }

    /// <summary>The mode of auto-play that is running now. Other players can see it as well.</summary>
    public AutoType RunningType => IsRunning ? CurrentAutoType : AutoType.None;

    /// <summary>Whether auto-play was running when the character died. It then continues after the character is revived.</summary>
    public bool withKillStop { get; set; }

    public bool CheckIsRunning(AutoType type) => IsRunning && CurrentAutoType == type;

    /// <summary>Starts auto-play. Shows the settings before a hunt, unless the character is already fighting.</summary>
    public void BeginWithSetting(AutoType autoType)
    {
        if (autoType == AutoType.GuideAndQuest)
            GameSystem.inst.tutorialFlowManager.MarkKnown(TutorialGuide1);
        ForgetSetbacks();
        ForgetRefusals();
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
        huntsAgainIn = 0;
        StartNode(savedFirstNode);
        ShowState();
    }

    /// <summary>
    /// Restarts auto-play to apply changed settings. If the character is walking back to its hunting map, the settings apply only after it
    /// has arrived.
    /// </summary>
    public void ReStart()
    {
        if (!IsRunning || huntsAgainIn > 0)
            return;
        savedFirstNode = null;
        Begin(CurrentAutoType);
    }

    public override void StopNode(bool isKill)
    {
        if (IsRunning)
        {
            withKillStop = isKill;
            if (isKill)
                NoteSetback();
            else
                huntsAgainIn = 0;
        }
        // Remember that auto-play has already led the player to the current NPC, so that it does not do so again after a restart.
        if (MainNode?.CurrentActionNode is HandOverActionNode handing)
            handing.Leave();
        var hasLed = IsRunning && CurrentAutoType == AutoType.GuideAndQuest;
        savedFirstNode = null;
        // Forget the warnings about missing drinks, because the player may buy drinks before the next start, or may no longer remember the
        // warnings.
        tea.IsLacking = lemonade.IsLacking = tea.HasTold = lemonade.HasTold = false;
        ForgetTries(isKill);
        ResetActionNode();
        ShowState();
        // Show a quest that only the player can complete on the main screen again, unless auto-play was on the way to accept another quest.
        if (hasLed && GameSystem.inst.guideLineManager.fetchedQuestId == 0)
        {
            AutoGuideUtils.FollowWhatIsLeft();
            GameSystem.inst.questData.AutoSelectTrackingQuest();
        }
    }

    public void StopNodeForced() => StopNodeForced(CurrentAutoType);

    /// <summary>Stops auto-play because it cannot continue, and shows the player a message.</summary>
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
        WatchBag();
    }

    public static PresetType GetPresetFromAutoType(AutoType autoType) => autoType == AutoType.Hunt
        ? GameSystem.inst.dungeonController?.huntPreset ?? PresetType.AutoHunt
        : PresetType.AutoGuideAndQuest;

    IEnumerator BeginTask(AutoType autoType)
    {
        if (!IsRunning && autoType == AutoType.Hunt && !SceneManager.inst.autoPlayConfig.isSkipViewConfig && !Owner.foes.AreNear
            && openSettings is not null)
        {
            autoPlayConfigControl = openSettings();
            yield return new Until(() => !autoPlayConfigControl.Exists());
        }
        if (Owner.isDead || GameSystem.inst.dungeonController?.GetState() == PvController.PvState.End)
            yield break;
        // Switch the shortcut bar from gestures back to skills, because the character needs skills to fight.
        if (ShortCutManager.m_inst is { Mode: ShortcutMode.Emotion } bar)
            bar.ShowFirstPage();
        Begin(autoType);
    }

    // Graphs may start and stop up to ten times per second, so report only real changes to the server.
    void ShowState()
    {
        if (shownType == RunningType)
            return;
        shownType = RunningType;
        Owner.ShowAutoIcon(shownType != AutoType.None);
        NetManager.inst.SendAutoState((int)shownType);
        SafeButteryButton.inst?.Object.Active = shownType == AutoType.Hunt;
        if (shownType != AutoType.Hunt)
            UIManager.inst.mainUI?.EndButterySafe();
    }

    static bool IsPossible(AutoType autoType) => autoType switch
    {
        AutoType.Hunt => SceneManager.inst.showAutoHuntButton,
        AutoType.GuideAndQuest => SceneManager.inst.showAutoGuideButton,
        _ => false,
    };

    // Lets the player take over the controls for a moment.

    /// <summary>
    /// Pauses auto-play because the player steers. If auto-play has left a fight with a boss to the player, it ends instead.
    /// </summary>
    public void GiveWay()
    {
        if (MainNode?.CurrentActionNode is LeaveFightActionNode)
            StopNode(false);
        else
            PauseAndRestart(-1);
    }

    /// <summary>
    /// Pauses auto-play while the player acts, and restarts it afterwards. A negative duration stands for the default one.
    /// </summary>
    public virtual void PauseAndRestart(float duration)
    {
        // Ignore calls from a node of auto-play itself, because they are not actions of the player.
        if (savedFirstNode is null || AutoGuideStatus.Current is not null)
            return;
        GlobalParameter.Set(ParameterType.AutoOriginPosition, Owner.Transform.Position);
        if (MainNode?.CurrentActionNode is PauseActionNode pause)
        {
            pause.Duration = duration;
            pause.OnStart();
        }
        else
            StartNode(new PauseActionNode(duration) { nextNode = new CustomFunctionActionNode(GoOn) });
    }

    /// <summary>
    /// Continues auto-play after the character was revived. If it was hunting and was revived on another map, it walks back first.
    /// </summary>
    public void GoOnAfterFall(int fieldNo)
    {
        // If the character has died again while walking back to its hunting map, it continues to that map.
        if (huntsAgainIn > 0)
            fieldNo = huntsAgainIn;
        else if (CurrentAutoType != AutoType.Hunt || SceneManager.inst.currentField?.field_no == fieldNo)
        {
            Begin(CurrentAutoType);
            return;
        }
        // Do not continue auto-play, because there is no route back into a dungeon or other room.
        if (fieldNo >= FieldElement.FirstPrivateNo)
            return;
        // Auto-hunt is not possible in towns, so the "Guide me" mode is used for the walk back.
        CurrentAutoType = AutoType.GuideAndQuest;
        huntsAgainIn = fieldNo;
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

    // Makes the player's auto-play settings available to the graphs.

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
