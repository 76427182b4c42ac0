/// <summary>Lets Enter mean the button that lies under the mouse and is lit up, as long as the player goes by mouse.</summary>
public sealed class HoverSelects : Component, IPointerEnter
{
    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        // Whoever types goes on typing, wherever the mouse rests.
        if (InputField.Edited is null && CanvasManager.instance.isTouchMode && Get<Button>() is { IsInteractable: true } button)
            button.Select();
    }
}
