using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static ItemElement;
using static StringTable.TableData;

/// <summary>Filter button beside a list of items. While the button is on, the list shows items of its kinds.</summary>
public class ItemDispCheck : Component, ICancel
{
    List<NewItemKind>? _kind;

    public List<NewItemKind>? Kinds => _kind;
    public List<NewItemSubKind> SubKindList { get; } = [];
    public List<SpecialKind> SpecialKindList { get; } = [];
    [field: Bound] public Text ButtonName { get; } = null!;
    [field: Bound] public Image? BackGround { get; }
    public Button ButtonObject { get; private set; } = null!;
    public bool isDisp { get; private set; }

    /// <summary>Button that shows and hides the filters. The back key presses it, and does not close the window yet.</summary>
    public Button? opener { get; set; }

    public bool haveMainKind => _kind is not null;

    /// <summary>Whether the button stands for a whole category. It then only switches the buttons of that category.</summary>
    public bool isMainKind => SubKindList.Count == 0 && SpecialKindList.Count == 0;

    public void Init(List<NewItemKind>? kinds)
    {
        _kind = kinds;
        ButtonObject = Get<Button>()!;
    }

    public void ChengeDisplay(bool value)
    {
        isDisp = value;
        BackGround?.Object.Active = value;
    }

    public void OnCancel(UiEvent e)
    {
        if (!opener.Exists())
            return;
        e.Use();
        opener.OnClick.Raise();
        opener.Select();
    }

    public bool HasKind(NewItemKind kind) => _kind?.Contains(kind) ?? false;

    public bool SharesKind(List<NewItemKind>? kinds) => kinds is not null && _kind is not null && _kind.Exists(kinds.Contains);

    public bool SharesSubKind(List<NewItemSubKind> subKinds) => SubKindList.Exists(subKinds.Contains);

    // Filters for costumes.

    public static DetailFilteringElement AvatarGroup => new(Text(SubMenuUI7), FilteringArea.avatarKind, Category.avatar, [AVATAR_WEAPON, AVATAR_ARMOR]);

    public static DetailFilteringElement AvatarWeaponGroup => new(Text(ItemBagMenuUI7), FilteringArea.avatar, Category.avatar, AVATAR_WEAPON,
    [
        SHORT_SWORD, SWORD, AX, BLUNT, GUN, CANE, BOW, SPEAR, KATANA, KNUCKLE, ONE_HAND_CANE, TWO_HAND_SWORD, TWO_HAND_BOW, TWO_HAND_GUN, TWO_HAND_BLUNT,
        TWO_HAND_AX, TWO_HAND_SPEAR, TWO_HAND_KATANA, MAGIC_TOOL
    ]);

    public static DetailFilteringElement AvatarHeadGroup => new(Text(ItemDetailUI13), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [HEAD]);

    public static DetailFilteringElement AvatarTopGroup => new(Text(ItemDetailUI15), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [TOP_BODY]);

    public static DetailFilteringElement AvatarUnderGroup => new(Text(ItemDetailUI14), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [UNDER_BODY]);

    public static DetailFilteringElement AvatarShieldGroup => new(Text(ItemDetailUI52), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [SHIELD]);

    public static DetailFilteringElement AvatarAccessoryGroup => new(Text(ItemDetailUI16), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR,
    [
        ACCESSORY, PIERCE, NECKLACE, BRACELET, ANKLET, CROWN, BELT, ELEMENT_ACCESSORY
    ]);

    public static DetailFilteringElement AvatarOtherGroup => new(Text(CollectBookUI17), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR,
    [
        COMPOSITE_TOP_UNDER, COMPOSITE_HEAD_TOP, COMPOSITE_HEAD_TOP_UNDER, COMPOSITE_ALL
    ]);

    // Filters for collected items, which cannot be used or worn.

    public static DetailFilteringElement CollectionGroup => new(Text(ItemBagMenuUI11), FilteringArea.collectKind, Category.collect, COLLECTION);

    public static DetailFilteringElement UpgradeGroup => new(Text(ItemBagMenuUI37), FilteringArea.collect, Category.collect, COLLECTION,
    [
        ENHANCE_STONE, EQUIP_EVO_SUCCESS_ITEM, EQUIP_AROUSAL_SUCCESS_ITEM, ELEMENT_GRANR, FEATURE_RING_UPGRADE_MATERIAL
    ]);

    public static DetailFilteringElement GpExchangeGroup => new(Text(ItemBagMenuUI36), FilteringArea.collect, Category.collect, COLLECTION, [GP_EXCHANGE]);

    public static DetailFilteringElement OtherCollectionGroup => new(Text(CollectBookUI17), FilteringArea.collect, Category.collect, COLLECTION,
    [
        HOUSING_MATERIAL, GUILD_ROOM_SHORT_TIME, OTHER, GUILD_FURNITURE, EQ_LV_RELEASE, Non
    ]);

    // Filters for weapons and armour.

    public static DetailFilteringElement WeaponGroup => new(Text(ItemBagMenuUI7), FilteringArea.wepKind, Category.wep, WEAPON);

    public static DetailFilteringElement NormalWeaponGroup =>
        new(Text(ItemBagMenuUI51), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.NormalEquip]);

    public static DetailFilteringElement RuneWeaponGroup => new(Text(CommonCaseUI4), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.Rune]);

    public static DetailFilteringElement AstraWeaponGroup => new(Text(CommonCaseUI5), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.Astra]);

    public static DetailFilteringElement ArmorGroup => new(Text(ItemBagMenuUI8), FilteringArea.aromorKind, Category.aromor, ARMOR);

    public static DetailFilteringElement NormalArmorGroup =>
        new(Text(ItemBagMenuUI51), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.NormalEquip]);

    public static DetailFilteringElement RuneArmorGroup => new(Text(CommonCaseUI4), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Rune]);

    public static DetailFilteringElement AstraArmorGroup => new(Text(CommonCaseUI5), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Astra]);

    public static DetailFilteringElement RegistArmorGroup => new(Text(CommonCaseUI12), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Regist]);

    public enum Category { use, soul, wep, aromor, avatar, collect, addStatus, max }

    /// <summary>Areas of the page for filter buttons. Those that end in "Kind" hold the button for a whole category.</summary>
    public enum FilteringArea
    {
        useKind, use, soulKind, soul, wepKind, wep, aromorKind, aromor, avatarKind, avatar, collectKind, collect, addStatusKind, addStatus, max,
    }

    public enum SpecialKind
    {
        NormalEquip, Rune, Astra, Regist, MinAtk, MaxAtk, MinMatk, MaxMatk, Def, Mdef, Str, Vit, Int, Men, Dex, HP, SP,
    }

    /// <summary>Definition of a filter button: its name and position, and the kinds of items that it shows.</summary>
    public sealed record DetailFilteringElement(string filterName, FilteringArea area, Category category,
        List<NewItemKind>? kinds, List<NewItemSubKind>? subKinds = null, List<SpecialKind>? specialKinds = null)
    {
        public DetailFilteringElement(string filterName, FilteringArea area, Category category,
            NewItemKind kind, List<NewItemSubKind>? subKinds = null, List<SpecialKind>? specialKinds = null)
            : this(filterName, area, category, [kind], subKinds, specialKinds) { }
    }

    /// <summary>Filters that every list of items has, in this order. Kinds of which the game has no items are left out.</summary>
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

    // The first filter of a category stands for the whole category and is always shown.
    static bool IsFilled(DetailFilteringElement group) => group is { subKinds: null, specialKinds: null }
        || GlobalResources.instance.itemData.Find(item => (group.kinds?.Contains(item.itemKind) ?? true)
            && (group.subKinds?.Contains(item.itemsubKind) ?? true)
            && (group.specialKinds?.Exists(kind => ItemList.IsOf(kind, item)) ?? true)) is not null;

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    // Filters for beads, which go into the slots of equipment.

    public static DetailFilteringElement SoulGroup => new($"{Text(ItemBagMenuUI6)}-{Text(CollectBookUI6)}", FilteringArea.soulKind, Category.soul, USE,
    [
        SLOT_ATTACH_ACCESSORY, SLOT_ATTACH_ALL, SLOT_ATTACH_ARMOR, SLOT_ATTACH_BODY, SLOT_ATTACH_HEAD, SLOT_ATTACH_SHIELD, SLOT_ATTACH_TOP_BODY,
        SLOT_ATTACH_UNDER_BODY, SLOT_ATTACH_WEAPON
    ]);

    public static DetailFilteringElement WeaponSoulGroup => new(Text(ItemDetailUI6), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_WEAPON]);

    public static DetailFilteringElement ShieldSoulGroup => new(Text(ItemDetailUI52), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_SHIELD]);

    public static DetailFilteringElement AccessorySoulGroup => new(Text(ItemDetailUI16), FilteringArea.soul, Category.soul, USE,
    [
        SLOT_ATTACH_ACCESSORY, SLOT_ATTACH_PIERCE, SLOT_ATTACH_NECKLACE, SLOT_ATTACH_BRACELET, SLOT_ATTACH_ANKLET, SLOT_ATTACH_CROWN, SLOT_ATTACH_BELT,
        SLOT_ATTACH_EX_ACCESSORY
    ]);

    public static DetailFilteringElement HeadSoulGroup => new(Text(ItemDetailUI13), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_HEAD]);

    public static DetailFilteringElement TopBodySoulGroup => new(Text(ItemDetailUI15), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_TOP_BODY]);

    public static DetailFilteringElement UnderBodySoulGroup => new(Text(ItemDetailUI14), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_UNDER_BODY]);

    public static DetailFilteringElement ArmorSoulGroup => new(Text(CollectBookUI17), FilteringArea.soul, Category.soul, USE,
    [
        SLOT_ATTACH_ALL, SLOT_ATTACH_ARMOR, SLOT_ATTACH_BODY
    ]);

    // Filters by the values that an item adds to its owner, whatever its kind.

    public static DetailFilteringElement AddStatusGroup =>
        new(Text(SubMenuUI7), FilteringArea.addStatusKind, Category.addStatus, null, null, [.. Enum.GetValues<SpecialKind>().Where(IsStatus)]);

    public static DetailFilteringElement HPGroup => Status(StatusStrUI1, SpecialKind.HP);
    public static DetailFilteringElement SPGroup => Status(StatusStrUI2, SpecialKind.SP);
    public static DetailFilteringElement MinAtkGroup => Status(StatusStrUI3, SpecialKind.MinAtk);
    public static DetailFilteringElement MaxAtkGroup => Status(StatusStrUI4, SpecialKind.MaxAtk);
    public static DetailFilteringElement MinMatkGroup => Status(StatusStrUI5, SpecialKind.MinMatk);
    public static DetailFilteringElement MaxMatkGroup => Status(StatusStrUI6, SpecialKind.MaxMatk);
    public static DetailFilteringElement DefGroup => Status(StatusMainUI19, SpecialKind.Def);
    public static DetailFilteringElement MdefGroup => Status(StatusMainUI20, SpecialKind.Mdef);
    public static DetailFilteringElement StrGroup => Status(StatusMainUI12, SpecialKind.Str);
    public static DetailFilteringElement VitGroup => Status(StatusMainUI14, SpecialKind.Vit);
    public static DetailFilteringElement IntGroup => Status(StatusMainUI13, SpecialKind.Int);
    public static DetailFilteringElement MenGroup => Status(StatusMainUI15, SpecialKind.Men);
    public static DetailFilteringElement DexGroup => Status(StatusMainUI16, SpecialKind.Dex);

    static bool IsStatus(SpecialKind kind) => kind >= SpecialKind.MinAtk;

    static DetailFilteringElement Status(StringTable.TableData name, SpecialKind kind) =>
        new(Text(name), FilteringArea.addStatus, Category.addStatus, null, null, [kind]);

    // Filters for items that are used up.

    public static DetailFilteringElement UseGroup => new(Text(ItemBagMenuUI6), FilteringArea.useKind, Category.use, USE);

    public static DetailFilteringElement RecoveryGroup => new(Text(ItemBagMenuUI46), FilteringArea.use, Category.use, USE,
    [
        RECOVERY, REVIVAL, TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER, LEAGUE_STAMINA_RECOVER, DEFENSE_STAMINA_RECOVER, RESTORATION_DELETED_CHARACTER
    ]);

    public static DetailFilteringElement ExpandGroup => new(Text(ItemBagMenuUI35), FilteringArea.use, Category.use, USE,
    [
        BAG_LIMIT_EXPAND, GARAGE_LIMIT_EXPAND, WEIGHT_LIMIT_EXPAND, CRYSTALCASE_FRAME_EXPAND, ELEMENTCASE_FRAME_EXPAND, CreateFurnitureExtend, PET_BOX_FRAME_EXPAND,
        PET_CASE_FRAME_EXPAND, BADSTATUS_RESIST_CASE_FRAME_EXPAND, ACCESSORY_FRAME_EXPAND, CHARACTER_FRAME_EXPAND, AVATAR_ACCESSORY_FRAME_EXPAND,
        MY_ROOM_FURNITURE_GARAGE_EXPAND, BAG_ITEM_STACK_EXPAND, GARAGE_ITEM_STACK_EXPAND, AVATAR_ACCESSORY_FRAME_EXPAND_678, BAG_LIMIT_EXPAND_EX,
        SOUL_CASE_FRAME_EXPAND
    ]);

    public static DetailFilteringElement BullingBuffGroup => new(Text(ItemBagMenuUI50), FilteringArea.use, Category.use, USE, [BILLING_BUFF, ACCOUNT_BUFF, DROP_UP]);

    public static DetailFilteringElement BoxGroup => new(Text(ItemDetailUI117) is { Length: > 0 } name ? name : Text(PetManageUI27), FilteringArea.use, Category.use, USE,
    [
        RANDOM_BOX, SETS_BOX
    ]);

    public static DetailFilteringElement ResetGroup => new(Text(ItemBagMenuUI42), FilteringArea.use, Category.use, USE,
    [
        STATUS_RESET, SKILL_RESET, CHANGE_REINCARNATION_BONUS_SKILL, CHARACTER_NAME_CHANGE, GENDER_CHANGE
    ]);

    public static DetailFilteringElement SlotUnlockGroup => new(Text(ItemDetailUI41), FilteringArea.use, Category.use, USE, [SLOT_UNLOCK]);

    public static DetailFilteringElement SlotDetachGroup => new(Text(ItemDetailUI40), FilteringArea.use, Category.use, USE, [SLOT_DETACH]);

    public static DetailFilteringElement ElementStrengtheningGroup => new(Text(ElementUpgradeUI1), FilteringArea.use, Category.use, USE,
    [
        ELEMENT_STRENGTHENING, ELEMENT_STRENGTHENING2
    ]);

    public static DetailFilteringElement OtherUseGroup => new(Text(ItemBagMenuUI43), FilteringArea.use, Category.use, USE,
    [
        COLLECT_BOOK_COPY_PAPER, USER_RAID_START, VOICE, PET_ITEM, OTHER, EMOTION, GEM_COUPON, GACHA_TICKET_COUPON, FORCE_LEVEL_UP, ADD_MONEY, Non
    ]);
}
