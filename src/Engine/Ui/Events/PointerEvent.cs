namespace Engine;

/// <summary>A button of the mouse; fingers press the left one.</summary>
public enum PointerButton { Left, Right, Middle }

/// <summary>A graphic under a point of the screen.</summary>
public readonly record struct PointerHit(Graphic Graphic, Canvas Canvas)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>What one finger or mouse button does. The same record goes with it from press to release.</summary>
public sealed class PointerEvent : UiEvent
{
    /// <summary>The id of the primary mouse button. Fingers count from 0, the other buttons are negative.</summary>
    public const int Mouse = 100;

    /// <summary>Which finger, or which button of the mouse: see <see cref="Mouse"/>.</summary>
    public int PointerId { get; init; }
    public PointerButton Button { get; init; }

    /// <summary>Where it is, in pixels from the lower left corner. A handler may set it before it hands the event on.</summary>
    public Vector2 Position { get; set; }

    /// <summary>How far it moved since the frame before.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Notches of the wheel.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>What lies in front under it, if anything does.</summary>
    public PointerHit? Hit { get; set; }

    /// <summary>What lay in front when it went down.</summary>
    public PointerHit? PressHit { get; set; }

    /// <summary>The camera of the canvas on which it went down.</summary>
    public Camera? PressCamera => PressHit?.Canvas.Camera;

    /// <summary>Clicks in quick succession on one target, this press included.</summary>
    public int ClickCount { get; set; }

    /// <summary>When it last went down, in unscaled time.</summary>
    public double ClickTime { get; set; }

    /// <summary>Whether it has gone far enough for a drag.</summary>
    public bool IsDragging { get; set; }

    /// <summary>Whether a release over the press target is a click.</summary>
    public bool IsEligibleForClick { get; set; }

    /// <summary>Whether a drag begins only beyond the event system's threshold.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>The object that took the press.</summary>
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

    /// <summary>The press target before this one, by which quick clicks are counted.</summary>
    public SceneObject? LastPress { get; private set; }

    /// <summary>The object that is dragged.</summary>
    public SceneObject? DragTarget { get; set; }

    /// <summary>The object over which it is; everything above that object counts as entered too.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>All that heard of its coming and not yet of its leaving, the lowest first. Kept apart from the tree, which may change meanwhile.</summary>
    internal List<SceneObject> Hovered { get; } = [];
}
