using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>What an awakening takes of one kind of thing, and what is picked for it. Pieces count here, however many lie in a pile.</summary>
public sealed class EquipArousalMaterialData : ItemSelectInventoryListData
{
    /// <param name="maxItemCount">So many are needed.</param>
    /// <param name="places">What the player has.</param>
    /// <param name="fits">Tells what will do.</param>
    public EquipArousalMaterialData(int maxItemCount, InventoryDataController places, Predicate<Bag> fits)
    {
        maxBorderNum = maxItemCount;
        this.maxItemCount = maxItemCount;
        Init(new(places.inventories.Select(type => KeyValuePair.Create(type, places.Search(fits, type)!))));
    }

    public int maxItemCount { get; }

    public override bool countsPieces => true;

    /// <summary>What is picked.</summary>
    public IEnumerable<Bag> selectItems => selectItemInfoList.Select(info => info.item);

    /// <summary>Whether something is missing, and there is some of it to be picked.</summary>
    public bool isMissing => !IsMaxBorderNum() && isInStock;

    /// <summary>Whether the player has anything that will do, picked or not.</summary>
    public bool hasAny => isInStock || selectItemNum > 0;

    bool isInStock => inventoryItemDic.Values.Any(items => items.Count > 0);

    /// <summary>Picks as many as are needed, those in the bag first.</summary>
    public void TakeAll()
    {
        foreach (var type in inventoryTypeList)
        {
            foreach (var item in inventoryItemDic[type].ToArray())
                Take(item, Math.Min(item.itemCount, maxItemCount - selectItemNum));
        }
    }

    /// <summary>Picks one thing in place of the one before; none leaves it open again.</summary>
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
