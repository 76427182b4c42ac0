using System.Collections;

// Decides when to release memory. The runtime collects garbage in the background, so a full collection is forced only when memory is low.
public partial class Services
{
    static readonly Stopwatch resourceUnloadSw = Stopwatch.StartNew();
    static int assetBundleAccessCount;
    static IWait? unloadUnusedAssetsOperation;

    /// <summary>Callback that releases memory that the runtime does not manage. Desktops have no such memory.</summary>
    public static Func<IWait?> UnloadUnusedAssets = () => null;

    /// <summary>Whether an asset is currently being read from a bundle.</summary>
    public static Func<bool> IsLoadingMainAsset = () => false;

    public static IEnumerator InitializeSystem()
    {
        Device.Main.LowMemory -= LowMemoryWarning;
        Device.Main.LowMemory += LowMemoryWarning;
        yield break;
    }

    public static void InclementAssetBundleAccessCount() => assetBundleAccessCount++;

    /// <summary>
    /// Starts to release unused memory. Unless it is forced, this happens only during auto-play, when a short pause does not matter, and
    /// only after a certain time or number of loads.
    /// </summary>
    public static bool UnloadResources(bool isForce)
    {
        if (unloadUnusedAssetsOperation is { IsDone: false } || !isForce && !PlayerController.isAutoPlaying || IsLoadingMainAsset())
            return false;
        var constants = GlobalResources.instance.constData;
        if (!isForce
            && resourceUnloadSw.ElapsedMilliseconds < constants.resourcesReleaseInterval
            && assetBundleAccessCount < constants.resourcesReleaseThresholdCount)
            return false;
        resourceUnloadSw.Restart();
        unloadUnusedAssetsOperation = UnloadUnusedAssets();
        assetBundleAccessCount = 0;
        return true;
    }

    static void LowMemoryWarning()
    {
        GC.Collect();
        UnloadResources(true);
    }

    protected override void OnLateUpdate() => UnloadResources(false);
}
