/// <summary>
/// Loads all models, animations, sounds, maps and pictures that are not installed with the program, and keeps them in memory while they are
/// needed.
/// </summary>
public sealed partial class AssetBundleManager : SingletonBehaviour<AssetBundleManager>
{
    public const string FileExtension = ".kiln3d";
    public const string LowQuality = GameConstants.LOW_QUALITY_SUFFIX;

    /// <summary>Priorities for loading; higher values are loaded first.</summary>
    public enum LoadPriority { Normal = 1, Height, Interrupt }

    /// <summary>
    /// How long a bundle stays in memory: until its owner unloads it, until its asset has been read, until the player changes maps, or
    /// until the game ends.
    /// </summary>
    public enum CacheLifeTime { UnManaged, Transient, Scene, Resident }

    /// <summary>Whether the list of bundles is loaded, so that bundles can be requested.</summary>
    public static bool isInitialized { get; private set; }

    /// <summary>Address of the server's folder with the bundles; empty if there is no server.</summary>
    public string baseUrl { get; private set; } = "";

    /// <summary>Whether the game is about to close. Nothing more is loaded then.</summary>
    public bool isEmergencyStop { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        isInitialized = false;
        // Parent of all built models. It is inactive, so that only copies of the models become active.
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
