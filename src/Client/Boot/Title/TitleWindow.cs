using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The title screen, with a large start button and two drawers for everything else.</summary>
public sealed class TitleWindow : UIPanel
{
    const string Rights = "© Dravono";

    [Bound] SceneObject _subTitle = null!, _picture = null!;
    [Bound] Button _tapToStartButton = null!, _menuButton = null!, _faqButton = null!, _langChangeButton = null!;
    [Bound] Text _tapToStartText = null!, _menuButtonText = null!, _faqButtonText = null!, _langChangeButtonText = null!;
    [Bound] Text _versionText = null!;
    [Bound] Button _funcButtonPrefab = null!;
    [Bound] TitleBanner _bannerPrefab = null!;
    [Bound] DrawerControl _menuDrawerLeft = null!, _menuDrawerRight = null!;
    [Bound] SceneObject _contentLeftRoot = null!, _contentRightRoot = null!;

    public GameEvent onClickStart => _tapToStartButton.OnClick;
    public GameEvent onClickFAQ => _faqButton.OnClick;
    public GameEvent onClickLangChange => _langChangeButton.OnClick;

    /// <summary>Raised when the back key is pressed and no drawer is open.</summary>
    public GameEvent onClickBackKey { get; } = new();
    public GameEvent<MorvikSetting.LinkIconData> onClickBanner { get; } = new();

    // Players press the button again and again here because they want to begin.
    public override bool takesHammering => true;

    public void SetSubtitleEnable(bool enable) => _subTitle.Active = enable;

    /// <summary>Shows or hides a picture as the background. It replaces the landscape if that is missing.</summary>
    public void SetPictureEnable(bool enable) => _picture.Active = enable;

    public void SetVersion(string ver) => _versionText.Value = $"{ver}\n{Rights}";

    public void AddLeftButton(string title, Action action) => AddButton(_contentLeftRoot, title, action);

    public void AddRightButton(string title, Action action) => AddButton(_contentRightRoot, title, action);

    public void AddBanner(MorvikSetting.LinkIconData data)
    {
        var banner = _bannerPrefab.AddCopy();
        banner.onClick.Add(clicked =>
        {
            onClickBanner.Raise(clicked.data!);
            CloseDrawers();
        });
        banner.data = data;
        _tapToStartButton.Navigation.Right = banner.button;
    }

    /// <summary>Closes an open drawer; returns false if none was open.</summary>
    public bool CloseDrawer()
    {
        var open = Drawers.Where(drawer => drawer.isOpen).ToArray();
        foreach (var drawer in open)
            drawer.CloseStart();
        // Selects the start button again after a drawer has closed. Otherwise Enter would reopen the drawer.
        if (open.Length > 0)
            SelectFirstObject();
        return open.Length > 0;
    }

    public override bool OnBackKey()
    {
        if (!Drawers.Any(drawer => drawer.animationing) && !CloseDrawer())
            onClickBackKey.Raise();
        return true;
    }

    public override void SelectFirstObject() => _tapToStartButton.Select();

    public override void SelectCancelObject() => _menuButton.Select();

    DrawerControl[] Drawers => [_menuDrawerLeft, _menuDrawerRight];

    protected override void OnCreate()
    {
        _funcButtonPrefab.Object.Active = false;
        _bannerPrefab.Object.Active = false;
        _tapToStartText.Value = Compose(() => TutorialUtil.ForDevice(GetStringTable(TitleUI17)));
        _menuButtonText.Value = GetStringTable(TitleUI7);
        _faqButtonText.Value = GetStringTable(TitleUI2);
        _langChangeButtonText.Value = GetStringTable(LanguageChangeUI1);
        _langChangeButton.Object.Active = GameConstants.GetEnableUiLanguageTypes(GameSystemBase.DevelopFlag, languageType).Length > 1;
        // While a drawer is open, keys and pad cannot select the start button, so that the selection stays in the drawer.
        _menuDrawerRight.onOpenStarted.Add(() => _tapToStartButton.Navigation.Mode = NavigationMode.None);
        _menuDrawerRight.onCloseFinished.Add(() => _tapToStartButton.Navigation.Mode = NavigationMode.Explicit);
    }

    // Selects the start button again after a click with the mouse, because the title screen says that Enter starts the game. Otherwise the
    // clicked button would stay selected.
    protected override void OnUpdate()
    {
        if (CanvasManager.instance is { isButtonMode: false } canvases && canvases.focusedUIPanel == this && EventSystem.Current?.Selected is { } pressed
            && pressed != _tapToStartButton.Object && !Drawers.Any(drawer => drawer.isOpen))
            SelectFirstObject();
    }

    void AddButton(SceneObject root, string title, Action action)
    {
        var button = _funcButtonPrefab.AddCopy(root);
        button.Object.GetBelow<Text>()!.Value = title;
        button.OnClick.Add(action);
        button.OnClick.Add(CloseDrawers);
    }

    void CloseDrawers()
    {
        foreach (var drawer in Drawers)
            drawer.CloseImmediate();
    }
}
