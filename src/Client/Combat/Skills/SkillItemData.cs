/// <summary>Whatever characters can learn or do, each level a record of its own.</summary>
public sealed partial class SkillItemData : DataParseImmediateDicAbstract<int, SkillItemElement>
{
    readonly Dictionary<int, SkillItemElement[]> _series = [];
    readonly List<SkillItemElement> _common = [];
    readonly Dictionary<int, List<SkillItemElement>> _ofJobs = [];
    List<SkillItemElement>? _default;

    public override bool Create(byte[]? bytes) =>
        Create("SkillItems", bytes, reader => reader.ReadInt(), ReadElement, skill => skill.skill_item_no);

    /// <summary>Jobs may have records of their own under the same number; -1 for any.</summary>
    public SkillItemElement? Find(int skill_item_no, int learnJobNo = -1)
    {
        return (learnJobNo > 0 ? _common.Find(IsIt) ?? FindAll(learnJobNo).Find(IsIt) : null) ?? FindInternal(skill_item_no);

        bool IsIt(SkillItemElement skill) => skill.skill_item_no == skill_item_no;
    }

    /// <summary>What everybody can do from the beginning.</summary>
    public IReadOnlyList<SkillItemElement> defaultSkills => _default ??= [.. values.Where(skill => skill.IsDefaultSKill).OrderBy(skill => skill.skill_item_no)];

    /// <summary>What a job learns beside what all learn.</summary>
    public List<SkillItemElement> FindAll(int learnJobNo) => _ofJobs.GetValueOrDefault(learnJobNo, emptyResultList);

    public SkillItemElement? FindByTriggerType(SkillItemElement.SkillTrigger triggerType) => FindInternal(skill => skill.trigger == triggerType);
    public List<SkillItemElement> FindAll(Predicate<SkillItemElement> match) => FindAllInternal(match);

    /// <summary>The levels that follow one; a series may branch.</summary>
    public List<SkillItemElement> FindNextLevelSkill(int skillItemNo, int learnJobNo = -1) => Find(skillItemNo, learnJobNo) is { } skill
        ? FindAll(next => next.precondition_skill_item_no[0] == skillItemNo && next.skill_level == skill.skill_level + 1)
        : [];

    public SkillItemElement[] FindSkillSeriesItems(SkillItemElement skill) => FindSkillSeriesItems(skill.skill_item_no, skill.representLearnJobNo);

    /// <summary>The levels below one and all that follow it, the lowest first.</summary>
    public SkillItemElement[] FindSkillSeriesItems(int skillItemNo, int learnJobNo = -1)
    {
        if (_series.TryGetValue(skillItemNo, out var known))
            return known;
        if (Find(skillItemNo, learnJobNo) is not { } skill)
            return [];
        var series = new HashSet<SkillItemElement> { skill };
        for (var lower = skill; !lower.isLevelOne && Find(lower.precondition_skill_item_no[0], learnJobNo) is { } next && series.Add(next);)
            lower = next;
        AddHigher(skill);
        return _series[skillItemNo] = [.. series.OrderBy(level => level.skill_level).ThenBy(level => level.skill_item_no)];

        void AddHigher(SkillItemElement level)
        {
            foreach (var higher in FindNextLevelSkill(level.skill_item_no, learnJobNo))
            {
                if (series.Add(higher))
                    AddHigher(higher);
            }
        }
    }

    public bool CheckSameGroup(int item1, int item2, int learnJobNo = -1) =>
        Array.Exists(FindSkillSeriesItems(item1, learnJobNo), skill => skill.skill_item_no == item2);

    protected override void ClearStore()
    {
        base.ClearStore();
        _series.Clear();
        _common.Clear();
        _ofJobs.Clear();
        _default = null;
    }

    protected override void Store(int key, SkillItemElement skill)
    {
        base.Store(key, skill);
        if (skill.learnJobNos.Length == 0)
            _common.Add(skill);
        foreach (var job in skill.learnJobNos)
        {
            if (!_ofJobs.TryGetValue(job, out var skills))
                _ofJobs[job] = skills = [];
            skills.Add(skill);
        }
    }
}
