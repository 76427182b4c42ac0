using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;

// Putting on, taking off and improving equipment in the bag.
public partial class ItemBagController
{
    EquipData? worn;

    /// <summary>
    /// Whether equipment has changed. Skill bar, appearance and quests are then updated when the bag closes, because equipment can lend
    /// skills.
    /// </summary>
    bool hasNewGear;

    /// <summary>Items that the character wears, from the data that the bag already has.</summary>
    internal EquipData GetWorn()
    {
        var list = equipListPacket ?? new();
        worn ??= EquipData.Create(Object);
        worn.equipListResponse = list;
        worn.inventoryInfoList = items;
        worn.currentEquipSet = META.ConvertEquipInfo(list, worn.inventoryInfoList);
        return worn;
    }

    /// <summary>Fetches all data again after equipment has changed.</summary>
    internal IEnumerator ShowGear(bool isUpdateScrollValue = true)
    {
        hasNewGear = true;
        return Init(isUpdateScrollValue);
    }

    /// <summary>
    /// Updates the list after an item was put on or taken off, and chooses it again for players who use keys. The item's row moves, because
    /// worn items are listed together. With mouse or fingers, the list does not follow, so that the next new item remains in view.
    /// </summary>
    internal IEnumerator ShowGear(Bag item)
    {
        yield return ShowGear(isUpdateScrollValue: false);
        itemList.SelectRow(item);
        itemList.SelectItem(item.itemUniqueNo, isUpdateDisplay: false);
    }
}
