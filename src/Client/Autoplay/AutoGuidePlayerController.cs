using System.Collections;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static Morvik.AutoGuide.ParameterType;
using static StringTable.TableData;

namespace Morvik.AutoGuide;

/// <summary>
/// Auto-play of the player's own character, either following quests ("Guide me") or hunting. It ends when the player stops it or there is
/// nothing left to do.
/// </summary>
public partial class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>First node of the main graph. The graph starts again whenever it has ended.</summary>
    IActionNode? savedFirstNode;
    Component? autoPlayConfigControl;
    AutoType shownType;

    /// <summary>Field to which the character walks back after a death, to go on hunting there; 0 for none.</summary>
    int huntsAgainIn;

    /// <summary>Opens the settings of auto-play, which the player sees before a hunt.</summary>
    public static Func<Component>? openSettings { get; set; }

    /// <summary>Kind of auto-play that was started last, even if it has ended since.</summary>
    public AutoType CurrentAutoType { get; private set; }

    /// <summary>Kind of auto-play that is running now. It is shown to other players as well.</summary>
    public AutoType RunningType => IsRunning ? CurrentAutoType : AutoType.None;

    /// <summary>Whether auto-play was running when the character died. It then continues after the revival.</summary>
    public bool withKillStop { get; set; }

    public bool CheckIsRunning(AutoType type) => IsRunning && CurrentAutoType == type;

    /// <summary>Starts auto-play. Before a hunt the player sees the settings, except during a fight.</summary>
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
    /// Starts auto-play again with changed settings. While the character walks back to its hunt, they apply only from there on.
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
        // When the player starts auto-play again, it should not lead to the same person once more.
        if (MainNode?.CurrentActionNode is HandOverActionNode handing)
            handing.Leave();
        var hasLed = IsRunning && CurrentAutoType == AutoType.GuideAndQuest;
        savedFirstNode = null;
        // The player may buy drinks in the meantime, or forget the earlier messages.
        tea.IsLacking = lemonade.IsLacking = tea.HasTold = lemonade.HasTold = false;
        ForgetTries(isKill);
        ResetActionNode();
        ShowState();
        // Quests that were left to the player are shown on the screen again, unless auto-play was on the way to take on another one.
        if (hasLed && GameSystem.inst.guideLineManager.fetchedQuestId == 0)
        {
            AutoGuideUtils.FollowWhatIsLeft();
            GameSystem.inst.questData.AutoSelectTrackingQuest();
        }
    }

    public void StopNodeForced() => StopNodeForced(CurrentAutoType);

    /// <summary>Stops auto-play because it cannot continue, and tells the player.</summary>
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
        if (Owner.isDead)
            yield break;
        // The bar must not show gestures, or there would be no skills to fight with.
        if (ShortCutManager.m_inst is { Mode: ShortcutMode.Emotion } bar)
            bar.ShowFirstPage();
        Begin(autoType);
    }

    // Graphs may start and stop up to ten times a second, so only real changes are reported.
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

    // The player can take over the controls for a moment.

    /// <summary>Pauses auto-play while the player acts, and starts it again afterwards. A negative duration means the usual one.</summary>
    public virtual void PauseAndRestart(float duration)
    {
        // Changes that a node makes itself do not count as actions of the player.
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

    /// <summary>
    /// Continues auto-play after a revival. If the character was hunting and has come back to life at home, it walks back.
    /// </summary>
    public void GoOnAfterFall(int fieldNo)
    {
        // The character may have died again on the way back to its hunt.
        if (huntsAgainIn > 0)
            fieldNo = huntsAgainIn;
        else if (CurrentAutoType != AutoType.Hunt || SceneManager.inst.currentField?.field_no == fieldNo)
        {
            Begin(CurrentAutoType);
            return;
        }
        // No way leads back into a room.
        if (fieldNo >= SceneManager.FirstInstanceField)
            return;
        // Auto-hunt is not possible in a town, so the way back counts as "Guide me".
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

    // Values for graphs from the player's auto-play settings.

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
