namespace LocalServer;

/// <summary>Somebody in a field: a player or a monster.</summary>
public abstract class Actor(Field field, SeatNo seat)
{
    public Field Field { get; } = field;
    public SeatNo Seat => seat;
    public Vector3 Position { get; protected set; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; protected set; }

    /// <summary>Whether others can see it already, and still.</summary>
    public abstract bool IsThere { get; }

    /// <summary>Tells a client that asked who sits on this seat.</summary>
    public abstract void Introduce(Session session);

    /// <summary>Where it is. A client that does not know it yet asks who it is.</summary>
    public ResponsePacket Whereabouts => new MoveLightResponsePacket
    {
        inSeatNumber = seat,
        inPos = Position,
        inRotY = Degrees(Rotation.Y),
        inRotX = Degrees(Rotation.X),
    };

    static float Degrees(float angle) => (angle % 360 + 360) % 360;
}
