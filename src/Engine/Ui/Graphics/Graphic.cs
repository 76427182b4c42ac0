namespace Engine;

/// <summary>Base class for everything that an interface object displays, and for invisible areas that can be clicked.</summary>
public abstract class Graphic : Component
{
    bool _isStale = true;
    Vector2 _builtSize;

    /// <summary>Colour by which the texture is multiplied.</summary>
    [field: Bound]
    public virtual Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    /// <summary>Opacity of the graphic, 0 to 1.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Material with which the graphic is drawn; null for the default one.</summary>
    [field: Bound]
    public virtual Material? Material
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the graphic can be clicked, even where it is transparent.</summary>
    [field: Bound]
    public bool IsHit { get; set; } = true;

    /// <summary>Second colour by which the graphic is multiplied. Controls use it to show their state.</summary>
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

    /// <summary>Canvas to which the graphic belongs; null if there is none.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>Marks the mesh as outdated, so that it is rebuilt before the next frame is drawn.</summary>
    public void MarkMesh()
    {
        _isStale = true;
        UiChanges.Content++;
    }

    /// <summary>Marks the layout around the graphic as outdated, because the size that the graphic requests has changed.</summary>
    public void MarkLayout() => LayoutPass.Mark(this);

    /// <summary>
    /// Adds the triangles to the empty mesh, in the coordinates of <see cref="Rect"/>. Called when the size has changed or <see
    /// cref="MarkMesh"/> was called.
    /// </summary>
    protected abstract void BuildMesh(UiMesh mesh);

    /// <summary>Whether the graphic's position is rounded to whole pixels, to keep it sharp.</summary>
    protected internal virtual bool SnapsToPixels => false;

    /// <summary>Sets a field, and marks the mesh as outdated if the value has changed.</summary>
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

/// <summary>Decides whether a graphic on or below its object is hit at a point of the screen.</summary>
public interface IHitFilter
{
    bool IsHitAt(Vector2 screen, Camera? camera);
}
