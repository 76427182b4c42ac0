using static EquipListResponsePacket;

namespace GELM.IntegrateEquip;

/// <summary>Position of an equipment place on the screen, and its numbers on the server.</summary>
/// <param name="equipPoint">Number of the place in requests that put an item on.</param>
/// <param name="checkEquipable">Whether items for this place need the right job and level.</param>
/// <param name="ignoreAllStrip">Whether the item stays on when the whole group is taken off.</param>
public readonly record struct EquipPartsMeta(EquipPart equipPart, EquipGroup equipGroup, StringTable.TableData nameKey, CellPosition cellPosition,
    EquipParts serverEquipPart, AvatarParts serverAvatarPart, int equipPoint, bool checkEquipable, bool ignoreAllStrip);
