/// <summary>Whatever characters can learn or do, each level a record of its own.</summary>
public sealed class SkillItemData : DataParseImmediateDicAbstract<int, SkillItemElement>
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

    /// <summary>Jobs may have records of their own under the same number; -1 for any.</summary>
    public SkillItemElement? Find(int skill_item_no, int learnJobNo = -1) =>
        (learnJobNo > 0 ? FindOfJob(skill => skill.skill_item_no == skill_item_no, learnJobNo) : null) ?? FindInternal(skill_item_no);

    public SkillItemElement? Find(Predicate<SkillItemElement> match, int learnJobNo = -1) =>
        (learnJobNo > 0 ? FindOfJob(match, learnJobNo) : null) ?? FindInternal(match);

    /// <summary>What everybody can do from the beginning.</summary>
    public IReadOnlyList<SkillItemElement> defaultSkills
    {
        get => field ??= [.. values.Where(skill => skill.IsDefaultSKill).OrderBy(skill => skill.skill_item_no)];
        private set;
    }

    /// <summary>What a job learns beside what all learn.</summary>
    public List<SkillItemElement> FindAll(int learnJobNo) => learnJobSkillElementDic.GetValueOrDefault(learnJobNo, emptyResultList);

    /// <summary>Those that all learn and those of the job; all there are when the job has none of them.</summary>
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

    // What the windows ask about the levels of a skill.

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

    // The levels of a skill: each names the one below it, and some branch. Jobs may have levels of their own.

    readonly Dictionary<(int, int), SkillStreamSet> skillLinkCache = [];
    readonly Dictionary<(int, int), SkillItemElement[]> sameSkillTreeCache = [];

    /// <summary>A level between the one below it and those that follow.</summary>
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
        // Known before it is complete, so that a loop in the table ends there.
        var set = skillLinkCache[(skillItemNo, learnJobNo)] = new(skill);
        if (skill.precondition_skill_item_no[0] > 0)
            set.upStreamSet = FindSkillLinkCache(skill.precondition_skill_item_no[0], learnJobNo);
        var following = FindAll(
            next => next.precondition_skill_item_no[0] == skillItemNo && next.skill_level == skill.skill_level + 1,
            skill.representLearnJobNo);
        set.downStreamSets = [.. following.Select(next => FindSkillLinkCache(next.skill_item_no, learnJobNo)).OfType<SkillStreamSet>()];
        return set;
    }

    /// <summary>The levels that follow one; a series may branch.</summary>
    public List<SkillItemElement> FindNextLevelSkill(int skillItemNo, int learnJobNo = -1) =>
        [.. (FindSkillLinkCache(skillItemNo, learnJobNo)?.downStreamSets ?? []).Select(next => next.keySkillItem)];

    public SkillItemElement[] FindSkillSeriesItems(SkillItemElement skill) => FindSkillSeriesItems(skill.skill_item_no, skill.representLearnJobNo);

    /// <summary>The levels below one and all that follow it, the lowest first.</summary>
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

    /// <summary>The same, if both series begin with the same level as well.</summary>
    public bool CheckSameGroupWithLevel(int item1, int item2, int learnJobNo = -1) => CheckSameGroup(item1, item2, learnJobNo)
        && FindSkillSeriesItems(item2, learnJobNo) is [var first, ..] && FindSkillSeriesItems(item1, learnJobNo)[0].skill_level == first.skill_level;
}
