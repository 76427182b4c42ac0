namespace Engine;

/// <summary>A control that is pressed by a click or by the confirm key.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    /// <summary>Raised when the player clicks or confirms the button, unless it is disabled.</summary>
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
