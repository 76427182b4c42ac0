using System.Collections;
using static GELM.IntegrateEquip.EquipPart;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Finds the items that the player could put into an equipment slot.
public partial class EquipData
{
    /// <summary>Calls back with the beads (soul orbs) that can be put into a bead case.</summary>
    public IEnumerator EquipCandidateInfoList(Action<List<Bag>?> callback, EquipGroup equipGroup, bool isForce = false) =>
        InventoryInfoList(items => callback(EquipCandidateInfoList(items, equipGroup)), isForce);

    public List<Bag>? EquipCandidateInfoList(List<Bag> inventoryInfoList, EquipGroup equipGroup) => equipGroup is not (EquipGroup.SoulOrb or EquipGroup.SoulOrbEx) ? null
        : inventoryInfoList.FindAll(item => item.itemElement is { isSulOrbCase: true } && META.CheckEquipCondition(item, equipGroup)
            && !soulOrbCaseAffectList.Contains(item.itemUniqueNo) && !soulOrbExCaseAffectList.Contains(item.itemUniqueNo));

    /// <summary>
    /// Calls back with the player's items for an equipment slot, including costumes from the wardrobe; null for slots that are not for
    /// items.
    /// </summary>
    public IEnumerator EquipCandidateInfoList(Action<List<Bag>?> callback, EquipGroup equipGroup, EquipPart equipPart, bool isForce = false)
    {
        List<Bag> items = [];
        yield return InventoryInfoList(items.AddRange, isForce);
        if (META.IsAvatar(equipPart))
            yield return AvatarInventoryInfoList(items.AddRange, isForce);
        callback(EquipCandidateInfoList(items, equipGroup, equipPart));
    }

    public List<Bag>? EquipCandidateInfoList(List<Bag> inventoryInfoList, EquipGroup equipGroup, EquipPart equipPart) => FilterOf(equipPart) is not { } fits ? null
        : inventoryInfoList.FindAll(item => META.CheckEquipCondition(item, equipGroup, equipPart) && fits(item.itemElement!) && IsAtHand(item, equipGroup)
            && (GetUidInCurrentEquipSet(equipPart) == item.itemUniqueNo || GetEquipPartsInCurrentEquipSet(item.itemUniqueNo) == None
                || IsBetterInCase(item, equipGroup)));

    /// <summary>
    /// Whether an accessory should move from its equipment slot to its case, because it has no effect in the slot, or has the same effect
    /// in the case and makes room for another accessory.
    /// </summary>
    bool IsBetterInCase(Bag item, EquipGroup group) => (item.itemElement is { isForCaseOnly: true } || group == EquipGroup.Crystal)
        && META.IsAccessory(GetEquipPartsInCurrentEquipSet(item.itemUniqueNo));

    /// <summary>
    /// Whether an item can be used for a group of equipment slots. Items that are stored in the common case can only be put into the rune
    /// case, the element case or the protection case.
    /// </summary>
    bool IsAtHand(Bag item, EquipGroup group) =>
        group is EquipGroup.Crystal or EquipGroup.Element or EquipGroup.Resist || !InCommonCase.Exists(other => other.itemUniqueNo == item.itemUniqueNo);

    Predicate<ItemElement>? FilterOf(EquipPart part)
    {
        switch (part)
        {
            case LeftWeapon:
                var right = GetItemInfoInCurrentEquipSet(RightWeapon).itemElement;
                return item => right is not null && (item.isWeapon || item is { isArmor: true, isShield: true }) && META.CheckLeftWeaponCombination(right, item);
            case AvatarLeftWeapon:
                var hasFreeHand = GetItemInfoInCurrentEquipSet(AvatarRightWeapon).itemElement is not { isTwoHandWeapon: true };
                return item => hasFreeHand && item is { isAvatar: true, isTwoHandWeapon: false } && (item.isAvatarWeapon || item.isShield);
            case >= JobRing1 and <= JobRing5:
                return RingFilterOf(part);
            case >= AvatarHead and <= AvatarAccessory8:
                return CostumeKindOf(part) is { } kind ? item => IsCostumeOf(item, kind) : null;
            case Mount:
                return item => item is { isArmor: true, isMountKeyItem: true };
            case Orb:
                return item => item is { isArmor: true, isJewel: true, isMountKeyItem: false };
        }
        return part switch
        {
            RightWeapon => item => item.isWeapon,
            AvatarRightWeapon => item => item.isAvatarWeapon,
            >= Crystal1 and <= Crystal6 => item => item.isRuneFlg,
            >= Element1 and <= Element6 => item => item.isAstra,
            >= Resist1 and <= Resist6 => item => item.badStatusResistCaseInFlg,
            >= Arousal1 and <= Arousal5 => item => item.isArousalCase,
            >= LimitOver1 and <= LimitOver5 => item => item.isLimitoverCase,
            >= Refine1 and <= Refine5 => item => item.isRefineCase,
            _ => ClothesKindOf(part) is { } kind ? item => item is { isArmor: true, isForCaseOnly: false } && item.itemsubKind == kind : null,
        };
    }

    /// <summary>
    /// Filter for the job rings that fit into an equipment slot. Only one ring per job can be equipped, so a new ring must be for another
    /// job or replace the equipped one.
    /// </summary>
    Predicate<ItemElement> RingFilterOf(EquipPart part)
    {
        var worn = GetItemInfoInCurrentEquipSet(part).itemElement;
        return item => item is { isArmor: true, itemsubKind: FEATURE_RING } && (worn is not null
            ? item.generalValue1 == worn.generalValue1
            : !ExistCurrentEquipSet(other => other.itemElement is { itemsubKind: FEATURE_RING } ring && ring.generalValue1 == item.generalValue1));
    }

    static NewItemSubKind? ClothesKindOf(EquipPart part) => part switch
    {
        ArmorHead => HEAD,
        ArmorTop => TOP_BODY,
        ArmorBottom => UNDER_BODY,
        >= ArmorAccessory1 and <= ArmorAccessory12 => ACCESSORY,
        Pierce1 or Pierce2 => PIERCE,
        Necklace1 => NECKLACE,
        Bracelet1 or Bracelet2 => BRACELET,
        Anklet1 or Anklet2 => ANKLET,
        Crown1 => CROWN,
        Belt1 => BELT,
        ElementAccessory => ELEMENT_ACCESSORY,
        _ => null,
    };

    static NewItemSubKind? CostumeKindOf(EquipPart part) => part switch
    {
        AvatarHead => HEAD,
        AvatarTop => TOP_BODY,
        AvatarBottom => UNDER_BODY,
        >= AvatarAccessory1 and <= AvatarAccessory8 => ACCESSORY,
        _ => null,
    };

    static bool IsCostumeOf(ItemElement item, NewItemSubKind kind) => item.isAvatarArmor && META.CompositeEquipToItemSubKinds(item.itemsubKind).Contains(kind);
}
