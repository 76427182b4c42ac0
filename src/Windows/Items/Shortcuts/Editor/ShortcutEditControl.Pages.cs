/*
 * Builds the tabs for the bar's current mode and matches slot contents with list entries.
 * GetDispDatas makes the pages, and Offer wraps each element with its registered flag.
 * GetOrCreateBarData goes the other way, from a slot to an entry, and prefers the object already
 * in pageDatas, so that a change to its flag also reaches the list.
 */
using static GameConstants;
using static InventoryListResponsePacket;
using static ShortCutDataType;
using static SkillItemElement;
using static StringTable;
using static StringTable.TableData;

// Tabs of the list, with items, skills and gestures.
public partial class ShortcutEditControl
{
    /// <summary>
    /// These share one id space with the keys of the skill sources and must differ from them,
    /// because pages are looked up by id and the first match wins.
    /// </summary>
    public const int ItemId = -2147483647, EmoId = -2147483646;

    /// <summary>
    /// The entry made by new() at the end of a page is the empty one, which clears a slot when
    /// chosen. A mode not named here gives no tabs.
    /// </summary>
    List<PageData> GetDispDatas() => Bar.Mode switch
    {
        ShortcutMode.Emotion => [new(EmoId, GetStringTable(SubMenuUI4), [.. GetShortcutEmotion(), new()])],
        ShortcutMode.Normal =>
        [
            .. learnSkillDatas!.datas.Select(source => GetSkillPage(source.Key, source.Value)).OfType<PageData>(),
            new(ItemId, GetStringTable(MainMenuUI2), GetShortcutItem()),
            new(EmoId, GetStringTable(SubMenuUI4), GetShortcutEmotion()),
        ],
        _ => [],
    };

    BarData[] GetShortcutItem() => [.. (bags ?? []).Select(bag => Offer(ITEM, bag))];
    BarData[] GetShortcutEmotion() => [.. emotions!.Select(emotion => Offer(EMOTION, emotion))];

    /// <summary>
    /// Returns null if the source is of no use to the current job or offers no learned skill for
    /// the bar; GetDispDatas drops such pages through OfType.
    /// </summary>
    PageData? GetSkillPage(int id, List<LearnSkillDatas.LearnInfo> source)
    {
        if (!LearnSkillDatas.IsOfUse(id, PlayerController.inst.jobNo))
            return null;
        var skills = source.Where(info => info is { isLearn: true, element.isShortcut: true }).Select(info => info.element).ToArray();
        if (skills.Length == 0)
            return null;
        var isLent = id is FEATURE_ID_RING or FEATURE_ID_ITEM or < FEATURE_ID_JOB_RING;
        // The type chosen here later decides which kind of slot data CreateShortcutData builds
        // from the same skill element.
        var offers = skills.Select(skill => Offer(skill.trigger is SkillTrigger.ACTIVE or SkillTrigger.AVATAR_SET ? SKILL : SPECIAL, skill, isLent));
        return new(id, LearnSkillDatas.GetSourceName(id), id == FEATURE_ID_NOVICE ? [.. offers, new()] : [.. offers]);
    }

    BarData Offer(ShortCutDataType type, object metadata, bool isLent = false)
    {
        var data = new BarData(type, metadata) { isIgnoreWeaponCheck = isLent };
        // This is a snapshot, so code that changes a slot must compute the flag again for the
        // entries concerned.
        data.registered = IsRegistered(data);
        return data;
    }

    // Skills and special actions are compared by ID alone, because one may stand for the other.
    bool IsRegistered(BarData data) => Bar.currentShortcuts is { } group
        && (data.type is SKILL or SPECIAL ? group.IsRegistered((int)data.uniqueId) : group.IsRegistered(data.type, data.uniqueId));

    /// <summary>Content of a slot. If the list offers the same entry, that one is returned.</summary>
    BarData GetOrCreateBarData(ShortcutData? slot) => FindBarData(slot?.shortCutClassType ?? NONE, slot?.uniqueId ?? 0) ?? slot switch
    {
        ItemShortcutData { itemInstance: { } item } =>
            new(ITEM, new Bag { itemUniqueNo = item.uid, itemNo = item.element.itemNo, itemCount = item.amount }) { registered = true },
        SkillShortcutData { skill.skillitem: { } item } skill => new(SKILL, item) { registered = true, isIgnoreWeaponCheck = skill.skill.isIgnoreWeaponCheck },
        EmotionShortcutData emotion => new(EMOTION, emotion.emotionEle) { registered = true },
        SpecialShortcutData action => new(SPECIAL, action.ele) { registered = true },
        _ => new(),
    };

    /// <summary>
    /// An empty slot is searched as type NONE with id 0, which finds the empty entry if a page has
    /// one. Otherwise the result is null and the caller makes a new entry.
    /// </summary>
    BarData? FindBarData(ShortCutDataType type, long uniqueId) =>
        pageDatas.SelectMany(page => page.elements).FirstOrDefault(data => data.type == type && data.uniqueId == uniqueId);
}
