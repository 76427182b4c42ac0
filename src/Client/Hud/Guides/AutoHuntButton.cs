using Morvik.AutoGuide;

/// <summary>Button for the auto-hunt mode, in which the character hunts monsters automatically.</summary>
public sealed class AutoHuntButton : AutoButton
{
    protected override PadInput.ActionType? inputTrigger => PadInput.ActionType.AutoHuntSwitch;
    protected override AutoGuidePlayerController.AutoType targetAutoType => AutoGuidePlayerController.AutoType.Hunt;
    protected override string buttonTitle => StringTable.GetStringTable(StringTable.TableData.ShortcutIconUI18);
    protected override bool showButton => SceneManager.inst.showAutoHuntButton;
    protected override int enableConditionAchieveNo => GlobalResources.instance.constData.autoHuntEnableAchieveNo;
}
