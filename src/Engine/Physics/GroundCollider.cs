namespace Engine;

/// <summary>The ground of a map, which faces up.</summary>
public sealed class GroundCollider : Collider
{
    const int Halvings = 12;

    /// <summary>Its heights, in the space of the world.</summary>
    public MapHeights Heights = null!;

    /// <inheritdoc/>
    protected internal override bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (Above(origin) ?? -1, Vector3.UnitY);
        // Most rays look straight down and need no search.
        if (direction.Y <= -0.9999f)
        {
            normal = NormalAt(origin);
            return distance >= 0 && distance <= length;
        }
        var isAbove = distance >= 0;
        for (var from = 0f; from < length; from += Heights.Step)
        {
            var to = Math.Min(from + Heights.Step, length);
            var height = Above(origin + direction * to);
            if (isAbove && height < 0)
            {
                distance = Search(origin, direction, from, to);
                normal = NormalAt(origin + direction * distance);
                return true;
            }
            isAbove = height >= 0;
        }
        return false;
    }

    /// <inheritdoc/>
    protected internal override void FindNear(Vector3 middle, float distance, List<(Vector3 Point, Vector3 Normal)> found)
    {
        if (Above(middle) is { } above && Math.Abs(above) <= distance)
            found.Add((middle - new Vector3(0, above, 0), NormalAt(middle)));
    }

    float Search(Vector3 origin, Vector3 direction, float above, float below)
    {
        for (var i = 0; i < Halvings; i++)
        {
            var middle = (above + below) / 2;
            if (Above(origin + direction * middle) < 0)
                below = middle;
            else
                above = middle;
        }
        return above;
    }

    float? Above(Vector3 point) => point.Y - Heights.At(point.X, point.Z);

    Vector3 NormalAt(Vector3 at)
    {
        var reach = Heights.Step / 2;
        float Height(float x, float z) => Heights.At(at.X + x, at.Z + z) ?? Heights.At(at.X, at.Z) ?? 0;
        return new Vector3(Height(-reach, 0) - Height(reach, 0), 2 * reach, Height(0, -reach) - Height(0, reach)).Normalised();
    }
}
