using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;

// Putting on, taking off and improving equipment in the bag.
public partial class ItemBagController
{
    EquipData? worn;

    /// <summary>
    /// Whether equipment has changed. Skill bar, look and quests are then updated when the bag closes, since equipment can lend skills.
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

    /// <summary>Fetches everything anew after equipment has changed.</summary>
    internal IEnumerator ShowGear()
    {
        hasNewGear = true;
        return Init();
    }

    /// <summary>Updates the list after an item was put on or taken off, and chooses it again for players who use keys.</summary>
    internal IEnumerator ShowGear(Bag item)
    {
        yield return ShowGear();
        // The list first needs a frame to scroll to the item's row, from which keys lead to the buttons.
        yield return null;
        RowButton(item)?.Select();
        itemList.SelectItem(item.itemUniqueNo, isUpdateDisplay: false);
    }
}
