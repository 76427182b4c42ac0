using System.Collections;
using static InventoryListResponsePacket;

// Keeps the items on the bar in step with the bag.
public partial class ShortCutManager
{
    static readonly ShortcutKind[] hiddenActions = [ShortcutKind.Attack, ShortcutKind.Step, ShortcutKind.Jump];

    static IEnumerable<int> hiddenItemNos =>
    [
        .. Constants.autoHpPotionItemNos, .. Constants.autoSpPotionItemNos, .. Constants.autoHpSpPotionItemNos,
        .. Constants.autoHpDefaultPotionItemNos, .. Constants.autoSpDefaultPotionItemNos, .. Constants.autoHpSpDefaultPotionItemNos,
        .. Constants.autoExtendItemNos,
    ];

    public static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, long itemUid) =>
        GetItemShortcutData(group, bag, item => item.itemUniqueNo == itemUid);

    public static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, int itemNo) =>
        GetItemShortcutData(group, bag, item => item.itemNo == itemNo);

    static ItemShortcutData? GetItemShortcutData(ShortcutGroup group, Bag[]? bag, Predicate<Bag> match) =>
        Array.Find(bag ?? [], match) is { itemUniqueNo: > 0 } item && Hold(group, item) is { } instance ? new(instance) : null;

    /// <summary>Counts the items of a group anew, and takes off what is no longer there.</summary>
    public void ItemInfoCheck(ShortcutGroup group, Bag[] bags)
    {
        foreach (var (page, slot) in group.places)
        {
            if (group.shortcutData[page, slot] is not ItemShortcutData data)
                continue;
            var item = Array.Find(bags, item => item.itemUniqueNo == data.itemUniqueID);
            if (item.itemUniqueNo > 0 && item.itemElement is { isShortCut: not 0, itemKind: ItemElement.NewItemKind.USE })
                data.SetItemInfo(Hold(group, item)!);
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

    /// <summary>The same with what the server says now.</summary>
    public IEnumerator AllItemShortCutUpdate()
    {
        const string key = nameof(AllItemShortCutUpdate);
        if (TaskBlockGroup.Global.CheckBlock(key))
            yield break;
        using var block = TaskBlockGroup.Global.Block(key);
        Bag[]? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return FetchEquipList();
        if (bag is not null)
            AllItemUpdate(bag, m_EqListPacket);
    }

    /// <summary>Collects anew what is used without a button.</summary>
    public void RefreshHiddenShortcut(Bag[] bag)
    {
        var before = hiddenShortcut.items.ToArray();
        var rows = hiddenActions.Select(action => (action, id: 0)).Concat(hiddenItemNos.Select(item => (action: ShortcutKind.Item, id: item)));
        SetShortcutData(hiddenShortcut, bag, rows.Select((row, slot) => (IShortcutElement)new ShortcutElement(0, slot, row.action, row.id)), save: false);
        // An item that is there still goes on cooling down.
        foreach (var data in hiddenShortcut.shortcutData.OfType<ItemShortcutData>())
        {
            if (Array.Find(before, item => item.uid == data.itemUniqueID) is not { } item)
                continue;
            item.amount = data.itemInstance!.amount;
            data.SetItemInfo(item);
        }
    }

    // All slots of a group that hold an item share it.
    static ItemInstance? Hold(ShortcutGroup group, in Bag item)
    {
        if (group.GetRegistedItemInstance(item.itemUniqueNo) is { } known)
        {
            known.amount = item.itemCount;
            return known;
        }
        return item.itemElement is { } element ? new(element, item.itemUniqueNo, item.itemCount) : null;
    }
}
