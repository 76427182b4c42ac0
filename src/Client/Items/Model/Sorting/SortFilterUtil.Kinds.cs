/*
 * Lists the orders for sorting items and finds the text that names each of them. The number of a
 * SortKind is also its index in kindNames, which holds keys for StringTable. Adding, removing or
 * moving a kind therefore requires the same change at the same place in kindNames.
 */
using static StringTable.TableData;

public static partial class SortFilterUtil
{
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
        /// <summary>
        /// The two custom orders have NONE_DATA instead of a name of their own.
        /// </summary>
        CustomSortAsc,
        CustomSortDesc,
    }

    /// <summary>For what was sold and can be bought back.</summary>
    public enum BuybackSortKind { OLDER, CATEGORY, ALPHABET_ASC, LIMIT_TIME }

    /// <summary>
    /// SellPrice, for example, is 19 and so gets ItemBagMenuUI39. Both category orders share one
    /// name.
    /// </summary>
    static readonly StringTable.TableData[] kindNames =
    [
        SortFilerMenuUI13, SortFilerMenuUI14, SortFilerMenuUI14, SortFilerMenuUI15, StatusStrUI3, StatusStrUI4, StatusStrUI5, StatusStrUI6,
        StatusMainUI19, StatusMainUI42, StatusMainUI20, StatusMainUI43, StatusMainUI12, StatusMainUI14, StatusMainUI13, StatusMainUI15,
        StatusMainUI16, StatusStrUI1, StatusStrUI2, ItemBagMenuUI39, ItemBagMenuUI40, ItemBagMenuUI56, ItemBagMenuUI58, ItemBagMenuUI60,
        ItemBagMenuUI57, ItemBagMenuUI59, SortFilerMenuUI17, SortFilerMenuUI18, SortFilerMenuUI19, SortFilerMenuUI20, NONE_DATA, NONE_DATA,
    ];

    /// <summary>The name of a way of sorting; none for what is no such way.</summary>
    public static string? ConvertSortKindToString(SortKind kind) =>
        Enum.IsDefined(kind) ? StringTable.GetStringTable(kindNames[(int)kind]) : null;

    /// <summary>
    /// Keeps the order and length of the input, with null in the place of an undefined kind.
    /// </summary>
    public static List<string?> ConvertSortKindToStrings(IEnumerable<SortKind> kinds) => [.. kinds.Select(ConvertSortKindToString)];
}
