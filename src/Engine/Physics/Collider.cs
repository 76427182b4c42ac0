namespace Engine;

/// <summary>A point of a collider near something, and to where its face looks.</summary>
public readonly record struct Contact(Vector3 Point, Vector3 Normal);

/// <summary>Something that stops rays and bodies. The layer of its object says who cares.</summary>
public abstract class Collider : Component
{
    internal static readonly List<Collider> Live = [];

    /// <summary>How often something came or went, by layer.</summary>
    internal static readonly int[] Changes = new int[32];

    Matrix4x4 _toLocal;
    int _version = -1;

    /// <summary>Bodies pass through it; rays and balls find it all the same.</summary>
    [Bound]
    public bool IsTrigger;

    /// <summary>Where a ray meets it within a length, seen from the side to which it faces.</summary>
    protected internal abstract bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    /// <summary>The nearest of its points within a distance, for each face that is near.</summary>
    protected internal abstract void FindNear(Vector3 middle, float distance, List<Contact> found);

    protected override void OnEnable()
    {
        Live.Add(this);
        Changes[Object.Layer]++;
    }

    protected override void OnDisable()
    {
        Live.Remove(this);
        Changes[Object.Layer]++;
    }

    private protected ref readonly Matrix4x4 ToLocal
    {
        get
        {
            ref readonly var world = ref Transform.WorldReference;
            if (_version != Transform.Version)
            {
                // What has no size becomes no number, which nothing meets.
                Matrix4x4.Invert(world, out _toLocal);
                _version = Transform.Version;
            }
            return ref _toLocal;
        }
    }

    private protected Beam ToLocalBeam(Vector3 origin, Vector3 direction) =>
        new(Vector3.Transform(origin, ToLocal), Vector3.TransformNormal(direction, ToLocal));

    private protected Vector3 ToWorldNormal(Vector3 normal) => Vector3.TransformNormal(normal, Matrix4x4.Transpose(ToLocal)).Normalised();
}
