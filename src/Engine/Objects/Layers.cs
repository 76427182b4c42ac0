namespace Engine;

/// <summary>Named layers, to which objects belong. Cameras, lights and rays select layers with bit masks.</summary>
public static class Layers
{
    static readonly string[] Names =
    [
        "Default", "UI", "2D UI", "FullScreen UI", "Overlay UI", "Preview", "UIEffect", "Ground", "MoveFloor",
        "Background", "Work", "Water", "Player", "ReceiveLight", "Enemy",
    ];

    public const int Default = 0;
    public const int Ui = 1;

    /// <summary>Returns the index of a layer; -1 if there is none with this name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>Returns the bit mask of the named layers.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= Find(name) is var n and >= 0 ? 1 << n : 0;
        return mask;
    }
}
