public static partial class UIUtil
{
    public static Vector2 GetConvertedLocalPosition(Transform target, LayoutRect parent)
    {
        var camera = CanvasManager.instance.uiCamera;
        ScreenSpace.TryGetLocal(parent, ScreenSpace.FromWorld(target.Position, camera), camera, out var local);
        return local;
    }

    /// <summary>Moves an object to a corner, an edge or the centre of a rectangle.</summary>
    public static void PositionConvertToTarget(LayoutRect origin, Transform target, DockType dockType)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        origin.GetWorldCorners(corners);
        var lowerLeft = corners[0];
        var upperLeft = corners[1];
        var upperRight = corners[2];
        var lowerRight = corners[3];
        target.Position = dockType switch
        {
            DockType.TopLeft => upperLeft,
            DockType.Top => (upperLeft + upperRight) / 2,
            DockType.TopRight => upperRight,
            DockType.Left => (lowerLeft + upperLeft) / 2,
            DockType.Center => (upperLeft + lowerRight) / 2,
            DockType.Right => (upperRight + lowerRight) / 2,
            DockType.BottomLeft => lowerLeft,
            DockType.Bottom => (lowerLeft + lowerRight) / 2,
            DockType.BottomRight => lowerRight,
            _ => Vector3.Zero,
        };
    }

    public static bool IsPointInsideRect(Vector2 point, LayoutRect rect)
    {
        rect.GetLocalCorners(localCorners);
        return IsPointInsideRect(point, localCorners);
    }

    /// <summary>
    /// Whether a point is inside a quadrilateral. This is the case if the number of edges to the right of the point is odd.
    /// </summary>
    public static bool IsPointInsideRect(Vector2 point, Vector3[] corners)
    {
        var inside = false;
        for (int i = 0, j = 3; i < 4; j = i++)
        {
            var a = corners[i];
            var b = corners[j];
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }
}
