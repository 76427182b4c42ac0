/// <summary>Selects a button when the mouse moves onto it, so that Enter presses that button. Keys and pad are not affected.</summary>
public sealed class HoverSelects : Component, IPointerEnter, IPointerExit
{
    /// <summary>
    /// Position of a mouse that did not move when the button appeared below it. Such a button is selected only after the mouse moves.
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
        // While the player types text, the field stays selected wherever the mouse is.
        if (InputField.Edited is null && CanvasManager.instance.isTouchMode && Get<Button>() is { IsInteractable: true } button)
            button.Select();
    }
}
