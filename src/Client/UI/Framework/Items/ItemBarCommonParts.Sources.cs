/*
 * Translates the different item records into a rank, slot numbers and an arousal count, and passes
 * them to InternalSetRank and InternalSetSlotIcon, which do the drawing. Each method that changes
 * arosalCount does so before InternalSetRank, because that call refreshes the arousal icon.
 */
using static InventoryListResponsePacket;

public partial class ItemBarCommonParts
{
    public void SetInfo(ItemElement element, int slotCap = 0, int slotCnt = 0, bool enablePetRank = false)
    {
        arosalCount = 0;
        InternalSetRank(RankOf(element));
        InternalSetSlotIcon(slotCap, slotCnt);
        // Replaces the rank set above by the pet's own. If the pet is not found, the first rank
        // stays.
        if (enablePetRank && element.isPet && GlobalResources.instance.petsData.Find(element.generalValue1) is { } pet)
            InternalSetRank(pet.rank);
    }

    public void SetInfoEx(Bag info) => SetInfoEx(info, 0, 0, null);

    public void SetInfoEx(Bag? info, int slotCap, int slotCnt, int[]? slotInfo)
    {
        var bag = info ?? new Bag();
        var item = GlobalResources.instance.itemData.Find(bag.itemNo);
        arosalCount = bag.arousalCount;
        InternalSetRank(RankOf(item));
        // An item whose own slot_cap is 0 shows no slots, whatever the caller passes. An item that
        // was not found keeps the caller's number.
        InternalSetSlotIcon(item is { slot_cap: 0 } ? 0 : slotCap, slotCnt, slotInfo, bag.monster_type);
    }

    public void SetInfoEx(FullItemInfo info, int raceType = 0)
    {
        var item = GlobalResources.instance.itemData.Find(info.item_no);
        arosalCount = info.arousal_count ?? 0;
        InternalSetRank(RankOf(item));
        InternalSetSlotIcon(item is { slot_cap: 0 } ? 0 : info.slot_capcity, info.slot_amount, info.extend_item_noS, raceType);
    }

    public void SetDescription(ItemDescription.ItemDescInfo dec)
    {
        arosalCount = dec.arosalCount ?? 0;
        InternalSetRank(dec.itemRank);
        SetSlotIcon(dec);
    }

    public void SetSlotIcon(ItemDescription.ItemDescInfo dec) => InternalSetSlotIcon(dec.slotCap, dec.slotCnt, dec.slotInfo, dec.raceType);

    public void SetSlotIcon(int slotCap, int slotCnt) => InternalSetSlotIcon(slotCap, slotCnt);

    public void Reset()
    {
        arosalCount = 0;
        InternalSetRank(0);
        InternalSetSlotIcon(0);
    }

    static int RankOf(ItemElement? item) => item is { isUpgradePossibleEquipType: true } ? item.itemLv : 0;
}
