/*
 * Coordinates three levels of movement: the whole menu, the page shown in it and the category
 * drawers. Opening or closing the menu starts the page's animation, and the page's finished event
 * then completes the menu's own state. Category buttons lead to OpenCategory, which closes the old
 * drawer before it opens the new one. currentCategory and isOpen are shared by these paths, and
 * each change of them is followed by UpdateFinger where the guide's next step may differ.
 */
namespace GELM;

/// <summary>Drawer of the main menu. Each category has its own drawer; only one of them is open at a time.</summary>
public abstract partial class MainMenuCategoryAbstract : DrawerControl
{
    [Bound]
    public struct Categoty
    {
        /// <summary>
        /// The order matters: None is the default, so an empty Categoty means no category, and
        /// SetAutoGuideFocus adds a digit to FixedChat, so 12 means Menu1 and its second button.
        /// </summary>
        public enum Type { None, ChatRemarkType, FixedChat, Menu1, Menu2, Menu3, Remark }

        [Bound] public Type type;
        [Bound] public DrawerControl drawerControl;
        [Bound] public MainMenuCategoryButton mainMenuButton;

        /// <summary>Parent object of the category's buttons.</summary>
        [Bound] public SceneObject contentPanel;
    }

    /// <summary>
    /// Each value is one bit, so they combine: 6 shows Comunity and Option.
    /// </summary>
    [Flags]
    public enum MenuType : byte { None = 0, Character = 1, Comunity = 2, Option = 4, ChangeToChat = 8, All = 255 }

    [Bound] Categoty[] _menuCategories = [];

    /// <summary>
    /// Hands out the array itself, so changes by a caller reach the menu.
    /// </summary>
    public Categoty[] menuCategories => _menuCategories;
    [field: Bound] public Image openButtonImage { get; } = null!;

    /// <summary>Area that closes the open category when it is tapped.</summary>
    public TouchScreen? cancelPanel { get; private set; }

    /// <summary>Category that was opened last.</summary>
    public Categoty currentCategory { get; private set; }

    /// <summary>
    /// Until a category has been opened, currentCategory is a default struct without a drawer;
    /// hasCategory guards against reading it.
    /// </summary>
    public bool currentCategoryAnimationing => hasCategory && currentCategory.drawerControl.animationing;
    public bool isOpenCategory => hasCategory && currentCategory.drawerControl.isOpen;

    /// <summary>Page that slides in and out when the whole menu opens or closes.</summary>
    protected abstract DrawerControl shownPage { get; }

    bool hasCategory => currentCategory.type != Categoty.Type.None;

    public virtual void SetTexts()
    {
        foreach (var category in _menuCategories)
            category.mainMenuButton.SetTexts();
    }

    public void OnClickCategoryButton(MainMenuCategoryButton button)
    {
        // Presses during a movement are ignored, so that two drawers do not animate against each
        // other.
        if (!animationing && !currentCategoryAnimationing)
            OpenCategory(button, immediate: false);
    }

    public void OnClickCancelPanel(Vector2 position) => OnClickCancelPanel();

    public void OnClickCancelPanel()
    {
        if (isOpen && !animationing && !currentCategoryAnimationing)
            CloseCurrentCategory(immediate: false);
    }

    /// <summary>
    /// Opens the category of a button, and closes the category that was open. If the button belongs to the open category, that category is
    /// only closed.
    /// </summary>
    public void OpenCategory(MainMenuCategoryButton button, bool immediate)
    {
        // Must be read before the closing below, which can change isOpenCategory.
        var closesOnly = isOpenCategory && currentCategory.mainMenuButton == button;
        CloseCurrentCategory(immediate);
        if (!closesOnly && Array.Find(_menuCategories, category => category.mainMenuButton == button) is { type: not Categoty.Type.None } opened)
        {
            // Stays set after the category closes, so whether one is open is asked of its drawer.
            currentCategory = opened;
            Move(opened.drawerControl, opens: true, immediate);
            button.buttonSelected = true;
            // Moves the selection into the opened category, after CloseCurrentCategory may have
            // put it on the old button.
            opened.contentPanel.GetBelow<Selectable>(withInactive: false)?.Select();
        }
        UpdateFinger();
    }

    public void CloseCurrentCategory(bool immediate)
    {
        if (!isOpenCategory)
            return;
        Move(currentCategory.drawerControl, opens: false, immediate);
        currentCategory.mainMenuButton.buttonSelected = false;
        currentCategory.mainMenuButton.button.Select();
    }

    public void SetCancelPanel(TouchScreen touchScreen)
    {
        cancelPanel = touchScreen;
        touchScreen.onTap.Add(OnClickCancelPanel);
    }

    /// <summary>Shows only the given categories.</summary>
    public abstract void SetMenuVisible(MenuType mask);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var category in _menuCategories)
        {
            // Remark categories are left out: their drawers are not closed here, and their buttons
            // do not open anything through this class.
            if (category.type == Categoty.Type.Remark)
                continue;
            category.drawerControl.CloseImmediate();
            category.mainMenuButton.onClick.Add(OnClickCategoryButton);
        }
    }

    protected override void OnEnable() => UpdateFinger();

    protected override void OnDisable()
    {
        // Closes at once rather than with an animation, and only if the menu is fully open.
        if (isOpen && !animationing)
            CloseCurrentCategory(immediate: true);
    }

    protected override void OnOpenStart()
    {
        // Set at the start, not the end, so that UpdateFinger already points past the menu button
        // while the page slides in.
        isOpen = true;
        // Registered before the page starts, so that the finish is not missed even if it comes at
        // once.
        Once(shownPage.onOpenFinished, OnOpenFinish);
        shownPage.OpenStart();
        UpdateFinger();
    }

    protected override void OnOpenFinish()
    {
        isOpen = true;
        ShowArrow(isUp: false);
    }

    protected override void OnCloseStart()
    {
        // Cleared before UpdateFinger, which then points to the button that opens the menu again.
        isOpen = false;
        CloseCurrentCategory(immediate: false);
        Once(shownPage.onCloseFinished, OnCloseFinish);
        shownPage.CloseStart();
        UpdateFinger();
    }

    protected override void OnCloseFinish()
    {
        isOpen = false;
        // Also ends category animations that are still running when the page has finished.
        foreach (var category in _menuCategories)
        {
            if (category.type != Categoty.Type.Remark)
                category.drawerControl.CloseImmediate();
        }
        ShowArrow(isUp: true);
    }

    protected static void Move(DrawerControl drawer, bool opens, bool immediate)
    {
        switch (opens, immediate)
        {
            case (true, true): drawer.OpenImmediate(); break;
            case (true, false): drawer.OpenStart(); break;
            case (false, true): drawer.CloseImmediate(); break;
            case (false, false): drawer.CloseStart(); break;
        }
    }

    /// <summary>
    /// Runs an action at the next finish only. Clear drops every handler on the event, including
    /// one left from an interrupted movement, so other code cannot keep its own handler on these
    /// events.
    /// </summary>
    static void Once(GameEvent finished, Action then)
    {
        finished.Clear();
        finished.Add(Run);

        void Run()
        {
            // Removed before the action runs, so that the action may register again.
            finished.Remove(Run);
            then();
        }
    }

    /// <summary>
    /// One image serves both directions: a Y scale of -1 flips it while the menu is open.
    /// </summary>
    protected virtual void ShowArrow(bool isUp) => openButtonImage.Rect.LocalScale = new(1, isUp ? 1 : -1, 1);
}
