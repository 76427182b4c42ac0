using static InventoryListResponsePacket;

public partial class ItemTradeListController
{
    bool isMovingList;

    /// <summary>Moves some pieces of an item to the other list.</summary>
    protected virtual void MoveItem(Bag item, int count)
    {
        if (isSelectingLeft)
            OnMoveToRight(item, count);
        else
            OnMoveToLeft(item, count);
    }

    protected virtual void OnMoveToRight(Bag item, int count)
    {
        SelectionLeft();
        OnMoveList(item, count);
    }

    protected virtual void OnMoveToLeft(Bag item, int count)
    {
        SelectionRight();
        OnMoveList(item, count);
    }

    /// <summary>Called at the end of every move.</summary>
    protected virtual void MoveListAfterProcess() { }

    protected void OnMoveList(Bag item, int count) => OnMoveList(selectingItemList.GetCountItems_Detail(item.itemUniqueNo, count));

    protected void OnMoveList(List<ItemList.ItemInfo> items) => OnMoveList(items, items);

    /// <summary>Moves items out of the list that has the focus. The focus stays on that list.</summary>
    /// <param name="items">Items that leave the list.</param>
    /// <param name="arrived">The same items as they appear in the other list.</param>
    protected void OnMoveList(List<ItemList.ItemInfo> items, List<ItemList.ItemInfo> arrived)
    {
        var source = selectingItemList;
        isMovingList = true;
        for (var i = items.Count - 1; i >= 0; i--)
            source.SubItem(items[i].item, items[i].item.itemCount, false);
        var selected = source.GetItem(source.selectingCellItemUniqueNo).itemUniqueNo;

        SelectionReverse();
        foreach (var row in arrived)
            selectingItemList.AddItem(row.inventoryType, row.item);
        SortAndFiltering(false);

        SelectionReverse();
        isMovingList = false;
        source.UpdateDisplay();
        source.InitialSelectionSetting(selected, source.nextSelectItemUniqueNo, false);
        UpdateBagInfo();
        MoveListAfterProcess();
    }

    /// <summary>Removes some pieces of an item from the list that has the focus.</summary>
    protected void SubItem(Bag item, int count, bool isUpdateDisplay)
    {
        selectingItemList.SubItem(item, count, isUpdateDisplay);
        UpdateBagInfo();
    }
}
