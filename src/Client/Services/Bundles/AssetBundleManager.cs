/// <summary>Fetches all models, motions, sounds, maps and pictures that do not come with the program, and keeps them while they are needed.</summary>
public sealed partial class AssetBundleManager : SingletonBehaviour<AssetBundleManager>
{
    public const string FileExtension = ".kiln3d";
    public const string LowQuality = GameConstants.LOW_QUALITY_SUFFIX;

    /// <summary>The greater one is served first.</summary>
    public enum LoadPriority { Normal = 1, Height, Interrupt }

    /// <summary>How long a bundle stays in memory: as long as its owner wants, until it was read, until the field changes, for ever.</summary>
    public enum CacheLifeTime { UnManaged, Transient, Scene, Resident }

    /// <summary>Whether bundles can be asked for.</summary>
    public static bool isInitialized { get; private set; }

    /// <summary>The address that the paths of bundles follow; empty as long as there is no server.</summary>
    public string baseUrl { get; private set; } = "";

    /// <summary>Set when the game ends: nothing new is loaded any more.</summary>
    public bool isEmergencyStop { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        isInitialized = false;
        // Whatever stands below here sleeps; its copies are awake.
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
