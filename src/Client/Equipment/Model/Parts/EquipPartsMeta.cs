using static EquipListResponsePacket;

namespace GELM.IntegrateEquip;

/// <summary>Position of an equipment slot on the screen, and its IDs on the server.</summary>
/// <param name="equipPoint">ID of the slot in requests for equipping an item.</param>
/// <param name="checkEquipable">Whether items for this slot require a certain job and level.</param>
/// <param name="ignoreAllStrip">Whether the item stays equipped when the whole group is taken off.</param>
public readonly record struct EquipPartsMeta(EquipPart equipPart, EquipGroup equipGroup, StringTable.TableData nameKey, CellPosition cellPosition,
    EquipParts serverEquipPart, AvatarParts serverAvatarPart, int equipPoint, bool checkEquipable, bool ignoreAllStrip);
