namespace GELM;

/// <summary>Menu drawer for the desktop, with menu and chat on one page.</summary>
public sealed class MainMenuCategory_Windows : MainMenuCategoryAbstract
{
    [Bound]
    public struct Page
    {
        [Bound] public DrawerControl drawerControl;
    }

    [field: Bound] public Page commonPage { get; }

    /// <summary>Whether the chat can be used at the moment.</summary>
    public bool chatButtonsEnable { get; set; } = true;

    protected override DrawerControl shownPage => commonPage.drawerControl;

    public override void SetMenuVisible(MenuType mask)
    {
        foreach (var category in menuCategories)
            category.mainMenuButton.Object.Active = MainMenuCategory.NeededFor(category.type) is { } needed
                ? mask.HasFlag(needed)
                : chatButtonsEnable && mask.HasFlag(MenuType.ChangeToChat);
    }

    public void SetChatVisible(bool enable)
    {
        chatButtonsEnable = enable;
        foreach (var category in menuCategories)
        {
            if (MainMenuCategory.NeededFor(category.type) is null)
                category.mainMenuButton.Object.Active = enable;
        }
    }
}
