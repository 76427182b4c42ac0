/// <summary>
/// Keys and pad press the button or toggle beside it by going there, and confirm to go on to its right neighbour. It suits rows that,
/// pressed, tell more about themselves and do nothing else.
/// </summary>
public sealed class PressedByFocus : Component, ISelect, ISubmit
{
    /// <summary>Where confirming leads if others lie to the right.</summary>
    public Selectable? next { get; set; }

    /// <summary>The choices to which this one leads, as from a kind of things to those things: confirming goes on to the one that is on.</summary>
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
