namespace Engine;

/// <summary>Point of a collider that is near a sphere or a body, with the direction that the collider's surface faces there.</summary>
public readonly record struct Contact(Vector3 Point, Vector3 Normal);

/// <summary>A shape that blocks rays and bodies. The layer of its object decides which of them are blocked.</summary>
public abstract class Collider : Component
{
    internal static readonly List<Collider> Live = [];

    /// <summary>Number of times that colliders were added or removed, for each layer.</summary>
    internal static readonly int[] Changes = new int[32];

    Matrix4x4 _toLocal;
    int _version = -1;

    /// <summary>Whether bodies can pass through the collider. Rays and spheres still find it.</summary>
    [Bound]
    public bool IsTrigger;

    /// <summary>Finds the first point where a ray of the given length hits the front of the collider.</summary>
    protected internal abstract bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    /// <summary>For each surface of the collider within a distance, finds the nearest point.</summary>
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
                // If the object has a size of zero, its matrix has no inverse. The resulting numbers are invalid, so nothing touches the
                // collider.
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
