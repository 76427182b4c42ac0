/// <summary>
/// Presses a button or toggle as soon as it is selected with keys or pad. The confirm key then moves the selection to the control on the
/// right. A row that is clicked scrolls into view. This is meant for rows that only show details when they are pressed.
/// </summary>
public sealed class PressedByFocus : Component, ISelect, ISubmit, IPointerClick
{
    /// <summary>
    /// Control to which the confirm key moves the selection, instead of the control on the right. If this is the row itself, there is nothing to
    /// confirm.
    /// </summary>
    public Selectable? next { get; set; }

    /// <summary>
    /// Group of toggles that belongs to this control, such as the items of a category. The confirm key moves the selection to the toggle
    /// that is on.
    /// </summary>
    public ToggleGroup? choices { get; set; }

    /// <summary>Returns the reason why there is nothing to confirm, or null.</summary>
    public Func<string?>? obstacle { get; set; }

    public void OnSelect(UiEvent e)
    {
        // The buttons beside the list act on this row, so left and right lead from them to this row again.
        Object.GetAbove<ScrollView>()?.ChosenRow = Get<Selectable>();
        if (!CanvasManager.instance.isButtonMode)
            return;
        Get<Button>()?.OnClick.Raise();
        Get<Toggle>()?.IsOn = true;
    }

    // Rows at the edge of a list can be clicked while they are only half visible. The click may also have removed the row.
    public void OnPointerClick(PointerEvent e)
    {
        if (this.Exists())
            SelectCursor.Reveal(Object);
    }

    public void OnSubmit(UiEvent e)
    {
        var way = choices?.Current is { IsActive: true } chosen ? chosen
            : next is { IsInteractable: true } ? next
            : Get<Selectable>()?.Navigation.Right;
        if (way is { IsInteractable: true } && way != Get<Selectable>())
            CanvasManager.instance.LeadInto(way);
        else if (obstacle?.Invoke() is { } reason)
            InformTextWindow.ShowText(reason, isDuplicationCheck: true);
    }
}
