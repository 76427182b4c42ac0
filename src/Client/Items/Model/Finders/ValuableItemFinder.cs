/*
 * Decides whether an item is valuable: its table record is rare enough, or the individual item has
 * been changed. IsModified collects the changes as flags, and IsValuable needs only one of them or
 * the rarity. The overloads for FullItemInfo convert to a Bag first, so both types follow the same
 * rules. PseudoStackData also relies on IsModified and CompareRandomStatus to decide which items
 * may share a stack, so changes here affect the grouping in lists too.
 */
using static InventoryListResponsePacket;

/// <summary>Recognises valuable items, so that players do not sell or destroy them by mistake.</summary>
public static class ValuableItemFinder
{
    const int RareFrom = 3;

    /// <summary>Types of changes that make an item valuable.</summary>
    [Flags]
    public enum ModifiedType
    {
        None = 0,
        /// <summary>
        /// Each value is a separate bit, so that several changes fit in one result: an upgraded
        /// item with a slot gives 1 | 32 = 33.
        /// </summary>
        IsUpgrade = 1,
        IsArousal = 2,
        IsElement = 4,
        IsRaceType = 8,
        IsLimitOver = 16,
        IsSlot = 32,
        IsRift = 64,
        IsEquipCustom = 128,
        IsGrowSoulOrb = 256,
        IsOptionSt = 512,
        IsRefine = 1024,
    }

    public static ModifiedType IsModified(
        Bag bag, bool checkUpgrade = true, bool checkArousal = true, bool checkElement = true, bool checkRaceType = true, bool checkLimitOver = true,
        bool checkSlot = true, bool checkRift = true, bool checkEquipCustom = true, bool checkGrowSoulOrb = true, bool checkOptionSt = true, bool checkRefine = true)
    {
        // An upgrade_count of 1 is not yet a change, but 1 exp is. For IsOptionSt, only the first
        // additional status is examined.
        return If(checkUpgrade && (bag.upgrade_count > 1 || bag.exp >= 1), ModifiedType.IsUpgrade)
            | If(checkArousal && bag.arousalCount != 0, ModifiedType.IsArousal)
            | If(checkElement && CommonUtilBase.GetElementTypeByBuffItem(bag.element) != 0, ModifiedType.IsElement)
            | If(checkRaceType && bag.monster_type >= 1, ModifiedType.IsRaceType)
            | If(checkLimitOver && bag.isLimitOver, ModifiedType.IsLimitOver)
            | If(checkSlot && bag.slot_cnt >= 1, ModifiedType.IsSlot)
            | If(checkRift && bag.rift_release_character_no >= 1, ModifiedType.IsRift)
            | If(checkGrowSoulOrb && bag.growSoulOrbData is { isGrowSoulOrb: true } orb && (orb.soulOrbLevel >= 1 || orb.soulOrbExp >= 1), ModifiedType.IsGrowSoulOrb)
            | If(checkOptionSt && bag is { additional_status_array: [{ status_value: > 0 }, ..], itemElement: not { isRandomStatusItem: true } },
                ModifiedType.IsOptionSt)
            | If(checkRefine && bag.refineData.refineLevel >= 1, ModifiedType.IsRefine);

        static ModifiedType If(bool holds, ModifiedType type) => holds ? type : ModifiedType.None;
    }

    public static bool IsModified(FullItemInfo info) => IsModified(info.ToBagItem()) != ModifiedType.None;

    /// <summary>
    /// Items without a table record are not rare.
    /// </summary>
    public static bool IsRare(Bag bag) => bag.itemElement is { rare: >= RareFrom };
    public static bool IsRare(FullItemInfo info) => IsRare(info.ToBagItem());

    public static bool IsValuable(Bag bag) => IsRare(bag) || IsModified(bag) != ModifiedType.None;
    public static bool IsValuable(FullItemInfo info) => IsValuable(info.ToBagItem());

    /// <summary>Whether two items have the same random bonuses, in any order.</summary>
    public static bool CompareRandomStatus(Bag info1, Bag info2) =>
        info1.additional_status_array is { } one && info2.additional_status_array is { } other && InOrder(one).SequenceEqual(InOrder(other));

    /// <summary>
    /// Sorts by type, then by value, and keeps duplicates, so two equal bonuses differ from a
    /// single one. CompareRandomStatus returns false before this step if either array is null, even
    /// if both are.
    /// </summary>
    static IEnumerable<(RandomStatusType, int)> InOrder(AdditionalStatus_New[] statuses) =>
        statuses.Select(status => (status.status_type, status.status_value)).Order();
}
