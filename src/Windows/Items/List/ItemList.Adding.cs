using static InventoryListResponsePacket;
using SortKind = SortFilterUtil.SortKind;

public partial class ItemList
{
    public void ClearAllItem()
    {
        weight = 0;
        frameCount = 0;
        pseudoStackData.Clear();
        leaderItemList.Clear();
        displayItemUniqueNoList.Clear();
        ResetSelectingCell(true, false);
    }

    /// <summary>Replaces all items of the list.</summary>
    public void AddRangeItem(IEnumerable<Bag> items, SortKind sortType = SortKind.CATEGORY) => AddRangeItem(items, InventoryType.INVALID, sortType);

    public void AddRangeItem(IEnumerable<Bag> items, InventoryType inventoryType, SortKind sortType = SortKind.CATEGORY)
    {
        ClearAllItem();
        foreach (var item in items)
            AddItem(inventoryType, item);
        Sort(sortType, equipChecker!);
        Filtering("", [], true, true);
    }

    /// <summary>Adds an item without sorting the list or updating its display.</summary>
    public void AddItem(Bag item) => AddItem(InventoryType.INVALID, item);

    public void AddItem(Bag[] items) => AddItem(InventoryType.INVALID, items);

    public void AddItem(InventoryType inventoryType, Bag[] items)
    {
        foreach (var item in items)
            AddItem(inventoryType, item);
    }

    public void AddItem(InventoryType inventoryType, Bag item)
    {
        weight += item.itemCount * WeightOf(item);
        if (isPseudo && pseudoStackData.IsRegistable(item) && pseudoStackData.Add(item, inventoryType) is { isNew: false, contents: var stack }
            && ContainsItem(stack.keyItemUniqueNo))
        {
            ReplaceRow(stack.pseudoItem);
            frameCount++;
            return;
        }
        if (item.itemElement is { maxStack: >= 2 } && RowOf(item.itemUniqueNo) is { } row)
        {
            ReplaceRow(row.item with { itemCount = row.item.itemCount + item.itemCount });
            return;
        }
        leaderItemList.Add(new(item, inventoryType));
        frameCount++;
    }

    static int WeightOf(Bag item) => item.itemElement?.weight ?? 0;

    void ReplaceRow(Bag item)
    {
        if (IndexOf(item.itemUniqueNo) is >= 0 and var at)
            leaderItemList[at] = new(item, leaderItemList[at].inventoryType);
    }
}
