namespace Engine;

/// <summary>Emits particles: small images that fly, fall and fade.</summary>
[HookOrder(Late = 1000)]
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Number of new particles per second.</summary>
    [Bound] public Spread Rate = 10;

    /// <summary>Number of particles that appear together at the start.</summary>
    [Bound] public int Burst;

    /// <summary>Seconds before the first particles appear.</summary>
    [Bound] public float Delay;

    /// <summary>Seconds during which new particles appear.</summary>
    [Bound] public float Duration = 5;
    [Bound] public bool Loops = true;

    /// <summary>Whether the system starts when its object becomes active.</summary>
    [Bound] public bool PlaysAutomatically = true;

    [Bound] public Spread Life = 1;
    [Bound] public Spread StartSize = 0.2f;
    [Bound] public Spread StartSpeed = 1;
    [Bound] public Spread StartRoll = new(0, 360);
    [Bound] public Spread Spin = 0;

    /// <summary>Size of a particle at the end of its life, as a multiple of its initial size.</summary>
    [Bound] public float EndSize = 1;

    /// <summary>Curve by which a particle's size changes from its initial to its final value.</summary>
    [Bound] public Curve Growth = Curve.Linear;

    /// <summary>Greatest distance from the object at which particles appear.</summary>
    [Bound] public float Radius;

    /// <summary>
    /// Whether all particles appear on a circle around the object's vertical axis. The circle's radius is <see cref="Radius"/>.
    /// </summary>
    [Bound] public bool StartsOnRim;

    /// <summary>Largest angle in degrees between the direction of a new particle and the object's z axis.</summary>
    [Bound] public float Angle = 25;

    /// <summary>Acceleration of all particles, such as gravity, in metres per second squared.</summary>
    [Bound] public Vector3 Force;

    /// <summary>Share of their speed that particles lose to air resistance each second.</summary>
    [Bound] public float Drag;

    /// <summary>Colours that a particle has one after another during its life, at equal intervals.</summary>
    [Bound] public Color[] Colors = [Color.White, Color.White.WithAlpha(0)];

    [Bound] public bool FacesCamera = true;

    /// <summary>
    /// Metres by which particles are drawn closer to the camera, so that sparks from inside a character's body appear in front of it.
    /// </summary>
    [Bound] public float Nearer;

    /// <summary>
    /// Length of a particle in its flight direction, as a multiple of its width; 0 means that it is not stretched and can spin freely.
    /// </summary>
    [Bound] public float Stretch;

    /// <summary>Mesh of each particle; null for a flat square. Meshes that do not face the camera spin about their vertical axis.</summary>
    [Bound] public Mesh? Mesh;

    /// <summary>Whether flying particles move along with the object.</summary>
    [Bound] public bool MovesWithObject;

    [Bound] public int Most = 200;

    /// <summary>Speed of the whole effect; 1 is normal.</summary>
    [Bound] public float SimulationSpeed = 1;

    /// <summary>Mesh from whose vertices the particles are emitted; null for the object's own position.</summary>
    [Bound] public MeshRenderer? Source;

    Particle[] _particles = [];
    float _time, _owed;
    bool _hasBegun;

    /// <summary>All particles that are visible now. Callers may change them.</summary>
    public Span<Particle> Particles => _particles.AsSpan(0, Count);

    public int Count { get; private set; }
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Whether this system, or one below it, is still emitting particles or has visible ones.</summary>
    public bool IsAlive(bool withChildren = true)
    {
        if (IsPlaying || Count > 0)
            return true;
        return withChildren && Object.GetAllBelow<ParticleSystem>().Exists(static s => s.IsPlaying || s.Count > 0);
    }

    public void Play()
    {
        if (IsPaused || IsPlaying)
        {
            IsPaused = false;
            return;
        }
        IsPlaying = true;
        _hasBegun = false;
        _time = -Delay;
        _owed = 0;
    }

    public void Pause() => IsPaused = true;

    /// <summary>Stops emitting particles. Existing ones live on to their end.</summary>
    public void Stop()
    {
        IsPlaying = false;
        IsPaused = false;
    }

    /// <summary>Removes all particles at once.</summary>
    public void Clear() => Count = 0;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysAutomatically)
            Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        if (!IsPaused)
            Advance((float)Clock.GameDelta * SimulationSpeed);
    }
}
