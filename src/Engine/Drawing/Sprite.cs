namespace Engine;

/// <summary>A named rectangle of a texture, with the borders that keep their size when it is stretched.</summary>
public sealed class Sprite(Texture texture, string name, float x, float y, float width, float height) : EngineObject
{
    public new string Name { get; } = name;
    public Texture Texture { get; } = texture;

    /// <summary>Lower left corner in pixels of the texture.</summary>
    public Vector2 Corner { get; } = new(x, y);

    public Vector2 Size { get; } = new(width, height);

    /// <summary>Place of the sprite in fractions of the texture.</summary>
    public Rectangle Uv => new(Corner.X / Texture.Width, Corner.Y / Texture.Height, Size.X / Texture.Width, Size.Y / Texture.Height);

    /// <summary>Widths of the left, bottom, right and top borders in pixels; all zero if the sprite is stretched as a whole.</summary>
    public Vector4 Border { get; init; }

    /// <summary>
    /// Pixels of the texture for each canvas unit, so that sprites stored at double resolution keep their size on the screen.
    /// </summary>
    public float PixelsPerUnit { get; init; } = 1;
}
