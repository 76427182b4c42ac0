/// <summary>Table of all skills that characters can learn, with a separate entry for each level.</summary>
public sealed partial class SkillItemData : DataParseImmediateDicAbstract<int, SkillItemElement>
{
    List<SkillItemElement> commonSkillElementList = [];
    Dictionary<int, List<SkillItemElement>> learnJobSkillElementDic = [];

    public override bool Create(byte[]? bytes)
    {
        if (!Create("SkillItems", bytes, reader => reader.ReadInt(), ReadElement, skill => skill.skill_item_no))
            return false;
        commonSkillElementList = [.. commonSkillElementList.OrderBy(skill => skill.skill_item_no)];
        learnJobSkillElementDic = learnJobSkillElementDic.ToDictionary(job => job.Key,
            job => job.Value.OrderBy(skill => skill.skill_level).ThenBy(skill => skill.skill_item_no).ToList());
        return true;
    }

    /// <summary>Finds the entry for a skill ID. Jobs may have their own entries with the same ID; -1 stands for any job.</summary>
    public SkillItemElement? Find(int skill_item_no, int learnJobNo = -1) =>
        (learnJobNo > 0 ? FindOfJob(skill => skill.skill_item_no == skill_item_no, learnJobNo) : null) ?? FindInternal(skill_item_no);

    public SkillItemElement? Find(Predicate<SkillItemElement> match, int learnJobNo = -1) =>
        (learnJobNo > 0 ? FindOfJob(match, learnJobNo) : null) ?? FindInternal(match);

    /// <summary>Skills that every character has from the beginning.</summary>
    public IReadOnlyList<SkillItemElement> defaultSkills
    {
        get => field ??= [.. values.Where(skill => skill.IsDefaultSKill).OrderBy(skill => skill.skill_item_no)];
        private set;
    }

    /// <summary>Skills that this job learns, without those that all jobs learn.</summary>
    public List<SkillItemElement> FindAll(int learnJobNo) => learnJobSkillElementDic.GetValueOrDefault(learnJobNo, emptyResultList);

    /// <summary>
    /// Finds skills that match a condition, among those that all jobs learn and those of the given job. If none of the job's own skills
    /// match, the skills of all jobs are searched.
    /// </summary>
    public List<SkillItemElement> FindAll(Predicate<SkillItemElement> match, int learnJobNo = -1) =>
        learnJobNo > 0 && FindAll(learnJobNo).FindAll(match) is { Count: > 0 } ofJob ? [.. commonSkillElementList.FindAll(match), .. ofJob] : FindAllInternal(match);

    public SkillItemElement? FindByTriggerType(SkillItemElement.SkillTrigger triggerType) => FindInternal(skill => skill.trigger == triggerType);

    protected override void ClearStore()
    {
        base.ClearStore();
        commonSkillElementList.Clear();
        learnJobSkillElementDic.Clear();
        skillLinkCache.Clear();
        sameSkillTreeCache.Clear();
        defaultSkills = null!;
    }

    protected override void Store(int key, SkillItemElement skill)
    {
        base.Store(key, skill);
        if (skill.isForAllJobs)
            commonSkillElementList.Add(skill);
        foreach (var job in skill.learnJobNos)
        {
            if (!learnJobSkillElementDic.TryGetValue(job, out var skills))
            {
                skills = [];
                learnJobSkillElementDic[job] = skills;
            }
            skills.Add(skill);
        }
    }

    SkillItemElement? FindOfJob(Predicate<SkillItemElement> match, int learnJobNo) => commonSkillElementList.Find(match) ?? FindAll(learnJobNo).Find(match);

    // Methods with which windows look up the levels of a skill.

    public bool IsExistSameGroup(int itemNo, int learnJobNo = -1) => FindSkillSeriesItems(itemNo, learnJobNo).Length > 1;

    public List<SkillItemElement> FindTargetLevelSkill(SkillItemElement skill, int targetLevel) =>
        FindTargetLevelSkill(skill.skill_item_no, targetLevel, skill.representLearnJobNo);

    /// <summary>Entries for one level of a skill; several if the series of levels branches.</summary>
    public List<SkillItemElement> FindTargetLevelSkill(int skillItemNo, int targetLevel, int learnJobNo = -1) =>
        [.. FindSkillSeriesItems(skillItemNo, learnJobNo).Where(level => level.skill_level == targetLevel)];

    public SkillItemElement? GetLevelOneSkill(int skillItemNo, int learnJobNo = -1) => skillItemNo < 1 ? null : GetLevelOneSkill(Find(skillItemNo, learnJobNo));

    public SkillItemElement? GetLevelOneSkill(SkillItemElement? skill) =>
        skill is null or { isLevelOne: true } ? skill : Array.Find(FindSkillSeriesItems(skill), level => level.isLevelOne);

    public List<SkillItemElement> FindNextLevelSkill(SkillItemElement skill) => FindNextLevelSkill(skill.skill_item_no, skill.representLearnJobNo);
    public long? GetLevelUpExp(SkillItemElement skill) => GetLevelUpExp(skill.skill_item_no, skill.representLearnJobNo);

    /// <summary>Lowest cost of the next skill level; null at the highest level.</summary>
    public long? GetLevelUpExp(int skillItemNo, int learnJobNo = -1) => FindNextLevelSkill(skillItemNo, learnJobNo).Min(next => (long?)next.costPoint);
}
