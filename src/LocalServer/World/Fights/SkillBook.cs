using NewItemSubKind = ItemElement.NewItemSubKind;

namespace LocalServer;

/// <summary>Knows all skills, and who can use them.</summary>
public sealed class SkillBook(GlobalResources tables)
{
    readonly Dictionary<int, SkillFacts> known = [];
    readonly Dictionary<int, HashSet<SkillItemElement>> sources = [];

    public SkillFacts? Find(int no)
    {
        if (!known.TryGetValue(no, out var facts) && tables.skillData.Find(no) is { } skill)
            known[no] = facts = new(skill, tables);
        return facts;
    }

    public SkillFacts[] OfMonster(MonsterElement kind) =>
        [.. tables.aiSkillSetData.Find(kind.ai_skill_set_id).SelectMany(skill => Numbers(skill.skill_id)).Select(Find).OfType<SkillFacts>()];

    /// <summary>Whether something that a character can do with what it holds sets off this skill.</summary>
    public bool CanUse(Player player, int no)
    {
        var (right, left) = (player.Held(EquipListResponsePacket.EquipParts.Right), player.Held(EquipListResponsePacket.EquipParts.Left));
        var pair = ItemUtil.GetDualTypeByCategory(right, left);
        // Who holds no weapon fights with bare hands.
        var hand = right == NewItemSubKind.Non ? NewItemSubKind.KNUCKLE : right;
        var attack = tables.weaponCategoryData.Find((int)hand, pair)?.defaultSkillItemNo;
        return Sources(no).Any(item => item.skill_item_no == attack || item is { IsDefaultSKill: true, trigger: not SkillItemElement.SkillTrigger.ATTACK }
            || HasLearned(player.Character, item.skill_item_no) && item.IsUsedSkill((int)hand, pair, (int)left));
    }

    /// <summary>How much a skill gains of a kind while it is boosted.</summary>
    public float Gain(Character character, int no, BuffExElement.BuffExEffectType kind) =>
        Sources(no).FirstOrDefault(item => HasLearned(character, item.skill_item_no)) is { } source
            ? tables.buffExData.Find(source.skillboost_buff_id).Find(gain => gain.effectType == kind)?.effect_value ?? 0
            : 0;

    /// <summary>Everything that sets off a skill, or one that leads to it.</summary>
    IEnumerable<SkillItemElement> Sources(int no)
    {
        if (sources.Count == 0)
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
        return sources.TryGetValue(no, out var items) ? items : [];
    }

    public bool HasLearned(Character character, int item) => Learned(character).Contains(item);

    /// <summary>What its job brings, and what it learned itself.</summary>
    public IEnumerable<int> Learned(Character character) => tables.jobDefaultSkillData.Find(character.Job).Concat(character.Skills).Distinct();

    // One skill may lead to the next.
    void Add(SkillItemElement item, string id)
    {
        foreach (var no in Numbers(id))
        {
            if (!sources.TryGetValue(no, out var items))
                sources[no] = items = [];
            if (items.Add(item) && tables.skillData.Find(no) is { } skill)
                Add(item, skill.derivation_skill_id);
        }
    }

    List<int> Numbers(string id) => id.Length > 0 && tables.skillData.keyMatchDictionary.TryGetValue(id, out var numbers) ? numbers : [];
}
