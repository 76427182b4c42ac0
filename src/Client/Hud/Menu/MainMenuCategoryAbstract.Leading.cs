namespace GELM;

// Leads the player to a menu entry with a pointing hand: first to the menu, then to the category, then to the button.
public partial class MainMenuCategoryAbstract
{
    Categoty.Type? tutorialTargetCategoryType;
    int? tutorialTargetMenuButtonIndex;

    /// <param name="parameter">A menu entry, or a number with two digits: the category, and the button in that category, counted from
    /// 1.</param>
    public virtual void SetAutoGuideFocus(object parameter)
    {
        DestroyTutorialGuideFocus();
        (tutorialTargetCategoryType, tutorialTargetMenuButtonIndex) = parameter switch
        {
            MainMenuExec.UIManagerKind entry => PlaceOf(entry),
            int and > -10 and var place => ((Categoty.Type)(place / 10 + (int)Categoty.Type.FixedChat), place % 10 >= 1 ? place % 10 - 1 : null),
            _ => default((Categoty.Type?, int?)),
        };
        UpdateFinger();
    }

    public void DestroyTutorialGuideFocus()
    {
        UIGuideModalFinger.share.SetUnFocus();
        tutorialTargetCategoryType = null;
        tutorialTargetMenuButtonIndex = null;
    }

    /// <summary>Hides the pointing hand, and closes the category that the player has opened to follow the hand.</summary>
    public void EndGuide()
    {
        var hasLed = tutorialTargetCategoryType is not null;
        DestroyTutorialGuideFocus();
        if (hasLed)
            CloseCurrentCategory(immediate: false);
    }

    public void UpdateFinger()
    {
        if (tutorialTargetCategoryType is { } category)
            SetFocusFinger(category, tutorialTargetMenuButtonIndex);
    }

    public void SetFocusFinger(Categoty.Type? category, int? buttonIndex)
    {
        UIGuideModalFinger.share.SetUnFocus();
        if (FindNextStep(category, buttonIndex) is { } target)
            UIGuideModalFinger.share.SetFocus(UIManager.inst.mainUI?.gameObject, target, null, UIUtil.DockType.Center);
    }

    /// <summary>Button that switches to the menu's page; null if that page is already visible.</summary>
    protected virtual Button? wayToMenu => null;

    (Categoty.Type? category, int? buttonIndex) PlaceOf(MainMenuExec.UIManagerKind entry)
    {
        foreach (var category in _menuCategories.Where(category => category.contentPanel.Exists()))
        {
            if (category.contentPanel.GetAllBelow<MainMenuButton>().FindIndex(button => button.menuType == entry) is >= 0 and var index)
                return (category.type, index);
        }
        return default;
    }

    Button? FindNextStep(Categoty.Type? type, int? buttonIndex)
    {
        if (!isOpen)
            return button;
        if (wayToMenu is { } way)
            return way;
        var category = Array.Find(_menuCategories, category => category.type == type);
        if (type is null or Categoty.Type.None || !category.drawerControl.Exists())
            return null;
        if (!isOpenCategory || currentCategory.type != type)
            return category.mainMenuButton.button;
        return buttonIndex is { } index ? category.contentPanel.GetAllBelow<MainMenuButton>().ElementAtOrDefault(index)?.button : null;
    }
}
