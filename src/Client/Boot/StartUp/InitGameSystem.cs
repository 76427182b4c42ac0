using System.Collections;

/// <summary>
/// Starts the game while the logo is visible, until the title screen can open. If a step fails, the player can try again or close the game.
/// </summary>
public sealed partial class InitGameSystem : Component
{
    public bool IsDoneInit { get; private set; }

    /// <summary>Whether messages can already be shown. This is possible once the logo is visible.</summary>
    public bool AllowShowDialog { get; set; }

    static LoadingWindow? Window => GameLogoScene.Instance?.LoadingWindow;

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        Log.Info("start", $"logo: {Clock.Real:0.000} s");
    }

    protected override void OnStart() => StartTask(Run());

    IEnumerator Run()
    {
        // Waits until the local server has started, because the following steps need it. Most of them run while the logo fades in.
        yield return new Until(() => ServiceHosts.LocalServer.Length > 0);
        var steps = StartTask(Steps());
        yield return steps;
        if (steps.Error is { } error)
            yield return CommonUtil.ShowErrorDialogAndQuit(StringTable.ErrorUI2, error.Message);
        // Loads the background of the title screen in advance; otherwise the screen would stay black until the title screen has loaded it.
        yield return TitleControl.FetchBackground();
        IsDoneInit = true;
    }

    IEnumerator Steps()
    {
        Window?.SetNetIndicatorView(true);
        Window?.SetAppVersionView(true);
        (string Name, int Count, Func<IEnumerator> Run)[] steps =
        [
            ("device", 1, PrepareDevice),
            ("settings", 1, LoadSettings),
            ("old downloads", 1, ClearOldDownloads),
            ("version", 2, () => VersionCheck(this)),
            ("account", 2, SignIn),
            ("services", 2, StartServices),
            ("web checks", 5, CheckWeb),
            ("bundles", 1, LoadBundleList),
            ("texts and tables", 3, LoadMasterData),
            ("motions and icons", 3, LoadMotionsAndIcons),
            ("game system", 2, OpenGameSystem),
            ("title server", 3, ContactTitleServer),
            ("characters and terms", 1, LoadCharactersAndTerms),
        ];
        foreach (var (name, count, run) in steps)
        {
            var begin = Clock.Real;
            yield return run();
            Log.Info("start", $"{name}: {Clock.Real - begin:0.000} s");
            Count(count);
        }
        Window?.SetSubProgressView(false);
        Window?.SetNetIndicatorView(false);
        ScreenSettings.Apply(SceneManager.inst.graphicConfig, SceneManager.inst.etcConfig);
    }
}
