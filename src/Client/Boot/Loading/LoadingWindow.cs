/// <summary>Covers the screen while the game loads: how far it is, and something to read meanwhile.</summary>
public sealed class LoadingWindow : UIPanel, ILoadingWindow
{
    const string UI_PATH = "GELM/Loading/LoadingWindow";

    // Pictures are described from a point this far above the lower edge.
    const float PictureBase = 400;
    const float AppearTime = 0.3f;

    static readonly Vector2 MAIN_PROGRESS_SHOP_POS = new(0, 392), MAIN_PROGRESS_TIPS_POS = new(0, 72), SUB_PROGRESS_TIPS_POS = new(0, 18);

    [Bound] Image backGroundImage = null!;
    [Bound] RawImage fullscreenImage = null!;
    [Bound] TipsViewer tipsViewer = null!;
    [Bound] MainProgressBar mainProgress = null!;
    [Bound] SubProgressBar subProgress = null!;
    [Bound] NetIndicator netIndicator = null!;
    [Bound] SceneObject appVersion = null!;
    Texture? randomBackgroundTexture;

    public static LoadingWindow Create()
    {
        var isOverCurtain = FadeView.instance.isFadeOut || FadeView.instance.isFadeWait;
        var window = UIUtil.CreatePanelUI<LoadingWindow>(UI_PATH, isOverCurtain ? CanvasManager.Layer.Fade : CanvasManager.Layer.SceneUI);
        if (isOverCurtain)
        {
            window.GroupState.Alpha = 0;
            AlphaTween.Begin(window.Object, 0, 1, AppearTime);
        }
        return window;
    }

    // Nobody goes back in windows that it hides: they belong to the field that is being left. The shop stays in view.
    public override bool OnBackKey() => backGroundImage.Object.Active || fullscreenImage.Object.Active;

    public void SetMainProgress(float value)
    {
        if (mainProgress.SetProgressValue(value))
            SetSubProgress(0);
    }

    public void SetSubProgress(float value) => subProgress.SetProgressValue(value);

    public void SetSubProgressView(bool flag) => subProgress.Object.Active = flag;
    public void SetNetIndicatorView(bool flag) => netIndicator.Object.Active = flag;
    public void SetAppVersionView(bool flag) => appVersion.Active = flag;

    public void LogoNoDisplay() => backGroundImage.Object.Active = false;

    /// <summary>Shows tips, and with the first of them: while a field loads the next frame may be long in coming.</summary>
    public void DisplayTips()
    {
        tipsViewer.Object.Active = true;
        if (!tipsViewer.InitSetting())
            return;
        Place(mainProgress, MAIN_PROGRESS_TIPS_POS);
        Place(subProgress, SUB_PROGRESS_TIPS_POS);
    }

    /// <summary>Leaves the picture to the shop, which lies behind.</summary>
    public void ChangeACShopLoadMode()
    {
        LogoNoDisplay();
        tipsViewer.Object.Active = false;
        Place(mainProgress, MAIN_PROGRESS_SHOP_POS);
    }

    public void SetProgressBarPos_GameLogoSceneLoadingBgDisp(float mainY, float subY)
    {
        Place(mainProgress, new(0, mainY + PictureBase));
        Place(subProgress, new(0, subY + PictureBase));
    }

    /// <summary>Shows one of the pictures that the region's settings name, if any is there.</summary>
    public void ChangeLogoToLoadingImage(LoadingImageData images)
    {
        if (images.GetRandomLoadingImage() is not { } image || image.LoadTexture() is not { } picture)
            return;
        randomBackgroundTexture?.Destroy();
        fullscreenImage.Texture = picture;
        randomBackgroundTexture = picture;
        fullscreenImage.Object.Active = true;
        LogoNoDisplay();
        SetProgressBarPos_GameLogoSceneLoadingBgDisp(image.main_progress_y, image.sub_progress_y);
    }

    protected override void OnCreate()
    {
        SetMainProgress(0);
        foreach (var part in (SceneObject[])[tipsViewer.Object, subProgress.Object, netIndicator.Object, appVersion, fullscreenImage.Object])
            part.Active = false;
        WWWUtil.ShowProgress = SetSubProgress;
    }

    protected override void OnStart() => appVersion.GetBelow<Text>()!.Value = Device.Version.Split('+')[0];

    protected override void OnDestroy()
    {
        randomBackgroundTexture?.Destroy();
        if (WWWUtil.ShowProgress.Target == this)
            WWWUtil.ShowProgress = _ => { };
    }

    static void Place(Component bar, Vector2 at) => bar.Object.Rect.AnchoredPosition = at;
}
