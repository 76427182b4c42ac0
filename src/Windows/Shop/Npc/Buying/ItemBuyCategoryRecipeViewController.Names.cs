/*
 * Turns a kind of goods into the name that the player reads. GetCategoryName chooses by main kind
 * and passes the sub-kind on to WeaponName or ClothesName. The first looks in the weapon category
 * table, the second in the clothes dictionary, and both give an empty text for a sub-kind they do
 * not find.
 */
using static ItemBuyData;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

public sealed partial class ItemBuyCategoryRecipeViewController
{
    static readonly Dictionary<NewItemSubKind, StringTable.TableData> clothes = new()
    {
        [HEAD] = ShopCategorySelectUI4,
        [TOP_BODY] = ShopCategorySelectUI5,
        [UNDER_BODY] = ShopCategorySelectUI6,
        [ACCESSORY] = ShopCategorySelectUI7,
        [JEWEL] = ItemDetailUI36,
        [SHIELD] = ItemDetailUI52,
        [COMPOSITE_HEAD_TOP_UNDER] = ItemDetailUI55,
        [COMPOSITE_HEAD_TOP] = ItemDetailUI56,
        [COMPOSITE_TOP_UNDER] = ItemDetailUI57,
        [COMPOSITE_ALL] = ItemDetailUI70,
    };

    /// <summary>
    /// Avatar kinds get a prefix before the plain name, so an unknown sub-kind still shows the
    /// prefix. Main kinds without a case of their own share the last text.
    /// </summary>
    public static string GetCategoryName(Kinds kinds) => kinds.mainKind switch
    {
        NewItemKind.WEAPON => WeaponName(kinds.subKind),
        NewItemKind.AVATAR_WEAPON => $"{StringTable.GetStringTable(ShopCategorySelectUI9)} {WeaponName(kinds.subKind)}",
        NewItemKind.ARMOR when kinds.subKind is (>= PIERCE and <= BELT) or ELEMENT_ACCESSORY => ClothesName(ACCESSORY),
        NewItemKind.ARMOR => ClothesName(kinds.subKind),
        NewItemKind.AVATAR_ARMOR => $"{StringTable.GetStringTable(ShopCategorySelectUI10)} {ClothesName(kinds.subKind)}",
        NewItemKind.COLLECTION => StringTable.GetStringTable(ItemBagMenuUI11),
        _ => StringTable.GetStringTable(ItemBagMenuUI6),
    };

    static string WeaponName(NewItemSubKind subKind) => GlobalResources.instance.weaponCategoryData.Find((int)subKind, 0)?.weaponCategoryName ?? "";

    static string ClothesName(NewItemSubKind subKind) => clothes.TryGetValue(subKind, out var name) ? StringTable.GetStringTable(name) : "";
}
