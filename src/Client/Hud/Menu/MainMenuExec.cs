/// <summary>Opens what stands behind the entries of the main menu.</summary>
public static partial class MainMenuExec
{
    static readonly Dictionary<UIManagerKind, Func<SceneObject?>> entries = [];

    /// <summary>
    /// Says what an entry opens. The window that is answered with keeps the other entries closed as long as it is there;
    /// one that does not want that answers with none.
    /// </summary>
    public static void AddEntry(UIManagerKind kind, Func<SceneObject?> open) => entries.Add(kind, open);

    /// <summary>Opens an entry. One whose window is not there yet says so.</summary>
    public static void CreateUIManager(UIManagerKind in_kind)
    {
        if (!entries.TryGetValue(in_kind, out var open))
            NotOpenYet.Tell($"the window for {in_kind}");
        else if (open() is { } window)
            GameSystem.inst.nowWindowManager = window;
    }
}
