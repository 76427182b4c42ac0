using static InventoryListResponsePacket;
using static ItemDispCheck;

public partial class ItemList
{
    /// <summary>Whether the filters let an item pass: at least one filter applies to the item, and all filters that apply are on.</summary>
    public static bool CategoryFilter(Bag item, List<ItemDispCheck> itemDispChecks)
    {
        if (item.itemElement is not { } element)
            return false;
        var isDescribed = false;
        foreach (var check in itemDispChecks)
        {
            if (check.haveMainKind && !check.HasKind(element.itemKind))
                continue;
            if (check.SubKindList.Contains(element.itemsubKind))
            {
                if (!check.isDisp)
                    return false;
                isDescribed = true;
            }
            foreach (var kind in check.SpecialKindList)
            {
                // Filters for a value, such as attack, only apply to an item while they are on. The item must then have that value.
                var isAsked = kind >= SpecialKind.MinAtk;
                if (isAsked ? !check.isDisp : !IsOf(kind, element))
                    continue;
                if (!check.isDisp || isAsked && SortFilterUtil.StatusValue(ref item, Enum.Parse<SortFilterUtil.SortKind>($"{kind}")) < 1)
                    return false;
                isDescribed = true;
            }
        }
        return isDescribed;
    }

    internal static bool IsOf(SpecialKind kind, ItemElement element) => kind switch
    {
        SpecialKind.NormalEquip => element is { isRuneFlg: false, isAstra: false, badStatusResistCaseInFlg: false },
        SpecialKind.Rune => element.isRuneFlg,
        SpecialKind.Astra => element.isAstra,
        SpecialKind.Regist => element.badStatusResistCaseInFlg,
        _ => false,
    };
}
