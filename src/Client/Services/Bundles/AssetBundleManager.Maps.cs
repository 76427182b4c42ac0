using System.Collections;

// Loads maps. The old map is unloaded before the next one is loaded, because both together would need too much memory.
public sealed partial class AssetBundleManager
{
    public MapScene? currentLoadSceneMap { get; private set; }

    /// <summary>Loads a map and calls back with an error or with the map.</summary>
    public static TaskHandle LoadMapBundle(Action<string?, MapScene?> callback, string path) => instance.StartTask(instance.LoadMap(callback, path));

    IEnumerator LoadMap(Action<string?, MapScene?> callback, string path)
    {
        currentLoadSceneMap = null;
        string? error = "Error";
        if (path.Length > 0)
            yield return LoadObject((e, map) => (error, currentLoadSceneMap) = (e, map as MapScene), path, LoadPriority.Interrupt, CacheLifeTime.Transient);
        callback(currentLoadSceneMap is null ? error ?? "Error" : null, currentLoadSceneMap);
    }
}
