namespace LocalServer;

// Positions of monsters around their target. Each monster has its own position. If none is free, it waits a step behind the others.
// Monsters do not stay behind a player, who could not see them there.
public sealed partial class Monster
{
    /// <summary>Distance in metres between the bodies of monsters that stand still.</summary>
    const float Gap = 0.4f;

    /// <summary>Ratio between the whole body of a monster and the part that can be hit, which is usually shorter.</summary>
    const float Breadth = 1.5f;

    /// <summary>
    /// Degrees to each side of the target's back within which monsters do not choose a position; degrees within which a monster that
    /// already stands there moves away.
    /// </summary>
    const float Back = 55, RightBehind = 40;

    /// <summary>Seconds between two searches for a better position.</summary>
    const double Restless = 0.5;

    /// <summary>Degrees by which the target may be off the monster's direction of view before the monster turns.</summary>
    const float Aside = 25;

    const float Turn = 20, WidestTurn = 45;
    const int Rows = 4;

    readonly float _girth;

    /// <summary>Position to which the monster is going, relative to its target; null while it stands.</summary>
    Vector3? _place;

    double _nextPlace;

    /// <summary>Position that the monster occupies: where it stands, or where it is going to stand.</summary>
    Vector3 Claim => _place is { } way && _prey is not null ? _prey.Position + way : Position;

    void Surround(Actor target, double now)
    {
        if (now >= _nextPlace)
        {
            _nextPlace = now + Restless;
            _place = FindPlace(target);
            if (_place is null)
                TurnTo(target.Position);
        }
        if (_place is not { } way)
            Show(Position);
        else if (Walk(target.Position + Around(Position - target.Position, way), now)
            && Vector3.Distance(Position with { Y = 0 }, (target.Position + way) with { Y = 0 }) < Gap)
            _place = null;
    }

    void TurnTo(Vector3 other)
    {
        if (MathF.Abs(Angles.Difference(Rotation.Y, YawOf(other - Position))) < Aside)
            return;
        Face(other);
        _told = default;
    }

    /// <summary>
    /// Finds the nearest free position around the target, in the first row that has one. Null if the monster may stay where it is.
    /// </summary>
    Vector3? FindPlace(Actor target)
    {
        var way = (Position - target.Position) with { Y = 0 };
        var angle = YawOf(way);
        var distance = way.Length();
        for (var row = 0; row < Rows; row++)
        {
            var away = 0.8f * _closeRange + row * (2 * _girth + Gap);
            if (distance <= (row == 0 ? _closeRange : away + Gap) && !IsBehind(target, angle, RightBehind) && !IsCrowded)
                return null;
            for (var turn = 0f; turn <= 180; turn = turn > 0 ? -turn : Turn - turn)
            {
                var spot = Spot(angle + turn, away);
                if (!IsBehind(target, angle + turn, Back) && HasRoom(target.Position + spot) && Field.IsOpen(target.Position + spot))
                    return spot;
            }
        }
        return null;
    }

    // Monsters go around their target in steps, because the straight line may lead through it.
    static Vector3 Around(Vector3 from, Vector3 to)
    {
        var turn = Angles.Difference(YawOf(from), YawOf(to));
        return MathF.Abs(turn) <= WidestTurn ? to : Spot(YawOf(from) + MathF.CopySign(WidestTurn, turn), (to with { Y = 0 }).Length());
    }

    static bool IsBehind(Actor target, float angle, float width) => MathF.Abs(Angles.Difference(target.Rotation.Y + 180, angle)) < width;

    /// <summary>Whether a position has enough distance from all other monsters.</summary>
    bool HasRoom(Vector3 place)
    {
        foreach (var other in Field.Monsters)
        {
            if (IsBeside(other) && AreNear(other.Claim, place, _girth + other._girth + Gap))
                return false;
        }
        return true;
    }

    // Whether the monster stands too close to another one that attacks the same target. All other monsters are ignored, because they will
    // soon move on.
    bool IsCrowded
    {
        get
        {
            foreach (var other in Field.Monsters)
            {
                if (IsBeside(other) && other._prey == _prey && AreNear(other.Claim, Position, _girth + other._girth))
                    return true;
            }
            return false;
        }
    }

    /// <summary>Whether a step would lead into another monster. Steps that lead out of one are allowed.</summary>
    bool Bumps(Vector3 next)
    {
        foreach (var other in Field.Monsters)
        {
            if (IsBeside(other) && AreNear(other.Position, next, _girth + other._girth) && !AreNear(other.Position, Position, Vector3.Distance(other.Position, next)))
                return true;
        }
        return false;
    }

    // Ignores the target itself, so that monsters can stand close to a gate, which the game handles as a monster as well.
    bool IsBeside(Monster other) => other != this && other != _prey && other.IsAlive;

    static bool AreNear(Vector3 one, Vector3 other, float distance) => Vector2.DistanceSquared(new(one.X, one.Z), new(other.X, other.Z)) < distance * distance;

    static Vector3 Spot(float angle, float distance) => new Vector3(MathF.Sin(float.DegreesToRadians(angle)), 0, MathF.Cos(float.DegreesToRadians(angle))) * distance;
}
