namespace Engine;

/// <summary>Something that the event system tells a control.</summary>
public class UiEvent
{
    /// <summary>Whether somebody took it, so that nothing else should come of it.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Takes the event.</summary>
    public void Use() => IsUsed = true;

    internal void Renew() => IsUsed = false;
}

/// <summary>Where the next control is looked for.</summary>
public enum MoveDirection { None, Left, Up, Right, Down }

/// <summary>The player steps to a neighbouring control with keys or a pad.</summary>
public sealed class MoveEvent(MoveDirection direction) : UiEvent
{
    public MoveDirection Direction { get; } = direction;

    /// <summary>The direction of a stick, whose y points up; none when it is bent less than the dead zone.</summary>
    public static MoveDirection DirectionOf(Vector2 vector, float deadZone)
    {
        if (vector.LengthSquared() < deadZone * deadZone)
            return MoveDirection.None;
        if (Math.Abs(vector.X) > Math.Abs(vector.Y))
            return vector.X > 0 ? MoveDirection.Right : MoveDirection.Left;
        return vector.Y > 0 ? MoveDirection.Up : MoveDirection.Down;
    }
}
