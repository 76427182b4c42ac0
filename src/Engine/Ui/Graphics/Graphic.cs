namespace Engine;

/// <summary>Something that an interface object shows, or only the area in which it is hit.</summary>
public abstract class Graphic : Component
{
    bool _isStale = true;
    Vector2 _builtSize;

    /// <summary>The colour by which the texture is multiplied.</summary>
    [field: Bound]
    public virtual Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    /// <summary>The alpha of the colour alone.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Another way to draw it than the usual one; none is the usual one.</summary>
    [field: Bound]
    public virtual Material? Material
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether pointers hit it. What shows nothing, or is clear, is hit as well.</summary>
    [field: Bound]
    public bool IsHit { get; set; } = true;

    /// <summary>Multiplied with the colour while drawing; controls use it for their states.</summary>
    public Color Tint
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UiChanges.Content++;
        }
    } = Color.White;

    public LayoutRect Rect => Object.Rect;

    /// <summary>The canvas above it, if there is one.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>Has the mesh built anew before the next drawing.</summary>
    public void MarkMesh()
    {
        _isStale = true;
        UiChanges.Content++;
    }

    /// <summary>Has the layout above it run again, because the wished size changed.</summary>
    public void MarkLayout() => LayoutPass.Mark(this);

    /// <summary>Fills the empty mesh, in the space of <see cref="Rect"/>. Runs when the size or anything marked has changed.</summary>
    protected abstract void BuildMesh(UiMesh mesh);

    /// <summary>Whether its place on the screen is rounded to whole pixels.</summary>
    protected internal virtual bool SnapsToPixels => false;

    /// <summary>Stores a value and marks the mesh when it is another one.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkMesh();
    }

    internal UiMesh Mesh { get; } = new();

    internal void Refresh()
    {
        var size = Rect.Size;
        if (!_isStale && size == _builtSize)
            return;
        _isStale = false;
        _builtSize = size;
        Mesh.Clear();
        try
        {
            BuildMesh(Mesh);
        }
        catch (Exception e)
        {
            Mesh.Clear();
            Hooks.Report(this, "mesh", e);
        }
        Mesh.Measure();
    }
}

/// <summary>Asked on a hit graphic's object and all above it whether a screen point counts.</summary>
public interface IHitFilter
{
    bool IsHitAt(Vector2 screen, Camera? camera);
}
