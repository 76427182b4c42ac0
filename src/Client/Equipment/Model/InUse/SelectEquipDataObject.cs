using static EquipSite;

namespace Equip;

/// <summary>An item that can be selected for an equipment slot.</summary>
public interface EquipData
{
    ItemElement? itemElement { get; }
    long uniqueId { get; }
}

/// <summary>An item from the bag that is selected for an equipment slot.</summary>
public sealed class BagEquipData(InventoryListResponsePacket.Bag bag) : EquipData
{
    public ItemElement? itemElement { get; } = bag.itemElement;
    public long uniqueId => bag.itemUniqueNo;
}

/// <summary>Items that the player has selected for each equipment slot, before they are equipped.</summary>
public sealed class SelectEquipDataObject
{
    readonly Dictionary<EquipSite, EquipData> _selectItems = [];

    public int Length => Enum.GetValues<EquipSite>().Length;

    /// <summary>Selects an item for an equipment slot; null clears the slot.</summary>
    public void Set(EquipSite site, EquipData? item)
    {
        if (item is null)
            _selectItems.Remove(site);
        else
            _selectItems[site] = item;
    }

    public EquipData? Get(EquipSite site) => _selectItems.GetValueOrDefault(site);

    public bool IsChanged(EquipSite site) => _selectItems.ContainsKey(site);

    public void Refresh() => _selectItems.Clear();

    /// <summary>Adds the selected items to a character's appearance. Other equipment slots do not change.</summary>
    public void SetAvatarDisplay(AvatarDisplay look)
    {
        look.SetEquipItemIds(
            No(Head, look.head_id_org), No(Tops, look.tops_id_org), No(Bottoms, look.bottoms_id_org),
            No(RightHand, look.rightweapon_id_org), No(LeftHand, look.leftweapon_id_org),
            No(Accessory1, look.acce1_id_org), No(Accessory2, look.acce2_id_org), No(Accessory3, look.acce3_id_org), No(Accessory4, look.acce4_id_org),
            No(Accessory5, look.acce5_id_org), No(Accessory6, look.acce6_id_org), No(Accessory7, look.acce7_id_org), No(Accessory8, look.acce8_id_org));

        int No(EquipSite site, int now) => Get(site)?.itemElement?.itemNo ?? now;
    }

    /// <summary>Whether the bag has enough space for all selected items. Also returns the space that would then be left.</summary>
    public bool CheckUseCapacity(ref int freeCount, ref int freeWeight)
    {
        freeWeight -= _selectItems.Values.Sum(item => item.itemElement?.weight ?? 0);
        return CheckUseCapacity_OnlyCount(ref freeCount) & freeWeight >= 0;
    }

    public bool CheckUseCapacity_OnlyCount(ref int freeCount)
    {
        freeCount -= _selectItems.Count;
        return freeCount >= 0;
    }
}
