using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// One kind of material for an awakening: how many are needed, and which are picked. It counts single pieces, not stacks.
/// </summary>
public sealed class EquipArousalMaterialData : ItemSelectInventoryListData
{
    /// <param name="maxItemCount">Number of pieces that are needed.</param>
    /// <param name="places">The player's items.</param>
    /// <param name="fits">Whether an item can be used as this material.</param>
    public EquipArousalMaterialData(int maxItemCount, InventoryDataController places, Predicate<Bag> fits)
    {
        maxBorderNum = maxItemCount;
        this.maxItemCount = maxItemCount;
        Init(new(places.inventories.Select(type => KeyValuePair.Create(type, places.Search(fits, type)!))));
    }

    public int maxItemCount { get; }

    public override bool countsPieces => true;

    public IEnumerable<Bag> selectItems => selectItemInfoList.Select(info => info.item);

    /// <summary>Whether more pieces are needed and the player has some that are not picked yet.</summary>
    public bool isMissing => !IsMaxBorderNum() && isInStock;

    /// <summary>Whether the player has any usable item, picked or not.</summary>
    public bool hasAny => isInStock || selectItemNum > 0;

    bool isInStock => inventoryItemDic.Values.Any(items => items.Count > 0);

    /// <summary>Picks as many pieces as are needed, beginning with those in the bag.</summary>
    public void TakeAll()
    {
        foreach (var type in inventoryTypeList)
        {
            foreach (var item in inventoryItemDic[type].ToArray())
                Take(item, Math.Min(item.itemCount, maxItemCount - selectItemNum));
        }
    }

    /// <summary>Picks one item in place of the previous one; null picks nothing.</summary>
    public void TakeOnly(Bag? item)
    {
        foreach (var old in selectItemInfoList.ToArray())
        {
            AddItem_InventoryList(old.item, old.item.itemCount, old.inventoryType);
            SubItem_SelectItemInfoList(old.item, old.item.itemCount, old.inventoryType);
        }
        if (item is { } chosen)
            Take(chosen, 1);
    }

    void Take(Bag item, int count)
    {
        if (count < 1 || GetInventoryType_InventoryList(item.itemUniqueNo) is not { } type)
            return;
        AddItem_SelectItemInfoList(item, count, type);
        SubItem_InventoryList(item, count, type);
    }
}
