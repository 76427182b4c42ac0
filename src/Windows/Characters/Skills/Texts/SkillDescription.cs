using static StringTable.TableData;
using static StringTable;

/// <summary>Texts that describe a skill to the player.</summary>
public sealed partial class SkillDescription(SkillItemElement? element, bool isLearn = false, bool isMaster = false, bool isScript = false,
    bool planningUsed = false, double planningTime = 0, DateTime? enableDateTime = null)
{
    public SkillItemElement? element { get; set; } = element;
    public bool isLearn { get; set; } = isLearn;
    public bool isMaster { get; set; } = isMaster;

    /// <summary>Whether an item or an effect lends the skill, which can then be used with any weapon.</summary>
    public bool isScript { get; set; } = isScript;

    /// <summary>Whether a passive skill is switched on, and the number of seconds for which it can still be on.</summary>
    public bool planningUsed { get; set; } = planningUsed;
    public double planningTime { get; set; } = planningTime;

    /// <summary>Time until which an item lends the skill; null if none does.</summary>
    public DateTime? enableDateTime { get; set; } = enableDateTime;

    static GlobalResources Tables => GlobalResources.instance;

    public string GetDescriptionText() => element is null ? "" : string.Join('\n', Lines(element));

    /// <summary>Weapons with which the skill can be used.</summary>
    public string GetUsedWeaponName()
    {
        if (element is null)
            return "";
        var weapons = Tables.weaponCategoryData;
        return string.Join('\n', new[]
        {
            Weapons(SkillDetailUI48, Flagged(element.usedWeapons).Select(index => weapons.Find(index + 1, 0))),
            Weapons(SkillDetailUI49, Flagged(element.usedDualType).Select(dual => weapons.Find(dual, dual))),
            Weapons(SkillDetailUI50, element.needWeaponsLeft.Where(category => category > 0).Select(category => weapons.Find(category, 0))),
        }.Where(line => line.Length > 0));
    }

    IEnumerable<string> Lines(SkillItemElement skill)
    {
        if (skill.IsManualPassive && isLearn)
            yield return GetStringTable(planningUsed ? SkillRefreshUI4 : SkillRefreshUI3, Math.Max(0, Minutes(planningTime)));
        if (enableDateTime is { } end)
            yield return GetStringTable(SkillRefreshUI4, Minutes((end.ToUniversalTime() - Clock.LocalTime.UtcDateTime).TotalSeconds));
        if (skill.IsActiveSkill)
        {
            if (!isScript)
                yield return GetUsedWeaponName();
            yield return "";
        }
        yield return Line(SkillDetailUI9, GetStringTable(skill.IsActiveSkill ? SkillDetailUI10 : SkillDetailUI11));
        if (SkillFeatureText(skill, null) is { Length: > 0 } features)
            yield return features;
        yield return "";
        yield return skill.japanese_description;
        if (Tables.buffExData.Find(skill.skillboost_buff_id) is not { Count: > 0 } boosts)
            yield break;
        yield return "";
        yield return GetStringTable(SkillBoostUI10);
        foreach (var boost in boosts)
            yield return boost.GetStringEffect();
    }

    // Leaves out the space after the colon, because pages then show the line in two columns.
    static string Line(TableData label, string text) => $"{GetStringTable(label)}:{text}";

    static int Minutes(double seconds) => (int)Math.Ceiling(seconds / 60);

    static IEnumerable<int> Flagged(byte[] flags) => Enumerable.Range(0, flags.Length).Where(index => flags[index] == 1);

    static string Weapons(TableData label, IEnumerable<WeaponCategoryElement?> weapons)
    {
        var names = string.Join(GetStringTable(Common_Join_Char), weapons.OfType<WeaponCategoryElement>().Select(weapon => weapon.weaponCategoryName));
        return names.Length > 0 ? GetStringTable(label) + names : "";
    }

    // Conditions and prices for learning.

    /// <summary>Price and conditions for learning the skill.</summary>
    public string GetLeanConditionText() => element is null ? "" : Cost(element.costPoint) + Conditions(element);

    /// <summary>Price of the next level.</summary>
    public string GetLevelUpText() => element is null ? ""
        : Tables.skillItemData.GetLevelUpExp(element) is { } jobExp ? Cost(jobExp) : $"{GetStringTable(SkillDetailUI22)}\n";

    /// <summary>Conditions of the next level, without its price.</summary>
    public string GetLevelUpCondition() =>
        element is not null && Tables.skillItemData.FindNextLevelSkill(element) is [var next, ..] ? Conditions(next) : "";

    /// <summary>Skills that must be learned before. The list in the table ends at the first 0.</summary>
    public static string GetPreconditionSkillName(SkillItemElement skillItemElement) => string.Concat(skillItemElement.precondition_skill_item_no
        .TakeWhile(no => no != 0).Select(no => Tables.skillItemData.Find(no, skillItemElement.representLearnJobNo)).OfType<SkillItemElement>()
        .Select(skill => $"  {skill.japanese_name} Lv{skill.skill_level}\n"));

    static string Cost(long jobExp) => jobExp > 0 ? $"{Line(SkillDetailUI5, $"{jobExp:#,0}")}\n" : "";

    static string Conditions(SkillItemElement skill) => (skill.limitLv > 0 ? $"{Line(SkillDetailUI6, $"{skill.limitLv}")}\n" : "")
        + (skill.precondition_skill_item_no is [not 0, ..] ? $"{Line(SkillDetailUI7, "")}\n{GetPreconditionSkillName(skill)}" : "");
}
