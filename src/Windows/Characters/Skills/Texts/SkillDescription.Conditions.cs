using static StringTable;
using static StringTable.TableData;

// What learning asks for.
public partial class SkillDescription
{
    /// <summary>What it takes to learn the skill.</summary>
    public string GetLeanConditionText() => element is null ? "" : Cost(element.costPoint) + Conditions(element);

    /// <summary>What the next level costs.</summary>
    public string GetLevelUpText() => element is null ? ""
        : Tables.skillItemData.GetLevelUpExp(element) is { } jobExp ? Cost(jobExp) : $"{GetStringTable(SkillDetailUI22)}\n";

    /// <summary>What the next level asks for besides.</summary>
    public string GetLevelUpCondition() =>
        element is not null && Tables.skillItemData.FindNextLevelSkill(element) is [var next, ..] ? Conditions(next) : "";

    /// <summary>What has to be known before, up to the first 0.</summary>
    public static string GetPreconditionSkillName(SkillItemElement skillItemElement) => string.Concat(skillItemElement.precondition_skill_item_no
        .TakeWhile(no => no != 0).Select(no => Tables.skillItemData.Find(no, skillItemElement.representLearnJobNo)).OfType<SkillItemElement>()
        .Select(skill => $"  {skill.japanese_name}Lv{skill.skill_level}\n"));

    static string Cost(long jobExp) => jobExp > 0 ? $"{Line(SkillDetailUI5, $"{jobExp:#,0}")}\n" : "";

    static string Conditions(SkillItemElement skill) => (skill.limitLv > 0 ? $"{Line(SkillDetailUI6, $"{skill.limitLv}")}\n" : "")
        + (skill.precondition_skill_item_no is [not 0, ..] ? $"{Line(SkillDetailUI7, "")}\n{GetPreconditionSkillName(skill)}" : "");
}
