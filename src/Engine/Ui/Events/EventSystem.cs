namespace Engine;

/// <summary>Converts the player's input into events for controls, and keeps track of the selected control.</summary>
public sealed class EventSystem : Component
{
    static readonly List<EventSystem> Live = [];

    /// <summary>Width of a fingertip in canvas units.</summary>
    const float Fingertip = 56;

    readonly UiEvent _selection = new();
    readonly List<PointerHit> _hits = [], _missed = [];
    InputModule? _module;
    bool _isSelecting;

    /// <summary>Event system that is in use; null if there is none.</summary>
    public static EventSystem? Current => Live.Count > 0 ? Live[^1] : null;

    /// <summary>Whether the player can select, confirm and cancel with keys and game pad.</summary>
    [field: Bound]
    public bool SendsNavigation { get; set; } = true;

    /// <summary>Number of pixels that a pointer must move before a press becomes a drag.</summary>
    [field: Bound]
    public float DragThreshold { get; set; } = 10;

    /// <summary>
    /// Number of pixels that a finger must move before a press becomes a drag. A fingertip rolls a little during each tap, which is more
    /// pixels on a finer screen.
    /// </summary>
    public float FingerThreshold => Math.Max(DragThreshold, Screen.Main.Height / 72f);

    /// <summary>Selected object, on which keys and game pad act; null if there is none.</summary>
    public SceneObject? Selected
    {
        get => field.Exists() ? field : null;
        private set;
    }

    /// <summary>Selects an object, or none. The previously selected object is notified first.</summary>
    public void Select(SceneObject? thing)
    {
        if (_isSelecting || Selected == thing)
            return;
        _isSelecting = true;
        try
        {
            _selection.Renew();
            EventKinds.Deselect.Send(Selected, _selection);
            Selected = thing;
            _selection.Renew();
            EventKinds.Select.Send(thing, _selection);
        }
        finally
        {
            _isSelecting = false;
        }
    }

    /// <summary>Lists all clickable graphics at a point of the screen, the topmost first.</summary>
    public void FindHits(Vector2 screen, List<PointerHit> hits)
    {
        hits.Clear();
        for (var i = Canvas.All.Count - 1; i >= 0; i--)
            Canvas.All[i].Tree.FindHits(screen, hits);
    }

    /// <summary>Returns the topmost clickable graphic at a point of the screen; null if there is none.</summary>
    public PointerHit? FindHit(Vector2 screen)
    {
        _hits.Clear();
        for (var i = Canvas.All.Count - 1; i >= 0 && _hits.Count == 0; i--)
            Canvas.All[i].Tree.FindHits(screen, _hits, onlyFirst: true);
        return _hits.Count > 0 ? _hits[0] : null;
    }

    /// <summary>
    /// Returns the topmost clickable graphic below a finger. Fingers often miss controls that are smaller than a fingertip, so such a
    /// control also counts if the finger is beside it and on no other control.
    /// </summary>
    public PointerHit? FindTouched(Vector2 screen)
    {
        _hits.Clear();
        _missed.Clear();
        for (var i = Canvas.All.Count - 1; i >= 0 && _hits.Count == 0; i--)
            Canvas.All[i].Tree.FindHits(screen, _hits, onlyFirst: true, _missed, Fingertip);
        PointerHit? hit = _hits.Count > 0 ? _hits[0] : null;
        if (_missed.Count == 0 || EventKinds.PointerDown.FindTarget(hit?.Object) is not null)
            return hit;
        return _missed.MinBy(missed =>
        {
            var (min, max) = ScreenSpace.AreaOf(missed.Graphic.Rect, missed.Canvas.Camera);
            return Vector2.Distance(Vector2.Clamp(screen, min, max), screen);
        });
    }

    protected override void OnEnable()
    {
        Live.Add(this);
        GameLoop.Add(Phase.Events, Process);
    }

    protected override void OnDisable()
    {
        Live.Remove(this);
        GameLoop.Remove(Phase.Events, Process);
        _module?.Deactivate();
        _module = null;
    }

    void Process()
    {
        if (Current != this)
            return;
        InputModule? wanted = null;
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not InputModule { IsActive: true } module)
                continue;
            module.Sample();
            if (wanted is null && module.IsSupported && module.WantsActivation())
                wanted = module;
        }
        if (wanted is not null && wanted != _module || _module is { IsActive: false })
        {
            _module?.Deactivate();
            _module = wanted;
            _module?.Activate();
        }
        _module?.Process();
    }
}
