using static InventoryListResponsePacket;

// Queries about the items in the list. Several identical items can share a row; "leader only" then means the first of them.
public partial class ItemList
{
    public int displayItemUniqueNoCount => displayItemUniqueNoList.Count;

    /// <summary>Unique ID of the first visible item; -1 if there is none.</summary>
    public long displayTopItemUniqueNo => displayItemUniqueNoList.Count > 0 ? displayItemUniqueNoList[0] : -1;

    public int selectingCellCount => selectingCellDic.Count;

    /// <summary>Unique ID of the chosen item; 0 if there is none.</summary>
    public long selectingCellItemUniqueNo => selectingCellDic.Count > 0 ? selectingCellDic.GetAt(0).Key : 0;

    public bool ContainsItem(long itemUniqueNo, bool isLeaderOnly = true) => ContainsItem_Detail(itemUniqueNo, isLeaderOnly).found;

    public (bool found, InventoryType inventoryType) ContainsItem_Detail(long itemUniqueNo, bool isLeaderOnly = true) =>
        !isLeaderOnly && StackOf(itemUniqueNo) is { } stack ? (true, stack.inventoryType)
        : RowOf(itemUniqueNo) is { } row ? (true, row.inventoryType)
        : (false, InventoryType.INVALID);

    /// <summary>Returns an empty item if the list does not contain this unique ID.</summary>
    public Bag GetItem(long itemUniqueNo, bool isLeaderOnly = true) => GetItem_Detail(itemUniqueNo, isLeaderOnly)?.item ?? default;

    public ItemInfo? GetItem_Detail(long itemUniqueNo, bool isLeaderOnly = true) => !isLeaderOnly && StackOf(itemUniqueNo) is { } stack
        ? new(stack.allItemList.Find(item => item.itemUniqueNo == itemUniqueNo), stack.inventoryType)
        : RowOf(itemUniqueNo);

    public List<Bag> GetItems(int itemNo, bool isLeaderOnly = true) => Items(GetItems_Detail(itemNo, isLeaderOnly));

    public List<ItemInfo> GetItems_Detail(int itemNo, bool isLeaderOnly = true) =>
        [.. (isLeaderOnly ? leaderItemList : GetAllItems_Detail()).Where(row => row.item.itemNo == itemNo)];

    /// <summary>Returns up to the given number of items that share a row, beginning with the given item.</summary>
    public List<Bag> GetCountItems(long itemUniqueNo, int count) => Items(GetCountItems_Detail(itemUniqueNo, count));

    public List<ItemInfo> GetCountItems_Detail(long itemUniqueNo, int count)
    {
        if (StackOf(itemUniqueNo) is { } stack)
        {
            return [.. stack.allItemList.OrderByDescending(item => item.itemUniqueNo == itemUniqueNo).Take(count)
                .Select(item => new ItemInfo(item, stack.inventoryType))];
        }
        return RowOf(itemUniqueNo) is { } row ? [new(row.item with { itemCount = Math.Min(count, row.item.itemCount) }, row.inventoryType)] : [];
    }

    public List<Bag> GetPseudoStackItems(long itemUniqueNo) => Items(GetPseudoStackItems_Detail(itemUniqueNo));

    public List<ItemInfo> GetPseudoStackItems_Detail(long itemUniqueNo) =>
        StackOf(itemUniqueNo) is { } stack ? [.. stack.allItemList.Select(item => new ItemInfo(item, stack.inventoryType))]
        : RowOf(itemUniqueNo) is { } row ? [row]
        : [];

    /// <summary>All items, also those that share a row.</summary>
    public List<Bag> GetAllItems() => Items(GetAllItems_Detail());

    public List<ItemInfo> GetAllItems_Detail() => [.. leaderItemList.SelectMany(row => GetCountItems_Detail(row.item.itemUniqueNo, row.item.itemCount))];

    public bool IsPseudoItem(long itemUniqueNo) => IsPseudoItem_Detail(itemUniqueNo).isPseudo;

    public (bool isPseudo, InventoryType inventoryType) IsPseudoItem_Detail(long itemUniqueNo) =>
        StackOf(itemUniqueNo) is { } stack ? (true, stack.inventoryType) : (false, InventoryType.INVALID);

    public bool IsSelecting(long itemUniqueNo) => selectingCellDic.ContainsKey(itemUniqueNo);

    /// <summary>Chosen pieces of an item.</summary>
    public List<Bag> GetSelectingItem(long itemUniqueNo) =>
        selectingCellDic.TryGetValue(itemUniqueNo, out var count) ? GetCountItems(itemUniqueNo, count) : [];

    public List<Bag> GetSelectingAllItem() => [.. selectingCellDic.Keys.SelectMany(GetSelectingItem)];

    public bool IsDisplay(long itemUniqueNo) => displayItemUniqueNoList.Contains(itemUniqueNo);

    static List<Bag> Items(List<ItemInfo> rows) => rows.ConvertAll(row => row.item);

    int IndexOf(long itemUniqueNo)
    {
        for (var i = 0; i < leaderItemList.Count; i++)
        {
            if (leaderItemList[i].item.itemUniqueNo == itemUniqueNo)
                return i;
        }
        return -1;
    }

    ItemInfo? RowOf(long itemUniqueNo) => IndexOf(itemUniqueNo) is >= 0 and var at ? leaderItemList[at] : null;

    // Finds the row by any of the items that share it.
    PseudoStackData.Contents? StackOf(long itemUniqueNo) => isPseudo ? pseudoStackData.Find(itemUniqueNo, isNest: true) : null;
}
