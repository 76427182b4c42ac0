using static ItemElement.NewItemSubKind;
using static ItemElement;
using static StringTable.TableData;

public sealed class ItemData : DataParseRecordDicAbstract<int, ItemElement>
{
    const int HighestRank = 10;

    /// <summary>Number of ranks that are shown with the same type of star. Higher ranks use the next type.</summary>
    public const int LankDispMax = 5;

    // Names of item types. Only types by which players can filter a list have a name.
    static readonly Dictionary<NewItemKind, StringTable.TableData> KindNames = new()
    {
        [NewItemKind.ASTERISK] = ItemBagMenuUI5,
        [NewItemKind.USE] = ItemBagMenuUI6,
        [NewItemKind.WEAPON] = ItemBagMenuUI7,
        [NewItemKind.ARMOR] = ItemBagMenuUI8,
        [NewItemKind.COLLECTION] = ItemBagMenuUI11,
        [NewItemKind.AVATAR_WEAPON] = ItemBagMenuUI9,
        [NewItemKind.AVATAR_ARMOR] = ItemBagMenuUI10,
    };

    static readonly Dictionary<NewItemSubKind, StringTable.TableData> ArmorNames = new()
    {
        [HEAD] = ItemDetailUI13,
        [TOP_BODY] = ItemDetailUI15,
        [UNDER_BODY] = ItemDetailUI14,
        [ACCESSORY] = ItemDetailUI100,
        [JEWEL] = ItemDetailUI36,
        [SHIELD] = ItemDetailUI52,
        [COMPOSITE_HEAD_TOP_UNDER] = AvatarWarehouseUI64,
        [COMPOSITE_HEAD_TOP] = AvatarWarehouseUI63,
        [COMPOSITE_TOP_UNDER] = AvatarWarehouseUI62,
        [COMPOSITE_ALL] = AvatarWarehouseUI65,
        [PIERCE] = ItemDetailUI96,
        [NECKLACE] = ItemDetailUI97,
        [BRACELET] = ItemDetailUI98,
        [ANKLET] = ItemDetailUI99,
        [CROWN] = ItemDetailUI101,
        [BELT] = ItemDetailUI102,
    };

    static readonly Dictionary<NewItemSubKind, StringTable.TableData> OtherNames = new()
    {
        [SELL_ITEM] = ItemBagMenuUI38,
        [ENHANCE_STONE] = ItemBagMenuUI37,
        [GP_EXCHANGE] = ItemBagMenuUI36,
    };

    static readonly Dictionary<NewItemSubKind, StringTable.TableData> SlotPartNames = new()
    {
        [SLOT_ATTACH_WEAPON] = EquipMainUI3,
        [SLOT_ATTACH_HEAD] = EquipMainUI4,
        [SLOT_ATTACH_TOP_BODY] = EquipMainUI5,
        [SLOT_ATTACH_UNDER_BODY] = EquipMainUI6,
        [SLOT_ATTACH_ARMOR] = ItemDetailUI7,
        [SLOT_ATTACH_ALL] = ItemDetailUI55,
        [SLOT_ATTACH_BODY] = ItemDetailUI15,
        [SLOT_ATTACH_SHIELD] = ItemDetailUI52,
        [SLOT_ATTACH_ACCESSORY] = ItemDetailUI16,
        [SLOT_ATTACH_PIERCE] = ItemDetailUI96,
        [SLOT_ATTACH_NECKLACE] = ItemDetailUI97,
        [SLOT_ATTACH_BRACELET] = ItemDetailUI98,
        [SLOT_ATTACH_ANKLET] = ItemDetailUI99,
        [SLOT_ATTACH_CROWN] = ItemDetailUI101,
        [SLOT_ATTACH_BELT] = ItemDetailUI102,
        [SLOT_ATTACH_EX_ACCESSORY] = ItemDetailUI103,
    };

    public static readonly string[] LankIconName = ["StarIcon", "StarIcon2", "StarIcon3", "StarIcon4"];

    public override bool Create(byte[]? bytes) => Create("Items", bytes, reader => reader.ReadInt(), ReadElement, item => item.itemNo);

    public bool IsExist(int itemNo) => FindInternal(itemNo) is not null;
    public ItemElement? Find(Predicate<ItemElement> match) => FindInternal(match);
    public List<ItemElement> FindAll(Predicate<ItemElement> match) => FindAllInternal(match);

    /// <summary>
    /// IDs of all items of a type that are made for certain character levels. If the highest selectable rank is requested, all higher ranks
    /// are included.
    /// </summary>
    public int[] GetItemListByEquipLv(int min, int max, int itemRank, NewItemKind mainKind, NewItemSubKind subKind)
    {
        var found = FindAll(item => item.itemKind == mainKind && (subKind == 0 || item.itemsubKind == subKind) && item.equipLv >= min && item.equipLv <= max
            && (itemRank == 0 || item.itemLv == itemRank || itemRank > HighestRank && item.itemLv >= itemRank));
        return [.. found.Select(item => item.itemNo)];
    }

    /// <summary>All items for which a comparison with the given item returns true.</summary>
    public List<ItemElement> FindAll(int item_no, Func<ItemElement?, ItemElement, bool> match)
    {
        var one = Find(item_no);
        return FindAll(other => match(one, other));
    }

    /// <summary>Item with this ID. IDs of items that no longer exist lead to the item that has replaced them.</summary>
    public ItemElement? Find(int itemNo, bool ignoreConvert = false)
    {
        if (itemNo < 1)
            return null;
        var item = FindInternal(itemNo);
        var conversions = tables.itemGarbageConvertData;
        for (var steps = conversions.elementCount; item is null && !ignoreConvert && steps > 0; steps--)
        {
            if (conversions.Find(itemNo) is not { } conversion)
                return null;
            itemNo = conversion.convertItemNo;
            item = FindInternal(itemNo);
        }
        return item;
    }

    public static string KindName(ItemElement itemElement) => NameIn(KindNames, itemElement.itemKind);

    // Mounts and orbs have the same sub-type, but different names.
    public static string SubKindName(ItemElement itemElement) => itemElement is { isJewel: true, isMountKeyItem: false }
        ? StringTable.GetStringTable(IntegrateEquipPartsName26)
        : SubKindName(itemElement.itemKind, itemElement.itemsubKind);

    public static string SubKindName(NewItemKind itemKind, NewItemSubKind subKind) => itemKind switch
    {
        _ when subKind == 0 => StringTable.GetStringTable(ItemBagMenuUI5),
        NewItemKind.WEAPON or NewItemKind.AVATAR_WEAPON => GlobalResources.instance.weaponCategoryData.Find((int)subKind, 0)?.weaponCategoryName ?? "",
        NewItemKind.ARMOR or NewItemKind.AVATAR_ARMOR when ArmorNames.ContainsKey(subKind) => NameIn(ArmorNames, subKind),
        _ => NameIn(OtherNames, subKind),
    };

    /// <summary>Name of the equipment into whose slots a bead (soul gem) fits.</summary>
    public static string SlotAttachPartsName(ItemElement element) => NameIn(SlotPartNames, element.itemsubKind);

    public static string GetWeaponSeries(ArmsType equipableArmsType)
    {
        (ArmsType Type, StringTable.TableData Name)[] series =
            [(ArmsType.Normal, Common_NormalArms), (ArmsType.RandomStatus, Common_RuneArms), (ArmsType.Astra, Common_AstraArms), (ArmsType.Mevius, Common_MeviusArms)];
        return string.Join(StringTable.GetStringTable(Common_Join_Char),
            series.Where(one => equipableArmsType.HasFlag(one.Type)).Select(one => StringTable.GetStringTable(one.Name)));
    }

    static string NameIn<T>(Dictionary<T, StringTable.TableData> names, T key) where T : notnull =>
        names.TryGetValue(key, out var name) ? StringTable.GetStringTable(name) : "";

    public static int CalcRankIconIndex(int rank) => rank < 1 ? 0 : Math.Min((rank - 1) / LankDispMax, LankIconName.Length - 1);

    /// <summary>Name of the icon for a rank. It is the same for all ranks, because the rank is written beside it.</summary>
    public static string GetRankIconPath(int rank) => LankIconName[2];

    public static bool IsTwoHanded(ItemElement item) => !item.dualEquip;

    /// <summary>Whether the second item's rank is at least as high as the first item's rank.</summary>
    public bool HasUpperItemsLevel(ItemElement a, ItemElement b) => b.itemLv >= a.itemLv;
}
