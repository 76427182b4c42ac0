namespace Engine;

/// <summary>Base class for events that the interface sends to controls.</summary>
public class UiEvent
{
    /// <summary>Whether a handler has used the event, so that it should have no further effect.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Marks the event as used.</summary>
    public void Use() => IsUsed = true;

    internal void Renew() => IsUsed = false;
}

/// <summary>Directions in which keys and game pad move between controls.</summary>
public enum MoveDirection { None, Left, Up, Right, Down }

/// <summary>Event for a step to a neighbouring control by keys or game pad.</summary>
public sealed class MoveEvent(MoveDirection direction) : UiEvent
{
    public MoveDirection Direction { get; } = direction;

    /// <summary>Whether the player is holding the key or stick since the last step.</summary>
    public bool IsRepeated { get; init; }

    /// <summary>
    /// Returns the main direction of a stick, whose y points up. Returns none if the stick is deflected less than the dead zone.
    /// </summary>
    public static MoveDirection DirectionOf(Vector2 vector, float deadZone)
    {
        if (vector.LengthSquared() < deadZone * deadZone)
            return MoveDirection.None;
        if (Math.Abs(vector.X) > Math.Abs(vector.Y))
            return vector.X > 0 ? MoveDirection.Right : MoveDirection.Left;
        return vector.Y > 0 ? MoveDirection.Up : MoveDirection.Down;
    }
}
