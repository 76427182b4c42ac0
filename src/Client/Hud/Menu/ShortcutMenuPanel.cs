/// <summary>Drawer with the most important menu entries, which are always visible, and with icons for events.</summary>
public sealed class ShortcutMenuPanel : Component
{
    public enum Category { ShopBox, Shop, Bag }

    [Bound] SceneObject _informMarkObj = null!;
    [Bound] MainMenuButton[] _menuButtonList = [];

    /// <summary>Row with the menu buttons and the icons of events.</summary>
    [Bound] LayoutRect _iconGridTrans = null!;
    [Bound] LayoutSizeTween _tweenLayout = null!;
    [Bound] PositionTween _tweenPos = null!;

    [field: Bound] public LayoutRect noticeSaleButtonRoot { get; } = null!;
    [field: Bound] public LayoutRect convenienceButtonRoot { get; } = null!;
    [field: Bound] public SceneObject ignorePvPRoot { get; } = null!;
    [field: Bound] public LayoutRect viewportTrans { get; } = null!;
    [field: Bound] public IconDrawerControl drawerControl { get; } = null!;
    public GameEvent<MainMenuExec.UIManagerKind> onMenuSelect { get; } = new();

    public Func<MainMenuExec.UIManagerKind, bool>? menuEnableCheckFunc
    {
        get;
        set
        {
            field = value;
            MenuButtonsFunc((button, _) => button.menuEnableCheckFunc = value);
        }
    }

    public void MenuButtonsFunc(Action<MainMenuButton, int> action)
    {
        for (var i = 0; i < _menuButtonList.Length; i++)
            action(_menuButtonList[i], i);
    }

    public void SetInformMarkDisplay(bool isDisp) => _informMarkObj.Active = isDisp;

    public void SetText() => MenuButtonsFunc((button, _) => button.SetText());

    public void OnClickMenuButton(MainMenuButton icon)
    {
        if (icon.buttonEnable)
            onMenuSelect.Raise(icon.menuType);
    }

    public void CheckMenuButtonEnable() => MenuButtonsFunc((button, _) =>
    {
        button.Object.Active = MainMenuExec.HasWindow(button.menuType);
        button.CheckEnable();
    });

    /// <summary>Allows the player to press only some of the menu's buttons.</summary>
    public void SetMenuVisible(int pageIndex, int mask) => MenuMask.Apply(_menuButtonList, mask);

    public MainMenuButton? GetShortCutButton(int index) => index >= 0 ? _menuButtonList.ElementAtOrDefault(index) : null;

    public void SetAutoGuideFocus(Category category)
    {
        if (GetShortCutButton((int)category) is not { } target)
            return;
        var screen = UIManager.inst.mainUI?.gameObject;
        // The player may have folded the row, and an open category of the menu would cover it.
        if (!drawerControl.isOpen)
            drawerControl.OpenStart();
        screen?.GetBelow<MainMenuCategoryAbstract>()?.CloseCurrentCategory(immediate: true);
        UIGuideModalFinger.share.SetFocus(screen, target.button, null, UIUtil.DockType.Center);
    }

    public void DestroyTutorialGuideFocus() => UIGuideModalFinger.share.SetUnFocus();

    protected override void OnCreate()
    {
        MenuButtonsFunc((button, _) => button.onClick.Add(OnClickMenuButton));
        CheckMenuButtonEnable();
        drawerControl.onOpenStarted.Add(FitTweens);
        drawerControl.onCloseStarted.Add(FitTweens);
        SetInformMarkDisplay(false);
    }

    // Adapts the drawer's animation to its current width, which depends on the number of event icons.
    void FitTweens()
    {
        var width = _iconGridTrans.Width;
        _tweenLayout.To = width;
        _tweenPos.From = new(-width, 0, 0);
    }
}
