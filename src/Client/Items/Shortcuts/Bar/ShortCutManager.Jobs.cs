using System.Collections;
using static GameConstants;
using static InventoryListResponsePacket;

// Rearranges the shortcut bar after the character has changed its job.
public partial class ShortCutManager
{
    /// <summary>Arranges the shortcut bar for a job and saves it. If the table has no rows for the job, the bar does not change.</summary>
    public IEnumerator LayOutForJob(int jobNo, Bag[] bag)
    {
        var rows = Tables.jobDefaultShortcutData.GetJobChangeDefault(jobNo);
        if (rows.Count == 0)
        {
            yield return ShortcutSkillLearningCheck();
            yield break;
        }
        var known = new LearnSkillDatas();
        yield return known.Update(jobNo);
        SetJobShortcutData(bag, rows, Usable(known, jobNo, source => source is > FEATURE_ID_NOVICE or FEATURE_ID_MASTER),
            Usable(known, jobNo, source => source is FEATURE_ID_NOVICE or < FEATURE_ID_MASTER));
        // The table contains skills at level 1, so they are replaced by the levels that the character has learned.
        yield return FollowLearning();
    }

    // Skills that the character has kept from another job come first. Crafting skills are left out unless the player has put them on the bar,
    // because a single press uses up materials.
    SkillItemElement[] Usable(LearnSkillDatas known, int jobNo, Predicate<int> isMeant) => [.. known.datas
        .Where(source => isMeant(source.Key) && LearnSkillDatas.IsOfUse(source.Key, jobNo)).OrderBy(source => source.Key == FEATURE_ID_MASTER ? 0 : 1)
        .SelectMany(source => source.Value)
        .Where(info => info is { isLearn: true, element.trigger: SkillItemElement.SkillTrigger.ACTIVE }).Select(info => info.element)
        .Where(skill => Tables.skillData.Find(skill.charge0_normal_skill_id) is not { skill_type: SkillElement.SKILL_TYPE_CREATE }
            || normalShortcut.IsRegistered(skill.skill_item_no))];

    /// <summary>
    /// Arranges the shortcut bar by a job's rows in the table. Healing items stay on the bar, in the same slot unless a skill belongs
    /// there. Skills that the character has not learned yet are replaced by learned skills of its jobs, and <paramref name="others"/> fill
    /// the remaining slots.
    /// </summary>
    public void SetJobShortcutData(Bag[] bag, IEnumerable<JobDefaultShortcutElement> rows, SkillItemElement[] ofJobs, SkillItemElement[] others)
    {
        var group = normalShortcut;
        var slots = rows.ToDictionary(row => new PageSlotIndex(row.pageIndex, row.slotIndex), row => (IShortcutElement)row);
        // Items that are used up come last, so that the first page has room for the others.
        foreach (var place in group.Find(data => data is ItemShortcutData).OrderByDescending(IsLeft).ThenByDescending(IsFree).ToArray())
        {
            var item = (ItemShortcutData)group.shortcutData[place.page, place.slot]!;
            if (group.places.Prepend(place).Where(IsSeen).Where(IsFree).Take(1).ToArray() is [var free])
                slots[free] = item.kindNo > 0 ? new ShortcutElement(free.page, free.slot, ShortcutKind.Item, item.kindNo)
                    : new ShortcutElement(free.page, free.slot, ShortcutKind.ItemUID, 0, item.itemUniqueID);
        }

        var skills = slots.Values.Where(row => row.kind == ShortcutKind.Skill).Select(row => FirstLevel(row.id)).ToArray();
        int[] learned = [.. ofJobs.Select(skill => FirstLevel(skill.skill_item_no)).Distinct()];
        int[] rest = [.. others.Select(skill => FirstLevel(skill.skill_item_no)).Distinct()];
        var missing = learned.Except(skills).ToArray();
        var later = missing.Length == 0 ? [] : skills.Except(learned).Except(rest).OrderBy(no => Tables.skillItemData.Find(no)?.limitLv).ToArray();
        foreach (var (place, row) in slots.ToArray())
        {
            if (row.kind == ShortcutKind.Skill && IsSeen(place) && later.Contains(FirstLevel(row.id)))
                slots.Remove(place);
        }
        var room = group.places.Where(place => IsSeen(place) && !slots.ContainsKey(place)).ToArray();
        foreach (var (place, skill) in room.Zip([.. missing, .. later, .. rest.Except(skills)]))
            slots[place] = new ShortcutElement(place.page, place.slot, ShortcutKind.Skill, skill);
        SetShortcutData(bag, slots.Values);

        bool IsLeft(PageSlotIndex place) => group.shortcutData[place.page, place.slot] is ItemShortcutData { itemInstance.amount: > 0 };

        // Whether a slot is available for the player's healing items: the table has no row for the slot, or prescribes a healing item
        // there.
        bool IsFree(PageSlotIndex place) => !slots.TryGetValue(place, out var row) || row is JobDefaultShortcutElement { kind: ShortcutKind.Item };

        static int FirstLevel(int skill) => Tables.skillItemData.GetLevelOneSkill(skill)?.skill_item_no ?? skill;
    }

    /// <summary>
    /// Puts a new skill on the shortcut bar: into the slot of the skill that the character gives up for it, or into a free slot.
    /// </summary>
    public IEnumerator TakeUp(SkillItemElement skill, int before)
    {
        var group = normalShortcut;
        if (isTempShortcut || group.IsRegistered(skill.skill_item_no))
            yield break;
        var places = group.GetIndexs_SkillItemNo(before)
            .Concat(group.places.Where(place => IsSeen(place) && group.shortcutData[place.page, place.slot] is null or { kind: ShortcutKind.Non }));
        if (places.Take(1).ToArray() is not [var (page, slot)]
            || CreateSkill(skill.skill_item_no, group.GetRegistedSkillInstance, SkillCoolingCheck) is not { } data)
            yield break;
        group.ShortcutSet(page, slot, data, save: true);
        yield return ShortcutSkillLearningCheck();
        yield return SaveCurrentShortcut_NormalShortcut();
    }

    // Whether the player can see a slot. Some pages and slots are visible only with a subscription.
    bool IsSeen(PageSlotIndex place) => place.page < NormalShortCutPageMax && place.slot < slotNum;
}
