using static ItemDispCheck;
using static ItemElement;

public partial class ItemListContentView
{
    /// <summary>Whether every check is on.</summary>
    public bool IsAllDispCheck => itemDispButtons.TrueForAll(check => check.isDisp);

    /// <summary>Whether none is; then nothing is filtered.</summary>
    public bool IsAllDisableCheck => !itemDispButtons.Exists(check => check.isDisp);

    public ItemDispCheck AddFilteringButton(DetailFilteringElement filteringElement, Action<ItemDispCheck> action)
    {
        _filteringCategory[(int)filteringElement.category].Active = true;
        var check = _filteringButtonTemplate.Object.Clone(_filteringArea[(int)filteringElement.area]).Get<ItemDispCheck>()!;
        check.Object.Active = true;
        check.ButtonName.Value = filteringElement.filterName;
        check.Init(filteringElement.kinds);
        check.SubKindList.AddRange(filteringElement.subKinds ?? []);
        check.SpecialKindList.AddRange(filteringElement.specialKinds ?? []);
        check.ChengeDisplay(false);
        check.ButtonObject.OnClick.Add(() => action(check));
        itemDispButtons.Add(check);
        return check;
    }

    /// <summary>The checks that stand for some of the same items, itself among them.</summary>
    public List<ItemDispCheck> siblingButton(ItemDispCheck target) =>
        itemDispButtons.FindAll(check => check.SharesKind(target.Kinds) && check.SharesSubKind(target.SubKindList));

    /// <summary>Whether a check is on for some items of these kinds.</summary>
    public bool IsKindDispCheck(List<NewItemKind>? kinds) => itemDispButtons.Exists(check => check.isDisp && !check.isMainKind && check.SharesKind(kinds));

    /// <summary>Whether another check is on that stands for some of these.</summary>
    public bool IsSubKindDispCheck(List<NewItemSubKind> subKinds) =>
        itemDispButtons.Exists(check => check.isDisp && check.SubKindList != subKinds && check.SharesSubKind(subKinds));

    public void AllFilterSet(bool isFiltaring)
    {
        foreach (var check in itemDispButtons.Where(check => check.isDisp))
            check.ChengeDisplay(isFiltaring);
    }
}
