namespace Engine;

/// <summary>A named rectangle of a texture, with the borders that keep their size when it is stretched.</summary>
public sealed class Sprite(Texture texture, string name, float x, float y, float width, float height) : EngineObject
{
    public new string Name { get; } = name;
    public Texture Texture { get; } = texture;

    /// <summary>Lower left corner in pixels of the texture.</summary>
    public Vector2 Corner { get; } = new(x, y);

    public Vector2 Size { get; } = new(width, height);

    /// <summary>Its place as fractions of the texture.</summary>
    public Rectangle Uv => new(Corner.X / Texture.Width, Corner.Y / Texture.Height, Size.X / Texture.Width, Size.Y / Texture.Height);

    /// <summary>Left, bottom, right and top border in pixels; zero is drawn whole.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Pixels of the texture for one canvas unit, so that sprites baked at double size keep their measure.</summary>
    public float PixelsPerUnit { get; init; } = 1;
}
