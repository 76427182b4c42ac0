namespace GELM.IntegrateEquip;

/// <summary>What the screen offers for a group.</summary>
/// <param name="isCheckRelease">Only a group with a part that can be used is listed.</param>
/// <param name="isPlayerRankRefresh">Whether the rank of the equipment stands above it.</param>
public readonly record struct EquipGroupMeta(EquipGroup equipGroup, StringTable.TableData nameKey, string iconName,
    bool canRecommend, bool canAllStrip, bool showStatus, bool isCheckRelease, bool isPlayerRankRefresh);
