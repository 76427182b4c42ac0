/*
 * Holds the fixed choices for a market search: the item sub kinds that go with each filter type,
 * and the sort orders. Both tables are built once and shared by all callers, who look sub kinds up
 * through GetFilteringSubKinds.
 */
using SubKind = ItemElement.NewItemSubKind;
using static AuctionOrder;
using static ItemElement.NewItemSubKind;
using static ItemListController;

// Filters and sort orders for searches on the market.
public partial class UserMarketData
{
    static readonly Dictionary<FilteringType, SubKind[]> filteringSubKindDic = new()
    {
        [FilteringType.ASTERISK] = [Non],
        [FilteringType.WEAPON] = [Non, SHORT_SWORD, SWORD, TWO_HAND_SWORD, GUN, TWO_HAND_BOW, ONE_HAND_CANE, CANE, SPEAR, KNUCKLE],
        [FilteringType.ARMOR] =
            [Non, HEAD, TOP_BODY, UNDER_BODY, ACCESSORY, PIERCE, NECKLACE, BRACELET, ANKLET, CROWN, BELT, ELEMENT_ACCESSORY],
        [FilteringType.AvatarWeapon] =
            [Non, SHORT_SWORD, SWORD, TWO_HAND_SWORD, BLUNT, AX, GUN, TWO_HAND_GUN, TWO_HAND_BOW, ONE_HAND_CANE, CANE, TWO_HAND_SPEAR, SPEAR, MAGIC_TOOL, KNUCKLE],
        [FilteringType.AvatarArmor] =
        [
            Non, HEAD, TOP_BODY, UNDER_BODY, COMPOSITE_HEAD_TOP_UNDER, COMPOSITE_HEAD_TOP, COMPOSITE_TOP_UNDER, COMPOSITE_ALL, ACCESSORY, SHIELD,
        ],
    };

    public static AuctionOrder[] sortTypes { get; } =
        [DisplayNoDesc, CategoryAsc, CategoryDesc, ItemNoAsc, ItemNoDesc, PriceAsc, PriceDesc, UnitPriceAsc, UnitPriceDesc];

    /// <summary>
    /// A type without an entry, or one that is not in the table, gets the ASTERISK list. That
    /// fallback is looked up on every call, so removing its entry would make even known types
    /// throw. The array is returned uncopied; writing to it changes the table for everyone.
    /// </summary>
    public static SubKind[] GetFilteringSubKinds(FilteringType type) => filteringSubKindDic.GetValueOrDefault(type, filteringSubKindDic[FilteringType.ASTERISK]);
}
