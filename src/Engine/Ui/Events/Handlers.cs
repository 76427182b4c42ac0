namespace Engine;

/// <summary>A pointer goes down on the object, or on something below it that does not handle presses.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>The pointer that went down on the object is let go, wherever it is, or begins to drag something else.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>A pointer goes down and up over the object without dragging anything else.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>A pointer comes over the object or something below it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

/// <summary>A pointer leaves the object and everything below it.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>A pointer moves over the object.</summary>
public interface IPointerMove
{
    void OnPointerMove(PointerEvent e);
}

/// <summary>A pointer goes down where a drag of the object may begin.</summary>
public interface IPotentialDrag
{
    void OnPotentialDrag(PointerEvent e);
}

/// <summary>The pointer has gone far enough from where it went down to drag the object.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>The pointer moves while it drags the object. Only objects that handle this can be dragged.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}

/// <summary>The drag has ended, anywhere.</summary>
public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>Something that was dragged is let go over the object.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent e);
}

/// <summary>The wheel turns over the object.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent e);
}

/// <summary>Runs every frame while the object is selected; using the event keeps keys and pad from doing anything else.</summary>
public interface IUpdateSelected
{
    void OnUpdateSelected(UiEvent e);
}

/// <summary>Keys and pad act on the object from now on.</summary>
public interface ISelect
{
    void OnSelect(UiEvent e);
}

/// <summary>Keys and pad act on something else from now on.</summary>
public interface IDeselect
{
    void OnDeselect(UiEvent e);
}

/// <summary>The player steps on from the selected object.</summary>
public interface IMove
{
    void OnMove(MoveEvent e);
}

/// <summary>The player confirms on the selected object.</summary>
public interface ISubmit
{
    void OnSubmit(UiEvent e);
}

/// <summary>The player cancels on the selected object.</summary>
public interface ICancel
{
    void OnCancel(UiEvent e);
}
