/*
 * Builds the part of a skill's description that depends on its values, as lines joined by line
 * breaks. SkillFeatureText finds the skill's record, Features yields a line for each value that is
 * set, and Chain collects the follow-up skills whose times count as well. Speeds and cooldown rate
 * are read from the player's character during the call, so a finished text does not follow later
 * changes.
 */
using static StringTable.TableData;
using static StringTable;

// Speed and strength of a skill, as used by the player's character.
public partial class SkillDescription
{
    /// <summary>
    /// Lowest job rank at which Features adds the two lines about a matching job; at rank 6 they
    /// are left out.
    /// </summary>
    const int FirstRankWithHomeJobs = 7;

    /// <summary>Describes the effects of a skill. If its record is not given, it is looked up.</summary>
    public static string SkillFeatureText(SkillItemElement element, SkillElement? skillElement)
    {
        var lines = new List<string>();
        if (element.isShowDetailParams)
        {
            // Without a record the whole text is empty, even for a party buff skill.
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
        // Cast and motion times are summed over the chain, so motions of 0.5 and 0.3 show as 0.80,
        // while stiffness and cooldown come from its last skill alone.
        var chain = Chain(first);
        var cast = chain.Sum(skill => skill.spellcasting_time);
        var motion = chain.Sum(skill => skill.invoke_time);
        var last = chain[^1];
        var player = PlayerController.inst.Exists() ? PlayerController.inst : null;
        // Without a player both speeds are 1, so Compare sees no difference and prints a single
        // value.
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
        // Both values come from CalcSkillCoolTime, with rate 1 and with the player's rate, so the
        // brackets show only what the rate changes.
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

    /// <summary>The skill and the skills that follow it automatically. The list ends if the table contains a loop.</summary>
    static List<SkillElement> Chain(SkillElement first)
    {
        var chain = new List<SkillElement> { first };
        // The list starts with one skill, so its last entry exists. A leading to B and back to A
        // gives A, B.
        while (chain[^1].derivation_type is SkillElement.DERIVATION_TYPE_CONTINUOUS or SkillElement.DERIVATION_TYPE_COMBINATION
            && Tables.skillData.Find(chain[^1].derivation_skill_id) is { } next && !chain.Contains(next))
            chain.Add(next);
        return chain;
    }

    /// <summary>
    /// Line with the value from the table, followed in brackets by the value for the player's character if it is different.
    /// </summary>
    static string Compare(TableData label, float usual, float own)
    {
        // A shorter time is cyan, a longer one red: 2 at speed 1.25 becomes 2.00(1.60), with 1.60
        // in cyan.
        var difference = own - usual;
        return Line(label, difference == 0 ? $"{usual:F2}" : $"{usual:F2}(<color={(difference < 0 ? "cyan" : "red")}>{own:F2}</color>)");
    }
}
