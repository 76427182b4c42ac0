using GELM.Quest;
using SystemExtension.String;
using static GuidelineManager;
using static StringTable.TableData;

namespace GELM.GuideLine;

/// <summary>Description of a chapter of the guide line, the condition that unlocks it, and the button to follow it.</summary>
public sealed class GuideLineDetailView : Component
{
    [Bound] Text _titleText = null!;
    [Bound] Text _descLabel = null!, _descText = null!;
    [Bound] SceneObject _beginConditionArea = null!;
    [Bound] Text _beginConditionLabel = null!;
    [Bound] QuestDetailCell _beginCondition = null!;
    [Bound] Text _changeButtonText = null!;

    GuideLineGroup? guideLineGroup;
    Action<GuideLineGroup>? onSelectChange;

    [field: Bound] public Button changeButton { get; } = null!;

    /// <summary>Raised with the ID of an achievement whose description the player wants to see.</summary>
    public GameEvent<int> onSelectTargetAchieve { get; } = new();

    public void UpdateContent(GuideLineGroup guideLineGroup, Action<GuideLineGroup> onSelectChange)
    {
        this.guideLineGroup = guideLineGroup;
        this.onSelectChange = onSelectChange;
        var element = guideLineGroup.element;
        var canBegin = META.CheckCanBeginGuideLine(guideLineGroup.element);
        _titleText.Value = element.groupName;
        _descText.Value = META.CreateGuideLineGroupDesc(element);
        var trigger = GlobalResources.instance.achievementData.Find(element.triggerAchieveNo);
        _beginConditionArea.Active = trigger is not null;
        if (trigger is not null)
            _beginCondition.Show($"<color={(canBegin ? "white" : "red")}><size=18>{trigger.categoryName.ToFlatText(nonBreak: true)}</size>\n{trigger.name.ToFlatText(nonBreak: true)}</color>",
                GameSystem.inst.achieveData.FindShowAchieveInfo(trigger.achive_no) is null ? null : () => onSelectTargetAchieve.Raise(trigger.achive_no));
        // The chapter that the guide follows has no button, because one chapter must always be followed.
        changeButton.Object.Active = guideLineGroup != GameSystem.inst.guideLineManager.activeGroup && !META.CheckClearedGuideLine(element);
        changeButton.Interactable = canBegin;
    }

    protected override void OnCreate()
    {
        _descLabel.Value = StringTable.GetStringTable(IntegrateGuideLineDescLabel1);
        _beginConditionLabel.Value = StringTable.GetStringTable(IntegrateGuideLineDescLabel2);
        _changeButtonText.Value = StringTable.GetStringTable(IntegrateQuestButtonText8);
        changeButton.OnClick.Add(() => onSelectChange?.Invoke(guideLineGroup!));
    }
}
