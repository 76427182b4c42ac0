namespace Engine;

/// <summary>A named rectangle of a texture. Its borders keep their width when the sprite is stretched.</summary>
public sealed class Sprite(Texture texture, string name, float x, float y, float width, float height) : EngineObject
{
    public new string Name { get; } = name;
    public Texture Texture { get; } = texture;

    /// <summary>Lower left corner in pixels, on the texture.</summary>
    public Vector2 Corner { get; } = new(x, y);

    public Vector2 Size { get; } = new(width, height);

    /// <summary>Area of the sprite, as fractions of the texture's size.</summary>
    public Rectangle Uv => new(Corner.X / Texture.Width, Corner.Y / Texture.Height, Size.X / Texture.Width, Size.Y / Texture.Height);

    /// <summary>Widths of the left, bottom, right and top borders in pixels; all zero if the whole sprite is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>
    /// Number of the texture's pixels for each canvas unit, so that sprites stored at double resolution keep their size on the screen.
    /// </summary>
    public float PixelsPerUnit { get; init; } = 1;
}
