namespace LocalServer;

// Clients walk monsters by themselves to the last place that they heard of. So they hear of places that lie a little ahead.
public sealed partial class Monster
{
    const double NewsInterval = 0.5;
    const float Ahead = 0.7f;

    double nextNews;
    Vector3 told;

    /// <summary>Goes on towards a place; tells whether it is there.</summary>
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
        Position = Field.OnGround(Position + way * step);
        if (now >= nextNews)
        {
            nextNews = now + NewsInterval;
            Show(Field.OnGround(Position + way * Math.Min(distance - step, Kind.status_mspd * Ahead)));
        }
        return false;
    }

    void Show(Vector3 place)
    {
        if (Vector3.DistanceSquared(place, told) < 0.01f)
            return;
        told = place;
        Field.Tell(this, WalkTo(place));
    }

    void Face(Vector3 place) => Rotation = new(0, float.RadiansToDegrees(MathF.Atan2(place.X - Position.X, place.Z - Position.Z)), 0);
}
