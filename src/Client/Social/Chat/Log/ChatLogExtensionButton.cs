/// <summary>Handle of a panel: a click folds the panel, dragging changes its size.</summary>
public sealed class ChatLogExtensionButton : Selectable, IPointerClick, ISubmit, IBeginDrag, IDrag
{
    public GameEvent<PointerEvent> onDrag { get; } = new();
    public GameEvent onClick { get; } = new();

    public void OnBeginDrag(PointerEvent e) => onDrag.Raise(e);
    public void OnDrag(PointerEvent e) => onDrag.Raise(e);
    public void OnSubmit(UiEvent e) => onClick.Raise();

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.IsDragging)
            onClick.Raise();
    }
}
