namespace GELM.IntegrateEquip;

/// <summary>Name, icon and functions of a group of equipment slots in the equipment window.</summary>
/// <param name="isCheckRelease">Whether the group is listed only if at least one of its slots is unlocked.</param>
/// <param name="isPlayerRankRefresh">Whether the rank of the equipment is shown above the group.</param>
public readonly record struct EquipGroupMeta(EquipGroup equipGroup, StringTable.TableData nameKey, string iconName,
    bool canRecommend, bool canAllStrip, bool showStatus, bool isCheckRelease, bool isPlayerRankRefresh);
