using System.Collections;

// When memory is given back. The runtime collects beside the game, so a whole collection waits for a shortage.
public sealed partial class Services
{
    static readonly Stopwatch resourceUnloadSw = Stopwatch.StartNew();
    static int assetBundleAccessCount;
    static IWait? unloadUnusedAssetsOperation;

    /// <summary>Drops what was loaded from bundles and is no longer shown; the downloads put theirs in here.</summary>
    public static Func<IWait?> UnloadUnusedAssets = () => null;

    /// <summary>Whether something is being taken out of a bundle right now.</summary>
    public static Func<bool> IsLoadingMainAsset = () => false;

    public static IEnumerator InitializeSystem()
    {
        Device.Main.LowMemory -= LowMemoryWarning;
        Device.Main.LowMemory += LowMemoryWarning;
        yield break;
    }

    public static void InclementAssetBundleAccessCount() => assetBundleAccessCount++;

    /// <summary>Starts to release what nobody uses. Unforced it waits for a good reason and for auto-play, in which a short pause disturbs nobody.</summary>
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
