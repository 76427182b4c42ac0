namespace Engine;

/// <summary>A component that is seen.</summary>
public abstract class Renderer : Component
{
    internal static readonly List<Renderer> Live = [];

    [Bound] Material[] _materials = [];
    bool _ownsMaterials;
    int _place = -1;
    long _lastSeen = -1;

    /// <summary>Its colour, multiplied with the material's.</summary>
    [Bound] public Color Tint = Color.White;

    /// <summary>1 is solid, 0 is gone.</summary>
    [Bound] public float Opacity = 1;

    /// <summary>Seen up to this distance from the camera in metres; 0 is as far as the camera sees.</summary>
    [Bound] public float DrawDistance;

    [Bound] public bool CastsShadow = true;

    /// <summary>The materials as they are, perhaps used by others too. Each draws the whole surface once.</summary>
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

    /// <summary>Materials of its own: the first call copies the shared ones.</summary>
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

    /// <summary>Whether some camera saw it in the last drawn frame.</summary>
    public bool IsVisible => _lastSeen >= Clock.Frame - 1;

    internal abstract void Draw(Seen seen);

    private protected void Saw() => _lastSeen = Clock.Frame;

    /// <summary>The colours of one material on this surface.</summary>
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
        // The last one takes the free place: the order does not matter, the queue sorts.
        var last = Live[^1];
        Live[_place] = last;
        last._place = _place;
        Live.RemoveAt(Live.Count - 1);
        _place = -1;
    }
}
