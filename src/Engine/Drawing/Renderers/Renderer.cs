namespace Engine;

/// <summary>A component that draws something in the world.</summary>
[EffectPart]
public abstract class Renderer : Component
{
    internal static readonly List<Renderer> Live = [];

    [Bound] Material[] _materials = [];
    bool _ownsMaterials;
    int _place = -1;
    long _lastSeen = -1;

    /// <summary>Colour by which the colour of the material is multiplied.</summary>
    [Bound] public Color Tint = Color.White;

    /// <summary>Opacity, from 0 (invisible) to 1 (solid).</summary>
    [Bound] public float Opacity = 1;

    /// <summary>Distance from the camera in metres up to which the object is drawn; 0 for no limit.</summary>
    [Bound] public float DrawDistance;

    [Bound] public bool CastsShadow = true;

    /// <summary>
    /// Materials that other renderers may share, so a change to one of them affects all its users. The whole surface is drawn once with
    /// each material.
    /// </summary>
    public Material[] SharedMaterials
    {
        get => _materials;
        set
        {
            _materials = value;
            _ownsMaterials = false;
        }
    }

    /// <summary>The first of <see cref="SharedMaterials"/>.</summary>
    public Material? SharedMaterial
    {
        get => _materials.Length > 0 ? _materials[0] : null;
        set => SharedMaterials = value is null ? [] : [value];
    }

    /// <summary>Materials that only this renderer uses. The first call copies the shared ones.</summary>
    public Material[] Materials
    {
        get
        {
            if (!_ownsMaterials)
                _materials = [.. _materials.Select(m => m.Copy())];
            _ownsMaterials = true;
            return _materials;
        }
        set => SharedMaterials = value;
    }

    /// <summary>The first of <see cref="Materials"/>.</summary>
    public Material? Material
    {
        get => Materials is [var first, ..] ? first : null;
        set => SharedMaterial = value;
    }

    /// <summary>Whether any camera saw the object in the last drawn frame.</summary>
    public bool IsVisible => _lastSeen >= Clock.Frame - 1;

    internal abstract void Draw(Seen seen);

    private protected void Saw() => _lastSeen = Clock.Frame;

    /// <summary>Writes the colours of this surface, drawn with a certain material, into the data for the graphics card.</summary>
    private protected void Paint(Material material, ref DrawRecord record)
    {
        material.GetLook(out var color, out record.Flash);
        record.Color = color * Tint;
        record.Color.W *= Opacity;
    }

    protected override void OnEnable()
    {
        _place = Live.Count;
        Live.Add(this);
    }

    protected override void OnDisable()
    {
        if (_place < 0)
            return;
        // Moves the last renderer to the free index. The order does not matter here, because the draw queue sorts everything.
        var last = Live[^1];
        Live[_place] = last;
        last._place = _place;
        Live.RemoveAt(Live.Count - 1);
        _place = -1;
    }
}
