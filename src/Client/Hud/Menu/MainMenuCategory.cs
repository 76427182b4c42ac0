namespace GELM;

/// <summary>The drawer for touch: a page for the chat and one for the menu, of which one is shown.</summary>
public sealed class MainMenuCategory : MainMenuCategoryAbstract
{
    [Bound]
    public struct Page
    {
        [Bound] public DrawerControl drawerControl;

        /// <summary>Turns to the other page.</summary>
        [Bound] public MainMenuCategoryButton mainMenuButton;
    }

    [Bound] Page _chatPage;
    [Bound] Page _menuPage;

    public Page chatPage => _chatPage;
    public Page menuPage => _menuPage;
    public Page lastOpenPage { get; private set; }

    protected override DrawerControl shownPage => lastOpenPage.drawerControl;
    protected override Button? wayToMenu => shownPage == _menuPage.drawerControl ? null : _chatPage.mainMenuButton.button;

    public override void SetTexts()
    {
        _chatPage.mainMenuButton.SetTexts();
        _menuPage.mainMenuButton.SetTexts();
        base.SetTexts();
    }

    public void OnClickChangeToMenu(MainMenuCategoryButton button) => ChangeToMemu(immediate: false);
    public void OnClickChangeToChat(MainMenuCategoryButton button) => ChangeToChat(immediate: false);
    public void ChangeToMemu(bool immediate) => ChangeTo(_menuPage, immediate);
    public void ChangeToChat(bool immediate) => ChangeTo(_chatPage, immediate);

    public override void SetMenuVisible(MenuType mask)
    {
        _menuPage.mainMenuButton.Object.Active = mask.HasFlag(MenuType.ChangeToChat);
        foreach (var category in menuCategories)
        {
            if (NeededFor(category.type) is { } needed)
                category.mainMenuButton.Object.Active = mask.HasFlag(needed);
        }
    }

    internal static MenuType? NeededFor(Categoty.Type type) => type switch
    {
        Categoty.Type.Menu1 => MenuType.Character,
        Categoty.Type.Menu2 => MenuType.Comunity,
        Categoty.Type.Menu3 => MenuType.Option,
        _ => null,
    };

    protected override void OnCreate()
    {
        lastOpenPage = _chatPage;
        base.OnCreate();
        _chatPage.mainMenuButton.onClick.Add(OnClickChangeToMenu);
        _menuPage.mainMenuButton.onClick.Add(OnClickChangeToChat);
    }

    void ChangeTo(Page page, bool immediate)
    {
        if (shownPage == page.drawerControl || currentCategoryAnimationing)
            return;
        CloseCurrentCategory(immediate);
        Move(shownPage, opens: false, immediate);
        if (isOpen)
            Move(page.drawerControl, opens: true, immediate);
        lastOpenPage = page;
        UpdateFinger();
        page.mainMenuButton.button.Select();
    }
}
