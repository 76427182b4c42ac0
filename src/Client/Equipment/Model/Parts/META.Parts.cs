using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static GELM.IntegrateEquip.CellPosition;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

public static partial class META
{
    static readonly CellPosition[] CaseCells = [PositionLT, PositionLC, PositionLB, PositionRT, PositionRC, PositionRB];

    /// <summary>All equipment slots. Within a group, they are in display order.</summary>
    public static readonly EquipPartsMeta[] equipPartsMetas =
    [
        Worn(EquipPart.RightWeapon, EquipGroup.Armor, IntegrateEquipPartsName1, PositionLT, EquipParts.Right, EquipPoint.RightWeapon),
        Worn(EquipPart.LeftWeapon, EquipGroup.Armor, IntegrateEquipPartsName2, PositionRT, EquipParts.Left, EquipPoint.LeftWeapon),
        Worn(EquipPart.ArmorHead, EquipGroup.Armor, IntegrateEquipPartsName3, PositionCT, EquipParts.Head, EquipPoint.Auto),
        Worn(EquipPart.ArmorTop, EquipGroup.Armor, IntegrateEquipPartsName4, PositionLC, EquipParts.Top, EquipPoint.Auto),
        Worn(EquipPart.ArmorBottom, EquipGroup.Armor, IntegrateEquipPartsName5, PositionRC, EquipParts.Under, EquipPoint.Auto),
        Worn(EquipPart.Orb, EquipGroup.Armor, IntegrateEquipPartsName26, PositionLB, EquipParts.Jewel, EquipPoint.Jewel, staysOn: true),
        Worn(EquipPart.ElementAccessory, EquipGroup.Armor, IntegrateEquipPartsName65, PositionRB,
            EquipParts.ElementAccessory, EquipPoint.ElementAccessory, staysOn: true),
        Worn(EquipPart.Mount, EquipGroup.Armor, IntegrateEquipPartsName25, PositionCB, EquipParts.MOUNT, EquipPoint.Mount, staysOn: true),
        Worn(EquipPart.ArmorAccessory1, EquipGroup.Accessory1, IntegrateEquipPartsName6, PositionLT, EquipParts.Accessory1, EquipPoint.Accessory1),
        Worn(EquipPart.ArmorAccessory2, EquipGroup.Accessory1, IntegrateEquipPartsName7, PositionRT, EquipParts.Accessory2, EquipPoint.Accessory2),
        Worn(EquipPart.ArmorAccessory3, EquipGroup.Accessory1, IntegrateEquipPartsName8, PositionLC, EquipParts.Accessory3, EquipPoint.Accessory3),
        Worn(EquipPart.ArmorAccessory4, EquipGroup.Accessory1, IntegrateEquipPartsName9, PositionRC, EquipParts.Accessory4, EquipPoint.Accessory4),
        Worn(EquipPart.ArmorAccessory5, EquipGroup.Accessory1, IntegrateEquipPartsName10, PositionLB, EquipParts.AccessoryEx, EquipPoint.AccessoryEx),
        Worn(EquipPart.ArmorAccessory6, EquipGroup.Accessory1, IntegrateEquipPartsName66, PositionRB, EquipParts.Accessory6, EquipPoint.Accessory6),
        Worn(EquipPart.ArmorAccessory7, EquipGroup.Accessory2, IntegrateEquipPartsName67, PositionLT, EquipParts.Accessory7, EquipPoint.Accessory7),
        Worn(EquipPart.ArmorAccessory8, EquipGroup.Accessory2, IntegrateEquipPartsName68, PositionRT, EquipParts.Accessory8, EquipPoint.Accessory8),
        Worn(EquipPart.ArmorAccessory9, EquipGroup.Accessory2, IntegrateEquipPartsName69, PositionLC, EquipParts.Accessory9, EquipPoint.Accessory9),
        Worn(EquipPart.ArmorAccessory10, EquipGroup.Accessory2, IntegrateEquipPartsName70, PositionRC, EquipParts.Accessory10, EquipPoint.Accessory10),
        Worn(EquipPart.ArmorAccessory11, EquipGroup.Accessory2, IntegrateEquipPartsName71, PositionLB, EquipParts.Accessory11, EquipPoint.Accessory11),
        Worn(EquipPart.ArmorAccessory12, EquipGroup.Accessory2, IntegrateEquipPartsName72, PositionRB, EquipParts.Accessory12, EquipPoint.Accessory12),
        Worn(EquipPart.JobRing1, EquipGroup.JobRing, IntegrateEquipPartsName11, PositionLT, EquipParts.JobRing1, EquipPoint.JobRing1),
        Worn(EquipPart.JobRing2, EquipGroup.JobRing, IntegrateEquipPartsName12, PositionLC, EquipParts.JobRing2, EquipPoint.JobRing2),
        Worn(EquipPart.JobRing3, EquipGroup.JobRing, IntegrateEquipPartsName13, PositionLB, EquipParts.JobRing3, EquipPoint.JobRing3),
        Worn(EquipPart.JobRing4, EquipGroup.JobRing, IntegrateEquipPartsName14, PositionRT, EquipParts.JobRing4, EquipPoint.JobRing4),
        Worn(EquipPart.JobRing5, EquipGroup.JobRing, IntegrateEquipPartsName15, PositionRC, EquipParts.JobRing5, EquipPoint.JobRing5),
        Worn(EquipPart.Pierce1, EquipGroup.Jewelry1, IntegrateEquipPartsName16, PositionLT, EquipParts.Pierce1, EquipPoint.Pierce1),
        Worn(EquipPart.Pierce2, EquipGroup.Jewelry1, IntegrateEquipPartsName17, PositionRT, EquipParts.Pierce2, EquipPoint.Pierce2),
        Worn(EquipPart.Bracelet1, EquipGroup.Jewelry1, IntegrateEquipPartsName19, PositionLC, EquipParts.Bracelet1, EquipPoint.Bracelet1),
        Worn(EquipPart.Bracelet2, EquipGroup.Jewelry1, IntegrateEquipPartsName20, PositionRC, EquipParts.Bracelet2, EquipPoint.Bracelet2),
        Worn(EquipPart.Crown1, EquipGroup.Jewelry2, IntegrateEquipPartsName23, PositionCT, EquipParts.Crown1, EquipPoint.Crown1),
        Worn(EquipPart.Anklet1, EquipGroup.Jewelry2, IntegrateEquipPartsName21, PositionLT, EquipParts.Anklet1, EquipPoint.Anklet1),
        Worn(EquipPart.Anklet2, EquipGroup.Jewelry2, IntegrateEquipPartsName22, PositionRT, EquipParts.Anklet2, EquipPoint.Anklet2),
        Worn(EquipPart.Belt1, EquipGroup.Jewelry2, IntegrateEquipPartsName24, PositionLC, EquipParts.Belt1, EquipPoint.Belt1),
        Worn(EquipPart.Necklace1, EquipGroup.Jewelry2, IntegrateEquipPartsName18, PositionRC, EquipParts.Necklace1, EquipPoint.Necklace1),
        .. Case(6, EquipPart.Crystal1, EquipGroup.Crystal, IntegrateEquipPartsName27),
        .. Case(6, EquipPart.Element1, EquipGroup.Element, IntegrateEquipPartsName33),
        .. Case(6, EquipPart.Resist1, EquipGroup.Resist, IntegrateEquipPartsName39),
        .. Case(5, EquipPart.Arousal1, EquipGroup.Arousal, IntegrateEquipPartsName73),
        .. Case(5, EquipPart.LimitOver1, EquipGroup.LimitOver, IntegrateEquipPartsName79),
        .. Case(5, EquipPart.Refine1, EquipGroup.Refine, IntegrateEquipPartsName85),
        Costume(EquipPart.AvatarRightWeapon, EquipGroup.AvatarArmor, IntegrateEquipPartsName45, PositionLT, AvatarParts.Right, EquipPoint.RightWeapon),
        Costume(EquipPart.AvatarLeftWeapon, EquipGroup.AvatarArmor, IntegrateEquipPartsName46, PositionRT, AvatarParts.Left, EquipPoint.LeftWeapon),
        Costume(EquipPart.AvatarHead, EquipGroup.AvatarArmor, IntegrateEquipPartsName47, PositionCT, AvatarParts.Head, EquipPoint.Auto),
        Costume(EquipPart.AvatarTop, EquipGroup.AvatarArmor, IntegrateEquipPartsName48, PositionLC, AvatarParts.Top, EquipPoint.Auto),
        Costume(EquipPart.AvatarBottom, EquipGroup.AvatarArmor, IntegrateEquipPartsName49, PositionRC, AvatarParts.Under, EquipPoint.Auto),
        Costume(EquipPart.AvatarAccessory1, EquipGroup.AvatarAccessory1, IntegrateEquipPartsName50, PositionLT, AvatarParts.Accessory1, EquipPoint.Accessory1),
        Costume(EquipPart.AvatarAccessory2, EquipGroup.AvatarAccessory1, IntegrateEquipPartsName51, PositionLC, AvatarParts.Accessory2, EquipPoint.Accessory2),
        Costume(EquipPart.AvatarAccessory3, EquipGroup.AvatarAccessory1, IntegrateEquipPartsName52, PositionRT, AvatarParts.Accessory3, EquipPoint.Accessory3),
        Costume(EquipPart.AvatarAccessory4, EquipGroup.AvatarAccessory1, IntegrateEquipPartsName53, PositionRC, AvatarParts.Accessory4, EquipPoint.Accessory4),
        Costume(EquipPart.AvatarAccessory5, EquipGroup.AvatarAccessory2, IntegrateEquipPartsName54, PositionLT, AvatarParts.Accessory5, EquipPoint.AccessoryEx),
        Costume(EquipPart.AvatarAccessory6, EquipGroup.AvatarAccessory2, IntegrateEquipPartsName55, PositionLC, AvatarParts.Accessory6, EquipPoint.JobRing1),
        Costume(EquipPart.AvatarAccessory7, EquipGroup.AvatarAccessory2, IntegrateEquipPartsName56, PositionRT, AvatarParts.Accessory7, EquipPoint.JobRing2),
        Costume(EquipPart.AvatarAccessory8, EquipGroup.AvatarAccessory2, IntegrateEquipPartsName57, PositionRC, AvatarParts.Accessory8, EquipPoint.JobRing3),
        new(EquipPart.AccompanyPet, EquipGroup.Pet, IntegrateEquipPartsName58, PositionCT,
            EquipParts.None, AvatarParts.None, 0, checkEquipable: false, ignoreAllStrip: true),
        .. Case(6, EquipPart.PetCase1, EquipGroup.Pet, IntegrateEquipPartsName59),
    ];

    static EquipPartsMeta Worn(
        EquipPart part, EquipGroup group, StringTable.TableData name, CellPosition cell,
        EquipParts place, EquipPoint point, bool staysOn = false) =>
        new(part, group, name, cell, place, AvatarParts.None, (int)point, checkEquipable: true, staysOn);

    static EquipPartsMeta Costume(EquipPart part, EquipGroup group, StringTable.TableData name, CellPosition cell, AvatarParts place, EquipPoint point) =>
        new(part, group, name, cell, EquipParts.None, place, (int)point, checkEquipable: false, ignoreAllStrip: false);

    static IEnumerable<EquipPartsMeta> Case(int count, EquipPart first, EquipGroup group, StringTable.TableData firstName) => Enumerable.Range(0, count).Select(slot =>
        new EquipPartsMeta(first + slot, group, firstName + (ushort)slot, CaseCells[slot],
            EquipParts.None, AvatarParts.None, 0, checkEquipable: false, ignoreAllStrip: false));
}
