namespace Engine;

/// <summary>What plain areas are drawn with.</summary>
public static class White
{
    static readonly Sprite Own = new(Texture.White, "white", 0, 0, 1, 1);

    /// <summary>A white spot. An atlas puts its own here before anything is drawn, so that plain areas join the draw call of their neighbours.</summary>
    public static Sprite Sprite
    {
        get => field.Exists() ? field : Own;
        set;
    } = Own;
}
