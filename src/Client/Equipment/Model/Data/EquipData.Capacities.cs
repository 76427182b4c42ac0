using static GELM.IntegrateEquip.EquipPart;

namespace GELM.IntegrateEquip;

// Capacities of the equipment cases, and the equipment slots that are unlocked.
public partial class EquipData
{
    static ConstData Constants => GlobalResources.instance.constData;

    EquipListResponsePacket Worn => equipListResponse!;

    public int crystalCaseCapacity => Worn.crystalCaseCapacity;
    public int elementCaseCapacity => Worn.elementCaseCapacity;
    public int resistCaseCapacity => Worn.resistCaseCapacity;
    public int arousalCaseCapacity => Worn.arousalCaseCapacity;
    public int limitOverCaseCapacity => Worn.limitOverCaseCapacity;
    public int refineCaseCapacity => Worn.refineCaseCapacity;
    public int petCaseCapacity => Worn.petCaseCapacity;
    public int armorAccessoryCapacity => Worn.equipAccessoryCapacity;
    public int avatarAccessoryCapacity => Worn.avatarAccessoryCapacity;
    public bool[] isAvailableEquipAccessory => Worn.is_available_equip_accessory;
    public bool[] isAvailableAvatarAccessory => Worn.is_available_avatar_accessory;
    public bool[] isAvailableEquipExclusiveAccessory => Worn.is_available_equip_exclusive_accessory;

    public int usedCrystalCaseCapacity => CalcUsedCaseCapacity(Worn.crystalCaseAffectList);
    public int usedElementCaseCapacity => CalcUsedCaseCapacity(Worn.elementCaseAffectList);
    public int usedResistCaseCapacity => CalcUsedCaseCapacity(Worn.resistCaseAffectList);
    public int usedArousalCaseCapacity => CalcUsedCaseCapacity(Worn.arousalCaseAffectList);
    public int usedLimitOverCaseCapacity => CalcUsedCaseCapacity(Worn.limitOverCaseAffectList);
    public int usedRefineCaseCapacity => CalcUsedCaseCapacity(Worn.refineCaseAffectList);

    public int CalcUsedCaseCapacity(IEnumerable<long>? uids) => (uids ?? []).Sum(uid => GetInventoryInfoByUid(uid).itemElement?.caseCapacitySize ?? 0);

    /// <summary>Whether an equipment slot is unlocked for this character.</summary>
    public bool CheckSlotRelease(EquipPart part) => META.CheckSlotValid(part) && part switch
    {
        >= Crystal1 and <= Crystal6 => Constants.crystalCaseCompressRate * (part - Crystal1 + 1) <= crystalCaseCapacity,
        >= Element1 and <= Element6 => Constants.elementCaseCompressRate * (part - Element1 + 1) <= elementCaseCapacity,
        >= Resist1 and <= Resist6 => Constants.resistCaseCompressRate * (part - Resist1 + 1) <= resistCaseCapacity,
        >= PetCase1 and <= PetCase6 => Constants.petCaseCompressRate * (part - PetCase1 + 1) <= petCaseCapacity,
        >= ArmorAccessory1 and <= ArmorAccessory4 => armorAccessoryCapacity >= part - ArmorAccessory1 + 1,
        // In the server's list, the job rings are between the fifth and the sixth accessory.
        ArmorAccessory5 => isAvailableEquipAccessory[0],
        >= JobRing1 and <= JobRing5 => isAvailableEquipAccessory[part - JobRing1 + 1],
        >= ArmorAccessory6 and <= ArmorAccessory12 => isAvailableEquipAccessory[part - ArmorAccessory1 + 1],
        >= AvatarAccessory1 and <= AvatarAccessory4 => avatarAccessoryCapacity >= part - AvatarAccessory1 + 1,
        >= AvatarAccessory5 and <= AvatarAccessory8 => isAvailableAvatarAccessory[part - AvatarAccessory5],
        _ => true,
    };
}
