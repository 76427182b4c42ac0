namespace Engine;

/// <summary>White sprite for plain rectangles.</summary>
public static class White
{
    static readonly Sprite Own = new(Texture.White, "white", 0, 0, 1, 1);

    /// <summary>
    /// The white sprite. The game replaces it with one from an atlas, so that plain rectangles can be drawn in one call with the sprites
    /// around them.
    /// </summary>
    public static Sprite Sprite
    {
        get => field.Exists() ? field : Own;
        set;
    } = Own;
}
