namespace Engine;

/// <summary>Loads and unloads scenes.</summary>
public static class Scenes
{
    const int MostEnds = 4;

    static readonly Dictionary<string, (Action Build, bool IsBundled)> Builders = [];
    static readonly List<Scene> Loaded = [];
    static readonly List<SceneObject> KeptRoots = [];
    static readonly List<SceneLoad> Queue = [];
    static Scene _active = new("");

    /// <summary>Raised before the objects of a scene are destroyed, and before those of the next scene are created.</summary>
    public static event Action<Scene>? Unloading;

    /// <summary>Raised when a scene's objects have run their creation hooks.</summary>
    public static event Action<Scene>? Opened;

    /// <summary>The scene to which new objects belong.</summary>
    public static Scene Active
    {
        get => _active;
        set => _active = value.IsLoaded ? value : throw new InvalidOperationException($"Scene '{value.Name}' is not loaded any more.");
    }

    /// <summary>All loaded scenes, the oldest first.</summary>
    public static IReadOnlyList<Scene> All => Loaded;

    /// <summary>Defines how a scene is built. All objects that the callback creates belong to the scene.</summary>
    public static void Define(string name, Action build, bool isBundled = false) => Builders[name] = (build, isBundled);

    /// <summary>Removes the definition of a scene, for example when its bundle is unloaded.</summary>
    public static void Forget(string name) => Builders.Remove(name);

    /// <summary>Loads a scene at the end of this frame, either in place of all others or on top of them.</summary>
    public static SceneLoad Load(string name, bool onTop = false)
    {
        var load = new SceneLoad(name, onTop);
        Queue.Add(load);
        return load;
    }

    /// <summary>Destroys a scene and its objects at once.</summary>
    public static void Unload(Scene scene)
    {
        if (!scene.IsLoaded)
            return;
        Unloading?.Invoke(scene);
        scene.IsLoaded = false;
        Loaded.Remove(scene);
        foreach (var root in SceneObject.Snapshot(scene.RootList))
            root.DestroyNow();
        if (_active == scene)
            _active = Loaded.LastOrDefault() ?? new Scene("");
    }

    /// <summary>Returns the first object with this name, or at this path from a root object. Inactive objects are found as well.</summary>
    public static SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var root in Roots())
        {
            var found = root.Name == name ? root : root.FindDeep(name);
            if (found is not null)
                return slash < 0 ? found : found.Find(path[(slash + 1)..]);
        }
        return null;
    }

    /// <summary>Returns the first component of a type on any active object.</summary>
    public static T? FindComponent<T>() where T : class =>
        Roots().Select(r => r.GetBelow<T>(withInactive: false)).FirstOrDefault(c => c is not null);

    /// <summary>Returns all components of a type in all scenes.</summary>
    public static List<T> FindComponents<T>(bool withInactive = false) where T : class =>
        [.. Roots().SelectMany(r => r.GetAllBelow<T>(withInactive))];

    /// <summary>Returns all objects without a parent, beginning with those that are kept when the scene changes.</summary>
    public static SceneObject[] Roots() =>
        [.. KeptRoots.Concat(Loaded.SelectMany(s => s.RootList)).Concat(Loaded.Contains(_active) ? [] : _active.RootList).Where(r => !r.IsDying)];

    internal static void Adopt(SceneObject root)
    {
        root.SetScene(_active);
        _active.RootList.Add(root);
        root.RefreshActivity(true);
    }

    internal static void Disown(SceneObject root)
    {
        root.Scene?.RootList.Remove(root);
        KeptRoots.Remove(root);
    }

    internal static void Keep(SceneObject root)
    {
        if (KeptRoots.Contains(root))
            return;
        Disown(root);
        root.SetScene(null);
        KeptRoots.Add(root);
    }

    internal static int RootIndex(SceneObject root) => (root.Scene?.RootList ?? KeptRoots).IndexOf(root);

    internal static void RunChanges()
    {
        while (Queue.Count > 0)
        {
            var load = Queue[0];
            Queue.RemoveAt(0);
            Run(load);
            load.IsDone = true;
        }
    }

    internal static void Reset()
    {
        Queue.Clear();
        // Destroys all objects several times, because objects that are being destroyed may create new ones.
        for (var round = 0; round < MostEnds; round++)
        {
            foreach (var root in Roots())
                root.DestroyNow();
        }
        Loaded.Clear();
        KeptRoots.Clear();
        Builders.Clear();
        _active = new Scene("");
        Unloading = null;
        Opened = null;
    }

    static void Run(SceneLoad load)
    {
        if (!Builders.TryGetValue(load.Name, out var builder))
        {
            Log.Error("engine", $"There is no scene '{load.Name}'. Known are: {string.Join(", ", Builders.Keys)}.");
            return;
        }
        if (!load.OnTop)
        {
            foreach (var old in SceneObject.Snapshot(Loaded))
                Unload(old);
            foreach (var root in SceneObject.Snapshot(_active.RootList))
                root.DestroyNow();
        }
        var before = _active;
        _active = new Scene(load.Name, builder.IsBundled);
        load.Scene = _active;
        Loaded.Add(_active);
        try { builder.Build(); }
        catch (Exception e) { Log.Error("engine", $"Scene '{load.Name}' could not be built whole", e); }
        Opened?.Invoke(load.Scene);
        if (load.OnTop && before.IsLoaded && _active == load.Scene)
            _active = before;
    }
}
