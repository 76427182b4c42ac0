namespace Engine;

/// <summary>Mouse buttons. Fingers count as the left one.</summary>
public enum PointerButton { Left, Right, Middle }

/// <summary>A graphic under a point of the screen.</summary>
public readonly record struct PointerHit(Graphic Graphic, Canvas Canvas)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>State of a finger or mouse button. The same object is used from the press to the release.</summary>
public sealed class PointerEvent : UiEvent
{
    /// <summary>The id of the primary mouse button. Fingers count from 0, the other buttons are negative.</summary>
    public const int Mouse = 100;

    /// <summary>Id of the finger or mouse button, see <see cref="Mouse"/>.</summary>
    public int PointerId { get; init; }
    public PointerButton Button { get; init; }

    /// <summary>Position in pixels from the lower left corner. A handler may change it before it passes the event on.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Movement since the last frame, in pixels.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Position of the press.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Movement of the mouse wheel in notches.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>Front graphic below the pointer; null if there is none.</summary>
    public PointerHit? Hit { get; set; }

    /// <summary>Front graphic below the pointer when it was pressed.</summary>
    public PointerHit? PressHit { get; set; }

    /// <summary>The camera of the canvas on which it went down.</summary>
    public Camera? PressCamera => PressHit?.Canvas.Camera;

    /// <summary>Clicks in quick succession on one target, this press included.</summary>
    public int ClickCount { get; set; }

    /// <summary>Time of the last press, not scaled.</summary>
    public double ClickTime { get; set; }

    /// <summary>Whether a drag is in progress.</summary>
    public bool IsDragging { get; set; }

    /// <summary>Whether a release over the press target is a click.</summary>
    public bool IsEligibleForClick { get; set; }

    /// <summary>Whether a drag begins only beyond the event system's threshold.</summary>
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

    /// <summary>Object that handled the previous press, to recognise double clicks.</summary>
    public SceneObject? LastPress { get; private set; }

    /// <summary>The object that is dragged.</summary>
    public SceneObject? DragTarget { get; set; }

    /// <summary>Object below the pointer. All its parents count as entered, too.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>
    /// Objects that the pointer has entered but not left, the lowest first. The list is kept separately, since parents may change in the
    /// meantime.
    /// </summary>
    internal List<SceneObject> Hovered { get; } = [];
}
