using System.Collections;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static StringTable.TableData;

namespace Morvik.AutoGuide;

/// <summary>Plays the own character in one of two ways, until the player wants it back or there is nothing left to do.</summary>
public partial class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>The graph of the way that was begun. It begins anew whenever it has come to its end.</summary>
    IActionNode? savedFirstNode;
    Component? autoPlayConfigControl;
    AutoType _shownType;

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
        savedFirstNode = null;
        ForgetTries(isKill);
        ResetActionNode();
        ShowState();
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
        if (!IsRunning && autoType == AutoType.Hunt && !SceneManager.inst.autoPlayConfig.isSkipViewConfig && openSettings is not null)
        {
            autoPlayConfigControl = openSettings();
            yield return new Until(() => !autoPlayConfigControl.Exists());
        }
        if (!Owner.isDead)
            Begin(autoType);
    }

    // A graph may begin anew ten times a second, and stop itself at once: nobody needs to hear of that.
    void ShowState()
    {
        if (_shownType == RunningType)
            return;
        _shownType = RunningType;
        Owner.ShowAutoIcon(_shownType != AutoType.None);
        NetManager.inst.SendAutoState((int)_shownType);
        SafeButteryButton.inst?.Object.Active = _shownType == AutoType.Hunt;
        if (_shownType != AutoType.Hunt)
            UIManager.inst.mainUI?.EndButterySafe();
    }

    static bool IsPossible(AutoType autoType) => autoType switch
    {
        AutoType.Hunt => SceneManager.inst.showAutoHuntButton,
        AutoType.GuideAndQuest => SceneManager.inst.showAutoGuideButton,
        _ => false,
    };
}
