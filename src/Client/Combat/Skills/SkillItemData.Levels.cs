// Levels of skills. Each level refers to the one before it. Several levels can follow the same one, so a series can branch. Jobs may have
// their own versions of a level.
public partial class SkillItemData
{
    readonly Dictionary<(int, int), SkillStreamSet> skillLinkCache = [];
    readonly Dictionary<(int, int), SkillItemElement[]> sameSkillTreeCache = [];

    /// <summary>A skill level, linked to the level before it and the levels after it.</summary>
    public sealed class SkillStreamSet(SkillItemElement keySkillItem)
    {
        public SkillItemElement keySkillItem { get; } = keySkillItem;
        public SkillStreamSet? upStreamSet { get; internal set; }
        public SkillStreamSet[] downStreamSets { get; internal set; } = [];
    }

    public SkillStreamSet? FindSkillLinkCache(int skillItemNo, int learnJobNo = -1)
    {
        if (skillLinkCache.TryGetValue((skillItemNo, learnJobNo), out var known))
            return known;
        if (Find(skillItemNo, learnJobNo) is not { } skill)
            return null;
        // Store the entry before it is complete, because a loop in the table would otherwise never end.
        var set = skillLinkCache[(skillItemNo, learnJobNo)] = new(skill);
        if (skill.precondition_skill_item_no[0] > 0)
            set.upStreamSet = FindSkillLinkCache(skill.precondition_skill_item_no[0], learnJobNo);
        var following = FindAll(
            next => next.precondition_skill_item_no[0] == skillItemNo && next.skill_level == skill.skill_level + 1,
            skill.representLearnJobNo);
        set.downStreamSets = [.. following.Select(next => FindSkillLinkCache(next.skill_item_no, learnJobNo)).OfType<SkillStreamSet>()];
        return set;
    }

    /// <summary>The next levels of a skill; there are several if the series branches.</summary>
    public List<SkillItemElement> FindNextLevelSkill(int skillItemNo, int learnJobNo = -1) =>
        [.. (FindSkillLinkCache(skillItemNo, learnJobNo)?.downStreamSets ?? []).Select(next => next.keySkillItem)];

    public SkillItemElement[] FindSkillSeriesItems(SkillItemElement skill) => FindSkillSeriesItems(skill.skill_item_no, skill.representLearnJobNo);

    /// <summary>All levels of a skill in ascending order: those below the given one and those after it.</summary>
    public SkillItemElement[] FindSkillSeriesItems(int skillItemNo, int learnJobNo = -1)
    {
        if (sameSkillTreeCache.TryGetValue((skillItemNo, learnJobNo), out var known))
            return known;
        if (FindSkillLinkCache(skillItemNo, learnJobNo) is not { } set)
            return [];
        var series = new HashSet<SkillItemElement> { set.keySkillItem };
        for (var at = set; !at.keySkillItem.isLevelOne && at.upStreamSet is { } lower && series.Add(lower.keySkillItem);)
            at = lower;
        AddHigher(set);
        return sameSkillTreeCache[(skillItemNo, learnJobNo)] = [.. series.OrderBy(level => level.skill_level).ThenBy(level => level.skill_item_no)];

        void AddHigher(SkillStreamSet level)
        {
            foreach (var higher in level.downStreamSets)
            {
                if (series.Add(higher.keySkillItem))
                    AddHigher(higher);
            }
        }
    }

    public bool CheckSameGroup(int item1, int item2, int learnJobNo = -1) =>
        Array.Exists(FindSkillSeriesItems(item1, learnJobNo), skill => skill.skill_item_no == item2);

    /// <summary>Whether two skills belong to the same series and that series begins with the same level for both of them.</summary>
    public bool CheckSameGroupWithLevel(int item1, int item2, int learnJobNo = -1) => CheckSameGroup(item1, item2, learnJobNo)
        && FindSkillSeriesItems(item2, learnJobNo) is [var first, ..] && FindSkillSeriesItems(item1, learnJobNo)[0].skill_level == first.skill_level;
}
