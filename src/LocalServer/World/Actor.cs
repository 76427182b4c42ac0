namespace LocalServer;

/// <summary>A player or a monster in a map.</summary>
public abstract partial class Actor(Field place, SeatNo seat)
{
    readonly List<SkillUse> _uses = [];
    Afflictions? _afflictions;

    public Field Field { get; } = place;

    /// <summary>Temporary status effects of the actor, such as poison or a stronger attack.</summary>
    public Afflictions Afflictions => _afflictions ??= new(this);
    public SeatNo Seat => seat;

    /// <summary>Team of the actor. Actors on the same team are friends; spectators have no team.</summary>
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

    /// <summary>Rotation as Euler angles in degrees.</summary>
    public Vector3 Rotation { get; protected set; }

    public abstract long Hp { get; }
    public abstract long MaxHp { get; }
    public bool IsAlive => Hp > 0;

    /// <summary>Health in whole percent; at least 1 while the actor is alive.</summary>
    public byte HpPercent => (byte)(IsAlive ? Math.Clamp(100 * Hp / MaxHp, 1, 100) : 0);

    /// <summary>Whether the actor can be neither knocked back nor interrupted.</summary>
    public virtual bool IsSteadfast => false;

    /// <summary>Whether the actor has left the map for good.</summary>
    public abstract bool HasLeft { get; }

    /// <summary>Whether other players can already see the actor.</summary>
    public abstract bool IsThere { get; }

    /// <summary>
    /// Message with the actor's position. A client that does not know the actor yet responds by requesting its description.
    /// </summary>
    public ResponsePacket Whereabouts => WalkTo(Position);

    /// <summary>Sends the actor's description to a client that has requested it.</summary>
    public abstract void Introduce(Session session);

    /// <summary>Starts a skill. Its hits are accepted as long as the skill lasts.</summary>
    public SkillUse Use(SkillFacts skill, Vector3 aim, double now)
    {
        _uses.RemoveAll(use => use.End < now);
        _uses.Add(new(skill, now, Position, Rotation.Y, aim, 1 + Afflictions.Share(Change.Reach)));
        return _uses[^1];
    }

    /// <summary>Finds the latest use of a skill that can still hit.</summary>
    public SkillUse? FindUse(int skill, double now) => _uses.FindLast(use => use.Skill.No == skill && use.End >= now);

    public bool IsFriendOf(Actor other) => Side == other.Side && Side != GameConstants.TeamType.Empty;

    /// <summary>Whether the actor is currently invulnerable.</summary>
    public bool IsSheltered { get; set; }

    /// <summary>Whether this actor can hurt another one. Players can hurt each other only during battles.</summary>
    public bool MayHurt(Actor other) => Side != other.Side && !other.IsSheltered && Side != GameConstants.TeamType.Empty && other.Side != GameConstants.TeamType.Empty
        && (this is not Player || other is not Player || Field.IsBattle);

    protected ResponsePacket WalkTo(Vector3 place) => new MoveLightResponsePacket
    {
        inSeatNumber = seat,
        inPos = place,
        inRotY = Degrees(Rotation.Y),
        inRotX = Degrees(Rotation.X),
    };

    /// <summary>Converts a direction to a rotation around the vertical axis, in degrees.</summary>
    public static float YawOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    static float Degrees(float angle) => (angle % 360 + 360) % 360;
}
