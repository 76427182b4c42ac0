/*
 * Fills the skill and gesture bars from rows and turns bars back into sets that the server can
 * save. A server set is flattened by Slots into rows, CreateData makes the contents of each skill
 * bar row, and ConvertToGroupInfo does the reverse with Travelling for each slot. Skill instances
 * are shared with the bar and with the list of cooling skills, so refilling a bar does not end a
 * cooldown. Upload sends a set only while isOwn is true, so a bar filled with save: true must come
 * before a save.
 */
using System.Collections;
using static GameConstants;
using static InventoryListResponsePacket;
using static PacketShortcut;

// Converts shortcut bars from and to their other forms: rows of tables, and sets that the server saves.
public partial class ShortCutManager
{
    /// <summary>Numbers of the sets whose latest changes the server has not confirmed yet.</summary>
    readonly HashSet<int> unsentSets = [];

    public void SetShortcutData(Bag[] bag, IEnumerable<IShortcutElement> elements) => SetShortcutData(normalShortcut, bag, elements, save: true);

    /// <summary>
    /// An ItemUID travels as a long in the last argument, with 0 as the row's ID; the numbers of
    /// other kinds are narrowed to int.
    /// </summary>
    public void SetShortcutData(Bag[] bag, GroupInfo groupInfo) =>
        SetShortcutData(bag, Slots(groupInfo).Select(slot => (IShortcutElement)(slot.data.type == ShortcutKind.ItemUID
            ? new ShortcutElement(slot.page, slot.index, slot.data.type, 0, slot.data.anything_no)
            : new ShortcutElement(slot.page, slot.index, slot.data.type, (int)slot.data.anything_no))));

    /// <summary>Fills a shortcut bar from table rows. If a skill or item cannot be found, its slot stays empty.</summary>
    public void SetShortcutData(ShortcutGroup group, Bag[] bag, IEnumerable<IShortcutElement> elements, bool save)
    {
        group.Clear();
        group.pageMax = 0;
        bag = JoinPiles(bag);
        foreach (var row in elements)
        {
            // Counts rows whose contents cannot be created too: rows on pages 0 and 2 give 3
            // pages, even if page 2 stays empty.
            group.pageMax = Math.Max(group.pageMax, row.pageIndex + 1);
            if (CreateData(group, bag, row) is { } data)
                group.ShortcutSet(row.pageIndex, row.slotIndex, data, save: false);
        }
        // A bar filled without saving leaves isOwn as it was, so this call alone does not permit
        // an upload.
        if (!save)
            return;
        group.Save();
        // Set only after all rows are placed, because Upload takes it as proof that the bar is
        // complete.
        isOwn = true;
    }

    /// <summary>
    /// Slots of any other kind become rows with ID 0 and go through the same table lookup as the
    /// rest.
    /// </summary>
    public void SetEmotionShortcutData(GroupInfo groupInfo) => SetEmotionShortcutData(Slots(groupInfo).Select(slot =>
        (IEmotionShortcutElement)new EmotionShortcutElement(slot.page, slot.index, slot.data.type == ShortcutKind.Emotion ? (int)slot.data.anything_no : 0)));

    /// <summary>
    /// Rows whose gesture is not in the table are skipped. Unlike the filling of the skill bar,
    /// this does not set isOwn.
    /// </summary>
    public void SetEmotionShortcutData(IEnumerable<IEmotionShortcutElement> elements)
    {
        emotionShortcut.Clear();
        foreach (var row in elements)
        {
            if (Tables.emotionData.Find(row.emoId) is { } emotion)
                emotionShortcut.ShortcutSet(row.pageIndex, row.slotIndex, new EmotionShortcutData(emotion), save: false);
        }
        emotionShortcut.Save();
    }

    /// <summary>
    /// Page numbers in a set start at 1. A slot has no number of its own, only its place in dataS,
    /// so empty slots must be written too or later ones would move forward.
    /// </summary>
    public static GroupInfo ConvertToGroupInfo(int setNo, ShortcutGroup group) => new()
    {
        group_set_no = setNo,
        group_set_name = "",
        pageS = [.. Enumerable.Range(0, group.pageMaxNum).Select(page => new PageInfo
        {
            page_no = page + 1,
            dataS = [.. Enumerable.Range(0, group.slotMaxNum).Select(slot => Travelling(group.shortcutData[page, slot]))],
        })],
    };

    public GroupInfo ConvertToGroupInfo_NormalShortcut() => ConvertToGroupInfo(CURRENT_SKILL_SHORTCUT_GROUP_NO, normalShortcut);
    public GroupInfo ConvertToGroupInfo_EmotionShortcut() => ConvertToGroupInfo(CURRENT_EMOTION_SHORTCUT_GROUP_NO, emotionShortcut);

    /// <summary>Saves the shortcut bar on the server.</summary>
    public TaskHandle SaveCurrentShortcut_NormalShortcut(Action<ServerApiResult>? resAction = null) => StartTask(Upload(ConvertToGroupInfo_NormalShortcut(), resAction));

    public TaskHandle SaveCurrentShortcut_EmotionShortcut(Action<ServerApiResult>? resAction = null) =>
        StartTask(Upload(ConvertToGroupInfo_EmotionShortcut(), resAction));

    IEnumerator Upload(GroupInfo set, Action<ServerApiResult>? resAction)
    {
        if (!isOwn)
        {
            // The callback still runs, with a failure, so a caller that waits for it gets an
            // answer although nothing was sent.
            resAction?.Invoke(ServerApiResult.GAMEAPIRESULT_FAIL);
            yield break;
        }
        // Added before the request goes out, so the set counts as unconfirmed during the whole
        // wait for the reply.
        unsentSets.Add(set.group_set_no);
        yield return CommonApi.GetShortcutGroupUpdateStart(reply =>
        {
            unsentSets.Remove(set.group_set_no);
            resAction?.Invoke(reply.result);
        }, set);
    }

    /// <summary>Sends the contents of the shortcut bar to the other players in a room.</summary>
    public void SendSkillShortcut() => NetManager.inst.SendPacket(new SkillShortcutRegistRequestPacket
    {
        shortcutArray = [.. normalShortcut.places.Select(place => normalShortcut.shortcutData[place.page, place.slot])
            .Select(data => new SkillShortcutRegistRequestPacket.ShortcutData { type = data?.kind ?? ShortcutKind.Non, skillNo = data?.uniqueId ?? 0 })],
    });

    /// <summary>
    /// Undoes the numbering of ConvertToGroupInfo: page_no 1 becomes page 0, and the place in dataS
    /// becomes the slot. Missing lists yield no rows.
    /// </summary>
    static IEnumerable<(int page, int index, PacketShortcut.ShortcutData data)> Slots(GroupInfo set) =>
        (set.pageS ?? []).SelectMany(page => (page.dataS ?? []).Select((data, index) => (page.page_no - 1, index, data)));

    // Stackable items are saved by item ID, because any stack can be used. All others are saved by unique ID.
    static PacketShortcut.ShortcutData Travelling(global::ShortcutData? data) => data switch
    {
        null => default,
        ItemShortcutData { itemInstance: { element.maxStack: not 1 } item } => new() { type = ShortcutKind.Item, anything_no = item.element.itemNo },
        ItemShortcutData item => new() { type = ShortcutKind.ItemUID, anything_no = item.itemUniqueID },
        _ => new() { type = data.kind, anything_no = data.uniqueId },
    };

    global::ShortcutData? CreateData(ShortcutGroup group, Bag[] bag, IShortcutElement row)
    {
        switch (row.kind)
        {
            case ShortcutKind.Skill or ShortcutKind.LearnedSkill:
                // The group is asked first, so a skill in two slots shares one instance;
                // SkillCoolingCheck then prefers an instance that still has a cooldown.
                var slot = CreateSkill(row.id, group.GetRegistedSkillInstance, SkillCoolingCheck);
                // Only a prescribed bar lifts the check for learned skills, and only for Skill
                // rows. The |= keeps a flag that a shared instance already has.
                slot?.skill.ignoreLearned |= isTempShortcut && row.kind == ShortcutKind.Skill;
                return slot;
            case ShortcutKind.Item:
                // A stackable item keeps its slot even if the bag has no stack of it; an item with
                // a maxStack of 1 gives null.
                return GetItemShortcutData(group, bag, row.id)
                    ?? (Tables.itemData.Find(row.id) is { maxStack: > 1 } stacked ? new ItemShortcutData(Hold(group, stacked, default)) : null);
            case ShortcutKind.ItemUID:
                // A unique ID means one particular item, so there is no substitute if the bag
                // lacks it.
                return GetItemShortcutData(group, bag, row.uid);
            case ShortcutKind.Emotion:
                return Tables.emotionData.Find(row.id) is { } emotion ? new EmotionShortcutData(emotion) : null;
            default:
                return SpecialShortcutData.Create(row.kind);
        }
    }

    /// <summary>
    /// Creates the contents of a slot for a skill. If the shortcut bar already contains the skill, its instance is reused.
    /// </summary>
    public static SkillShortcutData? CreateSkill(int skillItemNo, Func<int, SkillInstance?> find, Func<SkillInstance, SkillInstance>? renew = null)
    {
        if (Tables.skillItemData.Find(skillItemNo) is not { } skill)
            return null;
        var instance = find(skillItemNo) ?? new SkillInstance(skill);
        var data = new SkillShortcutData(renew?.Invoke(instance) ?? instance);
        // The result is not needed here, because the call also stores it in data.skillInfo, which
        // the searches by skill item number read.
        SkillInfoCreate(skillItemNo, data);
        return data;
    }

    /// <summary>
    /// The skill item must exist in its table. Its skill may be missing; number and costs are then
    /// 0.
    /// </summary>
    public static SkillInfo SkillInfoCreate(int skillItemNo, SkillShortcutData data)
    {
        var item = Tables.skillItemData.Find(skillItemNo)!;
        var skill = Tables.skillData.Find(item.charge0_normal_skill_id);
        return data.skillInfo = new()
        {
            skillName = item.japanese_name, skillLevel = item.skill_level, textureName = item.icon_texture_name, skillItemNo = skillItemNo,
            skillNo = skill?.skill_no ?? 0, skillUseSp = skill?.consume_skill_point ?? 0, skillUsejexp = skill?.consume_jobexp ?? 0,
        };
    }
}
