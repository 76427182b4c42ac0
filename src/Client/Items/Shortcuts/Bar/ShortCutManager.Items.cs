using System.Collections;
using static InventoryListResponsePacket;

// Keeps the items on the shortcut bar up to date with the contents of the bag.
public partial class ShortCutManager
{
    static readonly ShortcutKind[] HiddenActions = [ShortcutKind.Attack, ShortcutKind.Step, ShortcutKind.Jump];

    static IEnumerable<int> hiddenItemNos =>
    [
        .. Constants.autoHpPotionItemNos, .. Constants.autoSpPotionItemNos, .. Constants.autoHpSpPotionItemNos,
        .. Constants.autoHpDefaultPotionItemNos, .. Constants.autoSpDefaultPotionItemNos, .. Constants.autoHpSpDefaultPotionItemNos,
        .. Constants.autoExtendItemNos,
    ];

    bool hasNewItems;

    /// <summary>Returns the first of several items that auto-play can use; null if none is left.</summary>
    public ItemInstance? FindHiddenItem(IReadOnlySet<int> items) => hiddenShortcut.items.FirstOrDefault(item => items.Contains(item.element.itemNo) && item.amount > 0);

    public static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, long itemUid) =>
        GetItemShortcutData(group, bag, item => item.itemUniqueNo == itemUid);

    public static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, int itemNo) =>
        GetItemShortcutData(group, bag, item => item.itemNo == itemNo);

    static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, Predicate<Bag> match) =>
        Array.Find(bag ?? [], match) is { itemUniqueNo: > 0, itemElement: { } element } pile ? new(Hold(group, element, pile)) : null;

    /// <summary>
    /// Combines stacks of the same item into one entry. It contains the total amount, and the unique ID of the stack that is used up next.
    /// Locked stacks do not count and come last.
    /// </summary>
    public static Bag[] JoinPiles(Bag[] bags) =>
    [
        .. bags.GroupBy(pile => pile.itemElement is { maxStack: > 1 } ? -pile.itemNo : pile.itemUniqueNo).Select(piles =>
            piles.OrderBy(pile => pile.locked || pile.itemCount < 1).First() with { itemCount = piles.Where(pile => !pile.locked).Sum(pile => pile.itemCount) }),
    ];

    /// <summary>
    /// Updates the amounts of all items on a shortcut bar, and removes items that the player no longer has. A stackable item keeps its
    /// slot, and its next stack takes over.
    /// </summary>
    public void ItemInfoCheck(ShortcutGroup group, Bag[] bags)
    {
        var joined = JoinPiles(bags);
        foreach (var (page, slot) in group.places)
        {
            if (group.shortcutData[page, slot] is not ItemShortcutData data)
                continue;
            var pile = Array.Find(joined, item => item.itemUniqueNo == data.itemUniqueID);
            var kindNo = data.kindNo > 0 ? data.kindNo : Array.Find(bags, item => item.itemUniqueNo == data.itemUniqueID).itemNo;
            if (pile.itemUniqueNo == 0 && kindNo > 0)
                pile = Array.Find(joined, item => item.itemNo == kindNo);
            var element = pile.itemElement ?? Tables.itemData.Find(data.kindNo);
            if (element is { isShortCut: not 0, itemKind: ItemElement.NewItemKind.USE })
                group.ShortcutSet(page, slot, new ItemShortcutData(Hold(group, element, pile, data.itemInstance)), save: true);
            else
                group.ShortcutReset(page, slot);
        }
    }

    public TaskHandle AllItemUpdate(Bag[] bags, EquipListResponsePacket? equipInfo)
    {
        foreach (var group in itemIncludeShortcuts)
            ItemInfoCheck(group, bags);
        return ShortCutButtonUpdate(equipInfo, bags);
    }

    /// <summary>Requests the bag's contents from the server and updates the items on the shortcut bar.</summary>
    public IEnumerator AllItemShortCutUpdate()
    {
        const string key = nameof(AllItemShortCutUpdate);
        // If an update is already running, it will request the bag's contents once more, because this call may be about a newer item.
        hasNewItems = true;
        if (TaskBlockGroup.Global.CheckBlock(key))
            yield break;
        using var block = TaskBlockGroup.Global.Block(key);
        while (hasNewItems)
        {
            hasNewItems = false;
            yield return FetchEquipList();
            // The update runs within the callback, so that the amounts of items used after that are subtracted correctly.
            yield return CommonApi.GetInventoryItemListStart(reply => AllItemUpdate(reply.inBag, m_EqListPacket));
        }
    }

    /// <summary>Updates the list of items and actions that are used without a button, such as the healing items of auto-play.</summary>
    public void RefreshHiddenShortcut(Bag[] bag)
    {
        var before = hiddenShortcut.items.ToArray();
        var rows = HiddenActions.Select(action => (action, id: 0)).Concat(hiddenItemNos.Select(item => (action: ShortcutKind.Item, id: item)));
        SetShortcutData(hiddenShortcut, bag, rows.Select((row, slot) => (IShortcutElement)new ShortcutElement(0, slot, row.action, row.id)), save: false);
        // Items that have a cooldown before the update keep it.
        foreach (var data in hiddenShortcut.shortcutData.OfType<ItemShortcutData>())
        {
            if (Array.Find(before, item => item.element == data.itemInstance!.element) is not { } item)
                continue;
            item.uid = data.itemUniqueID;
            item.amount = data.itemInstance!.amount;
            item.isLocked = data.itemInstance.isLocked;
            data.SetItemInfo(item);
        }
    }

    // All slots with the same item share one instance. An item that replaces a used-up one takes over its cooldown.
    static ItemInstance Hold(ShortcutGroup group, ItemElement element, in Bag pile, ItemInstance? before = null)
    {
        var uid = pile.itemUniqueNo > 0 ? pile.itemUniqueNo : -element.itemNo;
        var item = group.GetRegistedItemInstance(uid) ?? before ?? new(element, uid, 0);
        item.uid = uid;
        item.amount = pile.itemCount;
        item.isLocked = pile.locked;
        return item;
    }
}
