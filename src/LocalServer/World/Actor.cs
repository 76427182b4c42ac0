namespace LocalServer;

/// <summary>Somebody in a field: a player or a monster.</summary>
public abstract partial class Actor(Field place, SeatNo seat)
{
    readonly List<SkillUse> _uses = [];
    Afflictions? _afflictions;

    public Field Field { get; } = place;

    /// <summary>What lies on it for a while.</summary>
    public Afflictions Afflictions => _afflictions ??= new(this);
    public SeatNo Seat => seat;

    /// <summary>The same side means friends. Spectators have none.</summary>
    public GameConstants.TeamType Side
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Field.Show(this, this, new TeamTypeChangeNotifyResponsePacket { seatNo = Seat, teamType = value });
        }
    } = GameConstants.TeamType.Mob;

    public Vector3 Position { get; protected set; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; protected set; }

    public abstract long Hp { get; }
    public abstract long MaxHp { get; }
    public bool IsAlive => Hp > 0;

    /// <summary>In whole percents; at least 1 while it is alive.</summary>
    public byte HpPercent => (byte)(IsAlive ? Math.Clamp(100 * Hp / MaxHp, 1, 100) : 0);

    /// <summary>Whether nothing moves it or holds it up.</summary>
    public virtual bool IsSteadfast => false;

    /// <summary>Whether it is gone for good.</summary>
    public abstract bool HasLeft { get; }

    /// <summary>Whether others can see it already.</summary>
    public abstract bool IsThere { get; }

    /// <summary>Where it is. A client that does not know it yet asks who it is.</summary>
    public ResponsePacket Whereabouts => WalkTo(Position);

    /// <summary>Tells a client that asked who sits on this seat.</summary>
    public abstract void Introduce(Session session);

    /// <summary>Uses a skill, whose hits count from now on for as long as it lasts.</summary>
    public SkillUse Use(SkillFacts skill, Vector3 aim, double now)
    {
        _uses.RemoveAll(use => use.End < now);
        _uses.Add(new(skill, now, Position, Rotation.Y, aim, 1 + Afflictions.Share(Change.Reach)));
        return _uses[^1];
    }

    /// <summary>The latest use of a skill that can still hit.</summary>
    public SkillUse? FindUse(int skill, double now) => _uses.FindLast(use => use.Skill.No == skill && use.End >= now);

    public bool IsFriendOf(Actor other) => Side == other.Side && Side != GameConstants.TeamType.Empty;

    /// <summary>Whether nothing can hurt it for now.</summary>
    public bool IsSheltered { get; set; }

    /// <summary>Whether its blows count against another one. Players strike each other only where that is played, and while it is.</summary>
    public bool MayHurt(Actor other) => Side != other.Side && !other.IsSheltered && Side != GameConstants.TeamType.Empty && other.Side != GameConstants.TeamType.Empty
        && (this is not Player || other is not Player || Field.IsBattle);

    protected ResponsePacket WalkTo(Vector3 place) => new MoveLightResponsePacket
    {
        inSeatNumber = seat,
        inPos = place,
        inRotY = Degrees(Rotation.Y),
        inRotX = Degrees(Rotation.X),
    };

    /// <summary>The turn of somebody who looks along a way.</summary>
    public static float YawOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    static float Degrees(float angle) => (angle % 360 + 360) % 360;
}
