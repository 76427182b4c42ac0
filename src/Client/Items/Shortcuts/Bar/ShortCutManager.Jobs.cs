using System.Collections;
using static GameConstants;
using static InventoryListResponsePacket;

// The bar of somebody who has just taken a job.
public partial class ShortCutManager
{
    /// <summary>Lays the bar out for a job, and keeps it. For a job without rows of its own it stays as the player has laid it out.</summary>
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
        // The rows name first levels.
        yield return FollowLearning();
    }

    // What was kept of a second job comes first.
    static SkillItemElement[] Usable(LearnSkillDatas known, int jobNo, Predicate<int> isMeant) => [.. known.datas
        .Where(source => isMeant(source.Key) && LearnSkillDatas.IsOfUse(source.Key, jobNo)).OrderBy(source => source.Key == FEATURE_ID_MASTER ? 0 : 1)
        .SelectMany(source => source.Value)
        .Where(info => info is { isLearn: true, element.trigger: SkillItemElement.SkillTrigger.ACTIVE }).Select(info => info.element)];

    /// <summary>
    /// Lays the bar out by the rows of a job. What the player drinks stays on it: where it was, unless a skill belongs there. What the
    /// character has yet to learn makes room for what its jobs have taught it, and <paramref name="others"/> get the room that is left.
    /// </summary>
    public void SetJobShortcutData(Bag[] bag, IEnumerable<JobDefaultShortcutElement> rows, SkillItemElement[] ofJobs, SkillItemElement[] others)
    {
        var group = normalShortcut;
        var slots = rows.ToDictionary(row => new PageSlotIndex(row.pageIndex, row.slotIndex), row => (IShortcutElement)row);
        foreach (var place in group.Find(data => data is ItemShortcutData).OrderByDescending(IsFree).ToArray())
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

        // The table's own tea makes room.
        bool IsFree(PageSlotIndex place) => !slots.TryGetValue(place, out var row) || row is JobDefaultShortcutElement { kind: ShortcutKind.Item };

        static int FirstLevel(int skill) => Tables.skillItemData.GetLevelOneSkill(skill)?.skill_item_no ?? skill;
    }

    /// <summary>Puts a skill on the bar that the character can use from now on: in the place of the one that it gives up for it, or where there is room.</summary>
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

    // The group has room for the pages and slots of plans, too.
    bool IsSeen(PageSlotIndex place) => place.page < NormalShortCutPageMax && place.slot < slotNum;
}
