namespace Engine;

/// <summary>Point where a ray hit a collider.</summary>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider);

/// <summary>Finds colliders that rays hit or spheres touch. Masks select the layers, see <see cref="Layers.Mask"/>.</summary>
public static class Physics
{
    static readonly List<Contact> Near = [];

    /// <summary>Number that changes whenever a collider on one of these layers is added or removed.</summary>
    public static int Changes(int mask)
    {
        var sum = 0;
        for (; mask != 0; mask &= mask - 1)
            sum += Collider.Changes[BitOperations.TrailingZeroCount(mask)];
        return sum;
    }

    /// <summary>Returns the first point where a ray hits a collider; null if it hits none.</summary>
    public static RayHit? Ray(Vector3 origin, Vector3 direction, float length, int mask) => Ray(origin, direction, length, mask, null);

    /// <summary>Fills a list with the first point where a ray hits each collider, the nearest collider first.</summary>
    public static void RayAll(Vector3 origin, Vector3 direction, float length, int mask, List<RayHit> hits)
    {
        hits.Clear();
        direction = direction.Normalised();
        foreach (var collider in Collider.Live)
        {
            if (collider.Object.IsIn(mask) && collider.Ray(origin, direction, length, out var distance, out var normal))
                hits.Add(new(origin + direction * distance, normal, distance, collider));
        }
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Whether a sphere touches any collider.</summary>
    public static bool Touches(Vector3 middle, float radius, int mask)
    {
        foreach (var collider in Collider.Live)
        {
            if (Touches(collider, middle, radius, mask))
                return true;
        }
        return false;
    }

    /// <summary>Fills a list with all colliders that a sphere touches.</summary>
    public static void FindTouched(Vector3 middle, float radius, int mask, List<Collider> found)
    {
        found.Clear();
        foreach (var collider in Collider.Live)
        {
            if (Touches(collider, middle, radius, mask))
                found.Add(collider);
        }
    }

    /// <summary>
    /// Returns the first point where a ray hits a collider that stops this body. Triggers and ignored colliders do not count.
    /// </summary>
    internal static RayHit? Ray(Vector3 origin, Vector3 direction, float length, int mask, CapsuleController? body)
    {
        RayHit? hit = null;
        direction = direction.Normalised();
        foreach (var collider in Collider.Live)
        {
            if (!collider.Object.IsIn(mask) || body is not null && !body.Meets(collider) || !collider.Ray(origin, direction, length, out var distance, out var normal))
                continue;
            length = distance;
            hit = new(origin + direction * distance, normal, distance, collider);
        }
        return hit;
    }

    static bool Touches(Collider collider, Vector3 middle, float radius, int mask)
    {
        if (!collider.Object.IsIn(mask))
            return false;
        Near.Clear();
        collider.FindNear(middle, radius, Near);
        return Near.Count > 0;
    }

    static bool IsIn(this SceneObject thing, int mask) => (mask >> thing.Layer & 1) != 0;
}
