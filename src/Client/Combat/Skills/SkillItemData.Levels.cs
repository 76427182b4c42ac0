// What the windows ask about the levels of a skill.
public partial class SkillItemData
{
    public bool IsExistSameGroup(int itemNo, int learnJobNo = -1) => FindSkillSeriesItems(itemNo, learnJobNo).Length > 1;

    public List<SkillItemElement> FindTargetLevelSkill(SkillItemElement skill, int targetLevel) =>
        FindTargetLevelSkill(skill.skill_item_no, targetLevel, skill.representLearnJobNo);

    /// <summary>The records of a level in the series of a skill; branches have one each.</summary>
    public List<SkillItemElement> FindTargetLevelSkill(int skillItemNo, int targetLevel, int learnJobNo = -1) =>
        [.. FindSkillSeriesItems(skillItemNo, learnJobNo).Where(level => level.skill_level == targetLevel)];

    public SkillItemElement? GetLevelOneSkill(int skillItemNo, int learnJobNo = -1) => skillItemNo < 1 ? null : GetLevelOneSkill(Find(skillItemNo, learnJobNo));

    public SkillItemElement? GetLevelOneSkill(SkillItemElement? skill) =>
        skill is null or { isLevelOne: true } ? skill : Array.Find(FindSkillSeriesItems(skill), level => level.isLevelOne);

    public List<SkillItemElement> FindNextLevelSkill(SkillItemElement skill) => FindNextLevelSkill(skill.skill_item_no, skill.representLearnJobNo);
    public long? GetLevelUpExp(SkillItemElement skill) => GetLevelUpExp(skill.skill_item_no, skill.representLearnJobNo);

    /// <summary>What the cheapest of the next levels costs; none at the top.</summary>
    public long? GetLevelUpExp(int skillItemNo, int learnJobNo = -1) => FindNextLevelSkill(skillItemNo, learnJobNo).Min(next => (long?)next.costPoint);
}
