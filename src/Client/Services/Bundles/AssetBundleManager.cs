/// <summary>Fetches all models, motions, sounds, maps and pictures that do not come with the program, and keeps them while they are needed.</summary>
public sealed partial class AssetBundleManager : SingletonBehaviour<AssetBundleManager>
{
    public const string FileExtension = ".kiln3d";
    public const string LowQuality = GameConstants.LOW_QUALITY_SUFFIX;

    /// <summary>Priorities for loading; higher ones come first.</summary>
    public enum LoadPriority { Normal = 1, Height, Interrupt }

    /// <summary>
    /// Times for which a bundle stays in memory: until its owner unloads it, until it was read, until the field changes, or until the game
    /// ends.
    /// </summary>
    public enum CacheLifeTime { UnManaged, Transient, Scene, Resident }

    /// <summary>Whether the list of bundles is loaded, so that bundles can be requested.</summary>
    public static bool isInitialized { get; private set; }

    /// <summary>Address of the server's folder with the bundles; empty if there is no server.</summary>
    public string baseUrl { get; private set; } = "";

    /// <summary>Whether the game is about to end, so that nothing more is loaded.</summary>
    public bool isEmergencyStop { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        isInitialized = false;
        // Objects below this one stay inactive; only their copies are used.
        shelf = new SceneObject("Assets", Object, isActive: false);
        Services.BeforeQuit = () => hasInstance ? instance.StopForApplicaionQuit() : null;
        Services.IsLoadingMainAsset = () => AssetBundleExtension.AccessingAnyMainAsset;
        CommonUtil.CleanCache = () =>
        {
            instance.ResetCache();
            instance.UnloadResidentBundleCache();
            BundleCache.Clear();
        };
    }

    protected override void OnLateUpdate() => UnloadTransientBundleCache();
}
