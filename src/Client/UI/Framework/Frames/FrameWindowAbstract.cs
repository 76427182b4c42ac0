/// <summary>What is seen of a window around its pages. Its parts are found by their names.</summary>
public abstract class FrameWindowAbstract : UIPanel
{
    /// <summary>For this long a page may still fill itself after the pad has begun on it.</summary>
    const double Filling = 3;

    /// <summary>What the frame takes at the sides of a page, and above and below it.</summary>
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

    /// <summary>Whether it fills the screen, neither hidden nor on its way.</summary>
    public bool isWhole => !_isSmall && Object.ActiveInHierarchy && Engine.GroupState.AlphaOf(backgroundImage.Object) == 1;

    LayoutRect window => backgroundImage.Object.Parent!.Rect;

    /// <summary>Becomes as large as the page asks for. With tabs it only grows, or they would slip away from under the mouse.</summary>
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

    /// <summary>A pad begins where there is something to do.</summary>
    public override void SelectFirstObject()
    {
        _begin = null;
        _isFilledAt = Clock.Now + Filling;
        Begin();
    }

    public override void SelectCancelObject() => backButton.Select();

    /// <summary>The first window of a stack is closed, at the right end of its header.</summary>
    public virtual void ChangeCloseButton() => ShowBackButton(isClose: true);

    /// <summary>From the others the player goes back, on the left.</summary>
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
        // A player who has moved on is not called back. A control that went with its page does not count as moving.
        if (Clock.Now > _isFilledAt || _begin.Exists() && EventSystem.Current?.Selected != _begin.Object)
            _begin = null;
        else
            Begin();
    }

    // The first row of a list comes before whatever sorts and filters it.
    void Begin()
    {
        var controls = viewArea.Object.GetAllBelow<Selectable>(withInactive: false)
            .FindAll(control => control is not ScrollBar && control.IsInteractable && control.Navigation.Mode != NavigationMode.None);
        var wanted = viewArea.Object.GetAllBelow<FrameContentViewAbstract>(withInactive: false)
            .Select(page => page.firstControl)
            .FirstOrDefault(control => control is not null);
        var first = wanted is not null && (controls.Contains(wanted) || wanted == backButton)
            ? wanted
            : controls.Find(control => control.Object.GetAbove<ScrollView>() is not null) ?? controls.FirstOrDefault()
            // A page that is only read leads on to the others; the window is closed with a key of its own.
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
        // Where one window is closed, another must not open help.
        GelmUtil.FindReference(this, "#Corner")?.Active = !isClose;
    }

    T Part<T>(string name) where T : Component, new() =>
        GelmUtil.FindReference<T>(this, name, isAutoAdd: true) ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");

    LayoutRect Area(string name) =>
        GelmUtil.FindReference(this, name)?.Rect ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");
}
