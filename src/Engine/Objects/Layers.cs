namespace Engine;

/// <summary>Named layers of objects. Cameras, lights and rays select layers by bit masks.</summary>
public static class Layers
{
    static readonly string[] Names =
    [
        "Default", "UI", "2D UI", "FullScreen UI", "Overlay UI", "Preview", "UIEffect", "Ground", "MoveFloor",
        "Background", "Work", "Water", "Player", "ReceiveLight", "Enemy",
    ];

    public const int Default = 0;
    public const int Ui = 1;

    /// <summary>Number of a layer; -1 if there is none of that name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>The bit mask of the named layers.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= Find(name) is var n and >= 0 ? 1 << n : 0;
        return mask;
    }
}
