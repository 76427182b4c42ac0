using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;

// For those who put something on here, take it off or make it better.
public partial class ItemBagController
{
    EquipData? worn;

    /// <summary>Whether bar, look and quests have to follow once the bag is closed. Gear may lend skills.</summary>
    bool hasNewGear;

    /// <summary>What the character wears, as far as the bag knows it already.</summary>
    internal EquipData GetWorn()
    {
        var list = equipListPacket ?? new();
        worn ??= EquipData.Create(Object);
        worn.equipListResponse = list;
        worn.inventoryInfoList = items;
        worn.currentEquipSet = META.ConvertEquipInfo(list, worn.inventoryInfoList);
        return worn;
    }

    /// <summary>Shows what has become of the gear.</summary>
    internal IEnumerator ShowGear()
    {
        hasNewGear = true;
        return Init();
    }

    /// <summary>The same for something that was put on or taken off. Whoever goes on with keys begins there.</summary>
    internal IEnumerator ShowGear(Bag item)
    {
        yield return ShowGear();
        // The list scrolls there first. Then its row leads to the buttons.
        yield return null;
        RowButton(item)?.Select();
        itemList.SelectItem(item.itemUniqueNo, isUpdateDisplay: false);
    }
}
