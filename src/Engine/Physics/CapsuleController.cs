namespace Engine;

/// <summary>
/// An upright body, such as a character's, that walks on the ground. It climbs steps and slopes, slides along walls and never falls through
/// the ground.
/// </summary>
public sealed class CapsuleController : Component
{
    /// <summary>Steepest slope in degrees that any body can climb, even if its own limit is higher.</summary>
    const float SteepestClimb = 70;

    const float LongestStride = 0.1f;
    const int MostStrides = 100, Corners = 3;

    internal static readonly List<CapsuleController> Live = [];

    readonly List<Contact> _near = [];
    readonly List<Collider> _ignored = [], _touched = [];

    /// <summary>
    /// Size of the body, and height of the highest step that it can climb, in metres; and the steepest slope that it can climb, in degrees.
    /// </summary>
    [Bound]
    public float Height = 1.8f, Radius = 0.5f, StepOffset = 0.3f, SlopeLimit = 90;

    /// <summary>Centre of the body, relative to its object.</summary>
    [Bound]
    public Vector3 Center = new(0, 0.9f, 0);

    /// <summary>Layers whose colliders stop the body.</summary>
    [Bound]
    public int Mask = Layers.Mask("Default", "Ground", "MoveFloor", "Background", "Work");

    /// <summary>Whether the body stood on the ground after its latest move.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>Whether a wall or an obstacle stopped or diverted the latest move.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>Raised for each collider that the body runs into, once per move, before the collider stops the body.</summary>
    public event Action<Collider>? Touched;

    /// <summary>Lets the body pass through a collider, or makes the collider stop it again.</summary>
    public void Ignore(Collider collider, bool isIgnored = true)
    {
        _ignored.RemoveAll(known => known == collider || !known.Exists());
        if (isIgnored)
            _ignored.Add(collider);
    }

    /// <summary>Moves the body as far as obstacles allow.</summary>
    public void Move(Vector3 motion)
    {
        IsGrounded = false;
        IsBlocked = false;
        _touched.Clear();
        var foot = Center - new Vector3(0, Height / 2, 0);
        var feet = Transform.Position + foot;
        if (!float.IsFinite(motion.LengthSquared()) || !float.IsFinite(feet.LengthSquared()))
            return;
        if (motion.Y > 0)
            feet.Y += Rise(feet, motion.Y);
        var side = motion with { Y = 0 };
        // Divides the movement into short steps, so that the body follows slopes and cannot jump through thin walls.
        var strides = Math.Clamp((int)MathF.Ceiling(side.Length() / LongestStride), 1, MostStrides);
        for (var i = 0; i < strides && side != Vector3.Zero; i++)
            feet = Walk(feet, side / strides);
        if (motion.Y <= 0)
            feet.Y = Fall(feet, motion.Y);
        Transform.Position = feet - foot;
    }

    internal bool Meets(Collider collider) => !collider.IsTrigger && !_ignored.Contains(collider);

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    float Steepest => MathF.Cos(MathF.Min(SlopeLimit, SteepestClimb) * MathF.PI / 180);

    float Rise(Vector3 feet, float height)
    {
        var head = Height - Radius;
        return Ray(feet + new Vector3(0, head, 0), Vector3.UnitY, Radius + height) is { } hit ? MathF.Max(0, hit.Distance - Radius) : height;
    }

    float Fall(Vector3 feet, float motion)
    {
        if (Ray(feet + new Vector3(0, StepOffset, 0), -Vector3.UnitY, StepOffset - motion) is not { } hit)
            return feet.Y + motion;
        IsGrounded = true;
        return hit.Point.Y;
    }

    Vector3 Walk(Vector3 feet, Vector3 stride) =>
        Walk(feet, stride, isThin: false) ?? (IsInCrack(feet) ? Walk(feet, stride, isThin: true) : null) ?? feet;

    /// <summary>Returns where a step along the walls ends; null if there is no way.</summary>
    Vector3? Walk(Vector3 feet, Vector3 stride, bool isThin)
    {
        for (var corner = 0; corner < Corners; corner++)
        {
            var to = feet + stride;
            for (var push = 0; !isThin && push < Corners && PushOut(ref to); push++)
                IsBlocked = true;
            if (FindWall(feet, ref to) is not { } wall)
                return to;
            IsBlocked = true;
            var outward = (wall with { Y = 0 }).Normalised();
            stride -= outward * MathF.Min(0, Vector3.Dot(stride, outward));
        }
        return null;
    }

    /// <summary>
    /// Whether the body has fallen between two walls that push it into each other. It can only leave as if it were thin.
    /// </summary>
    bool IsInCrack(Vector3 feet)
    {
        var free = feet;
        return PushOut(ref free) && FindWall(feet, ref free) is not null;
    }

    /// <summary>
    /// If a wall stops the body, returns the direction that the wall faces. Otherwise returns null and puts the feet on the step or slope
    /// below them.
    /// </summary>
    Vector3? FindWall(Vector3 feet, ref Vector3 to)
    {
        var knee = new Vector3(0, StepOffset, 0);
        if (Ray(feet + knee, to - feet, Vector3.Distance(feet, to)) is { } wall)
            return wall.Normal;
        if (Ray(to + knee, -Vector3.UnitY, StepOffset) is not { } ground)
            return null;
        if (ground.Normal.Y < Steepest)
            return ground.Normal;
        to.Y = ground.Point.Y;
        return null;
    }

    bool PushOut(ref Vector3 feet)
    {
        var isPushed = false;
        for (var up = StepOffset + Radius; up <= MathF.Max(Height - Radius, StepOffset + Radius); up += Radius)
        {
            for (var i = 0; i < Collider.Live.Count; i++)
            {
                var collider = Collider.Live[i];
                if ((Mask >> collider.Object.Layer & 1) == 0 || !Meets(collider))
                    continue;
                _near.Clear();
                var middle = feet + new Vector3(0, up, 0);
                collider.FindNear(middle, Radius, _near);
                // Handles the nearest surface first. Once it has pushed the body away, the body no longer catches on the edge of the next
                // surface.
                while (_near.Count > 0)
                    isPushed |= PushOut(ref feet, up, collider, TakeNearest(middle));
            }
        }
        return isPushed;
    }

    Contact TakeNearest(Vector3 middle)
    {
        var nearest = 0;
        for (var i = 1; i < _near.Count; i++)
        {
            if (Vector3.DistanceSquared(_near[i].Point, middle) < Vector3.DistanceSquared(_near[nearest].Point, middle))
                nearest = i;
        }
        var contact = _near[nearest];
        _near.RemoveAt(nearest);
        return contact;
    }

    bool PushOut(ref Vector3 feet, float up, Collider collider, in Contact contact)
    {
        var away = feet + new Vector3(0, up, 0) - contact.Point;
        var missing = Radius - away.Length();
        var outward = (away with { Y = 0 }).Normalised();
        if (contact.Normal.Y >= Steepest || missing <= 1e-4f || outward == Vector3.Zero || Vector3.Dot(away, contact.Normal) <= 0 || !Touch(collider))
            return false;
        feet += outward * missing;
        return true;
    }

    /// <summary>Reports that the body touches a collider, and returns whether the collider stops the body.</summary>
    bool Touch(Collider collider)
    {
        if (!_touched.Contains(collider))
        {
            _touched.Add(collider);
            Touched?.Invoke(collider);
        }
        return Meets(collider);
    }

    RayHit? Ray(Vector3 origin, Vector3 direction, float length) => Physics.Ray(origin, direction, length, Mask, this);
}
