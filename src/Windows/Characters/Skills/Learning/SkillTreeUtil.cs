/// <summary>Finds the skills that other skills require.</summary>
public static class SkillTreeUtil
{
    static SkillItemData Table => GlobalResources.instance.skillItemData;

    /// <summary>
    /// Lists a skill and all skills that must be learned before it, in the order of learning. Empty if one of them does not exist or is to
    /// be ignored.
    /// </summary>
    public static List<SkillItemElement> GetRootsSkillItemElementHashSet(SkillItemElement? skillItemElement,
        SkillItemElement? ignoreSkillItemElement = null, SkillItemElement[]? ignoreSkillSeriesList = null)
    {
        var roots = new List<SkillItemElement>();
        return Add(skillItemElement, roots, [], ignoreSkillItemElement, ignoreSkillSeriesList) ? roots : [];
    }

    /// <summary>Lists all skills that must be learned again after a reset, in this order.</summary>
    public static List<SkillItemElement> GetAllSkillItemElementList(IEnumerable<LearnSkillDatas.LearnInfo> jobLearnInfoList)
    {
        var all = new List<SkillItemElement>();
        foreach (var info in jobLearnInfoList)
        {
            if (info is { isLearn: true, element.IsDefaultSKill: false } && !all.Contains(info.element))
                all.AddRange(GetRootsSkillItemElementHashSet(info.element).Except(all).ToArray());
        }
        return all;
    }

    /// <summary>Whether a required skill is the one to ignore, at the same or a higher level.</summary>
    public static bool IsIgnoreSkill(SkillItemElement needSkillItemElement, SkillItemElement ignoreSkillItemElement, SkillItemElement[] ignoreSkillSeries) =>
        needSkillItemElement.skill_level >= ignoreSkillItemElement.skill_level
        && Array.Exists(ignoreSkillSeries, level => level.skill_item_no == needSkillItemElement.skill_item_no);

    // Skills that require each other in the table are never added, because nobody could learn them.
    static bool Add(SkillItemElement? skill, List<SkillItemElement> roots, HashSet<SkillItemElement> above, SkillItemElement? ignored, SkillItemElement[]? ignoredSeries)
    {
        if (skill is null || ignored is not null && ignoredSeries is not null && IsIgnoreSkill(skill, ignored, ignoredSeries) || !above.Add(skill))
            return false;
        foreach (var no in skill.precondition_skill_item_no)
        {
            if (no >= 1 && no != skill.skill_item_no && !Add(Table.Find(no, skill.representLearnJobNo), roots, above, ignored, ignoredSeries))
                return false;
        }
        above.Remove(skill);
        if (!roots.Contains(skill))
            roots.Add(skill);
        return true;
    }
}
