namespace Engine;

/// <summary>A loaded scene, whose objects are destroyed together with it.</summary>
public sealed class Scene(string name, bool isBundled = false)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;

    /// <summary>Whether the scene comes from a downloaded bundle instead of the program itself.</summary>
    public bool IsBundled { get; } = isBundled;

    /// <summary>Whether the scene is still loaded.</summary>
    public bool IsLoaded { get; internal set; } = true;
}

/// <summary>A scene that is being loaded. Coroutines can wait for it.</summary>
public sealed class SceneLoad(string name, bool onTop) : IWait
{
    public string Name { get; } = name;

    /// <summary>Whether scenes that are already loaded stay loaded.</summary>
    public bool OnTop { get; } = onTop;

    /// <summary>Whether all objects of the scene have been created.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>The loaded scene; null if there is no scene with this name.</summary>
    public Scene? Scene { get; internal set; }
}
