namespace GELM;

/// <summary>The drawer of the main menu. Each category in it opens a drawer of its own, one at a time.</summary>
public abstract class MainMenuCategoryAbstract : DrawerControl
{
    [Bound]
    public struct Categoty
    {
        public enum Type { None, ChatRemarkType, FixedChat, Menu1, Menu2, Menu3, Remark }

        [Bound] public Type type;
        [Bound] public DrawerControl drawerControl;
        [Bound] public MainMenuCategoryButton mainMenuButton;

        /// <summary>Holds the category's buttons.</summary>
        [Bound] public SceneObject contentPanel;
    }

    [Flags]
    public enum MenuType : byte { None = 0, Character = 1, Comunity = 2, Option = 4, ChangeToChat = 8, All = 255 }

    [Bound] Categoty[] _menuCategories = [];

    public Categoty[] menuCategories => _menuCategories;
    [field: Bound] public Image openButtonImage { get; } = null!;

    /// <summary>A touch of this area closes the open category.</summary>
    public TouchScreen? cancelPanel { get; private set; }

    /// <summary>The one that was opened last.</summary>
    public Categoty currentCategory { get; private set; }

    public bool currentCategoryAnimationing => hasCategory && currentCategory.drawerControl.animationing;
    public bool isOpenCategory => hasCategory && currentCategory.drawerControl.isOpen;

    /// <summary>What slides when the whole menu opens or closes.</summary>
    protected abstract DrawerControl shownPage { get; }

    bool hasCategory => currentCategory.type != Categoty.Type.None;

    public virtual void SetTexts()
    {
        foreach (var category in _menuCategories)
            category.mainMenuButton.SetTexts();
    }

    public void OnClickCategoryButton(MainMenuCategoryButton button)
    {
        if (!animationing && !currentCategoryAnimationing)
            OpenCategory(button, immediate: false);
    }

    public void OnClickCancelPanel(Vector2 position) => OnClickCancelPanel();

    public void OnClickCancelPanel()
    {
        if (isOpen && !animationing && !currentCategoryAnimationing)
            CloseCurrentCategory(immediate: false);
    }

    /// <summary>Opens the category of a button in place of the open one; its own button closes it.</summary>
    public void OpenCategory(MainMenuCategoryButton button, bool immediate)
    {
        var closesOnly = isOpenCategory && currentCategory.mainMenuButton == button;
        CloseCurrentCategory(immediate);
        if (!closesOnly && Array.Find(_menuCategories, category => category.mainMenuButton == button) is { type: not Categoty.Type.None } opened)
        {
            currentCategory = opened;
            Move(opened.drawerControl, opens: true, immediate);
            button.buttonSelected = true;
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

    /// <summary>Leaves only some categories to be seen.</summary>
    public abstract void SetMenuVisible(MenuType mask);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var category in _menuCategories)
        {
            if (category.type == Categoty.Type.Remark)
                continue;
            category.drawerControl.CloseImmediate();
            category.mainMenuButton.onClick.Add(OnClickCategoryButton);
        }
    }

    protected override void OnEnable() => UpdateFinger();

    protected override void OnDisable()
    {
        if (isOpen && !animationing)
            CloseCurrentCategory(immediate: true);
    }

    protected override void OnOpenStart()
    {
        isOpen = true;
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
        isOpen = false;
        CloseCurrentCategory(immediate: false);
        Once(shownPage.onCloseFinished, OnCloseFinish);
        shownPage.CloseStart();
        UpdateFinger();
    }

    protected override void OnCloseFinish()
    {
        isOpen = false;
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

    static void Once(GameEvent finished, Action then)
    {
        finished.Clear();
        finished.Add(Run);

        void Run()
        {
            finished.Remove(Run);
            then();
        }
    }

    protected virtual void ShowArrow(bool isUp) => openButtonImage.Rect.LocalScale = new(1, isUp ? 1 : -1, 1);

    // A category carries a badge as long as one of its entries does.

    readonly List<(Categoty.Type category, SceneObject badge)> categoryNotifyIconList = [];
    readonly List<(Categoty.Type category, MainMenuExec.UIManagerKind menu, SceneObject badge)> memberNotifyIconList = [];

    public void AddCategoryNotifyIcon(Categoty.Type categoryType, MainMenuExec.UIManagerKind menuType)
    {
        if (memberNotifyIconList.Exists(entry => entry.category == categoryType && entry.menu == menuType)
            || Array.Find(_menuCategories, category => category.type == categoryType) is not { type: not Categoty.Type.None } category
            || category.contentPanel.GetAllBelow<MainMenuButton>().Find(button => button.menuType == menuType) is not { } button)
            return;
        memberNotifyIconList.Add((categoryType, menuType, AddBadge(button)));
        if (!categoryNotifyIconList.Exists(entry => entry.category == categoryType))
            categoryNotifyIconList.Add((categoryType, AddBadge(category.mainMenuButton)));
    }

    public void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType)
    {
        var at = memberNotifyIconList.FindIndex(entry => entry.menu == menuType);
        if (at < 0)
            return;
        memberNotifyIconList[at].badge.Destroy();
        memberNotifyIconList.RemoveAt(at);
        categoryNotifyIconList.RemoveAll(category =>
        {
            if (memberNotifyIconList.Exists(entry => entry.category == category.category))
                return false;
            category.badge.Destroy();
            return true;
        });
    }

    static SceneObject AddBadge(Component button)
    {
        var badge = Morvik.CommonUtil.CreateNotifyIcon()!;
        badge.SetParent(button.Object, keepWorld: false);
        return badge;
    }

    // Leads the player to an entry: first to the menu, then to the category, then to the button.

    Categoty.Type? tutorialTargetCategoryType;
    int? tutorialTargetMenuButtonIndex;

    /// <param name="parameter">An entry; or a number whose tens say which category, and ones which button in it, counted from 1.</param>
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

    /// <summary>The finger goes, and the menu closes that was opened to follow it.</summary>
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

    /// <summary>The button that leads from another page to that of the menu; none when the menu is shown.</summary>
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
