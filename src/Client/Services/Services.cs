using System.Collections;

/// <summary>
/// Access to all external services, such as HTTP and push messages. The services are created on first use and exist until the game ends.
/// </summary>
public sealed partial class Services : SingletonBehaviour<Services>
{
    /// <summary>Callback for work that must be finished before the game closes, such as stopping downloads.</summary>
    public static Func<IEnumerator?> BeforeQuit = () => null;

    /// <summary>Raised when the size of the rendered image has changed.</summary>
    public static event Action? onResizedWindow;

    HttpService _httpService = null!;
    HttpTextureService _httpTextureService = null!;
    MentenansSettingService _mentenansSettingService = null!;
    AppsFlyerService _appsFlyerService = null!;
    auth.SMSAuth _zovSmsAuthService = null!;
    ShopWebApiService _shopWebApiService = null!;
    com.dravono.auth.DravonoAuth _zovAuthService = null!;
    GPGSManager _gpgsManager = null!;
    (int, int) lastWindowSize = (Screen.Main.Width, Screen.Main.Height);

    public static HttpService httpService => instance._httpService;
    public static HttpTextureService httpTextureService => instance._httpTextureService;
    public static MentenansSettingService mentenansSettingService => instance._mentenansSettingService;
    public static AppsFlyerService appsFlyerService => instance._appsFlyerService;
    public static auth.SMSAuth zovSmsAuthService => instance._zovSmsAuthService;
    public static ShopWebApiService shopWebApiService => instance._shopWebApiService;
    public static com.dravono.auth.DravonoAuth zovAuthService => instance._zovAuthService;
    public static GPGSManager gpgsManager => instance._gpgsManager;

    /// <summary>Quits the game after finishing all necessary work.</summary>
    public static void ApplicationQuit(bool isForce)
    {
        instance.StartTask(Quit());

        static IEnumerator Quit()
        {
            yield return BeforeQuit();
            Log.Info("services", "The game ends itself.");
            GameLoop.Quit();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _httpService = CreateService<HttpService>();
        _httpTextureService = CreateService<HttpTextureService>();
        _mentenansSettingService = CreateService<MentenansSettingService>();
        _appsFlyerService = CreateService<AppsFlyerService>();
        _zovSmsAuthService = CreateService<auth.SMSAuth>();
        _shopWebApiService = CreateService<ShopWebApiService>();
        _zovAuthService = CreateService<com.dravono.auth.DravonoAuth>();
        _gpgsManager = CreateService<GPGSManager>();
    }

    protected override void OnUpdate()
    {
        var size = (Screen.Main.Width, Screen.Main.Height);
        if (size == lastWindowSize)
            return;
        lastWindowSize = size;
        onResizedWindow?.Invoke();
    }

    T CreateService<T>() where T : Component, new() => new SceneObject(typeof(T).Name, Object).Add<T>();
}
