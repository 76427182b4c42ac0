using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemSelectInventoryListController
{
    static readonly string taskBlockKey = "ItemSelectInventoryListController::taskBlockKey";

    /// <summary>Whether anything may be picked or put back at all.</summary>
    protected virtual bool IsActiveMoveButton() => true;

    /// <summary>Asks the player whether he means it, where that is needed.</summary>
    protected virtual IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        callBack(true);
        yield break;
    }

    // The same button picks, and puts back.
    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(Common_Selection), item, chosen => MoveItem(chosen, countInputValue), IsActiveMoveButton());
    }

    protected override void OnMoveToRight(Bag item, int count) => StartTask(MoveToSelectItemListTask(item, count));

    IEnumerator MoveToSelectItemListTask(Bag item, int count)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (listData.GetInventoryType_InventoryList(item.itemUniqueNo) is not { } inventory)
            yield break;
        if (listData.IsMaxBorderNum() && !IsPickedPile(item))
        {
            yield return OkDialog.Tell(WarehouseDepositUI20);
            yield break;
        }
        var isMeant = false;
        yield return MoveToSelectItemListConfirmTask(yes => isMeant = yes, item);
        if (!isMeant)
            yield break;
        // Each piece of what only looks like a pile is an entry of its own.
        if (listData.maxBorderNum is { } most && (listData.countsPieces || leftList.IsPseudoItem(item.itemUniqueNo)))
            count = Math.Min(count, most - listData.selectItemNum);
        var entries = leftList.GetCountItems_Detail(item.itemUniqueNo, count);
        foreach (var entry in entries)
        {
            listData.AddItem_SelectItemInfoList(entry.item, entry.item.itemCount, inventory);
            listData.SubItem_InventoryList(entry.item, entry.item.itemCount, inventory);
        }
        SelectionLeft();
        OnMoveList(entries);
    }

    // It takes no further entry when more of it is picked.
    bool IsPickedPile(Bag item) => !listData.countsPieces && !leftList.IsPseudoItem(item.itemUniqueNo)
        && listData.GetInventoryType_SelectItemInfoList(item.itemUniqueNo) is not null;

    protected override void OnMoveToLeft(Bag item, int count)
    {
        if (listData.GetInventoryType_SelectItemInfoList(item.itemUniqueNo) is not { } inventory)
            return;
        var entries = rightList.GetCountItems_Detail(item.itemUniqueNo, count);
        foreach (var entry in entries)
        {
            listData.AddItem_InventoryList(entry.item, entry.item.itemCount, inventory);
            listData.SubItem_SelectItemInfoList(entry.item, entry.item.itemCount, inventory);
        }
        SelectionRight();
        if (inventory == ShownInventory)
        {
            OnMoveList(entries);
            return;
        }
        for (var i = entries.Count - 1; i >= 0; i--)
            SubItem(entries[i].item, entries[i].item.itemCount, true);
        MoveListAfterProcess();
    }
}
