using Morvik.AutoGuide;

/// <summary>Button for the "Guide me" mode, in which the character follows its quests automatically.</summary>
public sealed class AutoGuideButton : AutoButton
{
    protected override PadInput.ActionType? inputTrigger => PadInput.ActionType.AutoGuideSwitch;
    protected override AutoGuidePlayerController.AutoType targetAutoType => AutoGuidePlayerController.AutoType.GuideAndQuest;
    protected override string buttonTitle => StringTable.GetStringTable(StringTable.TableData.ShortcutIconUI17);
    protected override bool showButton => SceneManager.inst.showAutoGuideButton;
    protected override int enableConditionAchieveNo => GlobalResources.instance.constData.autoGuideEnableAchieveNo;

    protected override bool showAutoGuidForcus =>
        PlayerController.inst is { } player && player.playerStatus.level <= GlobalResources.instance.constData.autoGuideForcusShowLv;
}
