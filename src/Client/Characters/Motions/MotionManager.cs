using System.Collections;
using static AssetBundleManager;

/// <summary>
/// Loads the animations of characters and caches them by file. Shared ones stay in memory permanently, others as long as there is space.
/// </summary>
public sealed class MotionManager : SingletonBehaviour<MotionManager>
{
    public enum MotionCategory { SystemMotion, NormalMotion }

    // Newest entries first. An entry without animations is still being loaded.
    readonly List<(string path, Animator? motions)>[] caches = [[], []];

    static int motionGroupCacheMax => GlobalResources.instance.constData.motionGroupCashCount;

    public bool HasCache(string filePath) => SearchCache(filePath, out _);

    /// <summary>Whether a file is in the cache. Its animations may still be loading.</summary>
    public bool SearchCache(string filePath, out Animator? motions)
    {
        foreach (var cache in caches)
        {
            if (cache.FindIndex(entry => entry.path == filePath) is >= 0 and var at)
            {
                motions = cache[at].motions;
                return true;
            }
        }
        motions = null;
        return false;
    }

    /// <summary>Loads an animation that all characters have. The callback receives it, or null if it cannot be loaded.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, SysmotionElement element) =>
        StartTask(LoadMotion(dest, element.file_path, element.motion_name, MotionCategory.SystemMotion, LoadPriority.Interrupt));

    /// <summary>Loads the animation of a skill or gesture. The callback receives it, or null if it cannot be loaded.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, MotionElement element, LoadPriority loadPriority) =>
        StartTask(LoadMotion(dest, element.filePath, element.animName, MotionCategory.NormalMotion, loadPriority));

    public IEnumerator LoadMotion(Action<MotionClip?> dest, string assetPath, string animName, MotionCategory cacheCategory, LoadPriority loadPriority)
    {
        if (assetPath.Length == 0 || animName.Length == 0)
        {
            dest(null);
            yield break;
        }
        Animator? motions;
        while (SearchCache(assetPath, out motions) && motions is null)
            yield return null;
        if (motions is null)
        {
            AddCache(assetPath, null, cacheCategory);
            try
            {
                yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => motions = (asset as SceneObject)?.Get<Animator>(), assetPath, loadPriority);
            }
            finally
            {
                caches[(int)cacheCategory].RemoveAll(entry => entry.path == assetPath);
            }
            if (motions is not null)
                AddCache(assetPath, motions, cacheCategory);
        }
        dest(motions?[animName]?.Clip);
    }

    public void Reset(bool isAll)
    {
        var ofScene = caches[(int)MotionCategory.NormalMotion];
        if (ofScene.Count > motionGroupCacheMax)
            ofScene.RemoveRange(motionGroupCacheMax, ofScene.Count - motionGroupCacheMax);
        if (isAll)
            caches[(int)MotionCategory.SystemMotion].Clear();
    }

    void AddCache(string filePath, Animator? motions, MotionCategory category) => caches[(int)category].Insert(0, (filePath, motions));
}
