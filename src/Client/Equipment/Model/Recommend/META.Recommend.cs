using static GELM.IntegrateEquip.EquipPart;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Finds the best items for each equipment slot of a group. Slots without a suitable item are left out or contain 0. If several slots are
// for the same type of item, only unlocked ones are filled. Among equally good items, the first in the list is chosen.
public static partial class META
{
    public static Dictionary<EquipPart, long> SearchRecommendEquip(List<Bag> items, EquipGroup group, Predicate<EquipPart>? isOpen = null) => group switch
    {
        EquipGroup.Armor => SearchRecommendArmor(items),
        EquipGroup.Accessory1 => Spread(Clothes(items, ACCESSORY, ArmorAccessory1).Where(item => !item.itemElement!.isForCaseOnly)
            .OrderByDescending(item => item.itemElement!.itemLv).ThenByDescending(OwnStrength), ArmorAccessory1, 12, isOpen),
        EquipGroup.Jewelry1 => SearchRecommendJewely(items, (Pierce1, PIERCE), (Pierce2, PIERCE), (Bracelet1, BRACELET), (Bracelet2, BRACELET)),
        EquipGroup.Jewelry2 => SearchRecommendJewely(items, (Crown1, CROWN), (Anklet1, ANKLET), (Anklet2, ANKLET), (Belt1, BELT), (Necklace1, NECKLACE)),
        EquipGroup.JobRing => Spread(EquipSortStandard(Clothes(items, FEATURE_RING, JobRing1)).DistinctBy(ring => ring.itemElement!.generalValue1), JobRing1, 5, isOpen),
        EquipGroup.Crystal => Spread(EquipSortStandard(For(items, Crystal1, item => item.isRuneFlg)), Crystal1, 6, isOpen),
        EquipGroup.Element => Spread(EquipSortStandard(For(items, Element1, item => item.isAstra)).DistinctBy(CommonUtilBase.GetElementLevel1), Element1, 6, isOpen),
        EquipGroup.Resist => Spread(EquipSortStandard(For(items, Resist1, item => item.badStatusResistCaseInFlg)), Resist1, 6, isOpen),
        EquipGroup.Arousal => Spread(For(items, Arousal1, item => item.isArousalCase).OrderByDescending(item => item.arousalCount), Arousal1, 5, isOpen),
        EquipGroup.LimitOver => Spread(For(items, LimitOver1, item => item.isLimitoverCase)
            .OrderByDescending(item => item.limitOverData.limitOverLevel).ThenByDescending(item => item.limitOverData.limitOverExp), LimitOver1, 5, isOpen),
        EquipGroup.Refine => Spread(For(items, Refine1, item => item.isRefineCase).OrderByDescending(item => item.refineData.refineLevel), Refine1, 5, isOpen),
        _ => [],
    };

    /// <summary>Finds the strongest pets for the character's pet case.</summary>
    public static Dictionary<EquipPart, long> SearchRecommendPet(List<PetData> pets, Predicate<EquipPart>? isOpen = null) => Spread(pets
        .Where(pet => pet is { petsElement.isAvatar: false, taking_mode: 0 }
            && (!pet.crystal_flg || pet.crystal_character_name.Contains(PlayerController.inst.playerName)))
        .OrderByDescending(pet => pet.petsElement!.rank).ThenByDescending(pet => pet.st_lv).ThenByDescending(pet => pet.st_exp)
        .Select(pet => pet.pet_uid), PetCase1, 6, isOpen);

    static Dictionary<EquipPart, long> SearchRecommendArmor(List<Bag> items)
    {
        var isMagical = IsMagical();
        var weapons = EquipArmorSort(items.Where(item => item.itemElement is { isWeapon: true }), isMagical, isWeapon: true).ToList();
        // The weapon in the right hand must have the type that the job's skills require. For the left hand, only strength counts.
        // The novice's skills work with any weapon, so for novices only the strength of both weapons together counts.
        var kind = PlayerController.inst.jobElement?.recommendWeaponType ?? 0;
        var right = weapons.Where(item => Fits(item, RightWeapon))
            .OrderByDescending(item => kind > 0 ? (byte)item.itemElement!.itemsubKind == kind ? 1 : 0 : Strength(item) + Strength(Beside(item))).FirstOrDefault();
        return new()
        {
            [RightWeapon] = right.itemUniqueNo,
            [LeftWeapon] = Beside(right).itemUniqueNo,
            [ArmorHead] = Best(ArmorHead, HEAD),
            [ArmorTop] = Best(ArmorTop, TOP_BODY),
            [ArmorBottom] = Best(ArmorBottom, UNDER_BODY),
        };

        Bag Beside(Bag right) => weapons.Find(item => item.itemUniqueNo != right.itemUniqueNo && Fits(item, LeftWeapon)
            && CheckLeftWeaponCombination(right.itemElement, item.itemElement));

        static int Strength(Bag weapon) => Math.Max(weapon.atkToPlayer, weapon.matkToPlayer);

        long Best(EquipPart part, NewItemSubKind kind) => EquipArmorSort(Clothes(items, kind, part), isMagical, isWeapon: false).FirstOrDefault().itemUniqueNo;
    }

    static Dictionary<EquipPart, long> SearchRecommendJewely(List<Bag> items, params (EquipPart part, NewItemSubKind kind)[] parts)
    {
        var found = new Dictionary<EquipPart, long>();
        foreach (var (part, kind) in parts)
            found[part] = EquipSortStandard(Clothes(items, kind, part)).FirstOrDefault(item => !found.ContainsValue(item.itemUniqueNo)).itemUniqueNo;
        return found;
    }

    static IEnumerable<Bag> EquipArmorSort(IEnumerable<Bag> items, bool isMagical, bool isWeapon) => items
        .OrderByDescending(item => item.itemElement!.appropreFeatureNo)
        .ThenByDescending(item => (isWeapon, isMagical) switch
        {
            (true, true) => item.matkToPlayer,
            (true, false) => item.atkToPlayer,
            (false, true) => item.mdefToPlayer,
            (false, false) => item.defToPlayer,
        })
        .ThenByDescending(item => isWeapon ? 0 : item.itemElement!.addDefToPlayer)
        .ThenByDescending(item => item.itemElement switch { { isMebiusFlg: true } => 4, { isAstra: true } => 3, { isRuneFlg: true } => 2, _ => 1 })
        .ThenByDescending(item => (isWeapon, isMagical) switch
        {
            (true, true) => item.atkToPlayer,
            (true, false) => item.matkToPlayer,
            (false, true) => item.defToPlayer,
            (false, false) => item.mdefToPlayer,
        })
        .ThenByDescending(item => item.itemElement!.adjustHP);

    static IOrderedEnumerable<Bag> EquipSortStandard(IEnumerable<Bag> items) => items
        .OrderByDescending(item => item.itemElement!.itemLv).ThenByDescending(item => item.upgrade_count).ThenByDescending(item => item.exp)
        .ThenByDescending(OwnStrength).ThenByDescending(item => item.itemNo);

    /// <summary>Bonus of an item to strength or intelligence, depending on which of them determines the job's attacks.</summary>
    static int OwnStrength(Bag item) => IsMagical() ? item.itemElement!.adjustINT : item.itemElement!.adjustSTR;

    // High-ranking jobs can attack with either strength or intelligence, so the higher value decides.
    static bool IsMagical() => PlayerController.inst is { jobElement.jobRank: >= RankOfPairs, playerStatus: var status }
        ? status.statusInt >= status.statusStr
        : PlayerController.inst.jobElement is { recommmendAttackType: not 0 };

    static IEnumerable<Bag> Clothes(List<Bag> items, NewItemSubKind kind, EquipPart part) => For(items, part, item => item.isArmor && item.itemsubKind == kind);

    static IEnumerable<Bag> For(List<Bag> items, EquipPart part, Predicate<ItemElement> isOfKind) =>
        items.Where(item => item.itemElement is { } kind && isOfKind(kind) && Fits(item, part));

    /// <summary>
    /// Whether the player's own character can equip an item now. Items above its level are excluded, because the server would refuse them.
    /// </summary>
    public static bool Fits(Bag item, EquipPart part) => CheckEquipCondition(item, EquipGroup.None, part) && HasLevelFor(item);

    static Dictionary<EquipPart, long> Spread(IEnumerable<Bag> items, EquipPart first, int count, Predicate<EquipPart>? isOpen) =>
        Spread(items.Select(item => item.itemUniqueNo), first, count, isOpen);

    static Dictionary<EquipPart, long> Spread(IEnumerable<long> uids, EquipPart first, int count, Predicate<EquipPart>? isOpen) =>
        Enumerable.Range(0, count).Select(place => first + place).Where(part => isOpen?.Invoke(part) is not false)
            .Zip(uids).ToDictionary(found => found.First, found => found.Second);
}
