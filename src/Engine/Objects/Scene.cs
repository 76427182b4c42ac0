namespace Engine;

/// <summary>A loaded scene: the objects that go away with it.</summary>
public sealed class Scene(string name, bool isBundled = false)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;

    /// <summary>Whether it came with loaded content and not with the program.</summary>
    public bool IsBundled { get; } = isBundled;

    /// <summary>False once its objects are gone.</summary>
    public bool IsLoaded { get; internal set; } = true;
}

/// <summary>A scene on its way in; a task can wait for it.</summary>
public sealed class SceneLoad(string name, bool onTop) : IWait
{
    public string Name { get; } = name;

    /// <summary>Whether the scenes before it stay.</summary>
    public bool OnTop { get; } = onTop;

    /// <summary>True once its objects are there.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>The scene, or none when there is no scene of that name.</summary>
    public Scene? Scene { get; internal set; }
}
