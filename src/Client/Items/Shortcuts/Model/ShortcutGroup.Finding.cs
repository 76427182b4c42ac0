// Searches a shortcut bar for skills, items and gestures.
public partial class ShortcutGroup
{
    /// <summary>Positions of all slots, page by page.</summary>
    public IEnumerable<PageSlotIndex> places
    {
        get
        {
            for (var page = 0; page < pageMaxNum; page++)
            {
                for (var slot = 0; slot < slotMaxNum; slot++)
                    yield return new(page, slot);
            }
        }
    }

    /// <summary>
    /// A skill that lies in two slots appears twice; empty slots and other kinds are left out.
    /// </summary>
    public IEnumerable<SkillShortcutData> skills => shortcutData.OfType<SkillShortcutData>();
    public IEnumerable<ItemInstance> items => shortcutData.OfType<ItemShortcutData>().Select(item => item.itemInstance).OfType<ItemInstance>().Distinct();

    public bool IsRegistered(ShortCutDataType type, long uniqueId)
    {
        foreach (var data in shortcutData)
        {
            // An empty slot that is null matches no type, not even NONE, so data is not null when
            // its ID is read.
            if (data?.shortCutClassType == type && data.uniqueId == uniqueId)
                return true;
        }
        return false;
    }

    /// <summary>
    /// The argument's type selects the search: an int is a skill item number, a long is an item's
    /// unique ID. A cast therefore changes the meaning.
    /// </summary>
    public bool IsRegistered(int skillItemNo) => IsRegistered(ShortCutDataType.SKILL, skillItemNo) || IsRegistered(ShortCutDataType.SPECIAL, skillItemNo);
    public bool IsRegistered(long uniqueID) => IsRegistered(ShortCutDataType.ITEM, uniqueID);
    public bool IsRegistered(EmotionElement? emotion) => emotion is not null && IsRegistered(ShortCutDataType.EMOTION, emotion.emotion_no);

    public SkillInstance? GetRegistedSkillInstance(int skillItemNo) => skills.FirstOrDefault(data => data.skill.SkillItemNo == skillItemNo)?.skill;
    /// <summary>
    /// As with IsRegistered, the overload decides: a long is compared with the stack's unique ID,
    /// an int with the item number.
    /// </summary>
    public ItemInstance? GetRegistedItemInstance(long itemUniqueNo) => items.FirstOrDefault(item => item.uid == itemUniqueNo);
    public ItemInstance? GetRegistedItemInstance(int itemNo) => items.FirstOrDefault(item => item.element.itemNo == itemNo);

    /// <summary>
    /// Negative IDs stand for items without a stack in the bag, so they and 0 find nothing here.
    /// </summary>
    public List<PageSlotIndex> GetIndexs_ItemUniqueID(long uniqueID) =>
        uniqueID <= 0 ? [] : Find(data => data is ItemShortcutData item && item.uniqueId == uniqueID);

    /// <summary>
    /// Slots whose item the bag has not confirmed have no itemInstance and are not found.
    /// </summary>
    public List<PageSlotIndex> GetIndexs_ItemNo(int itemNo) =>
        Find(data => data is ItemShortcutData { itemInstance: { } item } && item.element.itemNo == itemNo);

    /// <summary>
    /// Compares skillInfo, not the skill instance, so a slot is found only once SkillInfoCreate has
    /// run for it.
    /// </summary>
    public List<PageSlotIndex> GetIndexs_SkillItemNo(int skillItemNo) =>
        Find(data => data is SkillShortcutData { skillInfo: { } info } && info.skillItemNo == skillItemNo);

    public List<PageSlotIndex> GetIndexs_NodeSkillItemElementList(IReadOnlyCollection<SkillItemElement> nodeSkills) =>
        Find(data => data is SkillShortcutData { skillInfo: { } info } && nodeSkills.Any(skill => skill.skill_item_no == info.skillItemNo));

    /// <summary>
    /// The predicate also receives null for empty slots. Results are in page order, then slot
    /// order.
    /// </summary>
    public List<PageSlotIndex> Find(Predicate<ShortcutData?> match) => [.. places.Where(place => match(shortcutData[place.page, place.slot]))];
}
