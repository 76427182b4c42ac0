using static EquipListResponsePacket;

namespace GELM.IntegrateEquip;

/// <summary>Where a part is shown, and how the server calls it.</summary>
/// <param name="equipPoint">Where an item goes that is put on there.</param>
/// <param name="checkEquipable">Whether it is only for some jobs.</param>
/// <param name="ignoreAllStrip">It stays on when everything else of its group is taken off.</param>
public readonly record struct EquipPartsMeta(EquipPart equipPart, EquipGroup equipGroup, StringTable.TableData nameKey, CellPosition cellPosition,
    EquipParts serverEquipPart, AvatarParts serverAvatarPart, int equipPoint, bool checkEquipable, bool ignoreAllStrip);
