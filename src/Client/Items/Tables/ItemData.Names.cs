/*
 * Finds the display names for an item's kind, its sub-kind, the equipment it can be slotted into
 * and the series of weapons. The dictionaries hold only keys of the string table, and NameIn
 * fetches the text at each call. Sub-kinds take a longer path: SubKindName chooses between the
 * weapon category table, armorNames and otherNames by the main kind. Kinds and sub-kinds without
 * an entry get an empty name, not an error.
 */
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

public partial class ItemData
{
    // Only the kinds that a list can be narrowed down to have a name.
    static readonly Dictionary<NewItemKind, StringTable.TableData> kindNames = new()
    {
        [NewItemKind.ASTERISK] = ItemBagMenuUI5,
        [NewItemKind.USE] = ItemBagMenuUI6,
        [NewItemKind.WEAPON] = ItemBagMenuUI7,
        [NewItemKind.ARMOR] = ItemBagMenuUI8,
        [NewItemKind.COLLECTION] = ItemBagMenuUI11,
        [NewItemKind.AVATAR_WEAPON] = ItemBagMenuUI9,
        [NewItemKind.AVATAR_ARMOR] = ItemBagMenuUI10,
    };

    /// <summary>
    /// The keys also steer SubKindName: an armor sub-kind that is missing here is looked up in
    /// otherNames instead.
    /// </summary>
    static readonly Dictionary<NewItemSubKind, StringTable.TableData> armorNames = new()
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

    /// <summary>
    /// Last resort of SubKindName, for kinds other than weapons and for armor sub-kinds without an
    /// entry in armorNames.
    /// </summary>
    static readonly Dictionary<NewItemSubKind, StringTable.TableData> otherNames = new()
    {
        [SELL_ITEM] = ItemBagMenuUI38,
        [ENHANCE_STONE] = ItemBagMenuUI37,
        [GP_EXCHANGE] = ItemBagMenuUI36,
    };

    static readonly Dictionary<NewItemSubKind, StringTable.TableData> slotPartNames = new()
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

    public static string KindName(ItemElement itemElement) => NameIn(kindNames, itemElement.itemKind);

    public static string SubKindName(ItemElement itemElement) => SubKindName(itemElement.itemKind, itemElement.itemsubKind);

    /// <summary>
    /// The order of the cases matters. Sub-kind 0 comes first, so it gets the same general name for
    /// every kind, even for weapons, whose sub-kind is otherwise the ID of a weapon category. ARMOR
    /// with SELL_ITEM is not in armorNames, so it falls through to the last case and gets the text
    /// of ItemBagMenuUI38.
    /// </summary>
    public static string SubKindName(NewItemKind itemKind, NewItemSubKind subKind) => itemKind switch
    {
        _ when subKind == 0 => StringTable.GetStringTable(ItemBagMenuUI5),
        NewItemKind.WEAPON or NewItemKind.AVATAR_WEAPON => GlobalResources.instance.weaponCategoryData.Find((int)subKind, 0)?.weaponCategoryName ?? "",
        NewItemKind.ARMOR or NewItemKind.AVATAR_ARMOR when armorNames.ContainsKey(subKind) => NameIn(armorNames, subKind),
        _ => NameIn(otherNames, subKind),
    };

    /// <summary>The part of the equipment into whose slots an item goes.</summary>
    public static string SlotAttachPartsName(ItemElement element) => NameIn(slotPartNames, element.itemsubKind);

    /// <summary>
    /// Names every series whose flag is set, in the order of this array and not of the flags. A
    /// value with only Normal and Astra set gives those two names with the separator between them;
    /// if nothing matches, the result is empty.
    /// </summary>
    public static string GetWeaponSeries(ArmsType equipableArmsType)
    {
        (ArmsType Type, StringTable.TableData Name)[] series =
            [(ArmsType.Normal, Common_NormalArms), (ArmsType.RandomStatus, Common_RuneArms), (ArmsType.Astra, Common_AstraArms), (ArmsType.Mevius, Common_MeviusArms)];
        return string.Join(StringTable.GetStringTable(Common_Join_Char),
            series.Where(one => equipableArmsType.HasFlag(one.Type)).Select(one => StringTable.GetStringTable(one.Name)));
    }

    /// <summary>
    /// An unlisted key gives empty text, where the indexer of the dictionary would throw.
    /// </summary>
    static string NameIn<T>(Dictionary<T, StringTable.TableData> names, T key) where T : notnull =>
        names.TryGetValue(key, out var name) ? StringTable.GetStringTable(name) : "";
}
