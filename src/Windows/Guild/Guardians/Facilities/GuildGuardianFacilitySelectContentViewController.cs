using System.Collections;
using static GELM.GuildGuardianFacilityData;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows how far each facility is, and leads to bringing things for it.</summary>
public sealed class GuildGuardianFacilitySelectContentViewController : FrameContentViewControllerAbstract
{
    readonly GuildGuardianFacilityData facilityData = new();
    GuildGuardianFacilitySelectContentView view = null!;
    GuildGuardianData guardianData = null!;
    GuildGuardianChoices<TextToggleBar> bars = null!;
    Contents? chosen;

    public void SetData(GuildGuardianData guardianData)
    {
        this.guardianData = guardianData;
        ReDisplay();
    }

    protected override void OnCreate()
    {
        view = Get<GuildGuardianFacilitySelectContentView>()!;
        bars = new(view.categoryScrollView, TextToggleBar.templatePath, bar => bar.toggle);
        view.submitButton.OnClick.Add(() =>
        {
            if (chosen is not null)
                GuildGuardianFacilityDeliveryController.Create(chosen, frameWindowController.frameWindowNavigation).onUpdate = () => StartTask(UpdateTask());
        });
    }

    void ReDisplay()
    {
        facilityData.Init(guardianData);
        bars.Show(facilityData.contentsList.FindAll(contents => (contents.nearestPossibleFacilityElement ?? contents.learnedFacilityElement ?? contents.failedElement) is not null),
            contents => (long)contents.facilityType, (bar, contents) =>
            {
                var name = (contents.nearestPossibleFacilityElement ?? contents.learnedFacilityElement ?? contents.failedElement)!.name;
                var text = $"{name} ({contents.percent}%)";
                bar.text.Value = contents.nearestPossibleFacilityElement is not null ? text
                    : contents.failedElement is not null ? $"<color=red>{text}</color>"
                    : $"<color=#00ff00>{text}</color>";
            }, Choose);
    }

    void Choose(Contents contents)
    {
        chosen = contents;
        view.submitButton.Interactable = contents.nearestPossibleFacilityElement is not null;
        var lines = new List<string>();
        if (contents.learnedFacilityElement is { } now)
            lines.Add($"{GetStringTable(GuildGuardianUI44)}\n{now.text}\n");
        if (contents.nearestPossibleFacilityElement is { } next)
            lines.Add($"{GetStringTable(GuildGuardianUI45, next.name)}\n{next.text}\n{GetStringTable(GuildGuardianUI46, $"{next.exp_long - contents.exp:#,0}")}");
        else if (contents.failedElement is { } failed)
            lines.Add($"{GetStringTable(GuildGuardianUI45, failed.name)}\n{failed.text}\n<color=red>{string.Join('\n', GetHindrances(failed))}</color>");
        if (contents.nearestPossibleFacilityElement is not null)
            lines.Add($"\n{GetStringTable(GuildGuardianUI50)}\n{string.Join('\n', GetHelpfulThings(contents.facilityType))}");
        view.descriptionText.Value = string.Join('\n', lines);
    }

    static IEnumerable<string> GetHelpfulThings(GuildGuardianFacilityElement.eType type) => GlobalResources.instance.guildGuardianFacilityExpData.Find(type)
        .OrderByDescending(item => item.GetExp(type)).Select(item => $"・{GlobalResources.instance.itemData.Find(item.item_no)?.fullName} +{item.GetExp(type)}");

    IEnumerable<string> GetHindrances(GuildGuardianFacilityElement step)
    {
        if (!HasRank(guardianData.guildInfo, step))
            yield return GetStringTable(GuildGuardianUI67, step.rank);
        if (!HasSkill(guardianData.guildInfo, step) && GlobalResources.instance.guildSkillData.Find(step.check_skill_type, step.check_skill_lv) is { } skill)
            yield return GetStringTable(GuildGuardianUI68, $"{skill.skill_name} Lv{skill.effect_level}");
    }

    IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(guardianData.UpdateTask());
        ReDisplay();
    }
}
