namespace Engine;

/// <summary>Sprite for plain areas.</summary>
public static class White
{
    static readonly Sprite Own = new(Texture.White, "white", 0, 0, 1, 1);

    /// <summary>
    /// White sprite. The game replaces it by one from an atlas, so that plain areas can be drawn together with the pictures around them.
    /// </summary>
    public static Sprite Sprite
    {
        get => field.Exists() ? field : Own;
        set;
    } = Own;
}
