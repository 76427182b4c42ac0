/// <summary>Selects a button when the mouse moves onto it, so that Enter presses that button. Keys and pad are not affected.</summary>
public sealed class HoverSelects : Component, IPointerEnter, IPointerExit
{
    /// <summary>
    /// Mouse position at the moment when the button appeared below the mouse. The button is selected only after the mouse has moved away
    /// from this position.
    /// </summary>
    Vector2? _resting;

    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        _resting = e.Delta == Vector2.Zero ? e.Position : null;
        if (_resting is null)
            Take();
    }

    void IPointerExit.OnPointerExit(PointerEvent e) => _resting = null;

    protected override void OnUpdate()
    {
        if (_resting is not { } place || Input.MousePosition == place)
            return;
        _resting = null;
        Take();
    }

    void Take()
    {
        // Does not select the button while the player is typing, so that the text field stays selected.
        if (InputField.Edited is null && CanvasManager.instance.isTouchMode && Get<Button>() is { IsInteractable: true } button)
            button.Select();
    }
}
