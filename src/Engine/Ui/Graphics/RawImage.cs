namespace Engine;

/// <summary>Shows a texture, or a part of it, without a sprite.</summary>
public class RawImage : Graphic
{
    [field: Bound]
    public virtual Texture? Texture
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Visible part of the texture, as fractions of its size.</summary>
    [field: Bound]
    public Rectangle UvRect
    {
        get;
        set => Set(ref field, value);
    } = Rectangle.Unit;

    protected override void BuildMesh(UiMesh mesh)
    {
        mesh.Use(Texture.Exists() ? Texture : White.Sprite.Texture);
        mesh.AddQuad(Rect.Area, Texture.Exists() ? UvRect : White.Sprite.Uv, Color.Packed);
    }
}
