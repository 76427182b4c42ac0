using System.Collections;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static Morvik.AutoGuide.ParameterType;
using static StringTable.TableData;

namespace Morvik.AutoGuide;

/// <summary>Plays the own character in one of two ways, until the player wants it back or there is nothing left to do.</summary>
public partial class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>The graph of the way that was begun. It begins anew whenever it has come to its end.</summary>
    IActionNode? savedFirstNode;
    Component? autoPlayConfigControl;
    AutoType shownType;

    /// <summary>The field to which it walks to hunt on there, after a fall; 0 for none.</summary>
    int huntsAgainIn;

    /// <summary>Opens the settings that a player looks at before a hunt.</summary>
    public static Func<Component>? openSettings { get; set; }

    /// <summary>The way that was begun last, also when it has ended since.</summary>
    public AutoType CurrentAutoType { get; private set; }

    /// <summary>How it plays now. Others see it, too.</summary>
    public AutoType RunningType => IsRunning ? CurrentAutoType : AutoType.None;

    /// <summary>It ran when the character died, and goes on after a revival.</summary>
    public bool withKillStop { get; set; }

    public bool CheckIsRunning(AutoType type) => IsRunning && CurrentAutoType == type;

    /// <summary>Lets the player look at the settings before a hunt. In a fight there is no time for that.</summary>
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

    /// <summary>Begins anew with other settings. On the way back to a hunt they count from there on.</summary>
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
        // Who sends it on by hand does not want to be led to the same person again.
        if (MainNode?.CurrentActionNode is HandOverActionNode handing)
            handing.Leave();
        var hasLed = IsRunning && CurrentAutoType == AutoType.GuideAndQuest;
        savedFirstNode = null;
        // The player may buy some meanwhile, or forget what was said before.
        tea.IsLacking = lemonade.IsLacking = tea.HasTold = lemonade.HasTold = false;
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
        // Among gestures it would find nothing to fight with.
        if (ShortCutManager.m_inst is { Mode: ShortcutMode.Emotion } bar)
            bar.ShowFirstPage();
        Begin(autoType);
    }

    // A graph may begin anew ten times a second, and stop itself at once. That needs no message.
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
        // It may have fallen once more on the way.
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
        // Nobody hunts in a town, but everybody may be led.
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
