using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Items that can be picked out of several storages, and those that are picked. The data belong to the caller and remain after the window
/// has closed.
/// </summary>
public class ItemSelectInventoryListData
{
    /// <summary>A number of pieces of an item, and the storage that holds them.</summary>
    public sealed class SelectItemInfo(InventoryType inventoryType, Bag item)
    {
        public readonly InventoryType inventoryType = inventoryType;
        public Bag item = item;
    }

    /// <summary>Items that are not picked yet, by storage.</summary>
    public OrderedDictionary<InventoryType, List<Bag>> inventoryItemDic { get; private set; } = [];
    public List<InventoryType> inventoryTypeList { get; } = [];

    /// <summary>Picked items, in the order in which they were first picked.</summary>
    public List<SelectItemInfo> selectItemInfoList { get; private set; } = [];

    /// <summary>Number that can be picked; null for any number.</summary>
    public int? maxBorderNum { get; set; }

    /// <summary>Number of picked pieces, or of entries if <see cref="countsPieces"/> is off.</summary>
    public int selectItemNum => countsPieces ? selectItemInfoList.Sum(info => info.item.itemCount) : selectItemInfoList.Count;

    /// <summary>Whether the limit counts every piece of a stack, instead of stacks.</summary>
    public virtual bool countsPieces => false;

    /// <summary>Replaces all items. Nothing is picked afterwards.</summary>
    public void Init(OrderedDictionary<InventoryType, List<Bag>> inventoryItemDic)
    {
        this.inventoryItemDic = inventoryItemDic;
        inventoryTypeList.Clear();
        inventoryTypeList.AddRange(inventoryItemDic.Keys);
        selectItemInfoList = [];
    }

    /// <summary>
    /// Updates the available items, leaving out picked pieces. Items that lie in the bag and also count in a case are only listed once.
    /// </summary>
    /// <param name="places">The storages.</param>
    /// <param name="itemsOf">Returns the items of a storage.</param>
    /// <param name="picked">Items that are picked here or for another purpose.</param>
    public void Offer(IEnumerable<InventoryType> places, Func<InventoryType, List<Bag>> itemsOf, IEnumerable<SelectItemInfo> picked)
    {
        var counts = picked.ToLookup(info => info.item.itemUniqueNo, info => info.item.itemCount);
        var offered = new HashSet<long>();
        inventoryItemDic = new(places.Select(place => KeyValuePair.Create(place, itemsOf(place)
            .Where(item => offered.Add(item.itemUniqueNo))
            .Select(item => item with { itemCount = item.itemCount - counts[item.itemUniqueNo].Sum() })
            .Where(item => item.itemCount > 0).ToList())));
        inventoryTypeList.Clear();
        inventoryTypeList.AddRange(inventoryItemDic.Keys);
    }

    public bool IsMaxBorderNum() => selectItemNum >= maxBorderNum;

    public bool IsExistsSelectItem() => selectItemNum > 0;

    public InventoryType? GetInventoryType_InventoryList(long itemUniqueNo)
    {
        foreach (var (type, items) in inventoryItemDic)
        {
            if (IndexOf(items, itemUniqueNo) >= 0)
                return type;
        }
        return null;
    }

    public InventoryType? GetInventoryType_SelectItemInfoList(long itemUniqueNo) =>
        selectItemInfoList.Find(info => info.item.itemUniqueNo == itemUniqueNo)?.inventoryType;

    public void AddItem_InventoryList(Bag targetItem, int count, InventoryType inventoryType)
    {
        var items = inventoryItemDic[inventoryType];
        if (IndexOf(items, targetItem.itemUniqueNo) is >= 0 and var at)
            items[at] = items[at] with { itemCount = items[at].itemCount + count };
        else
            items.Add(targetItem with { itemCount = count });
    }

    public void SubItem_InventoryList(Bag targetItem, int count, InventoryType inventoryType)
    {
        var items = inventoryItemDic[inventoryType];
        if (IndexOf(items, targetItem.itemUniqueNo) is not (>= 0 and var at))
            return;
        if (count >= items[at].itemCount)
            items.RemoveAt(at);
        else
            items[at] = items[at] with { itemCount = items[at].itemCount - count };
    }

    public void AddItem_SelectItemInfoList(Bag targetItem, int count, InventoryType inventoryType)
    {
        if (FindSelected(targetItem, inventoryType) is { } info)
            info.item.itemCount += count;
        else
            selectItemInfoList.Add(new(inventoryType, targetItem with { itemCount = count }));
    }

    public void SubItem_SelectItemInfoList(Bag targetItem, int count, InventoryType inventoryType)
    {
        if (FindSelected(targetItem, inventoryType) is not { } info)
            return;
        if (count >= info.item.itemCount)
            selectItemInfoList.Remove(info);
        else
            info.item.itemCount -= count;
    }

    SelectItemInfo? FindSelected(Bag item, InventoryType inventoryType) =>
        selectItemInfoList.Find(info => info.inventoryType == inventoryType && info.item.itemUniqueNo == item.itemUniqueNo);

    static int IndexOf(List<Bag> items, long itemUniqueNo) => items.FindIndex(item => item.itemUniqueNo == itemUniqueNo);
}
