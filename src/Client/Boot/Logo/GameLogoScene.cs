using System.Collections;

/// <summary>Shows the logo while the game starts in the background, and opens the title screen afterwards.</summary>
public sealed class GameLogoScene : Component
{
    const string TITLE_BGM_ASSET_PATH = "bgm/001_BGM_TITLE";
    const string SCENE_TITLE = "SceneTitle";
    const float fadeTime = 1.5f;
    const double ImageTimeout = 30;
    const int ImageTries = 6;

    GameLogoPanel gameLogoPanel = null!;
    InitGameSystem startUp = null!;
    Texture? imageTex;

    /// <summary>The logo scene; null after it has ended.</summary>
    public static GameLogoScene? Instance { get => field.Exists() ? field : null; private set; }

    public LoadingWindow LoadingWindow { get; private set; } = null!;

    public static void Define() => Scenes.Define("SceneGameLogo", () =>
    {
        new SceneObject(nameof(AtlasResourcesLoader)).Add<AtlasResourcesLoader>();
        var logo = new SceneObject(nameof(GameLogoScene));
        logo.Add<AudioListener>();
        logo.Add<GameLogoScene>();
    });

    /// <summary>Replaces the logo by a random picture from the region's settings.</summary>
    public IEnumerator LoadingImageLoadTask()
    {
        if (MorvikSetting.Instance.GetDataOnPlatform()?.GameLogoSceneBackImageList is not { Length: > 0 } images)
            yield break;
        var image = images[GameRandom.Range(0, images.Length)];
        if (string.IsNullOrEmpty(image.ImgUrl))
            yield break;
        Texture? loaded = null;
        yield return WWWUtil.LoadWWW((string? _, Texture? texture) => loaded = texture, image.ImgUrl, null, null, ImageTimeout, ImageTries);
        if (!this.Exists() || loaded is null)
            yield break;
        imageTex = loaded;
        gameLogoPanel.DeleteLogo();
        gameLogoPanel.SetBackground(loaded);
        LoadingWindow.SetProgressBarPos_GameLogoSceneLoadingBgDisp(image.mainProgressY, image.subProgressY);
    }

    protected override void OnCreate()
    {
        Instance = this;
        gameLogoPanel = GameLogoPanel.Create();
        LoadingWindow = LoadingWindow.Create();
        LoadingWindow.LogoNoDisplay();
        startUp = new SceneObject(nameof(InitGameSystem)).Add<InitGameSystem>();
        // The curtain starts to open before the first picture is complete. It is still nearly black then, so the player sees nothing
        // unfinished.
        FadeView.instance.SetColor(Color.Black);
        FadeView.instance.FadeIn(fadeTime + 0.5f);
        // Hides messages until the curtain is open, because they would appear in front of it.
        ShowMessages(false);
    }

    protected override void OnStart() => StartTask(Show());

    protected override void OnDestroy()
    {
        imageTex?.Destroy();
        if (LoadingWindow.Exists())
            LoadingWindow.Object.Destroy();
    }

    IEnumerator Show()
    {
        yield return new Until(() => FadeView.instance.isIdle);
        // Waits one frame before messages appear. A key that is released in this frame was pressed before anything was visible, and must
        // not close a message.
        yield return null;
        ShowMessages(true);
        startUp.AllowShowDialog = true;
        StartTask(PlayMusic());

        yield return new Until(() => startUp.IsDoneInit);
        if (LoadingWindow.Exists())
            LoadingWindow.Object.SiblingIndex = 0;
        gameLogoPanel.AwaitTitle();
        yield return FadeView.instance.FadeOutTask(fadeTime);
        Scenes.Load(SCENE_TITLE);
    }

    static void ShowMessages(bool isShown)
    {
        var state = CanvasManager.instance.GetLayer(CanvasManager.Layer.Alert).GroupState;
        state.Alpha = isShown ? 1 : 0;
        state.BlocksInput = isShown;
        state.Interactable = isShown;
    }

    IEnumerator PlayMusic()
    {
        yield return new Until(() => AssetBundleManager.isInitialized && SoundManager.instance.Exists());
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, music) => SoundManager.instance.PlayBgm(music as AudioClip, checkSameClip: false),
            TITLE_BGM_ASSET_PATH, AssetBundleManager.LoadPriority.Interrupt);
        // Removes the audio listener of this scene, because the game system has another one.
        Get<AudioListener>()?.Remove();
    }
}
