// Tests straight lines over grid points that are already known. This takes very little time, unlike physics tests at every step.
public partial class RouteFinder
{
    /// <summary>
    /// If a line passes this close to a grid point, only this point must be free, not also the one on the other side of the line. In
    /// fractions of the grid spacing.
    /// </summary>
    const float Beside = 0.02f;

    /// <param name="height">Height of the ground at the start of the line, and afterwards at its end.</param>
    bool IsStraight(Vector3 from, Vector3 to, ref float height)
    {
        var way = to - from;
        var isAlongX = MathF.Abs(way.X) >= MathF.Abs(way.Z);
        var (start, end, across) = isAlongX ? (from.X, to.X, from.Z) : (from.Z, to.Z, from.X);
        if (end == start)
            return true;
        var slope = (isAlongX ? way.Z : way.X) / (end - start);
        var step = Math.Sign(end - start);
        var row = (int)(step > 0 ? MathF.Ceiling(start / Step) : MathF.Floor(start / Step));
        for (; (end - row * Step) * step >= 0; row += step)
        {
            // The line passes between two grid points of each row, and both must be free.
            var between = (across + (row * Step - start) * slope) / Step;
            var low = (int)MathF.Floor(between + Beside);
            if (!IsOpen(row, low, ref height) || between - low > Beside && !IsOpen(row, low + 1, ref height))
                return false;
        }
        return true;

        bool IsOpen(int along, int beside, ref float height)
        {
            if ((isAlongX ? _map.At(along, beside, height) : _map.At(beside, along, height)) is not { } place)
                return false;
            Meet(place);
            var isSteep = place.Position.Y - height > WalkMap.HighestStep;
            height = place.Position.Y;
            return !isSteep && !place.IsTaken;
        }
    }

    /// <summary>Whether a character can stand exactly at this position.</summary>
    bool IsRoom(Vector3 place, float height) => !IsTaken(place) && WalkMap.Stand(place with { Y = height }) is not null;

    bool IsTaken(Vector3 place)
    {
        foreach (var (center, reach) in _bodies)
        {
            if (Distance(center, place) < reach)
                return true;
        }
        return false;
    }

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
