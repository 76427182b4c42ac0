namespace Engine;

/// <summary>Handles a press on the object, or on something below it that does not handle presses itself.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>
/// Handles the release of a pointer that was pressed on the object, wherever the pointer is by then. Also called when the pointer starts to
/// drag another object.
/// </summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>
/// Handles a click: a press and a release on the object. There is no click if another object was dragged in between, such as the list that
/// contains this one.
/// </summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Handles a pointer that moves onto the object or something below it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

/// <summary>Handles a pointer that leaves the object and everything below it.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Handles movements of a pointer over the object.</summary>
public interface IPointerMove
{
    void OnPointerMove(PointerEvent e);
}

/// <summary>Handles a press that may become a drag of the object.</summary>
public interface IPotentialDrag
{
    void OnPotentialDrag(PointerEvent e);
}

/// <summary>Handles the start of a drag. It starts when the pointer has moved far enough.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>Handles movements of the pointer while it drags the object. Only objects with this handler can be dragged.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}

/// <summary>Handles the end of a drag, wherever the pointer is by then.</summary>
public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>Handles another object being dropped on this one.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent e);
}

/// <summary>Handles the mouse wheel over the object.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent e);
}

/// <summary>
/// Called in every frame while the object is selected. If the handler uses the event, keys and game pad have no other effect in that frame.
/// </summary>
public interface IUpdateSelected
{
    void OnUpdateSelected(UiEvent e);
}

/// <summary>Called when the object is selected, so that keys and game pad act on it.</summary>
public interface ISelect
{
    void OnSelect(UiEvent e);
}

/// <summary>Called when the object is no longer selected.</summary>
public interface IDeselect
{
    void OnDeselect(UiEvent e);
}

/// <summary>Handles a direction key that is pressed while the object is selected.</summary>
public interface IMove
{
    void OnMove(MoveEvent e);
}

/// <summary>Handles the confirm key while the object is selected.</summary>
public interface ISubmit
{
    void OnSubmit(UiEvent e);
}

/// <summary>Handles the cancel key while the object is selected.</summary>
public interface ICancel
{
    void OnCancel(UiEvent e);
}
