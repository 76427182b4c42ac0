using System.Collections;

// Queue of bundles to load. Only a few bundles are loaded at the same time, and urgent ones come first. A bundle is never loaded twice at
// the same time.
public sealed partial class AssetBundleManager
{
    const int multiDownloadMax = 5;

    readonly List<ReserveInfo> downloadReserveList = [];
    readonly List<ReserveInfo> downloadProgressList = [];

    sealed class ReserveInfo(LoadPriority priority, string name)
    {
        public readonly LoadPriority priority = priority;
        public readonly string name = name;
    }

    /// <summary>
    /// Puts a bundle into the queue and loads it when its turn comes. The callback receives the error (empty on success) and the bundle.
    /// </summary>
    public IEnumerator LoadAssetBundle(Action<string, AssetBundle?> callback, string path, LoadPriority loadPriority, CacheLifeTime cacheLifeTime)
    {
        if (path.Length == 0)
        {
            callback("", null);
            yield break;
        }
        var name = path[(path.LastIndexOf('/') + 1)..];
        while (isEmergencyStop || FindMemoryCache(path) is null && IsQueued(name))
            yield return null;
        if (FindMemoryCache(path) is { } known)
        {
            callback("", known);
            yield break;
        }

        var entry = new ReserveInfo(loadPriority, name);
        downloadReserveList.Add(entry);
        try
        {
            while (isEmergencyStop || !IsNext(entry))
                yield return null;
            downloadReserveList.Remove(entry);
            downloadProgressList.Add(entry);
            var error = "";
            var bundle = (AssetBundle?)null;
            yield return LoadAssetBundle((e, loaded) => (error, bundle) = (e, loaded), path);
            if (bundle is not null)
                AddMemoryCache(path, bundle, cacheLifeTime);
            callback(error, bundle);
        }
        finally
        {
            downloadReserveList.Remove(entry);
            downloadProgressList.Remove(entry);
        }
    }

    /// <summary>Stops all running loads and starts no new ones, because the game is about to close.</summary>
    public IEnumerator StopForApplicaionQuit()
    {
        isEmergencyStop = true;
        foreach (var request in requests)
            request.Dispose();
        yield return new Until(() => downloadProgressList.Count == 0 && !AssetBundleExtension.AccessingAnyMainAsset);
    }

    bool IsQueued(string name) => downloadProgressList.Exists(entry => entry.name == name) || downloadReserveList.Exists(entry => entry.name == name);

    // Whether a bundle is the next to load. Higher priorities come first; bundles with the same priority are loaded in the order of their
    // requests.
    bool IsNext(ReserveInfo entry)
    {
        var free = multiDownloadMax - downloadProgressList.Count - downloadReserveList.Count(other => other.priority > entry.priority);
        return free > 0 && downloadReserveList.Find(other => other.priority == entry.priority) == entry;
    }
}
