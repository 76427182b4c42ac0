namespace Engine;

/// <summary>Mouse buttons. A finger counts as the left button.</summary>
public enum PointerButton { Left, Right, Middle }

/// <summary>A graphic under a point of the screen.</summary>
public readonly record struct PointerHit(Graphic Graphic, Canvas Canvas)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>State of a finger or a mouse button. The same object is used from the press to the release.</summary>
public sealed class PointerEvent : UiEvent
{
    /// <summary>ID of the left mouse button. Fingers have IDs from 0 upwards; the other mouse buttons have negative IDs.</summary>
    public const int Mouse = 100;

    /// <summary>ID of the finger or mouse button, see <see cref="Mouse"/>.</summary>
    public int PointerId { get; init; }

    /// <summary>Whether this is a finger on a touch screen, not a mouse button.</summary>
    public bool IsFinger => PointerId is >= 0 and < Mouse;

    public PointerButton Button { get; init; }

    /// <summary>Position in pixels from the lower left corner. A handler may change it before it passes the event on.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Movement since the last frame, in pixels.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Position at which the finger or button was pressed.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Movement of the mouse wheel in notches.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>Topmost graphic under the pointer; null if there is none.</summary>
    public PointerHit? Hit { get; set; }

    /// <summary>Topmost graphic that was under the pointer when it was pressed.</summary>
    public PointerHit? PressHit { get; set; }

    /// <summary>Camera of the canvas on which the pointer was pressed.</summary>
    public Camera? PressCamera => PressHit?.Canvas.Camera;

    /// <summary>Number of clicks in quick succession on one object, including the current press.</summary>
    public int ClickCount { get; set; }

    /// <summary>Time of the latest press, in seconds that do not depend on the speed of game time.</summary>
    public double ClickTime { get; set; }

    /// <summary>Whether a drag is in progress.</summary>
    public bool IsDragging { get; set; }

    /// <summary>Whether releasing the pointer over the pressed object counts as a click.</summary>
    public bool IsEligibleForClick { get; set; }

    /// <summary>Whether a drag only starts after the distance that the event system requires.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>Object that handles the current press.</summary>
    public SceneObject? PressTarget
    {
        get;
        set
        {
            if (field != value)
                LastPress = field;
            field = value;
        }
    }

    /// <summary>Object that handled the previous press, to detect double clicks.</summary>
    public SceneObject? LastPress { get; private set; }

    /// <summary>Object that is being dragged.</summary>
    public SceneObject? DragTarget { get; set; }

    /// <summary>Object under the pointer. The pointer also counts as being over all parents of this object.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>
    /// Objects that the pointer has entered but not left, beginning with the innermost. They are stored, because an object may get another
    /// parent in the meantime.
    /// </summary>
    internal List<SceneObject> Hovered { get; } = [];
}
