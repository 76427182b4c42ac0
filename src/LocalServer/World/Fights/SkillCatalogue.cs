using NewItemSubKind = ItemElement.NewItemSubKind;

namespace LocalServer;

/// <summary>All skills, and the rules that decide who can use and learn them.</summary>
/// <param name="tables">Tables of the server.</param>
/// <param name="lent">Returns the skills that a character has from worn items and books.</param>
public sealed class SkillCatalogue(GlobalResources tables, Func<Character, IEnumerable<int>> lent)
{
    readonly Dictionary<int, SkillFacts> _known = [];
    readonly Dictionary<int, HashSet<SkillItemElement>> _sources = [];
    readonly Dictionary<int, HashSet<int>> _trees = [];

    public SkillFacts? Find(int no)
    {
        if (!_known.TryGetValue(no, out var facts) && tables.skillData.Find(no) is { } skill)
        {
            facts = new(skill, tables);
            _known[no] = facts;
        }
        return facts;
    }

    public SkillFacts? Facts(string id) => Numbers(id).Select(Find).FirstOrDefault();

    public SkillFacts[] OfMonster(MonsterElement kind) =>
        [.. tables.aiSkillSetData.Find(kind.ai_skill_set_id).SelectMany(skill => Numbers(skill.skill_id)).Select(Find).OfType<SkillFacts>()];

    /// <summary>Whether a player can use a skill with the current weapons, as a normal attack or from the shortcut bar.</summary>
    public bool CanUse(Player player, int no)
    {
        var (right, left) = player.IsMonsterShaped ? (NewItemSubKind.SHORT_SWORD, NewItemSubKind.Non)
            : (player.Held(EquipListResponsePacket.EquipParts.Right), player.Held(EquipListResponsePacket.EquipParts.Left));
        var pair = ItemUtil.GetDualTypeByCategory(right, left);
        // A player without a weapon uses the attacks for fist weapons.
        var hand = right == NewItemSubKind.Non ? NewItemSubKind.KNUCKLE : right;
        var attack = tables.weaponCategoryData.Find((int)hand, pair)?.defaultSkillItemNo;
        return Sources(no).Any(item => item.skill_item_no == attack || item is { IsDefaultSKill: true, trigger: not SkillItemElement.SkillTrigger.ATTACK }
            || IsAtHand(player.Character, item.skill_item_no) && item.IsUsedSkill((int)hand, pair, (int)left)
            || lent(player.Character).Contains(item.skill_item_no) || player.SkillsOfShape.Contains(item.skill_item_no));
    }

    /// <summary>ID of the learned skill (SkillItem) that performs an attack or spell (Skill); 0 for normal attacks.</summary>
    public int OnBar(Character character, int no) =>
        Sources(no).FirstOrDefault(item => item.trigger == SkillItemElement.SkillTrigger.ACTIVE && IsAtHand(character, item.skill_item_no))?.skill_item_no ?? 0;

    /// <summary>IDs of a skill at all of its levels. They share one cooldown.</summary>
    public IEnumerable<int> LevelsWith(SkillElement skill) => Sources(skill.skill_no).Where(item => item.charge0_normal_skill_id == skill.skill_id)
        .SelectMany(tables.skillItemData.FindSkillSeriesItems).Select(level => Facts(level.charge0_normal_skill_id)?.No ?? 0).Append(skill.skill_no);

    /// <summary>Amount by which boosting a skill increases one of its values, such as the casting speed; 0 for none.</summary>
    public float Gain(Character character, int no, BuffExElement.BuffExEffectType kind) =>
        Sources(no).FirstOrDefault(item => IsAtHand(character, item.skill_item_no)) is { } source
            ? tables.buffExData.Find(source.skillboost_buff_id).Find(gain => gain.effectType == kind)?.effect_value ?? 0
            : 0;

    /// <summary>All learnable skills (SkillItem) that perform an attack or spell (Skill), directly or as a follow-up.</summary>
    IEnumerable<SkillItemElement> Sources(int no)
    {
        if (_sources.Count == 0)
        {
            foreach (var item in tables.skillItemData.values)
            {
                foreach (var id in (string[])[item.charge0_normal_skill_id, item.charge0_jumpping_skill_id, item.charge0_riding_skill_id,
                    item.charge1_normal_skill_id, item.charge1_jumpping_skill_id, item.charge1_riding_skill_id,
                    item.charge2_normal_skill_id, item.charge2_jumpping_skill_id, item.charge2_riding_skill_id,
                    item.charge3_normal_skill_id, item.charge3_jumpping_skill_id, item.charge3_riding_skill_id])
                    Add(item, id);
            }
        }
        return _sources.TryGetValue(no, out var items) ? items : [];
    }

    /// <summary>IDs of the skills that a character has from its job, or has learned.</summary>
    public IEnumerable<int> Learned(Character character) => LearnedAs(character, character.Job);

    /// <summary>IDs of the skills that a character has learned in a job, and of those that the job has from the start.</summary>
    public IEnumerable<int> LearnedAs(Character character, int job) => tables.jobDefaultSkillData.Find(job).Concat(character.Skills).Distinct();

    /// <summary>
    /// Whether a character has learned everything that a job can teach. If skills exclude each other, one of them is enough.
    /// </summary>
    public bool IsComplete(Character character, int job)
    {
        var nodes = tables.skillTreeNodeList.Find(job);
        var learned = LearnedAs(character, job).ToHashSet();
        return nodes.Count > 0 && nodes.TrueForAll(node => node.skillItem is { } skill && Array.Exists(tables.skillItemData.FindSkillSeriesItems(skill), level =>
            learned.Contains(level.skill_item_no) && tables.skillItemData.FindNextLevelSkill(level).Count == 0 || level.banSkillItemNos.Any(learned.Contains)));
    }

    /// <summary>Whether a character has learned a level of a skill, or a higher one that builds on it.</summary>
    public bool HasReached(Character character, SkillItemElement skill) =>
        LevelsFrom(character, skill).Any(known => tables.skillItemData.CheckSameGroup(skill.skill_item_no, known.skill_item_no, skill.representLearnJobNo));

    /// <summary>Whether a character has reached this level in any skill that develops from the same first level.</summary>
    public bool HasPassed(Character character, SkillItemElement skill) =>
        LevelsFrom(character, skill).Any(known => tables.skillItemData.GetLevelOneSkill(known) == tables.skillItemData.GetLevelOneSkill(skill));

    IEnumerable<SkillItemElement> LevelsFrom(Character character, SkillItemElement skill) => Learned(character)
        .Select(no => tables.skillItemData.Find(no, skill.representLearnJobNo)).OfType<SkillItemElement>().Where(known => known.skill_level >= skill.skill_level);

    /// <summary>Whether a character can learn a skill in its current job.</summary>
    public bool IsTaught(Character character, int item) => tables.skillItemData.Find(item, character.Job) is { } skill && skill.learnJobNos is var jobs
        && Array.Exists(tables.jobData.FindJobSeries(character.Job), job => tables.jobData.CanLearnAs(character.Job, job.id)
            && LevelsOf(job.id).Contains(item) && (jobs.Length == 0 || jobs.Contains(job.id) || jobs.Contains(character.Job)));

    /// <summary>
    /// IDs of the skills that a character can use in its current job. Skills from other job branches stay learned but cannot be used,
    /// except for those that the character has mastered.
    /// </summary>
    public IEnumerable<int> AtHand(Character character)
    {
        var hasMastered = tables.jobData.FindByJobID(character.Job) is { jobRank: >= 2, isRank4: false };
        return tables.jobDefaultSkillData.Find(character.Job)
            .Concat(character.Skills.Where(no => IsOfUse(character, no)))
            .Concat(hasMastered ? character.Jobs.Values.Select(job => job.MasterSkill).Where(no => no > 0) : [])
            .Concat(lent(character))
            .Distinct();
    }

    bool IsOfUse(Character character, int item) => Array.Exists(tables.jobData.FindUsableJobs(character.Job), job => LevelsOf(job.id).Contains(item));

    public bool IsAtHand(Character character, int item) => AtHand(character).Contains(item);

    /// <summary>All levels of all skills in the tree of a job.</summary>
    public IReadOnlySet<int> LevelsOf(int job)
    {
        if (!_trees.TryGetValue(job, out var levels))
        {
            levels = [.. tables.skillTreeNodeList.Find(job).SelectMany(node => tables.skillItemData.FindSkillSeriesItems(node.skillItemNo))
                .Select(level => level.skill_item_no)];
            _trees[job] = levels;
        }
        return levels;
    }

    // An attack or spell may be followed by further ones, which belong to the same learnable skill.
    void Add(SkillItemElement item, string id)
    {
        foreach (var no in Numbers(id))
        {
            if (!_sources.TryGetValue(no, out var items))
            {
                items = [];
                _sources[no] = items;
            }
            if (items.Add(item) && tables.skillData.Find(no) is { } skill)
                Add(item, skill.derivation_skill_id);
        }
    }

    List<int> Numbers(string id) => id.Length > 0 && tables.skillData.keyMatchDictionary.TryGetValue(id, out var numbers) ? numbers : [];
}
