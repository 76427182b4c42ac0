/// <summary>
/// The visible part of a window: background, title, buttons and tabs around its pages. The parts are found by their names.
/// </summary>
public abstract class FrameWindowAbstract : UIPanel
{
    /// <summary>
    /// Seconds after opening during which a page may still be filled with content. During this time, the control that is selected first may
    /// change.
    /// </summary>
    const double Filling = 3;

    /// <summary>Space in canvas units that the window needs in addition to its page: horizontally and vertically.</summary>
    static readonly Vector2 Border = new(40, 108);

    Vector2 _fullSize;
    Vector2? _pageSize;
    bool _isSmall;

    Selectable? _begin;
    double _isFilledAt;

    public virtual Image backgroundImage { get; set; } = null!;
    public virtual LayoutRect headerArea { get; set; } = null!;
    public virtual LayoutRect buttonArea { get; set; } = null!;
    public virtual Button backButton { get; set; } = null!;
    public virtual Image backButtonImage { get; set; } = null!;
    public virtual Image closeButtonImage { get; set; } = null!;
    public virtual Button helpButton { get; set; } = null!;
    public virtual Image helpButtonImage { get; set; } = null!;
    public virtual Button reloadButton { get; set; } = null!;
    public virtual Image reloadButtonImage { get; set; } = null!;
    public virtual LayoutRect titleArea { get; set; } = null!;
    public virtual Text titleText { get; set; } = null!;
    public virtual LayoutRect bodyArea { get; set; } = null!;
    public virtual LayoutRect categoryArea { get; set; } = null!;
    public virtual ScrollView? categoryScrollRect { get; set; }
    public virtual LayoutRect? categoryContentArea => categoryScrollRect?.Content;
    public virtual LayoutRect viewArea { get; set; } = null!;

    /// <summary>Whether the window fills the screen and is completely visible, neither hidden nor fading.</summary>
    public bool isWhole => !_isSmall && Object.ActiveInHierarchy && Engine.GroupState.AlphaOf(backgroundImage.Object) == 1;

    LayoutRect window => backgroundImage.Object.Parent!.Rect;

    /// <summary>
    /// Resizes the window to the size that its page asks for. A window with tabs can only become larger, because its tabs would otherwise
    /// move away from the mouse.
    /// </summary>
    public void FitTo(FrameContentViewAbstract? page)
    {
        var size = page?.pageSize ?? default;
        if (_pageSize is { } before && categoryArea.Object.Active)
            size = size == Vector2.Zero || before == Vector2.Zero ? Vector2.Zero : Vector2.Max(size, before);
        _pageSize = size;
        _isSmall = size != Vector2.Zero;
        window.AnchorMin = window.AnchorMin with { Y = _isSmall ? 0.5f : 0 };
        window.AnchorMax = window.AnchorMax with { Y = _isSmall ? 0.5f : 1 };
        window.SizeDelta = _isSmall ? size + Border : _fullSize;
        window.AnchoredPosition = Vector2.Zero;
    }

    public override bool OnBackKey()
    {
        backButton.OnClick.Raise();
        return true;
    }

    /// <summary>Selects the first useful control of the page, for players who use a pad.</summary>
    public override void SelectFirstObject()
    {
        _begin = null;
        _isFilledAt = Clock.Now + Filling;
        Begin();
    }

    public override void SelectCancelObject() => backButton.Select();

    /// <summary>Shows a close button at the right end of the header. The first window of a stack has this button.</summary>
    public virtual void ChangeCloseButton() => ShowBackButton(isClose: true);

    /// <summary>Shows a back button on the left. All windows above the first one of a stack have this button.</summary>
    public virtual void ChangeBackButton() => ShowBackButton(isClose: false);

    public virtual void EnableHelpButton(bool enable) => helpButton.Object.Active = enable;

    public virtual void EnableReloadButton(bool enable) => reloadButton.Object.Active = enable;

    protected override void OnCreate()
    {
        backgroundImage = Part<Image>("#Background");
        headerArea = Area("#HeaderArea");
        buttonArea = Area("#ButtonArea");
        backButton = Part<Button>("#BackBbutton");
        backButtonImage = Part<Image>("#BackBbuttonImage");
        closeButtonImage = Part<Image>("#CloseBbuttonImage");
        helpButton = Part<Button>("#HelpButton");
        helpButtonImage = Part<Image>("#HelpButtonImage");
        reloadButton = Part<Button>("#ReloadButton");
        reloadButtonImage = Part<Image>("#ReloadButtonImage");
        titleArea = Area("#TitleArea");
        titleText = Part<Text>("#TitleText");
        bodyArea = Area("#BodyArea");
        categoryArea = Area("#CategoryArea");
        categoryScrollRect = categoryArea.Object.Get<ScrollView>();
        viewArea = Area("#ViewArea");
        _fullSize = window.SizeDelta;
        ChangeCloseButton();
    }

    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    protected override void OnUpdate()
    {
        if (_begin is null)
            return;
        // Selects a control automatically only until the player has moved the selection. If the selected control has disappeared, alone or
        // with its page, this does not count as a move by the player.
        if (Clock.Now > _isFilledAt || _begin.Exists() && _begin.Object.ActiveInHierarchy && EventSystem.Current?.Selected != _begin.Object)
            _begin = null;
        else
            Begin();
    }

    // Selects the first control of the page. Rows of a list are preferred to the controls above the list, which sort and filter it.
    void Begin()
    {
        var controls = viewArea.Object.GetAllBelow<Selectable>(withInactive: false)
            .FindAll(control => control is not ScrollBar && control.IsInteractable && control.Navigation.Mode != NavigationMode.None);
        var wanted = viewArea.Object.GetAllBelow<FrameContentViewAbstract>(withInactive: false)
            .Select(page => page.firstControl)
            .FirstOrDefault(control => control is not null);
        var first = wanted is not null && (controls.Contains(wanted) || wanted == backButton)
            ? wanted
            : controls.Find(control => control is not FieldCover && control.Object.GetAbove<ScrollView>() is not null) ?? controls.FirstOrDefault()
            // Selects the first tab if the page has no controls. The close button is not needed, because there is a separate key for
            // closing the window.
            ?? categoryArea.Object.GetAllBelow<FrameCategoryViewAbstract>(withInactive: false).Find(tab => tab.enableSelect)?.button ?? backButton;
        if (first == _begin)
            return;
        _begin = first;
        first.Select();
    }

    void ShowBackButton(bool isClose)
    {
        if (!this.Exists())
            return;
        closeButtonImage.Object.Active = isClose;
        backButtonImage.Object.Active = !isClose;
        backButton.TargetGraphic = isClose ? closeButtonImage : backButtonImage;
        backButton.Object.SiblingIndex = isClose ? int.MaxValue : 0;
        // Moves the help button out of the corner, where other windows have their close button.
        GelmUtil.FindReference(this, "#Corner")?.Active = !isClose;
    }

    T Part<T>(string name) where T : Component, new() =>
        GelmUtil.FindReference<T>(this, name, isAutoAdd: true) ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");

    LayoutRect Area(string name) =>
        GelmUtil.FindReference(this, name)?.Rect ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");
}
