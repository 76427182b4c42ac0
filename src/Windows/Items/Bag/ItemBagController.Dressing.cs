using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;

// For those who put something on or take it off here.
public partial class ItemBagController
{
    EquipData? worn;

    /// <summary>Whether bar, look and quests have to follow once the bag is closed.</summary>
    bool hasDressed;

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

    /// <summary>Shows what the character wears now. Whoever goes on with keys begins at the thing that was put on or taken off.</summary>
    internal IEnumerator ShowWorn(Bag item)
    {
        hasDressed = true;
        yield return Init();
        RowButton(item)?.Select();
    }
}
