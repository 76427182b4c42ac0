namespace LocalServer;

// Monsters that fight the same target stand around it, each at a place of its own. Without a free place one waits a step behind. Nobody
// stands behind the target for long: from there it would not be seen.
public sealed partial class Monster
{
    /// <summary>How much room bodies leave between each other where they stop.</summary>
    const float Gap = 0.4f;

    /// <summary>Most bodies are longer than the part of them that can be hit.</summary>
    const float Breadth = 1.5f;

    /// <summary>
    /// How many degrees to both sides of the target's back stay free. A monster that stands there already goes only when it is right in the
    /// way.
    /// </summary>
    const float Back = 55, RightBehind = 40;

    /// <summary>Seconds between two looks for a better place.</summary>
    const double Restless = 0.5;

    /// <summary>Up to this many degrees beside the middle of its view, it still sees him well.</summary>
    const float Aside = 25;

    const float Turn = 20, WidestTurn = 45;
    const int Rows = 4;

    readonly float _girth;

    /// <summary>Where it goes to, as seen from its prey; none while it stands.</summary>
    Vector3? _place;

    double _nextPlace;

    /// <summary>The place that is its own: where it stands, or will stand.</summary>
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

    /// <summary>The nearest free place in the first row that has one; none if it may stay where it is.</summary>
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

    // Nobody walks through whom he hunts.
    static Vector3 Around(Vector3 from, Vector3 to)
    {
        var turn = Angles.Difference(YawOf(from), YawOf(to));
        return MathF.Abs(turn) <= WidestTurn ? to : Spot(YawOf(from) + MathF.CopySign(WidestTurn, turn), (to with { Y = 0 }).Length());
    }

    static bool IsBehind(Actor target, float angle, float width) => MathF.Abs(Angles.Difference(target.Rotation.Y + 180, angle)) < width;

    /// <summary>Whether it would stand in nobody, with some space between them.</summary>
    bool HasRoom(Vector3 place)
    {
        foreach (var other in Field.Monsters)
        {
            if (IsBeside(other) && AreNear(other.Claim, place, _girth + other._girth + Gap))
                return false;
        }
        return true;
    }

    // Those who only graze here go on by themselves.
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

    /// <summary>Whether it would walk into somebody. A character that already stands inside another one may leave.</summary>
    bool Bumps(Vector3 next)
    {
        foreach (var other in Field.Monsters)
        {
            if (IsBeside(other) && AreNear(other.Position, next, _girth + other._girth) && !AreNear(other.Position, Position, Vector3.Distance(other.Position, next)))
                return true;
        }
        return false;
    }

    // Around a gate they stand as close as around anybody.
    bool IsBeside(Monster other) => other != this && other != _prey && other.IsAlive;

    static bool AreNear(Vector3 one, Vector3 other, float distance) => Vector2.DistanceSquared(new(one.X, one.Z), new(other.X, other.Z)) < distance * distance;

    static Vector3 Spot(float angle, float distance) => new Vector3(MathF.Sin(float.DegreesToRadians(angle)), 0, MathF.Cos(float.DegreesToRadians(angle))) * distance;
}
