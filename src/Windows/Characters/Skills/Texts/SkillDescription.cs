using static StringTable.TableData;
using static StringTable;

/// <summary>What the player reads about a skill.</summary>
public sealed class SkillDescription(SkillItemElement? element, bool isLearn = false, bool isMaster = false, bool isScript = false,
    bool planningUsed = false, double planningTime = 0, DateTime? enableDateTime = null)
{
    public SkillItemElement? element { get; set; } = element;
    public bool isLearn { get; set; } = isLearn;
    public bool isMaster { get; set; } = isMaster;

    /// <summary>Something lends the skill, whatever the weapon is.</summary>
    public bool isScript { get; set; } = isScript;

    /// <summary>Whether a skill that works by itself is switched on, and for how many seconds it can go on.</summary>
    public bool planningUsed { get; set; } = planningUsed;
    public double planningTime { get; set; } = planningTime;

    /// <summary>Until when an item lends the skill.</summary>
    public DateTime? enableDateTime { get; set; } = enableDateTime;

    static GlobalResources Tables => GlobalResources.instance;

    public string GetDescriptionText() => element is null ? "" : string.Join('\n', Lines(element));

    /// <summary>With what it can be used.</summary>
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
            yield return GetStringTable(SkillRefreshUI4, Minutes((end - Clock.LocalTime.LocalDateTime).TotalSeconds));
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

    // Without a blank behind the colon a page sets it in two columns.
    static string Line(TableData label, string text) => $"{GetStringTable(label)}:{text}";

    static int Minutes(double seconds) => (int)Math.Ceiling(seconds / 60);

    static IEnumerable<int> Flagged(byte[] flags) => Enumerable.Range(0, flags.Length).Where(index => flags[index] == 1);

    static string Weapons(TableData label, IEnumerable<WeaponCategoryElement?> weapons)
    {
        var names = string.Join(GetStringTable(Common_Join_Char), weapons.OfType<WeaponCategoryElement>().Select(weapon => weapon.weaponCategoryName));
        return names.Length > 0 ? GetStringTable(label) + names : "";
    }

    // What learning asks for.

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
        .Select(skill => $"  {skill.japanese_name} Lv{skill.skill_level}\n"));

    static string Cost(long jobExp) => jobExp > 0 ? $"{Line(SkillDetailUI5, $"{jobExp:#,0}")}\n" : "";

    static string Conditions(SkillItemElement skill) => (skill.limitLv > 0 ? $"{Line(SkillDetailUI6, $"{skill.limitLv}")}\n" : "")
        + (skill.precondition_skill_item_no is [not 0, ..] ? $"{Line(SkillDetailUI7, "")}\n{GetPreconditionSkillName(skill)}" : "");

    // How fast and how strong a skill is in the hands of the own character.

    const int FirstRankWithHomeJobs = 7;

    /// <summary>Without a record of what the skill does, that is looked up.</summary>
    public static string SkillFeatureText(SkillItemElement element, SkillElement? skillElement)
    {
        var lines = new List<string>();
        if (element.isShowDetailParams)
        {
            if ((skillElement ?? Tables.skillData.Find(element.charge0_normal_skill_id)) is not { } skill)
                return "";
            lines.AddRange(Features(element, skill));
        }
        if (element.isPartyBuffSkill)
            lines.Add(GetStringTable(SkillDetailUI81));
        return string.Join('\n', lines);
    }

    static IEnumerable<string> Features(SkillItemElement element, SkillElement first)
    {
        var chain = Chain(first);
        var cast = chain.Sum(skill => skill.spellcasting_time);
        var motion = chain.Sum(skill => skill.invoke_time);
        var last = chain[^1];
        var player = PlayerController.inst.Exists() ? PlayerController.inst : null;
        var castSpeed = player?.castSpeed ?? 1;
        var attackSpeed = player?.attackSpeed ?? 1;
        if (element.rangeType != 0)
            yield return Line(SkillDetailUI76, element.rangeTypeName);
        if (element.damageType != 0)
            yield return Line(SkillDetailUI51, element.damageTypeName);
        if (element.elementTypes.Length > 0)
            yield return Line(SkillDetailUI53, element.elementTypeName);
        if (cast > 0)
            yield return Compare(SkillDetailUI71, cast, cast / castSpeed);
        if (motion > 0)
            yield return Compare(SkillDetailUI72, motion, motion / attackSpeed);
        if (last.stiffen_time > 0)
            yield return Compare(SkillDetailUI73, last.stiffen_time, last.stiffen_time / attackSpeed);
        if (last.cool_time > 0)
            yield return Compare(SkillDetailUI74, player?.CalcSkillCoolTime(last, 1, element.skill_item_no) ?? last.cool_time,
                player?.CalcSkillCoolTime(last, player.coolTimeRate, element.skill_item_no) ?? last.cool_time);
        if (element.hitDamValue > 0)
            yield return Line(SkillDetailUI54, $"{element.hitDamValue}");
        if (element.hitHealValue > 0)
            yield return Line(SkillDetailUI60, $"{element.hitHealValue}");
        if (element.limitBreakValue > 0)
            yield return Line(SkillDetailUI55, $"{element.limitBreakValue}");
        if (element.HealValue >= 1)
            yield return Line(SkillDetailUI56, $"{element.HealValue}");
        if (player?.jobElement is { jobRank: >= FirstRankWithHomeJobs } && last.appropreFeatureNo >= 1 && Tables.jobData.FindByJobID(last.appropreFeatureNo) is { } job)
        {
            yield return Line(SkillDetailUI79, job.name);
            yield return GetStringTable(SkillDetailUI80);
        }
    }

    /// <summary>The skills that follow by themselves. A loop in the table ends.</summary>
    static List<SkillElement> Chain(SkillElement first)
    {
        var chain = new List<SkillElement> { first };
        while (chain[^1].derivation_type is SkillElement.DERIVATION_TYPE_CONTINUOUS or SkillElement.DERIVATION_TYPE_COMBINATION
            && Tables.skillData.Find(chain[^1].derivation_skill_id) is { } next && !chain.Contains(next))
            chain.Add(next);
        return chain;
    }

    /// <summary>What the table says, and in brackets what the own character makes of it.</summary>
    static string Compare(TableData label, float usual, float own)
    {
        var difference = own - usual;
        return Line(label, difference == 0 ? $"{usual:F2}" : $"{usual:F2}(<color={(difference < 0 ? "cyan" : "red")}>{own:F2}</color>)");
    }
}
