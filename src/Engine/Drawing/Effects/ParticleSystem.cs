namespace Engine;

/// <summary>Sends out small pictures that fly, fall and fade.</summary>
[HookOrder(Late = 1000)]
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Particles a second.</summary>
    [Bound] public Spread Rate = 10;

    /// <summary>Particles at the very beginning.</summary>
    [Bound] public int Burst;

    /// <summary>Seconds before it begins.</summary>
    [Bound] public float Delay;

    /// <summary>Seconds for which it sends them out.</summary>
    [Bound] public float Duration = 5;
    [Bound] public bool Loops = true;

    /// <summary>Starts when it is activated.</summary>
    [Bound] public bool PlaysAutomatically = true;

    [Bound] public Spread Life = 1;
    [Bound] public Spread StartSize = 0.2f;
    [Bound] public Spread StartSpeed = 1;
    [Bound] public Spread StartRoll = new(0, 360);
    [Bound] public Spread Spin = 0;

    /// <summary>Size at the end, as a share of the size at the beginning.</summary>
    [Bound] public float EndSize = 1;

    /// <summary>How it gets from the first size to the last.</summary>
    [Bound] public Curve Growth = Curve.Linear;

    /// <summary>They begin within this distance of the object.</summary>
    [Bound] public float Radius;

    /// <summary>They begin on the circle around the object's upright axis, at the whole distance.</summary>
    [Bound] public bool StartsOnRim;

    /// <summary>They leave along z, up to this many degrees aside.</summary>
    [Bound] public float Angle = 25;

    /// <summary>What pulls at them, in metres a second each second.</summary>
    [Bound] public Vector3 Force;

    /// <summary>Share of the speed that the air takes away each second.</summary>
    [Bound] public float Drag;

    /// <summary>Colours from the first to the last moment, at equal steps.</summary>
    [Bound] public Color[] Colors = [Color.White, Color.White.WithAlpha(0)];

    [Bound] public bool FacesCamera = true;

    /// <summary>Metres by which they are drawn nearer to the eye: what bursts out of a body is seen in front of it.</summary>
    [Bound] public float Nearer;

    /// <summary>How much longer than wide they are along their way; 0 lets them roll instead.</summary>
    [Bound] public float Stretch;

    /// <summary>What each of them looks like; none is a flat square. One that does not face the camera spins about its upright axis.</summary>
    [Bound] public Mesh? Mesh;

    /// <summary>Whether those in flight move with the object.</summary>
    [Bound] public bool MovesWithObject;

    [Bound] public int Most = 200;

    /// <summary>How fast time runs for it.</summary>
    [Bound] public float SimulationSpeed = 1;

    /// <summary>Sends them out from the corners of this body instead of the object's place.</summary>
    [Bound] public MeshRenderer? Source;

    Particle[] _particles = [];
    float _time, _owed;
    bool _hasBegun;

    /// <summary>Those in flight, to be read and changed.</summary>
    public Span<Particle> Particles => _particles.AsSpan(0, Count);

    public int Count { get; private set; }
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Whether it sends any out or has some in flight, together with those below it.</summary>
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

    /// <summary>Sends no more out; those in flight finish.</summary>
    public void Stop()
    {
        IsPlaying = false;
        IsPaused = false;
    }

    /// <summary>Removes those in flight.</summary>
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
