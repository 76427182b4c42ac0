using System.Collections;
using static AssetBundleManager;

/// <summary>Fetches the motions of characters and keeps them by their files: those that all share for ever, the others as long as there is room.</summary>
public sealed class MotionManager : SingletonBehaviour<MotionManager>
{
    // The latest first. A file without motions is on its way.
    readonly List<(string path, Animator? motions)> sysMotionCache = [], sceneMotionCache = [];

    static int motionGroupCacheMax => GlobalResources.instance.constData.motionGroupCashCount;

    public bool HasCache(string filePath) => sysMotionCache.Concat(sceneMotionCache).Any(entry => entry.path == filePath);

    /// <summary>Calls back with the motion, or with none.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, SysmotionElement element) =>
        StartTask(LoadMotion(dest, element.file_path, element.motion_name, sysMotionCache, LoadPriority.Interrupt));

    /// <summary>Calls back with the motion, or with none.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, MotionElement element, LoadPriority loadPriority) =>
        StartTask(LoadMotion(dest, element.filePath, element.animName, sceneMotionCache, loadPriority));

    public void Reset(bool isAll)
    {
        if (sceneMotionCache.Count > motionGroupCacheMax)
            sceneMotionCache.RemoveRange(motionGroupCacheMax, sceneMotionCache.Count - motionGroupCacheMax);
        if (isAll)
            sysMotionCache.Clear();
    }

    IEnumerator LoadMotion(Action<MotionClip?> dest, string assetPath, string animName, List<(string path, Animator? motions)> cache, LoadPriority loadPriority)
    {
        if (assetPath.Length == 0 || animName.Length == 0)
        {
            dest(null);
            yield break;
        }
        while (HasCache(assetPath) && Find() is null)
            yield return null;
        if (Find() is { } known)
        {
            dest(known[animName]?.Clip);
            yield break;
        }
        cache.Insert(0, (assetPath, null));
        Animator? loaded = null;
        try
        {
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => loaded = (asset as SceneObject)?.Get<Animator>(), assetPath, loadPriority);
        }
        finally
        {
            cache.RemoveAll(entry => entry.path == assetPath);
        }
        if (loaded is not null)
            cache.Insert(0, (assetPath, loaded));
        dest(loaded?[animName]?.Clip);

        Animator? Find() => sysMotionCache.Concat(sceneMotionCache).FirstOrDefault(entry => entry.path == assetPath && entry.motions is not null).motions;
    }
}
