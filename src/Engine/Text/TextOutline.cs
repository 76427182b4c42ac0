namespace Engine;

/// <summary>Draws an outline, or a shadow, behind the text of its object.</summary>
public sealed class TextOutline : Component
{
    [field: Bound]
    public Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.Black;

    /// <summary>Width of the outline in canvas units.</summary>
    [field: Bound]
    public float Thickness
    {
        get;
        set => Set(ref field, value);
    } = 2;

    /// <summary>Offset of the outline from the letters. With an offset, it looks like a shadow.</summary>
    [field: Bound]
    public Vector2 Offset
    {
        get;
        set => Set(ref field, value);
    }

    protected override void OnEnable() => Get<Text>()?.MarkMesh();

    protected override void OnDisable() => Get<Text>()?.MarkMesh();

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (Object is not null)
            Get<Text>()?.MarkMesh();
    }
}
