/// <summary>Covers the screen while the game loads, and shows the progress and tips to read.</summary>
public sealed class LoadingWindow : UIPanel, ILoadingWindow
{
    const string UI_PATH = "GELM/Loading/LoadingWindow";

    // Height above the lower edge of the screen, in canvas units. The positions of the progress bars on loading pictures are relative to
    // it.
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

    // The back key does nothing while a picture covers the screen, because the windows below belong to the map that the player is leaving.
    // While the shop is visible behind this window, the back key works.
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

    /// <summary>Shows tips. The first tip is filled in at once, because the next frame may take long while a map is loading.</summary>
    public void DisplayTips()
    {
        tipsViewer.Object.Active = true;
        if (!tipsViewer.InitSetting())
            return;
        Place(mainProgress, MAIN_PROGRESS_TIPS_POS);
        Place(subProgress, SUB_PROGRESS_TIPS_POS);
    }

    /// <summary>Removes logo and tips, so that the shop behind this window is visible while it loads.</summary>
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

    /// <summary>Shows a random loading picture from the region's settings, if one has been downloaded.</summary>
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
