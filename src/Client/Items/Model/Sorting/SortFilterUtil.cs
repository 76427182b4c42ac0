/*
 * Sorts lists of bag items by building one comparison for the chosen order and applying it to the
 * whole list. ExecSortItem gets the comparison from SortRefComparison and writes the result back
 * into the same list. Most comparisons are chains made by Rising or Falling: a main value decides,
 * and a second comparison is asked only on a tie. These chains end with the unique ID, so that
 * different items get a definite order.
 */
using Equip;
using Way = SortFilterUtil.RefComparison;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Sorts lists of items in the orders that players can choose.</summary>
public static partial class SortFilterUtil
{
    /// <summary>
    /// Items without a table record count as rank 0. Equal ranks are ordered by kind, upgrade count
    /// and unique ID.
    /// </summary>
    static readonly Way Rank = Rising((ref item) => item.itemElement?.itemLv ?? 0, Upgrade);
    /// <summary>
    /// When Upgrade is reached here, the upgrade counts are already equal, so only kind and unique
    /// ID still matter.
    /// </summary>
    static readonly Way Level = Rising((ref item) => item.upgrade_count, Upgrade);
    static readonly Way Custom = Rising((ref item) => item.dummySortId, Upgrade);

    /// <summary>
    /// Indexed by the number of the SortKind, so it needs one entry per kind in the same order.
    /// Rank_Asc, for example, is 26 and gets SortFilerMenuUI17.
    /// </summary>
    static readonly StringTable.TableData[] KindNames =
    [
        SortFilerMenuUI13, SortFilerMenuUI14, SortFilerMenuUI14, SortFilerMenuUI15, StatusStrUI3, StatusStrUI4, StatusStrUI5, StatusStrUI6,
        StatusMainUI19, StatusMainUI42, StatusMainUI20, StatusMainUI43, StatusMainUI12, StatusMainUI14, StatusMainUI13, StatusMainUI15,
        StatusMainUI16, StatusStrUI1, StatusStrUI2, ItemBagMenuUI39, ItemBagMenuUI40, ItemBagMenuUI56, ItemBagMenuUI58, ItemBagMenuUI60,
        ItemBagMenuUI57, ItemBagMenuUI59, SortFilerMenuUI17, SortFilerMenuUI18, SortFilerMenuUI19, SortFilerMenuUI20, NONE_DATA, NONE_DATA,
    ];

    public delegate int RefComparison(ref Bag a, ref Bag b);

    /// <summary>
    /// A delegate of its own is needed because Func cannot take a parameter by reference.
    /// </summary>
    delegate T Value<T>(ref Bag item) where T : IComparable<T>;

    /// <summary>Sorts a list. Items that compare as equal keep their order.</summary>
    public static void ExecSortItem(List<Bag> itemList, SortKind sortType, params object[] args)
    {
        // The copy is needed twice: array elements can be passed by reference, unlike those of a
        // list, and the values stay readable while the list is overwritten.
        var items = itemList.ToArray();
        var compare = SortRefComparison(sortType, args);
        var places = Enumerable.Range(0, items.Length).ToArray();
        // Array.Sort does not keep the order of equal elements, so the original position decides
        // ties. OLDER has no comparison of its own and gets 0 for all pairs, which leaves the list
        // as it was.
        Array.Sort(places, (a, b) => compare(ref items[a], ref items[b]) is not 0 and var order ? order : a.CompareTo(b));
        // Each place holds the old index of the item that belongs there: if C, A, B is to become
        // A, B, C, places is 1, 2, 0.
        for (var i = 0; i < places.Length; i++)
            itemList[i] = items[places[i]];
    }

    /// <param name="sortType">Order that the player has chosen.</param>
    /// <param name="args">Additional values for some orders: the equipped items, the item to upgrade, or the pet to feed.</param>
    public static RefComparison SortRefComparison(SortKind sortType, params object[] args) => sortType switch
    {
        SortKind.CATEGORY when args is [ConsumableEquipChecker checker, ..] => UsedFirst(checker),
        SortKind.CATEGORY => Category,
        SortKind.PET_CATEGORY => Falling((ref item) => item.dummySortId, Category),
        SortKind.ALPHABET_ASC => Alphabet,
        >= SortKind.MinAtk and <= SortKind.SP => Falling((ref item) => StatusValue(ref item, sortType), Unique),
        SortKind.SellPrice => Falling((ref item) => item.itemElement?.sellPrice ?? 0, Unique),
        SortKind.UpgExp => ByUpgradeExp(args is [ItemElement target, _, ..] ? target : null),
        SortKind.LimitOverExp => Falling((ref item) => item.itemElement?.limitOverUpgExp ?? 0, Unique),
        SortKind.GrowSoulOrbExp => Falling((ref item) => item.itemElement?.growSoulOrbExp ?? 0, Unique),
        SortKind.GuildPoint => Falling((ref item) => item.itemElement?.paymentValue ?? 0, Unique),
        SortKind.RecyclePoint => Falling((ref item) => item.itemElement?.recyclePoint ?? 0, Unique),
        SortKind.PetUpgExp => ByPetFood(args is [int pet, _, ..] ? pet : 0),
        SortKind.Rank_Asc => Rank,
        SortKind.Rank_Desc => Turned(Rank),
        SortKind.Level_Asc => Level,
        SortKind.Level_Desc => Turned(Level),
        SortKind.CustomSortAsc => Custom,
        SortKind.CustomSortDesc => Turned(Custom),
        _ => (ref _, ref _) => 0,
    };

    static int Unique(ref Bag a, ref Bag b) => a.itemUniqueNo.CompareTo(b.itemUniqueNo);

    static int Category(ref Bag a, ref Bag b) => SameKind(ref a, ref b) is not 0 and var order ? order : Unique(ref a, ref b);

    /// <summary>
    /// Used as the tie-breaker of the rank, level and custom orders. The lower upgrade count comes
    /// first.
    /// </summary>
    static int Upgrade(ref Bag a, ref Bag b) =>
        SameKind(ref a, ref b) is not 0 and var order ? order
        : a.upgrade_count != b.upgrade_count ? a.upgrade_count.CompareTo(b.upgrade_count)
        : Unique(ref a, ref b);

    // Items that are missing from the item table come first, collection items last.
    static int SameKind(ref Bag a, ref Bag b) => a.itemElement is { } one && b.itemElement is { } other
        ? Key(one).CompareTo(Key(other))
        : (a.itemElement is not null).CompareTo(b.itemElement is not null);

    /// <summary>
    /// Tuples are compared from left to right, and false comes before true. The negative itemLv
    /// puts higher ranks first within a sub-type: 5 and 3 become -5 and -3. The item number
    /// separates different items of equal rank.
    /// </summary>
    static (bool, int, int, int, int) Key(ItemElement item) => (item.isCollectItem, (int)item.itemKind, item.ItemSubKindId, -item.itemLv, item.itemNo);

    static int Alphabet(ref Bag a, ref Bag b)
    {
        // Compares by furigana under the rules of the current culture, so the order can differ
        // between systems. An item without a table record gives null, which sorts before any text.
        var order = string.Compare(a.itemElement?.furigana, b.itemElement?.furigana, StringComparison.CurrentCulture);
        return order != 0 ? order : Unique(ref a, ref b);
    }

    static Way UsedFirst(ConsumableEquipChecker checker)
    {
        // The order of this array is the priority: an earlier check outweighs all later ones.
        Predicate<long>[] uses = [checker.IsUsedEquip, checker.IsUsedEquipSet, checker.IsUsedAvatar, checker.IsUsedAvatarSet];
        return (ref a, ref b) =>
        {
            foreach (var isUsed in uses)
            {
                // Only a check that holds for exactly one of the two items decides. If a passes
                // just IsUsedEquipSet and b just IsUsedAvatar, the first check is a tie and the
                // second puts a first.
                if (isUsed(a.itemUniqueNo) is var first && first != isUsed(b.itemUniqueNo))
                    return first ? -1 : 1;
            }
            return Category(ref a, ref b);
        };
    }

    /// <summary>
    /// The target is null unless the arguments of SortRefComparison start with an ItemElement and
    /// contain at least one more value.
    /// </summary>
    static Way ByUpgradeExp(ItemElement? target) => Falling((ref item) => EquipUpgradeUtil.CalculateUpgradeExp(item, target), Unique);

    /// <summary>
    /// Items without an entry for this pet count as 0 exp. The pet number is 0 unless the arguments
    /// start with an int and contain at least one more value.
    /// </summary>
    static Way ByPetFood(int pet) => Falling((ref item) => GlobalResources.instance.petFoodItemData.Find(item.itemNo, pet)?.exp ?? 0, Unique);

    static Way Rising<T>(Value<T> value, Way next) where T : IComparable<T> =>
        (ref a, ref b) => value(ref a).CompareTo(value(ref b)) is not 0 and var order ? order : next(ref a, ref b);

    /// <summary>
    /// Swaps the items only for the main value. Ties go to the next comparison unswapped, so equal
    /// prices, for example, are still ordered by ascending unique ID.
    /// </summary>
    static Way Falling<T>(Value<T> value, Way next) where T : IComparable<T> =>
        (ref a, ref b) => value(ref b).CompareTo(value(ref a)) is not 0 and var order ? order : next(ref a, ref b);

    /// <summary>
    /// Reverses the whole chain including its tie-breakers, unlike Falling. Rank_Desc is therefore
    /// the exact mirror image of Rank_Asc, with kinds and unique IDs reversed as well.
    /// </summary>
    static Way Turned(Way way) => (ref a, ref b) => way(ref b, ref a);

    /// <summary>
    /// The numbers matter: they are indexes into KindNames, and SortRefComparison treats the whole
    /// range from MinAtk to SP as status values. A kind placed within that range is sorted by
    /// StatusValue; one without a case in SortRefComparison leaves the list unchanged.
    /// </summary>
    public enum SortKind
    {
        OLDER,
        CATEGORY,
        PET_CATEGORY,
        ALPHABET_ASC,
        MinAtk,
        MaxAtk,
        MinMatk,
        MaxMatk,
        Def,
        Add_Def,
        Mdef,
        Add_Mdef,
        Str,
        Vit,
        Int,
        Men,
        Dex,
        HP,
        SP,
        SellPrice,
        UpgExp,
        LimitOverExp,
        GrowSoulOrbExp,
        PetUpgExp,
        GuildPoint,
        RecyclePoint,
        Rank_Asc,
        Rank_Desc,
        Level_Asc,
        Level_Desc,
        CustomSortAsc,
        CustomSortDesc,
    }

    /// <summary>Orders for the list of sold items that the player can buy back.</summary>
    public enum BuybackSortKind { OLDER, CATEGORY, ALPHABET_ASC, LIMIT_TIME }

    /// <summary>Name of a sort order; null if it is not valid.</summary>
    public static string? ConvertSortKindToString(SortKind kind) =>
        Enum.IsDefined(kind) ? StringTable.GetStringTable(KindNames[(int)kind]) : null;

    public static List<string?> ConvertSortKindToStrings(IEnumerable<SortKind> kinds) => [.. kinds.Select(ConvertSortKindToString)];
}
