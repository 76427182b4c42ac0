namespace Morvik.Context.PlayerPrefsService;

/// <summary>Settings of the game on this device, for all accounts.</summary>
public static class ApplicationConfig
{
    static readonly RecordStorageService.RecordBlock _recordBlock = PrefsBlocks.Get();

    public enum FirstLaunchState
    {
        Finish = -1,
        Default = 0,
        FinishLoading = 1,
        TitleDisp = 2,
        BeginCharMake = 3,
        ClickLogin = 4,
        BeginLogin = 5,
    }

    /// <summary>
    /// Key under which the progress of the first launch is stored. The old key is used until something has been stored under the new one.
    /// </summary>
    public static string isFirstLaunchKey =>
        _recordBlock.HasKey("LonginStatusReporter_State") ? "LonginStatusReporter_State" : "isFirstLaunch";

    public static FirstLaunchState firstLaunchState
    {
        get => _recordBlock.Get(isFirstLaunchKey, FirstLaunchState.Default);
        set
        {
            _recordBlock.Set(isFirstLaunchKey, value);
            _recordBlock.Save();
        }
    }

    public static bool isFirstLaunch => firstLaunchState != FirstLaunchState.Finish;

    public static bool isInherited
    {
        get => _recordBlock.Get("isInherited", false) || firstLaunchState != FirstLaunchState.Default;
        set => _recordBlock.Set("isInherited", value);
    }

    public static bool isFirstDataDl
    {
        get => _recordBlock.Get("isFirstDataDl", false);
        set => _recordBlock.Set("isFirstDataDl", value);
    }

    public static float chatLogSize
    {
        get => _recordBlock.Get("chatLogSizeKey", 206f);
        set => _recordBlock.Set("chatLogSizeKey", value);
    }

    public static float progressWindowSize
    {
        get => _recordBlock.Get("`ProgressWindowSize", 0f);
        set => _recordBlock.Set("`ProgressWindowSize", value);
    }

    public static Version plannerVersion
    {
        get => GetVersion("plannerVersion");
        set => _recordBlock.Set("plannerVersion", value.ToString());
    }

    public static bool hasPlannerVersion => _recordBlock.HasKey("plannerVersion");

    public static int selectWorldServerGroupNo
    {
        get => _recordBlock.Get("selectWorldServerGroupNo", 0);
        set => _recordBlock.Set("selectWorldServerGroupNo", value);
    }

    public static bool hasSelectWorldServerGroupNo => _recordBlock.HasKey("selectWorldServerGroupNo");

    public static bool isAccountHoldingShow
    {
        get => _recordBlock.Get("IsAccountHoldingShow", false);
        set => _recordBlock.Set("IsAccountHoldingShow", value);
    }

    public static Version lastCacheAbortVersion
    {
        get => GetVersion("LastAssetBundleCacheVersion");
        set => _recordBlock.Set("LastAssetBundleCacheVersion", value.ToString());
    }

    public static Version lastWebShopCacheAbortVersion
    {
        get => GetVersion("LastWebShopCacheVersion");
        set => _recordBlock.Set("LastWebShopCacheVersion", value.ToString());
    }

    /// <summary>
    /// Whether no character has ever been created on this device. The setter has the opposite meaning: true stores that a character has
    /// been created.
    /// </summary>
    public static bool isFirstCharaCreate
    {
        get => _recordBlock.Get("CHARA_CREATE", 0) == 0;
        set => _recordBlock.Set("CHARA_CREATE", value ? 1 : 0);
    }

    /// <summary>Size of the window before it was switched to full screen. It is restored when the player leaves full screen.</summary>
    public static Vector2 lastScreenResolution
    {
        get => _recordBlock.Get("LastScreenResolution", new Vector2(Screen.Main.Width, Screen.Main.Height));
        set
        {
            _recordBlock.Set("LastScreenResolution", value);
            _recordBlock.Save();
        }
    }

    public static LanguageType selectUILanguageType
    {
        get => GetLanguage("SelectUILanguageType", CommonUtilBase.GetUITerminalLocale);
        set => _recordBlock.Set("SelectUILanguageType", value);
    }

    public static LanguageType chatLanguageType
    {
        get => GetLanguage("ChatLanguageType", () => selectUILanguageType);
        set => _recordBlock.Set("ChatLanguageType", value);
    }

    /// <summary>ID of the account that was used when the game was last started.</summary>
    public static string lastAuthZovId
    {
        get => _recordBlock.Get("LastAuthZovIdKey", "");
        set => _recordBlock.Set("LastAuthZovIdKey", value);
    }

    /// <summary>Whether this device has lost the secret key for the account that was last used.</summary>
    public static bool hasLostAccountKey
    {
        get => _recordBlock.Get("HasLostAccountKey", false);
        set => _recordBlock.Set("HasLostAccountKey", value);
    }

    public static DateTime pickupDisplayDate
    {
        get => DateTime.FromBinary(_recordBlock.Get("PickupDisplayDate", 0L));
        set => _recordBlock.Set("PickupDisplayDate", value.ToBinary());
    }

    public static bool enablePagedMessageAutoStep
    {
        get => _recordBlock.Get("EnablePagedMessageAutoStep", true);
        set
        {
            _recordBlock.Set("EnablePagedMessageAutoStep", value);
            _recordBlock.Save();
        }
    }

    static Version GetVersion(string key) =>
        Version.TryParse(_recordBlock.Get(key, ""), out var version) ? version : new(0, 0, 0);

    // Returns the stored language. If there is none, the initial language is stored, so that the game keeps it even if the device's
    // language changes.
    static LanguageType GetLanguage(string key, Func<LanguageType> first)
    {
        if (!_recordBlock.HasKey(key))
            _recordBlock.Set(key, first());
        return _recordBlock.Get(key, LanguageType.English);
    }
}
