namespace Engine;

/// <summary>Knows the shown texts, to renew them when fonts, glyph pages or the size of a pixel change.</summary>
static class TextChanges
{
    static readonly HashSet<Text> Shown = [];

    static TextChanges()
    {
        Fonts.Changed += () => ForEach(static t => t.Reshape());
        GlyphAtlas.Emptied += RenewMeshes;
    }

    public static void Add(Text text) => Shown.Add(text);

    public static void Remove(Text text) => Shown.Remove(text);

    public static void RenewMeshes() => ForEach(static t => t.MarkMesh());

    public static void RenewValues() => ForEach(static t => t.RenewValue());

    static void ForEach(Action<Text> change)
    {
        foreach (var text in Shown)
            change(text);
    }
}
