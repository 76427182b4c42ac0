using static ItemElement;

/// <summary>The checks beside one list. Clicking one also switches those that have to agree with it.</summary>
public sealed class ItemDispChecks : List<ItemDispCheck>
{
    /// <summary>Whether every check is on.</summary>
    public bool IsAllDispCheck => TrueForAll(check => check.isDisp);

    /// <summary>Whether none is; then nothing is filtered.</summary>
    public bool IsAllDisableCheck => !Exists(check => check.isDisp);

    public bool IsSingleMainKind => this.Count(check => check.isMainKind) == 1;

    /// <summary>Makes a check of a template, among the others of its area.</summary>
    public ItemDispCheck Add(ItemDispCheck.DetailFilteringElement element, ItemDispCheck template, SceneObject area, Action<ItemDispCheck> action)
    {
        var check = template.AddCopy(area);
        check.ButtonName.Value = element.filterName;
        check.Init(element.kinds);
        check.SubKindList.AddRange(element.subKinds ?? []);
        check.SpecialKindList.AddRange(element.specialKinds ?? []);
        check.ChengeDisplay(false);
        check.ButtonObject.OnClick.Add(() => action(check));
        Add(check);
        return check;
    }

    public void Switch(ItemDispCheck button)
    {
        // A single one for everything would come on again with all the others.
        var isLast = IsAllDispCheck && button.isMainKind && IsSingleMainKind;
        if (IsAllDispCheck)
            AllFilterSet(false);
        button.ChengeDisplay(!button.isDisp && !isLast);
        if (button.isMainKind)
            ChangeSubKindButton(button.Kinds, button.isDisp);
        else if (button.isDisp)
        {
            ChangeKindButton(button.Kinds, true);
            siblingButton(button).ForEach(sibling => sibling.ChengeDisplay(true));
        }
        else
        {
            foreach (var sibling in siblingButton(button).Where(sibling => sibling.isDisp))
            {
                if (button.SubKindList.Count >= sibling.SubKindList.Count)
                    sibling.ChengeDisplay(false);
                else if (!IsSubKindDispCheck(sibling.SubKindList))
                    Switch(sibling);
            }
            if (!IsKindDispCheck(button.Kinds))
                ChangeKindButton(button.Kinds, false);
        }
    }

    /// <summary>The checks that stand for some of the same items, itself among them.</summary>
    public List<ItemDispCheck> siblingButton(ItemDispCheck target) =>
        FindAll(check => check.SharesKind(target.Kinds) && check.SharesSubKind(target.SubKindList));

    /// <summary>Whether a check is on for some items of these kinds.</summary>
    public bool IsKindDispCheck(List<NewItemKind>? kinds) => Exists(check => check.isDisp && !check.isMainKind && check.SharesKind(kinds));

    /// <summary>Whether another check is on that stands for some of these.</summary>
    public bool IsSubKindDispCheck(List<NewItemSubKind> subKinds) =>
        Exists(check => check.isDisp && check.SubKindList != subKinds && check.SharesSubKind(subKinds));

    public void AllFilterSet(bool isFiltaring) => FindAll(check => check.isDisp).ForEach(check => check.ChengeDisplay(isFiltaring));

    public void AllDetailFilterOff() => ChangeSubKindButton([.. Enum.GetValues<NewItemKind>()], false);

    /// <summary>Switches the checks for whole kinds.</summary>
    public void ChangeKindButton(List<NewItemKind>? kinds, bool state) =>
        FindAll(check => check.isMainKind && check.SharesKind(kinds)).ForEach(check => check.ChengeDisplay(state));

    /// <summary>Switches all checks that have to do with these kinds.</summary>
    public void ChangeSubKindButton(List<NewItemKind>? kinds, bool state) => FindAll(check => check.SharesKind(kinds)).ForEach(check => check.ChengeDisplay(state));
}
