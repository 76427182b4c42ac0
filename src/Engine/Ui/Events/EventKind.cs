namespace Engine;

/// <summary>A type of interface event, such as a click. It finds the components that handle the event and calls them.</summary>
public sealed class EventKind<THandler, TEvent>(Action<THandler, TEvent> call) where THandler : class where TEvent : UiEvent
{
    static readonly List<Component> Called = [];

    /// <summary>Calls all active handlers on one object; returns false if there is none.</summary>
    public bool Send(SceneObject? target, TEvent e)
    {
        if (!IsThere(target))
            return false;
        // Collects the handlers first, because one of them may change the object's components or send the same event again.
        var first = Called.Count;
        foreach (var component in (List<Component>)target!.Components)
        {
            if (component is THandler && component.IsActive)
                Called.Add(component);
        }
        var end = Called.Count;
        for (var i = first; i < end; i++)
        {
            try { call((THandler)(object)Called[i], e); }
            catch (Exception error) { Hooks.Report(Called[i], typeof(THandler).Name, error); }
        }
        Called.RemoveRange(first, end - first);
        return end > first;
    }

    /// <summary>
    /// Returns the nearest object that handles this event, starting with the given object and continuing with its parents.
    /// </summary>
    public SceneObject? FindTarget(SceneObject? from)
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            if (Handles(at))
                return at;
        }
        return null;
    }

    /// <summary>
    /// Sends the event to the nearest object that handles it, starting with the given object and continuing with its parents. Returns that
    /// object.
    /// </summary>
    public SceneObject? SendUp(SceneObject? from, TEvent e)
    {
        var target = FindTarget(from);
        Send(target, e);
        return target;
    }

    /// <summary>Whether an active component on the object handles this event.</summary>
    public bool Handles(SceneObject? thing)
    {
        if (!IsThere(thing))
            return false;
        var components = thing!.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is THandler && components[i].IsActive)
                return true;
        }
        return false;
    }

    static bool IsThere(SceneObject? thing) => thing is { ActiveInHierarchy: true, IsDying: false };
}

/// <summary>All types of interface events.</summary>
public static class EventKinds
{
    public static readonly EventKind<IPointerDown, PointerEvent> PointerDown = new(static (h, e) => h.OnPointerDown(e));
    public static readonly EventKind<IPointerUp, PointerEvent> PointerUp = new(static (h, e) => h.OnPointerUp(e));
    public static readonly EventKind<IPointerClick, PointerEvent> PointerClick = new(static (h, e) => h.OnPointerClick(e));
    public static readonly EventKind<IPointerEnter, PointerEvent> PointerEnter = new(static (h, e) => h.OnPointerEnter(e));
    public static readonly EventKind<IPointerExit, PointerEvent> PointerExit = new(static (h, e) => h.OnPointerExit(e));
    public static readonly EventKind<IPointerMove, PointerEvent> PointerMove = new(static (h, e) => h.OnPointerMove(e));
    public static readonly EventKind<IPotentialDrag, PointerEvent> PotentialDrag = new(static (h, e) => h.OnPotentialDrag(e));
    public static readonly EventKind<IBeginDrag, PointerEvent> BeginDrag = new(static (h, e) => h.OnBeginDrag(e));
    public static readonly EventKind<IDrag, PointerEvent> Drag = new(static (h, e) => h.OnDrag(e));
    public static readonly EventKind<IEndDrag, PointerEvent> EndDrag = new(static (h, e) => h.OnEndDrag(e));
    public static readonly EventKind<IDrop, PointerEvent> Drop = new(static (h, e) => h.OnDrop(e));
    public static readonly EventKind<IScroll, PointerEvent> Scroll = new(static (h, e) => h.OnScroll(e));
    public static readonly EventKind<IUpdateSelected, UiEvent> UpdateSelected = new(static (h, e) => h.OnUpdateSelected(e));
    public static readonly EventKind<ISelect, UiEvent> Select = new(static (h, e) => h.OnSelect(e));
    public static readonly EventKind<IDeselect, UiEvent> Deselect = new(static (h, e) => h.OnDeselect(e));
    public static readonly EventKind<IMove, MoveEvent> Move = new(static (h, e) => h.OnMove(e));
    public static readonly EventKind<ISubmit, UiEvent> Submit = new(static (h, e) => h.OnSubmit(e));
    public static readonly EventKind<ICancel, UiEvent> Cancel = new(static (h, e) => h.OnCancel(e));
}
