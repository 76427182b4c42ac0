/// <summary>Whatever characters can learn or do, each level a record of its own.</summary>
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
                learnJobSkillElementDic[job] = skills = [];
            skills.Add(skill);
        }
    }

    SkillItemElement? FindOfJob(Predicate<SkillItemElement> match, int learnJobNo) => commonSkillElementList.Find(match) ?? FindAll(learnJobNo).Find(match);
}
