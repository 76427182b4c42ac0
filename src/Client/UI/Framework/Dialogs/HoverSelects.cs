/// <summary>Lets Enter mean the button to which the mouse has gone, as long as the player goes by mouse.</summary>
public sealed class HoverSelects : Component, IPointerEnter, IPointerExit
{
    /// <summary>Where the mouse lay when the button came under it by itself. Nobody has chosen that one yet.</summary>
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
        // Whoever types goes on typing, wherever the mouse rests.
        if (InputField.Edited is null && CanvasManager.instance.isTouchMode && Get<Button>() is { IsInteractable: true } button)
            button.Select();
    }
}
