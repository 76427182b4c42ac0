using static InventoryListResponsePacket;
using static ItemDispCheck;

public partial class ItemList
{
    /// <summary>Whether something describes the item, and all that does belongs to a check that is on.</summary>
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
                // A value of the owner matters only while it is asked for.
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
