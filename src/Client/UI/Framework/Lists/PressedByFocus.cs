/// <summary>
/// Presses a button or toggle as soon as keys or pad select it; confirming then moves to the control on its right. This suits rows that
/// only show details when pressed.
/// </summary>
public sealed class PressedByFocus : Component, ISelect, ISubmit
{
    /// <summary>Control to which confirming moves instead of the one on the right.</summary>
    public Selectable? next { get; set; }

    /// <summary>
    /// Group of toggles that belongs to this control, such as the items of a category. Confirming moves to the toggle that is on.
    /// </summary>
    public ToggleGroup? choices { get; set; }

    public void OnSelect(UiEvent e)
    {
        if (!CanvasManager.instance.isButtonMode)
            return;
        Get<Button>()?.OnClick.Raise();
        Get<Toggle>()?.IsOn = true;
    }

    public void OnSubmit(UiEvent e)
    {
        var way = choices?.Current is { IsActive: true } chosen ? chosen
            : next is { IsInteractable: true } ? next
            : Get<Selectable>()?.Navigation.Right;
        if (way is { IsInteractable: true })
            CanvasManager.instance.LeadInto(way);
    }
}
