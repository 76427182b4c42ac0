namespace GELM;

/// <summary>Pages of the main menu.</summary>
public class MainMenuPanel : Component
{
    [Bound]
    public sealed class Page
    {
        [Bound] SceneObject _panel = null!;

        /// <summary>Menu buttons in the order of the page.</summary>
        public MainMenuButton[] menuButtons => field ??= [.. _panel.GetAllBelow<MainMenuButton>()];
    }

    [Bound] Page[] _pages = [];

    /// <summary>
    /// Hidden menu entries: those that the game's constants disable, and those that have no window yet. The flag tells whether the entry
    /// leaves an empty space.
    /// </summary>
    public static IReadOnlyList<(MainMenuExec.UIManagerKind kind, bool keepsPlace)> disableMenuButtons =>
        [.. Enum.GetValues<MainMenuExec.UIManagerKind>().Where(IsLeftOut).Select(kind => (kind, false))];

    [field: Bound] public MainMenuCategoryAbstract categoryMenu { get; } = null!;
    public Page[] pages => _pages;
    public GameEvent<MainMenuExec.UIManagerKind> onMenuSelect { get; } = new();

    public Func<MainMenuExec.UIManagerKind, bool>? menuEnableCheckFunc
    {
        get;
        set
        {
            field = value;
            foreach (var button in buttons)
                button.menuEnableCheckFunc = value;
        }
    }

    IEnumerable<MainMenuButton> buttons => _pages.SelectMany(page => page.menuButtons);

    public void SetText()
    {
        foreach (var button in buttons)
            button.SetText();
        categoryMenu.SetTexts();
    }

    public void OnClickMenuButton(MainMenuButton icon)
    {
        if (icon.buttonEnable)
            onMenuSelect.Raise(icon.menuType);
    }

    // Updates the buttons. Some menu entries appear only from a certain level.
    public void CheckMenuButtonEnable()
    {
        foreach (var button in buttons)
        {
            button.Object.Active = !IsLeftOut(button.menuType);
            button.CheckEnable();
        }
    }

    /// <summary>Allows the player to press only some buttons of a page.</summary>
    public void SetMenuVisible(int pageIndex, int mask)
    {
        if (pageIndex >= 0 && pageIndex < _pages.Length)
            MenuMask.Apply(_pages[pageIndex].menuButtons, mask);
    }

    protected override void OnCreate()
    {
        var leftOut = disableMenuButtons;
        foreach (var button in buttons)
        {
            button.onClick.Add(OnClickMenuButton);
            foreach (var (kind, keepsPlace) in leftOut)
            {
                if (kind == button.menuType)
                    Hide(button.Object, keepsPlace);
            }
        }
        foreach (var category in categoryMenu.menuCategories)
        {
            if (MainMenuCategory.NeededFor(category.type) is not null && !category.contentPanel.GetAllBelow<MainMenuButton>().Exists(button => button.Object.Active))
                category.drawerControl.Object.Active = false;
        }
    }

    static bool IsLeftOut(MainMenuExec.UIManagerKind kind) => !MainMenuExec.HasWindow(kind)
        || kind == MainMenuExec.UIManagerKind.CASE_SELECT && !GlobalResources.instance.constData.enableCaseInOut;

    static void Hide(SceneObject button, bool keepsPlace)
    {
        button.Active = false;
        if (keepsPlace)
            new SceneObject("Dummy", button.Parent, isUi: true).SiblingIndex = button.SiblingIndex;
    }
}

/// <summary>Main menu of the desktop layout.</summary>
public sealed class MainMenuPanel_Windows : MainMenuPanel;
