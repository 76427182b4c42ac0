/// <summary>
/// Covers an area and passes each event on to a single control below it. Other objects, such as parents of that control, do not receive the
/// event.
/// </summary>
public class UIPointEventPreventor : InvisibleGraphic, IHitFilter,
    IPointerDown, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IDrop, IPointerUp, IPointerClick, IPointerMove, IScroll, IPointerEnter, IPointerExit,
    IMove, ICancel, ISelect, IUpdateSelected, IDeselect, ISubmit
{
    /// <summary>Whether this area catches pointer events; if false, they go through to the objects below.</summary>
    public bool isRaycastLocationValid { get; set; } = true;

    /// <summary>
    /// The pointer search switches isRaycastLocationValid off to look past this area, so an
    /// override that narrows the area by position should still take the property into account.
    /// </summary>
    public virtual bool IsRaycastLocationValid(Vector2 screen, Camera? camera) => isRaycastLocationValid;

    bool IHitFilter.IsHitAt(Vector2 screen, Camera? camera) => IsRaycastLocationValid(screen, camera);

    /// <summary>
    /// Each pointer handler runs its own hit test and keeps no target for the next event, so a
    /// press and its release each go to what lies under the pointer at that moment.
    /// </summary>
    public virtual void OnPointerDown(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerDown, e);
    public virtual void OnPotentialDrag(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PotentialDrag, e);
    public virtual void OnBeginDrag(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.BeginDrag, e);
    public virtual void OnDrag(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.Drag, e);
    public virtual void OnEndDrag(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.EndDrag, e);
    public virtual void OnDrop(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.Drop, e);
    public virtual void OnPointerUp(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerUp, e);
    public virtual void OnPointerClick(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerClick, e);
    public virtual void OnPointerMove(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerMove, e);
    public virtual void OnScroll(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.Scroll, e);
    public virtual void OnPointerEnter(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerEnter, e);
    public virtual void OnPointerExit(PointerEvent e) => GetPointerEventPassThroughTarget(EventKinds.PointerExit, e);

    /// <summary>
    /// The handlers from here on ignore the pointer position. They look for a receiver among the
    /// descendants of this area and pass on the same event instance.
    /// </summary>
    public virtual void OnMove(MoveEvent e) => GetActionEventPassThroughTarget(EventKinds.Move, e);
    public virtual void OnCancel(UiEvent e) => GetActionEventPassThroughTarget(EventKinds.Cancel, e);
    public virtual void OnSelect(UiEvent e) => GetActionEventPassThroughTarget(EventKinds.Select, e);
    public virtual void OnUpdateSelected(UiEvent e) => GetActionEventPassThroughTarget(EventKinds.UpdateSelected, e);
    public virtual void OnDeselect(UiEvent e) => GetActionEventPassThroughTarget(EventKinds.Deselect, e);
    public virtual void OnSubmit(UiEvent e) => GetActionEventPassThroughTarget(EventKinds.Submit, e);

    // Passes an event to the topmost object under the pointer that handles this kind of event, but never to a parent of this area.
    void GetPointerEventPassThroughTarget<T>(EventKind<T, PointerEvent> kind, PointerEvent caught) where T : class
    {
        var position = Input.PointerPosition;
        var hits = new List<PointerHit>();
        var wasValid = isRaycastLocationValid;
        // While the property is off, the default hit test returns false, so FindHits can report
        // what lies below this area. It stays off while the receiving handler runs.
        isRaycastLocationValid = false;
        try
        {
            EventSystem.Current?.FindHits(position, hits);
            foreach (var hit in hits)
            {
                // ExistsInParent starts at this object itself, so the test rejects this area as
                // well as its ancestors. An event sent to the area itself would end up in this
                // method again.
                if (!kind.Handles(hit.Object) || GelmUtil.ExistsInParent(Object, hit.Object, null))
                    continue;
                // The receiver gets a new event whose hits describe the object found here; from
                // the caught event only the scroll delta is taken over.
                kind.Send(hit.Object, new PointerEvent { Position = position, Hit = hit, PressHit = hit, ScrollDelta = caught.ScrollDelta });
                return;
            }
        }
        finally
        {
            // Runs after the early return and after an exception too. The saved value is put back
            // rather than true, so an area that was already off stays off.
            isRaycastLocationValid = wasValid;
        }
    }

    void GetActionEventPassThroughTarget<T, TEvent>(EventKind<T, TEvent> kind, TEvent e) where T : class where TEvent : UiEvent
    {
        foreach (var handler in Object.GetAllBelow<Component>(withInactive: false))
        {
            // This class implements the handler interfaces too, so without the check on its own
            // object the event could come straight back and recurse.
            if (handler is not T || handler.Object == Object)
                continue;
            kind.Send(handler.Object, e);
            return;
        }
    }
}
