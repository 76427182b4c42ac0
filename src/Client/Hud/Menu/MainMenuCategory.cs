namespace GELM;

/// <summary>Menu drawer for touch screens. It has a page for the chat and one for the menu; only one of them is visible.</summary>
public sealed class MainMenuCategory : MainMenuCategoryAbstract
{
    [Bound]
    public struct Page
    {
        [Bound] public DrawerControl drawerControl;

        /// <summary>Button that switches to the other page (chat or menu).</summary>
        [Bound] public MainMenuCategoryButton mainMenuButton;
    }

    [field: Bound] public Page chatPage { get; }
    [field: Bound] public Page menuPage { get; }
    public Page lastOpenPage { get; private set; }

    protected override DrawerControl shownPage => lastOpenPage.drawerControl;
    protected override Button? wayToMenu => shownPage == menuPage.drawerControl ? null : chatPage.mainMenuButton.button;

    public override void SetTexts()
    {
        chatPage.mainMenuButton.SetTexts();
        menuPage.mainMenuButton.SetTexts();
        base.SetTexts();
    }

    public void OnClickChangeToMenu(MainMenuCategoryButton button) => ChangeToMemu(immediate: false);
    public void OnClickChangeToChat(MainMenuCategoryButton button) => ChangeToChat(immediate: false);
    public void ChangeToMemu(bool immediate) => ChangeTo(menuPage, immediate);
    public void ChangeToChat(bool immediate) => ChangeTo(chatPage, immediate);

    public override void SetMenuVisible(MenuType mask)
    {
        menuPage.mainMenuButton.Object.Active = mask.HasFlag(MenuType.ChangeToChat);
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

    // Changes the button's caption together with its arrow, so that players do not mistake it for the button beside it, which switches from
    // the chat to the menu.
    protected override void ShowArrow(bool isUp)
    {
        base.ShowArrow(isUp);
        button!.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(isUp ? StringTable.TableData.RenewalMainUI37 : StringTable.TableData.CloseUI1);
    }

    protected override void OnCreate()
    {
        lastOpenPage = chatPage;
        base.OnCreate();
        chatPage.mainMenuButton.onClick.Add(OnClickChangeToMenu);
        menuPage.mainMenuButton.onClick.Add(OnClickChangeToChat);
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
