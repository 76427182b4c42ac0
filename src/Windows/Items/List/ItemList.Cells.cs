using static InventoryListResponsePacket;

// Cells of the visible rows. The list has only a few, which are reused while it scrolls.
public partial class ItemList
{
    Action<ItemCell> onClickItemCell = null!;

    /// <summary>Row of an item; null if it is not visible.</summary>
    public Selectable? RowButton(Bag item) => GetCellFromUniqueNo(item.itemUniqueNo)?.Button;

    void OnLoadItemCell(SceneObject cellObj, int index)
    {
        if (index >= displayItemUniqueNoList.Count)
            return;
        dispAreaCellDic[index] = cellObj.Get<ItemCell>()!;
        UpdateItemCell(displayItemUniqueNoList[index]);
    }

    void OnUnloadItemCell(SceneObject cellObj, int index) => dispAreaCellDic.Remove(index);

    void UpdateItemCell(long itemUniqueNo)
    {
        if (GetCellFromUniqueNo(itemUniqueNo) is { } cell && RowOf(itemUniqueNo) is { } row)
            SetCellInfo(cell, row);
    }

    void RefreshItemCell(long itemUniqueNo)
    {
        RowOf(itemUniqueNo)?.cellData = null;
        UpdateItemCell(itemUniqueNo);
    }

    ItemCell? GetCellFromUniqueNo(long itemUniqueNo) => dispAreaCellDic.GetValueOrDefault(displayItemUniqueNoList.IndexOf(itemUniqueNo));

    void SetCellInfo(ItemCell cell, ItemInfo row)
    {
        cell.SetInfo(row.cellData ??= CellDataOf(row.item), row.item, infoType, onClickItemCell);
        // Lets arrows and the back key return to the chosen item from its buttons.
        if (isSingleSelectionMode && IsSelecting(row.item.itemUniqueNo))
            scrollRect.ChosenRow = cell.Button;
        else if (scrollRect.ChosenRow == cell.Button)
            scrollRect.ChosenRow = null;
    }

    ItemCellDispData CellDataOf(Bag item)
    {
        var isStack = isPseudo && pseudoStackData.Find(item.itemUniqueNo, isNest: false) is not null;
        var data = new ItemCellDispData(item, equipChecker, styleBonusRate, isStack) { displayStack = isDisplayStack };
        data.isSelect = enableSelectingEffect && IsSelecting(item.itemUniqueNo);
        data.UpdateStackText(selectingCellDic.GetValueOrDefault(item.itemUniqueNo), !isSingleSelectionMode);
        onLoadCell?.Invoke(data, item);
        return data;
    }
}
