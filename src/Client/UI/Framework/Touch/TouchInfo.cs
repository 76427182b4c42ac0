public class TouchInfo(Vector3 touchStartPositon, Vector3 prevPosition, Vector3 currentPositon, float touchTime, int touchId)
{
    public enum Dir4 { Up, Down, Left, Right, None }

    public Vector3 touchStartPositon { get; } = touchStartPositon;
    public Vector3 prevPosition { get; } = prevPosition;
    public Vector3 currentPositon { get; } = currentPositon;

    // Seconds since the finger touched the screen.
    public float touchTime { get; } = touchTime;
    public int touchId { get; } = touchId;

    public Vector3 touchDirection => touchStartPositon - currentPositon;
    public float touchDistance => touchDirection.Length();

    /// <summary>Direction of a movement. Left and right are swapped, because the vector points back to the start of the movement.</summary>
    public static Dir4 CalcDir(Vector3 vector)
    {
        if (vector is { X: 0, Y: 0 })
            return Dir4.None;
        if (vector.Y >= Math.Abs(vector.X))
            return Dir4.Up;
        if (vector.Y <= -Math.Abs(vector.X))
            return Dir4.Down;
        return vector.X > 0 ? Dir4.Left : Dir4.Right;
    }

    /// <summary>Angle in degrees between the vector and the direction "left".</summary>
    public static float CalcAngle(Vector3 vector)
    {
        var length = vector.Length();
        return length < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(-vector.X / length, -1, 1)));
    }
}

public class DragInfo(Vector3 touchStartPositon, Vector3 prevPosition, Vector3 currentPositon, float touchTime, float dragTime, int touchId)
    : TouchInfo(touchStartPositon, prevPosition, currentPositon, touchTime, touchId)
{
    public Vector3 dragStartPosition => touchStartPositon;

    /// <summary>Seconds since the touch became a drag.</summary>
    public float dragTime { get; } = dragTime;

    public Vector3 delta => currentPositon - prevPosition;
    public Vector3 dragDirection => currentPositon - dragStartPosition;
    public Dir4 dragDirection4 => CalcDir(dragDirection);
    public float dragDistance => dragDirection.Length();
}

public class FlickInfo(Vector3 touchStartPositon, Vector3 prevPosition, Vector3 currentPositon, float touchTime, int touchId,
    Vector3 flickStartPositon, float currentSpeed, float flickTime) : TouchInfo(touchStartPositon, prevPosition, currentPositon, touchTime, touchId)
{
    const float HorixontalAngleRight = 15, HorixontalAngleLeft = 165;

    public Vector3 flickStartPositon { get; } = flickStartPositon;

    /// <summary>Speed in pixels per second at the moment when the finger was lifted.</summary>
    public float currentSpeed { get; } = currentSpeed;

    /// <summary>Seconds since the movement became fast enough for a flick.</summary>
    public float flickTime { get; } = flickTime;

    public Vector3 flickDirection => flickStartPositon - currentPositon;
    public Dir4 flickDirection4 => CalcDir(flickDirection);
    public float flickAngle => CalcAngle(flickDirection);
    public bool flickIsHorizontal => flickAngle is < HorixontalAngleRight or > HorixontalAngleLeft;
    public float flickDistance => flickDirection.Length();
    public float averageSpeed => flickDistance / flickTime;
}
