using static GELM.IntegrateEquip.EquipGroup;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Data about equipment slots and their groups, and the rules for equipping items.</summary>
public static partial class META
{
    public static readonly Color selectedColor = new(0, 1, 0), unSelectedColor = Color.White;

    /// <summary>Groups in the equipment window, from top to bottom.</summary>
    public static readonly EquipGroup[] showEquipGroups =
    [
        EquipSet, Blank, Armor, Arousal, LimitOver, Refine, SoulOrb, SoulOrbEx, Accessory1, Accessory2, Jewelry1, Jewelry2, JobRing, Blank,
        Crystal, Element, Resist, Blank, AvatarArmor, AvatarAccessory1, AvatarAccessory2, Blank, Pet,
    ];

    public static readonly EquipGroupMeta[] equipGroupMetas =
    [
        new(Blank, Empty, "", false, false, false, false, false),
        new(EquipSet, IntegrateEquipCategory12, "ico_shop_set", false, false, true, false, true),
        new(Armor, IntegrateEquipCategory1, "ico_shop_arms", true, true, true, true, true),
        new(Arousal, IntegrateEquipCategory15, "ico_shop_arousal", true, true, true, true, true),
        new(LimitOver, IntegrateEquipCategory16, "ico_shop_limitover", true, true, true, true, true),
        new(Refine, IntegrateEquipCategory17, "ico_shop_refine", true, true, true, true, true),
        new(SoulOrb, IntegrateEquipCategory18, "ico_shop_orb", true, true, true, false, true),
        new(SoulOrbEx, IntegrateEquipCategory19, "ico_shop_orb2", true, true, true, false, true),
        new(Accessory1, IntegrateEquipCategory2, "ico_shop_ring", true, true, true, true, true),
        new(Accessory2, IntegrateEquipCategory14, "ico_shop_ring2", true, true, true, true, true),
        new(Jewelry1, IntegrateEquipCategory3, "ico_shop_jewelry", true, true, true, true, true),
        new(Jewelry2, IntegrateEquipCategory4, "ico_shop_trinket", true, true, true, true, true),
        new(JobRing, IntegrateEquipCategory5, "ico_shop_job_ring", true, true, true, true, true),
        new(Crystal, IntegrateEquipCategory6, "ico_shop_loon", true, true, true, true, true),
        new(Element, IntegrateEquipCategory7, "ico_shop_astra", true, true, true, true, true),
        new(Resist, IntegrateEquipCategory8, "ico_shop_resist", true, true, true, true, true),
        new(AvatarArmor, IntegrateEquipCategory9, "ico_shop_avatar", false, true, false, true, false),
        new(AvatarAccessory1, IntegrateEquipCategory10, "ico_shop_avatar_accessory", false, true, false, true, false),
        new(AvatarAccessory2, IntegrateEquipCategory11, "ico_shop_avatar_accessory2", false, true, false, true, false),
        new(Pet, IntegrateEquipCategory13, "ico_shop_pet", true, true, true, true, true),
    ];

    public static readonly EquipGroup[] armorGroups = [Armor], accessoryGroups = [Accessory1, Accessory2], crystalGroups = [Crystal],
        elementGroups = [Element], resistGroups = [Resist], arousalGroups = [Arousal], limitOverGroups = [LimitOver], refineGroups = [Refine],
        avatarGroups = [AvatarArmor, AvatarAccessory1, AvatarAccessory2], petGroups = [Pet], jobRingGroups = [JobRing];

    public static EquipGroupMeta ToMeta(EquipGroup group) => Array.Find(equipGroupMetas, meta => meta.equipGroup == group);
    public static EquipPartsMeta ToMeta(EquipPart part) => Array.Find(equipPartsMetas, meta => meta.equipPart == part);
    public static EquipPartsMeta[] FindByEquipGroup(EquipGroup group) => Array.FindAll(equipPartsMetas, meta => meta.equipGroup == group);

    public static bool CheckInnerGroup(EquipGroup group, EquipGroup[] groups) => groups.Contains(group);

    public static bool IsArmor(EquipGroup group) => CheckInnerGroup(group, armorGroups);
    public static bool IsAccessory(EquipGroup group) => CheckInnerGroup(group, accessoryGroups);
    public static bool IsCrystal(EquipGroup group) => CheckInnerGroup(group, crystalGroups);
    public static bool IsElement(EquipGroup group) => CheckInnerGroup(group, elementGroups);
    public static bool IsResist(EquipGroup group) => CheckInnerGroup(group, resistGroups);
    public static bool IsArousal(EquipGroup group) => CheckInnerGroup(group, arousalGroups);
    public static bool IsLimitOver(EquipGroup group) => CheckInnerGroup(group, limitOverGroups);
    public static bool IsRefine(EquipGroup group) => CheckInnerGroup(group, refineGroups);
    public static bool IsAvatar(EquipGroup group) => CheckInnerGroup(group, avatarGroups);
    public static bool IsPet(EquipGroup group) => CheckInnerGroup(group, petGroups);
    public static bool IsJobRing(EquipGroup group) => CheckInnerGroup(group, jobRingGroups);

    public static bool IsArmor(EquipPart part) => IsArmor(ToMeta(part).equipGroup);
    public static bool IsAccessory(EquipPart part) => IsAccessory(ToMeta(part).equipGroup);
    public static bool IsCrystal(EquipPart part) => IsCrystal(ToMeta(part).equipGroup);
    public static bool IsElement(EquipPart part) => IsElement(ToMeta(part).equipGroup);
    public static bool IsResist(EquipPart part) => IsResist(ToMeta(part).equipGroup);
    public static bool IsArousal(EquipPart part) => IsArousal(ToMeta(part).equipGroup);
    public static bool IsLimitOver(EquipPart part) => IsLimitOver(ToMeta(part).equipGroup);
    public static bool IsRefine(EquipPart part) => IsRefine(ToMeta(part).equipGroup);
    public static bool IsAvatar(EquipPart part) => IsAvatar(ToMeta(part).equipGroup);
    public static bool IsPet(EquipPart part) => IsPet(ToMeta(part).equipGroup);
    public static bool IsJobRing(EquipPart part) => IsJobRing(ToMeta(part).equipGroup);
}
