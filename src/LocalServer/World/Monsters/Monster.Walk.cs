namespace LocalServer;

// Movement of monsters. Clients move each monster to the last position that they received, so the server sends positions that lie a little
// ahead.
public sealed partial class Monster
{
    const double NewsInterval = 0.5;
    const float Ahead = 0.7f;

    /// <summary>
    /// Additional distance in metres within which a player's attack still hits the monster, because players see it with a delay.
    /// </summary>
    const float Drift = 0.5f;

    /// <summary>Positions of the monster in the last one and a half seconds.</summary>
    readonly Vector3[] _trail = new Vector3[15];

    int _steps;
    double _nextNews;
    Vector3 _told;

    /// <summary>Angles in degrees by which the monster tries to go around rocks and other monsters.</summary>
    static readonly float[] Detours = [0, 35, -35, 70, -70];

    /// <summary>Moves the monster one step towards a position. Returns true if it has arrived or cannot get any nearer.</summary>
    bool Walk(Vector3 goal, double now)
    {
        var way = (goal - Position) with { Y = 0 };
        var distance = way.Length();
        var step = (float)(Kind.status_mspd * Afflictions.Pace * World.Tick);
        if (distance <= step)
        {
            Position = Field.OnGround(goal);
            Show(Position);
            return true;
        }
        way /= distance;
        Face(goal);
        var free = Array.FindIndex(Detours, angle => IsFree(angle) && !Bumps(Next(angle)));
        // If other monsters block every path, the monster walks through them, because they will soon move on. Rocks always block it.
        if (free < 0)
            free = Array.FindIndex(Detours, IsFree);
        if (free < 0)
            return true;
        way = Turned(way, Detours[free]);
        Position = Field.OnGround(Position + way * step);
        if (now >= _nextNews)
        {
            _nextNews = now + NewsInterval;
            Show(Field.OnGround(Position + way * Math.Min(distance - step, Kind.status_mspd * Ahead)));
        }
        return false;

        Vector3 Next(float angle) => Position + Turned(way, angle) * Math.Min(distance, 1);
        bool IsFree(float angle) => Field.IsOpen(Next(angle));
    }

    /// <summary>Moves the monster as the result of an attack or a skill, but not into rocks.</summary>
    void Slide(Vector3 way)
    {
        var end = Position;
        var steps = (int)(way.Length() * 2) + 1;
        for (var i = 1; i <= steps && Field.IsOpen(Position + way * i / steps); i++)
            end = Position + way * i / steps;
        Position = Field.OnGround(end);
    }

    // Players see the monster with a delay, so attacks also count at its recent positions.
    public override bool IsMet(SkillUse use, Blow blow)
    {
        return Meets(Position) || _told != default && Meets(_told) || Array.Exists(_trail[..Math.Min(_steps, _trail.Length)], Meets);

        bool Meets(Vector3 place) => use.Meets(blow, place, Radius + Drift);
    }

    static Vector3 Turned(Vector3 way, float degrees) => Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)));

    void Show(Vector3 place)
    {
        if (Vector3.DistanceSquared(place, _told) < 0.01f)
            return;
        _told = place;
        Field.Tell(this, WalkTo(place));
    }

    void Face(Vector3 place) => Rotation = new(0, YawOf(place - Position), 0);
}
