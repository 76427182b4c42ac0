namespace Engine;

/// <summary>Where a ray met something.</summary>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider);

/// <summary>Asks what stands in the way. Masks choose among the layers, see <see cref="Layers.Mask"/>.</summary>
public static class Physics
{
    const int Corners = 3;

    /// <summary>Steeper than this, and it is a wall; the height of its normal.</summary>
    const float WalkableSlope = 0.5f;

    static readonly List<(Vector3 Point, Vector3 Normal)> Near = [];

    /// <summary>The first thing that a ray meets, or none.</summary>
    public static RayHit? Ray(Vector3 origin, Vector3 direction, float length, int mask)
    {
        RayHit? hit = null;
        direction = direction.Normalised();
        foreach (var collider in Collider.Live)
        {
            if ((mask >> collider.Object.Layer & 1) == 0 || !collider.Ray(origin, direction, length, out var distance, out var normal))
                continue;
            length = distance;
            hit = new(origin + direction * distance, normal, distance, collider);
        }
        return hit;
    }

    /// <summary>Whether a ball touches anything.</summary>
    public static bool Touches(Vector3 middle, float radius, int mask)
    {
        Collect(middle, radius, mask);
        return Near.Count > 0;
    }

    /// <summary>Moves an upright body over the ground, along walls instead of through them. What is lower than its step it passes; its height stays.</summary>
    public static Vector3 Slide(Vector3 feet, Vector3 motion, float radius, float height, float step, int mask)
    {
        // Walls are thin: a longer stride would end behind them.
        var strides = Math.Clamp((int)MathF.Ceiling(motion.Length() / (radius / 2)), 1, 100);
        for (var i = 0; i < strides; i++)
        {
            feet += motion / strides;
            for (var corner = 0; corner < Corners && PushOut(ref feet, radius, height, step, mask); corner++)
            {
            }
        }
        return feet;
    }

    static bool PushOut(ref Vector3 feet, float radius, float height, float step, int mask)
    {
        var isPushed = false;
        for (var up = step + radius; up <= Math.Max(height - radius, step + radius); up += radius)
        {
            var middle = feet + new Vector3(0, up, 0);
            Collect(middle, radius, mask);
            foreach (var (point, normal) in Near)
            {
                var away = feet + new Vector3(0, up, 0) - point;
                var wall = new Vector3(normal.X, 0, normal.Z).Normalised();
                var missing = radius - away.Length();
                if (normal.Y > WalkableSlope || missing <= 1e-4f || Vector3.Dot(away, normal) < 0)
                    continue;
                var outward = new Vector3(away.X, 0, away.Z).Normalised();
                feet += (outward == Vector3.Zero ? wall : outward) * missing;
                isPushed = true;
            }
        }
        return isPushed;
    }

    static void Collect(Vector3 middle, float radius, int mask)
    {
        Near.Clear();
        foreach (var collider in Collider.Live)
            if ((mask >> collider.Object.Layer & 1) != 0)
                collider.FindNear(middle, radius, Near);
    }
}
