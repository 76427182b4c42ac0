using static ItemElement;

/// <summary>Filter buttons of one list. Switching one also switches others that stand for the same items.</summary>
public sealed class ItemDispChecks : List<ItemDispCheck>
{
    public bool IsAllDispCheck => TrueForAll(check => check.isDisp);

    /// <summary>Whether all filters are off. All items are then shown.</summary>
    public bool IsAllDisableCheck => !Exists(check => check.isDisp);

    public bool IsSingleMainKind => this.Count(check => check.isMainKind) == 1;

    /// <summary>Adds a filter button to its area.</summary>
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

    /// <summary>Selects the first filter for keys and pad. The back key then hides the filters again.</summary>
    public void LeadIn() => CanvasManager.instance.LeadTo(this.FirstOrDefault()?.ButtonObject);

    public void Switch(ItemDispCheck button)
    {
        // If all filters are on and the list has only one button for a whole category, pressing that button turns all filters off.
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

    /// <summary>Filters that share items with this one, including itself.</summary>
    public List<ItemDispCheck> siblingButton(ItemDispCheck target) =>
        FindAll(check => check.SharesKind(target.Kinds) && check.SharesSubKind(target.SubKindList));

    /// <summary>Whether any filter for these kinds is on.</summary>
    public bool IsKindDispCheck(List<NewItemKind>? kinds) => Exists(check => check.isDisp && !check.isMainKind && check.SharesKind(kinds));

    /// <summary>Whether another filter that shares any of these kinds is on.</summary>
    public bool IsSubKindDispCheck(List<NewItemSubKind> subKinds) =>
        Exists(check => check.isDisp && check.SubKindList != subKinds && check.SharesSubKind(subKinds));

    public void AllFilterSet(bool isFiltaring) => FindAll(check => check.isDisp).ForEach(check => check.ChengeDisplay(isFiltaring));

    public void AllDetailFilterOff() => ChangeSubKindButton([.. Enum.GetValues<NewItemKind>()], false);

    /// <summary>Switches the buttons for whole categories of these kinds.</summary>
    public void ChangeKindButton(List<NewItemKind>? kinds, bool state) =>
        FindAll(check => check.isMainKind && check.SharesKind(kinds)).ForEach(check => check.ChengeDisplay(state));

    /// <summary>Switches all filters that include any of these kinds.</summary>
    public void ChangeSubKindButton(List<NewItemKind>? kinds, bool state) => FindAll(check => check.SharesKind(kinds)).ForEach(check => check.ChengeDisplay(state));
}
