// Bundles in memory, grouped by the time for which they are kept.
public sealed partial class AssetBundleManager
{
    readonly Dictionary<string, AssetBundle> transientBundleCache = [];
    readonly Dictionary<string, AssetBundle> sceneAssetBundleCache = [];
    readonly Dictionary<string, AssetBundle> residentAssetBundleCache = [];

    Dictionary<string, AssetBundle>[] Caches => [residentAssetBundleCache, sceneAssetBundleCache, transientBundleCache];

    public bool CheckExistInMemoryCache(string path) => FindMemoryCache(path) is not null;

    public AssetBundle? FindMemoryCache(string path) =>
        residentAssetBundleCache.GetValueOrDefault(path) ?? sceneAssetBundleCache.GetValueOrDefault(path) ?? transientBundleCache.GetValueOrDefault(path);

    public void AddMemoryCache(string path, AssetBundle bundle, CacheLifeTime cacheLifeTime)
    {
        if (cacheLifeTime != CacheLifeTime.UnManaged)
            Caches[(int)CacheLifeTime.Resident - (int)cacheLifeTime][path] = bundle;
    }

    /// <summary>Unloads a bundle and, if the flag is set, also destroys the model that was built from it.</summary>
    public void RemoveMemoryCache(string path, bool unloadAllLoadedObjects)
    {
        foreach (var cache in Caches)
        {
            if (cache.Remove(path, out var bundle))
                bundle.Unload();
        }
        if (unloadAllLoadedObjects && models.Remove(path, out var model))
            model.Destroy();
    }

    public void UnloadTransientBundleCache() => Unload(transientBundleCache);

    public void UnloadSceneBundleCache() => Unload(sceneAssetBundleCache);

    public void UnloadResidentBundleCache() => Unload(residentAssetBundleCache);

    /// <summary>Unloads the bundles that were needed only for the previous map.</summary>
    public void ResetCache()
    {
        UnloadTransientBundleCache();
        UnloadSceneBundleCache();
    }

    // Unloads all bundles of a cache except those from which an asset is currently being read.
    static void Unload(Dictionary<string, AssetBundle> cache)
    {
        if (cache.Count == 0)
            return;
        foreach (var (path, bundle) in cache.ToArray())
        {
            if (bundle.CheckAccessingMainAsset())
                continue;
            bundle.Unload();
            cache.Remove(path);
            Services.InclementAssetBundleAccessCount();
        }
    }
}
