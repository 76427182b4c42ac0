using static ItemElement;

public partial class ItemDispCheck
{
    public enum Category { use, soul, wep, aromor, avatar, collect, addStatus, max }

    /// <summary>Where a check stands; those that end in "Kind" hold the one for a whole category.</summary>
    public enum FilteringArea
    {
        useKind, use, soulKind, soul, wepKind, wep, aromorKind, aromor, avatarKind, avatar, collectKind, collect, addStatusKind, addStatus, max,
    }

    public enum SpecialKind
    {
        NormalEquip, Rune, Astra, Regist, MinAtk, MaxAtk, MinMatk, MaxMatk, Def, Mdef, Str, Vit, Int, Men, Dex, HP, SP,
    }

    /// <summary>The items for which one check stands.</summary>
    public sealed record DetailFilteringElement(string filterName, FilteringArea area, Category category,
        List<NewItemKind>? kinds, List<NewItemSubKind>? subKinds = null, List<SpecialKind>? specialKinds = null)
    {
        public DetailFilteringElement(string filterName, FilteringArea area, Category category,
            NewItemKind kind, List<NewItemSubKind>? subKinds = null, List<SpecialKind>? specialKinds = null)
            : this(filterName, area, category, [kind], subKinds, specialKinds) { }
    }

    /// <summary>What every list of items offers, in this order. What the world does not have has no check.</summary>
    public static DetailFilteringElement[] AllGroups => [.. groups.Where(IsFilled)];

    static DetailFilteringElement[] groups =>
    [
        UseGroup, RecoveryGroup, ExpandGroup, BullingBuffGroup, BoxGroup, ResetGroup, SlotUnlockGroup, SlotDetachGroup, ElementStrengtheningGroup, OtherUseGroup,
        SoulGroup, WeaponSoulGroup, ShieldSoulGroup, AccessorySoulGroup, HeadSoulGroup, TopBodySoulGroup, UnderBodySoulGroup, ArmorSoulGroup,
        .. EquipmentGroups,
        AvatarGroup, AvatarWeaponGroup, AvatarHeadGroup, AvatarTopGroup, AvatarUnderGroup, AvatarShieldGroup, AvatarAccessoryGroup, AvatarOtherGroup,
        CollectionGroup, UpgradeGroup, GpExchangeGroup, OtherCollectionGroup,
    ];

    public static DetailFilteringElement[] EquipmentGroups =>
        [WeaponGroup, NormalWeaponGroup, RuneWeaponGroup, AstraWeaponGroup, ArmorGroup, NormalArmorGroup, RuneArmorGroup, AstraArmorGroup, RegistArmorGroup];

    // The first check of a category stands for all of it.
    static bool IsFilled(DetailFilteringElement group) => group is { subKinds: null, specialKinds: null }
        || GlobalResources.instance.itemData.Find(item => (group.kinds?.Contains(item.itemKind) ?? true)
            && (group.subKinds?.Contains(item.itemsubKind) ?? true)
            && (group.specialKinds?.Exists(kind => ItemList.IsOf(kind, item)) ?? true)) is not null;

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
