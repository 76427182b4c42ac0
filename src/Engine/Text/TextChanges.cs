namespace Engine;

/// <summary>List of all visible texts. Updates them when fonts, glyph pages or the size of a pixel change.</summary>
static class TextChanges
{
    static readonly HashSet<Text> Shown = [];

    static TextChanges()
    {
        Fonts.Changed += () =>
        {
            Count++;
            ForEach(static t => t.Reshape());
        };
        GlyphAtlas.Emptied += RenewMeshes;
    }

    /// <summary>
    /// Number of updates so far. A text that was hidden during an update notices this by comparing the number, and updates itself when it
    /// is shown again.
    /// </summary>
    public static int Count { get; private set; }

    public static void Add(Text text) => Shown.Add(text);

    public static void Remove(Text text) => Shown.Remove(text);

    public static void RenewMeshes()
    {
        Count++;
        ForEach(static t => t.MarkMesh());
    }

    public static void RenewValues() => ForEach(static t => t.RenewValue());

    static void ForEach(Action<Text> change)
    {
        foreach (var text in Shown)
            change(text);
    }
}
