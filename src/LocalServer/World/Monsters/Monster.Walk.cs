namespace LocalServer;

// Clients walk monsters by themselves to the last place that they heard of. So they hear of places that lie a little ahead.
public sealed partial class Monster
{
    const double NewsInterval = 0.5;
    const float Ahead = 0.7f;

    /// <summary>How far monsters keep from each other where they stop.</summary>
    const float Room = 1.3f;

    double nextNews;
    Vector3 told;

    /// <summary>How far it turns aside where rocks are in its way, in degrees.</summary>
    static readonly float[] Detours = [0, 35, -35, 70, -70];

    /// <summary>Goes on towards a place; tells whether it is there, or can get no nearer.</summary>
    bool Walk(Vector3 goal, double now)
    {
        var way = (goal - Position) with { Y = 0 };
        var distance = way.Length();
        var step = (float)(Kind.status_mspd * World.Tick);
        if (distance <= step)
        {
            Position = Field.OnGround(goal);
            Show(Position);
            return true;
        }
        way /= distance;
        Face(goal);
        var free = Array.FindIndex(Detours, angle => Field.IsOpen(Position + Turned(way, angle) * Math.Min(distance, 1)));
        if (free < 0)
            return true;
        way = Turned(way, Detours[free]);
        Position = Field.OnGround(Position + way * step);
        if (now >= nextNews)
        {
            nextNews = now + NewsInterval;
            Show(Field.OnGround(Position + way * Math.Min(distance - step, Kind.status_mspd * Ahead)));
        }
        return false;
    }

    /// <summary>Is carried away, but not into the rocks.</summary>
    void Slide(Vector3 way)
    {
        var end = Position;
        var steps = (int)(way.Length() * 2) + 1;
        for (var i = 1; i <= steps && Field.IsOpen(Position + way * i / steps); i++)
            end = Position + way * i / steps;
        Position = Field.OnGround(end);
    }

    static Vector3 Turned(Vector3 way, float degrees) => Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)));

    /// <summary>The nearest place at a distance from somebody where no other monster stands, farther out when there is none.</summary>
    Vector3 PlaceAround(Vector3 middle, float distance)
    {
        const int places = 9, rings = 3;
        var straight = PlaceAt(MathF.Atan2(Position.X - middle.X, Position.Z - middle.Z), distance);
        if (HasRoom(straight))
            return straight;
        // The others lie where they lie, whoever looks: on the way to one of them the next look finds the same one again.
        for (var ring = 0; ring < rings; ring++)
        {
            var free = Enumerable.Range(0, places).Select(i => PlaceAt(i * MathF.Tau / places, distance + ring * Room)).Where(HasRoom).ToArray();
            if (free.Length > 0)
                return free.MinBy(place => Vector3.DistanceSquared(place, Position));
        }
        return Position;

        Vector3 PlaceAt(float angle, float away) => middle + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * away;
    }

    bool HasRoom(Vector3 place) => !Field.Monsters.Any(other => other != this && other.IsNear(place));

    // Only one of two makes room: both would go the same way and stand in each other again.
    bool IsInTheWay => Field.Monsters.Any(other => (int)other.Seat < (int)Seat && other.IsNear(Position));

    bool IsNear(Vector3 place) => IsAlive && Vector2.DistanceSquared(new(Position.X, Position.Z), new(place.X, place.Z)) < Room * Room;

    void Show(Vector3 place)
    {
        if (Vector3.DistanceSquared(place, told) < 0.01f)
            return;
        told = place;
        Field.Tell(this, WalkTo(place));
    }

    void Face(Vector3 place) => Rotation = new(0, float.RadiansToDegrees(MathF.Atan2(place.X - Position.X, place.Z - Position.Z)), 0);
}
