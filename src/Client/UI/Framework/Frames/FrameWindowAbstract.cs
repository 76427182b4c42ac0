/// <summary>What is seen of a window around its pages. Its parts are found by their names.</summary>
public abstract class FrameWindowAbstract : UIPanel
{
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

    public override bool OnBackKey()
    {
        backButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => backButton.Select();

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
        ChangeCloseButton();
    }

    void ShowBackButton(bool isClose)
    {
        if (!this.Exists())
            return;
        closeButtonImage.Object.Active = isClose;
        backButtonImage.Object.Active = !isClose;
        backButton.TargetGraphic = isClose ? closeButtonImage : backButtonImage;
        backButton.Object.SiblingIndex = isClose ? int.MaxValue : 0;
    }

    T Part<T>(string name) where T : Component, new() =>
        GelmUtil.FindReference<T>(this, name, isAutoAdd: true) ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");

    LayoutRect Area(string name) =>
        GelmUtil.FindReference(this, name)?.Rect ?? throw GelmUtil.CreateException(Object, name, "a frame window needs this part");
}
