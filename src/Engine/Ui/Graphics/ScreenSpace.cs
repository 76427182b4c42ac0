namespace Engine;

/// <summary>
/// Converts between pixels of the screen, measured from the lower left corner, and coordinates of the interface. Without a camera, world
/// and screen coordinates are the same.
/// </summary>
public static class ScreenSpace
{
    /// <summary>Returns the pixel at which a point of the world appears.</summary>
    public static Vector2 FromWorld(Vector3 world, Camera? camera)
    {
        var point = camera?.WorldToScreen(world) ?? world;
        return new(point.X, point.Y);
    }

    /// <summary>Returns the area of the screen, in pixels, that a rectangle covers.</summary>
    public static (Vector2 Min, Vector2 Max) AreaOf(LayoutRect rect, Camera? camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var corner in corners)
        {
            var point = FromWorld(corner, camera);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return (min, max);
    }

    /// <summary>
    /// Converts a pixel to a point in the coordinates of a rectangle. Returns false if the camera sees only the rectangle's edge.
    /// </summary>
    public static bool TryGetLocal(LayoutRect rect, Vector2 screen, Camera? camera, out Vector2 local)
    {
        local = default;
        var (origin, direction) = camera?.ScreenToRay(screen) ?? (new(screen, -1), Vector3.UnitZ);
        if (!Matrix4x4.Invert(rect.World, out var inverse))
            return false;
        var from = Vector3.Transform(origin, inverse);
        var along = Vector3.TransformNormal(direction, inverse);
        if (Math.Abs(along.Z) <= 1e-6f * along.Length())
            return false;
        var point = from - along * (from.Z / along.Z);
        local = new(point.X, point.Y);
        return true;
    }

    /// <summary>Whether a pixel lies inside a rectangle.</summary>
    public static bool IsOn(LayoutRect rect, Vector2 screen, Camera? camera) =>
        TryGetLocal(rect, screen, camera, out var local) && rect.Area.Contains(local);
}
