namespace Engine;

/// <summary>What plain areas are drawn with.</summary>
public static class White
{
    static readonly Sprite Own = MakeOwn();

    /// <summary>A white spot. An atlas puts its own here before anything is drawn, so that plain areas join the draw call of their neighbours.</summary>
    public static Sprite Sprite
    {
        get => field.Exists() ? field : Own;
        set;
    } = Own;

    static Sprite MakeOwn()
    {
        var texture = new Texture(2, 2, "white");
        texture.SetBlock(0, 0, 2, 2, [uint.MaxValue, uint.MaxValue, uint.MaxValue, uint.MaxValue]);
        texture.Upload();
        return new Sprite(texture, "white", 0.5f, 0.5f, 1, 1);
    }
}
