namespace Engine;

public partial class PointerModule
{
    /// <summary>Sends the events for a pointer that was pressed or released in this frame.</summary>
    protected virtual void ProcessPress(PointerEvent pointer, bool isPressed, bool isReleased)
    {
        if (isPressed && !IsHeldByAnother(pointer))
            Press(pointer);
        if (!isReleased)
            return;
        // Checks for a drag first. A fast flick may begin and end in the same frame, and must not count as a click.
        ProcessDrag(pointer);
        Release(pointer);
    }

    /// <summary>Sends the events for a pointer that moves: entering and leaving objects, and dragging.</summary>
    protected virtual void ProcessMovement(PointerEvent pointer)
    {
        Enter(pointer, pointer.Hit?.Object);
        if (pointer.Delta != Vector2.Zero)
        {
            for (var at = pointer.Entered; at is not null; at = at.Parent)
                EventKinds.PointerMove.Send(at, pointer);
        }
        ProcessDrag(pointer);
    }

    /// <summary>
    /// Whether another finger already holds the control below a finger. The control stays with the first one, because the other is often the
    /// palm of the same hand.
    /// </summary>
    bool IsHeldByAnother(PointerEvent pointer) => EventKinds.PointerDown.FindTarget(pointer.Hit?.Object) is { } target
        && _fingers.Values.Any(other => other != pointer && other.PressTarget == target);

    void Press(PointerEvent pointer)
    {
        var over = pointer.Hit?.Object;
        pointer.IsEligibleForClick = true;
        pointer.IsDragging = false;
        pointer.Delta = Vector2.Zero;
        pointer.PressPosition = pointer.Position;
        pointer.PressHit = pointer.Hit;
        if (pointer.IsFinger && over?.GetAbove<ScrollView>() is { IsRunning: true } list && over.GetAbove<ScrollBar>() is null)
        {
            // A finger stops a list that is still moving. It presses nothing, because other rows have come under it since the player aimed.
            pointer.UsesDragThreshold = true;
            pointer.DragTarget = list.Object;
            EventKinds.PotentialDrag.Send(list.Object, pointer);
            return;
        }
        if (EventKinds.Select.FindTarget(over) != Events.Selected)
            Events.Select(null);

        var last = pointer.LastPress;
        var target = EventKinds.PointerDown.SendUp(over, pointer) ?? EventKinds.PointerClick.FindTarget(over);
        var isRepeated = target is not null && target == last && Clock.Now - pointer.ClickTime < MultiClickTime;
        pointer.ClickCount = isRepeated ? pointer.ClickCount + 1 : 1;
        pointer.ClickTime = Clock.Now;
        pointer.PressTarget = target;
        Grasp(pointer);
    }

    /// <summary>Prepares to drag the object under a pressed pointer.</summary>
    protected static void Grasp(PointerEvent pointer)
    {
        pointer.UsesDragThreshold = true;
        pointer.DragTarget = EventKinds.Drag.FindTarget(pointer.Hit?.Object);
        EventKinds.PotentialDrag.Send(pointer.DragTarget, pointer);
    }

    void Release(PointerEvent pointer)
    {
        var over = pointer.Hit?.Object;
        var target = pointer.PressTarget;
        EventKinds.PointerUp.Send(target, pointer);
        if (target is not null && pointer.IsEligibleForClick && EventKinds.PointerClick.FindTarget(over) == target)
            EventKinds.PointerClick.Send(target, pointer);
        else if (pointer.IsDragging)
            EventKinds.Drop.SendUp(over, pointer);
        pointer.IsEligibleForClick = false;
        pointer.PressTarget = null;
        if (pointer.IsDragging)
            EventKinds.EndDrag.Send(pointer.DragTarget, pointer);
        pointer.IsDragging = false;
        pointer.DragTarget = null;
    }

    /// <summary>
    /// Starts a drag once the pointer has moved far enough, and continues it. If the player drags a list by one of its buttons, the button
    /// is released without a click.
    /// </summary>
    protected void ProcessDrag(PointerEvent pointer)
    {
        if (pointer.DragTarget is null || pointer.Delta == Vector2.Zero)
            return;
        if (!pointer.IsDragging)
        {
            var threshold = !pointer.UsesDragThreshold ? 0 : pointer.IsFinger ? Events.FingerThreshold : Events.DragThreshold;
            if (Vector2.DistanceSquared(pointer.PressPosition, pointer.Position) < threshold * threshold)
                return;
            EventKinds.BeginDrag.Send(pointer.DragTarget, pointer);
            pointer.IsDragging = true;
        }
        if (pointer.PressTarget != pointer.DragTarget)
        {
            EventKinds.PointerUp.Send(pointer.PressTarget, pointer);
            pointer.IsEligibleForClick = false;
            pointer.PressTarget = null;
        }
        EventKinds.Drag.Send(pointer.DragTarget, pointer);
    }

    /// <summary>
    /// Notifies all objects that the pointer has left, then all that it has entered. Parents that contain both the old and the new object
    /// are not notified.
    /// </summary>
    protected static void Enter(PointerEvent pointer, SceneObject? thing)
    {
        if (pointer.Entered == thing)
            return;
        pointer.Entered = thing;
        var hovered = pointer.Hovered;
        for (var i = 0; i < hovered.Count;)
        {
            var left = hovered[i];
            if (IsOnOrAbove(left, thing))
            {
                i++;
                continue;
            }
            hovered.RemoveAt(i);
            EventKinds.PointerExit.Send(left, pointer);
        }
        var place = 0;
        for (var at = thing; at is not null && !hovered.Contains(at); at = at.Parent)
        {
            hovered.Insert(place++, at);
            EventKinds.PointerEnter.Send(at, pointer);
        }
    }

    static bool IsOnOrAbove(SceneObject above, SceneObject? thing)
    {
        for (var at = thing; at is not null; at = at.Parent)
        {
            if (at == above)
                return true;
        }
        return false;
    }
}
