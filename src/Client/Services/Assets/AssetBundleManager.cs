using System.Collections;

/// <summary>Loads models, pictures and sounds by path. They come with the program; nothing is fetched from the resource server yet.</summary>
public sealed partial class AssetBundleManager : SingletonBehaviour<AssetBundleManager>
{
    public enum LoadPriority { Normal = 1, Height, Interrupt }

    public enum CacheLifeTime { UnManaged, Transient, Scene, Resident }

    const string LowQuality = "_low";

    readonly Dictionary<string, EngineObject> _loaded = [];
    SceneObject _shelf = null!;

    /// <summary>Calls back once, with the object or with what is wrong.</summary>
    public TaskHandle LoadAssetBundleObject(Action<string?, EngineObject?> callback, string assetPath,
        LoadPriority loadPriority = LoadPriority.Normal, CacheLifeTime cacheLifeTime = CacheLifeTime.Transient) =>
        StartTask(Load(callback, assetPath));

    protected override void OnCreate()
    {
        base.OnCreate();
        // Whatever stands below here sleeps; its copies are awake.
        _shelf = new SceneObject("Assets", Object, isActive: false);
    }

    IEnumerator Load(Action<string?, EngineObject?> callback, string path)
    {
        string? error = null;
        var asset = _loaded.GetValueOrDefault(path);
        if (asset is null)
        {
            try
            {
                asset = Read(path) ?? (path.EndsWith(LowQuality, StringComparison.Ordinal) ? Read(path[..^LowQuality.Length]) : null);
            }
            catch (Exception e) when (e is IOException or InvalidDataException)
            {
                Log.Error("assets", $"'{path}' cannot be read", e);
            }
            if (asset is null)
                error = path.Length == 0 ? "Error" : "WWWError";
            else
                _loaded[path] = asset;
        }
        callback(error, asset);
        yield break;
    }

    EngineObject? Read(string path)
    {
        var folder = Path.GetFullPath(Path.Combine(ProgramFiles.Folder, "../assets"));
        var file = Path.GetFullPath(Path.Combine(folder, path));
        // Paths stand in tables and texts that come from servers.
        if (!file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            return null;
        if (File.Exists(file + ".model"))
        {
            using var reader = new BinaryReader(File.OpenRead(file + ".model"));
            return Model.Read(reader).Create(new("Character"), _shelf);
        }
        if (File.Exists(file + ".png") && Picture.Read(File.ReadAllBytes(file + ".png"), path) is { } picture)
            return UIUtil.GenerateSprite(picture);
        return null;
    }
}
