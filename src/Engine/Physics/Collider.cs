namespace Engine;

/// <summary>Point of a collider near a ball or a body, with the direction that its surface faces.</summary>
public readonly record struct Contact(Vector3 Point, Vector3 Normal);

/// <summary>A shape that stops rays and bodies. The layer of its object decides which of them.</summary>
public abstract class Collider : Component
{
    internal static readonly List<Collider> Live = [];

    /// <summary>Number of colliders that were added or removed so far, for each layer.</summary>
    internal static readonly int[] Changes = new int[32];

    Matrix4x4 _toLocal;
    int _version = -1;

    /// <summary>Whether bodies pass through the collider. Rays and balls still find it.</summary>
    [Bound]
    public bool IsTrigger;

    /// <summary>Finds the first point where a ray meets the front of the collider within a length.</summary>
    protected internal abstract bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    /// <summary>Finds the nearest point of each face that lies within a distance.</summary>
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
                // An object of size zero has no inverse matrix. Its numbers become invalid, so that nothing touches it.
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
