/// <summary>
/// Keys and pad press the button beside it by going there, and confirm to go on to its right neighbour. It suits rows that,
/// pressed, tell more about themselves and do nothing else.
/// </summary>
public sealed class PressedByFocus : Component, ISelect, ISubmit
{
    /// <summary>Where confirming leads if others lie to the right.</summary>
    public Selectable? next { get; set; }

    public void OnSelect(UiEvent e)
    {
        if (CanvasManager.instance.isButtonMode)
            Get<Button>()?.OnClick.Raise();
    }

    public void OnSubmit(UiEvent e)
    {
        if ((next ?? Get<Button>()?.Navigation.Right) is { IsInteractable: true } way)
            CanvasManager.instance.LeadInto(way);
    }
}
