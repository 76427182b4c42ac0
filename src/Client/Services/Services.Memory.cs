using System.Collections;

// When memory is given back. The runtime collects beside the game, so a whole collection waits for a shortage.
public partial class Services
{
    static readonly Stopwatch resourceUnloadSw = Stopwatch.StartNew();
    static int assetBundleAccessCount;
    static IWait? unloadUnusedAssetsOperation;

    /// <summary>Gives back what a platform holds beside the memory that the runtime looks after. Desktops hold nothing of that kind.</summary>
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

    /// <summary>
    /// Starts to release what is not in use. Unforced it waits for a good reason and for auto-play, in which a short pause does not matter.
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
