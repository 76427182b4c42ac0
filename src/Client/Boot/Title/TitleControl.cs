/*
 * Create attaches the control to a new object and hands it Exec, the opening sequence of the title
 * screen. Exec loads the landscape, builds the window, fades in and only then talks to the server,
 * so the title is visible while the player waits. Last it shows the news page if the news has
 * changed. The fields window, mapObj and latestInformationDate carry results from one step to
 * later ones.
 */
using System.Collections;
using Morvik.Context.PlayerPrefsService;

/// <summary>Controls the title screen and everything that players can do before they choose a character.</summary>
public sealed partial class TitleControl : TaskControl
{
    /// <summary>
    /// Path of the landscape behind the title screen. Builds for players contain only the part of it that the camera can see.
    /// </summary>
    public const string MapPath = "TBG3/map_tbg3_prefab";
    const string MapName = "map_tbg3_prefab";
    const string LatestInfoDatePlayerPrefsKeyName = "LatestInformationDate";

    TitleWindow? window;
    SceneObject? mapObj;
    /// <summary>
    /// Set by Exec from the server's answer and read by DispLatestInformation; null means that no
    /// date is known.
    /// </summary>
    string? latestInformationDate;

    public static TitleControl Create()
    {
        var control = new SceneObject(nameof(TitleControl)).Add<TitleControl>();
        control.Prepare(control.Exec);
        return control;
    }

    /// <summary>Loads the landscape behind the title screen into memory.</summary>
    public static TaskHandle FetchBackground() => AssetBundleManager.instance.LoadAssetBundleObject((_, _) => { }, MapPath,
        AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);

    IEnumerator Exec()
    {
        UIManager.MainUIVisible = false;
        PlayerController.inst.Transform.Position = NetManager.ParkingPlace;
        SoundManager.instance.PlayTitleBgm();
        ScreenResolution.SetResolution(SceneManager.inst.graphicConfig.screenSize);
        // Must finish before CreateWindow, which shows a picture instead if mapObj is missing.
        yield return LoadBackground();
        CreateWindow();
        Log.Info("start", $"title: {Clock.Real:0.000} s");
        FadeView.instance.SetColor(Color.Black);
        FadeView.instance.FadeIn(1);

        CommonUtilBase.CreateConnectDialog();
        ConnectingDialogControl.inst.letsPress = true;
        // The requests up to EndAuth run within this authentication, so new ones that need it
        // belong between the two calls.
        yield return NetManager.inst.StartAuth();
        NetManager.inst.last_connect_port = 0;
        yield return NetManager.inst.ExchangePacket<FacebookGainCheckResponse>(reply => NetManager.inst.isFacebookGain = reply.facebook, new FacebookGainCheckRequest());
        yield return InitGameSystem.ServerVersionCheck();
        NetManager.inst.EndAuth();
        yield return CommonUtil.GetLatestInformationDateTask(date => latestInformationDate = date);
        // The connecting dialog is removed before the news page opens, so that it does not remain
        // up while the player reads.
        CommonUtilBase.DeleteConnectDialog();
        yield return DispLatestInformation();
        yield return NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.TitleDisp);
    }

    IEnumerator LoadBackground()
    {
        MapScene? map = null;
        // The cast gives null if loading fails or the asset is of another type. Then there is
        // neither landscape nor sky, and the title goes on without them.
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, thing) => map = thing as MapScene, MapPath, AssetBundleManager.LoadPriority.Interrupt);
        if (map is null)
            yield break;
        mapObj = map.Create();
        mapObj.Name = MapName;
        map.ApplyLight();
        new SceneObject(nameof(TitleSky)).Add<TitleSky>();
    }

    IEnumerator DispLatestInformation()
    {
        // Opens the news only if a date is known and differs from the stored one, or none is
        // stored yet. Stored "A" and received "A" shows nothing; received "B" shows the page. The
        // comparison is for equality, so an earlier date counts as news too.
        if (latestInformationDate is null
            || Preferences.Has(LatestInfoDatePlayerPrefsKeyName)
                && Preferences.GetText(LatestInfoDatePlayerPrefsKeyName) == latestInformationDate)
            yield break;
        yield return WebViewTask("/shop_information/");
        // Stored only after the page task has ended, so if that is cut short, the news appears
        // again next time.
        Preferences.Set(LatestInfoDatePlayerPrefsKeyName, latestInformationDate);
    }

    static IEnumerator WebViewTask(string url)
    {
        yield return CommonUtil.LoginWebShop(url);
    }
}
