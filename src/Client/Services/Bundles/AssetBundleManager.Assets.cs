using System.Collections;

// Loads single assets by the paths of their bundles.
public sealed partial class AssetBundleManager
{
    readonly Dictionary<string, SceneObject> models = [];
    SceneObject shelf = null!;

    /// <summary>
    /// Loads an asset and calls back once, either with an error or with the asset. A model is returned as an inactive object that the
    /// caller copies; other assets are sprites, sounds, maps or atlases.
    /// </summary>
    public TaskHandle LoadAssetBundleObject(Action<string?, EngineObject?> callback, string assetPath,
        LoadPriority loadPriority = LoadPriority.Normal, CacheLifeTime cacheLifeTime = CacheLifeTime.Transient) =>
        StartTask(LoadObject(callback, assetPath, loadPriority, cacheLifeTime));

    /// <summary>Asset at a path, if its bundle is in memory; otherwise null.</summary>
    public EngineObject? LoadAssetBundleObjectFromCache(string assetPath)
    {
        var path = Existing(assetPath);
        return models.GetValueOrDefault(path) ?? Ready(path, FindMemoryCache(path)?.GetMainAsset(path));
    }

    /// <summary>Loads a whole bundle. The caller has to unload it.</summary>
    public TaskHandle LoadUnmanagedAssetBundleStart(Action<string, AssetBundleHandler?> callback, string path) =>
        StartTask(LoadAssetBundle(
            (error, bundle) => callback(error, bundle is null ? null : new(bundle, path)),
            Existing(path), LoadPriority.Interrupt, CacheLifeTime.UnManaged));

    IEnumerator LoadObject(Action<string?, EngineObject?> callback, string assetPath, LoadPriority loadPriority, CacheLifeTime cacheLifeTime)
    {
        if (assetPath.Length == 0)
        {
            callback("Error", null);
            yield break;
        }
        var path = Existing(assetPath);
        if (models.TryGetValue(path, out var model))
        {
            callback(null, model);
            yield break;
        }
        if (baseUrl.Length == 0)
        {
            var loose = Ready(path, ReadLoose(path));
            callback(loose is null ? "WWWError" : null, loose);
            yield break;
        }
        var error = "";
        var bundle = (AssetBundle?)null;
        yield return LoadAssetBundle((e, loaded) => (error, bundle) = (e, loaded), path, loadPriority, cacheLifeTime);
        if (bundle is null)
        {
            callback(error, null);
            yield break;
        }
        EngineObject? asset = null;
        yield return bundle.GetMainAssetAsync(path, read => asset = read);
        callback(null, Ready(path, asset));
    }

    /// <summary>Path under which an asset exists. If the low-quality version is missing, this is the path of the normal version.</summary>
    public string Existing(string path) =>
        path.EndsWith(LowQuality, StringComparison.Ordinal) && !Exists(path) && Exists(path[..^LowQuality.Length]) ? path[..^LowQuality.Length] : path;

    /// <summary>Whether there is an asset at this path.</summary>
    public bool Exists(string path) => baseUrl.Length > 0 ? ContainsKeyVersionTable(path + FileExtension) : LooseFile(path) is not null;

    // Returns a loaded asset in its usable form. Models are built once and kept in memory, because more copies may be needed at any time.
    EngineObject? Ready(string path, EngineObject? asset) => asset switch
    {
        Model or StoredObject when models.TryGetValue(path, out var built) => built,
        Model model => models[path] = model.Create(new(MorvikShaders.Usual), shelf),
        StoredObject stored => models[path] = stored.Create(shelf),
        Texture picture => UIUtil.GenerateSprite(picture),
        _ => asset,
    };
}
