namespace Engine;

/// <summary>Something to press, with a pointer or by confirming.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    /// <summary>Raised by a click and by confirming, while the button reacts.</summary>
    public GameEvent OnClick { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Press();
    }

    public virtual void OnSubmit(UiEvent e) => Press();

    void Press()
    {
        if (IsActive && IsInteractable)
            OnClick.Raise();
    }
}
