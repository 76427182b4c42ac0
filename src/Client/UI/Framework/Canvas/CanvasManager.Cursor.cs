// The cursor for keys and pad: it marks the selected control of the panel that has the focus.
public sealed partial class CanvasManager
{
    /// <summary>
    /// Seconds for which the selected control may be disabled before the pad's cursor moves to another control. A control is briefly
    /// disabled while its list is being refilled, for example.
    /// </summary>
    const double Patience = 0.3;

    readonly List<(UIPanel panel, SceneObject? selected)> _cursorHistoryList = [];

    // Row of each window to which the back key returns. A page that is opened from there has rows of its own.
    readonly Dictionary<UIPanel, (Selectable Row, ScrollView? List, Vector2 Place)> _rows = [];
    SelectCursor? _cursor;
    UIPanel? _cursorPanel;
    double _lastInUse;

    public IReadOnlyList<(UIPanel panel, SceneObject? selected)> cursorHistoryList => _cursorHistoryList;

    public SelectCursor cursor => _cursor.Exists() ? _cursor : _cursor = SelectCursor.Create();

    public bool ignoreButtonMode { get; set; }

    public bool isButtonMode { get; set; }

    public bool isTouchMode => !isButtonMode;

    /// <summary>Whether the player is selecting the buttons of a dialog with a gamepad. Its stick then does not move the character.</summary>
    public bool isStickInDialog => PadInput.inst is { isPadUsed: true } && eventSystem.Selected?.GetAbove<DialogBase>() is not null;

    /// <summary>
    /// Whether the player is selecting rows that show details with a gamepad. Its stick then selects the next row instead of zooming the
    /// preview beside the list.
    /// </summary>
    public bool isStickInList => PadInput.inst is { isPadUsed: true } && eventSystem.Selected is { } selected && IsRow(selected);

    public void AddCursorHistroy(UIPanel? panel, SceneObject? obj)
    {
        if (panel is null)
            return;
        var at = _cursorHistoryList.FindIndex(entry => entry.panel == panel);
        if (at < 0)
            _cursorHistoryList.Add((panel, obj));
        else
            _cursorHistoryList[at] = (panel, obj);
    }

    public SceneObject? FindCursorHistroy(UIPanel panel) =>
        panel.enableSelectableHistory ? _cursorHistoryList.Find(entry => entry.panel == panel).selected : null;

    public void SelectCursorHistory(UIPanel? panel)
    {
        ForgetClosed();
        if (panel is null)
            return;
        // Does not return to a window's back button. It may have been selected only because the window was still empty.
        if (FindCursorHistroy(panel) is { ActiveInHierarchy: true } selected && selected.Get<Selectable>() is { IsActive: true } control
            && control != (panel as FrameWindowAbstract)?.backButton)
            control.Select();
        else
            panel.SelectFirstObject();
    }

    /// <summary>
    /// Moves the selection for keys and pad to the control that the player most likely needs next. With a mouse, the selection moves only
    /// if the control that was just clicked is now disabled.
    /// </summary>
    public void LeadTo(Selectable? next)
    {
        if (!(isButtonMode || eventSystem.Selected is { } pressed && !IsOfUse(pressed)) || !next.Exists() || !next.IsActive)
            return;
        next.Select();
        // A button that was held to repeat its action must not press the next control when it is released.
        if (PadInput.GetButton(PadInput.ActionType.Submit))
            padModule?.DropSubmit();
    }

    /// <summary>
    /// Moves the selection for keys and pad from a list row to the buttons that belong to it. The back key then returns to the row before
    /// it closes the window.
    /// </summary>
    public void LeadInto(Selectable? next)
    {
        RememberRow(eventSystem.Selected);
        LeadTo(next);
    }

    /// <summary>
    /// Lets the back key return to a row that the player has left with the left or right key, because these keys lead to the row's buttons as
    /// well as the confirm key. From a tab's page, the back key closes the window at once.
    /// </summary>
    public void LeaveRow(SceneObject row, SceneObject next)
    {
        if (IsRow(row) && !IsRow(next) && (row.Get<PressedByFocus>() is not null || row.Get<Selectable>()?.Navigation.Mode != NavigationMode.Tab))
            RememberRow(row);
    }

    /// <summary>
    /// Moves the selection to the dialog's main button after the player has changed a toggle, slider or text field with the mouse. With a
    /// mouse the selection is not visible, so players expect Enter to press the main button.
    /// </summary>
    public void LeaveTurnedSwitch()
    {
        if (isTouchMode && focusedUIPanel is DialogBase dialog && eventSystem.Selected?.Get<Selectable>() is Toggle or Slider or InputField)
            dialog.SelectFirstObject();
    }

    bool GoBackToRow()
    {
        // Returns to the row only if no dialog has opened above it.
        if (isTouchMode || focusedUIPanel is not { } panel || !_rows.Remove(panel, out var last))
            return false;
        // If the row itself has gone, because its item was moved or used up, another row is at its place.
        var row = last.List.Exists() && last.List.ChosenRow is { } chosen && chosen.Exists() && chosen.IsActive ? chosen
            : last.Row.Exists() && last.Row.IsActive ? last.Row
            : last.List.Exists() ? Selectable.FindNearest(last.List.Object, last.Place) : null;
        if (row is null || eventSystem.Selected is not { } selected || IsAmongRows(selected, last.List))
            return false;
        row.Select();
        return true;
    }

    static bool IsRow(SceneObject thing) =>
        thing.Get<PressedByFocus>() is not null || thing.GetAbove<ScrollView>()?.ChosenRow is { } chosen && chosen.Object == thing;

    // Some rows are in no list, such as the slots for gear around the character.
    static bool IsAmongRows(SceneObject selected, ScrollView? list) =>
        list is null ? selected.Get<PressedByFocus>() is not null : selected.GetAbove<ScrollView>() == list;

    void UpdateMode()
    {
        // Counts turning the mouse wheel as mouse use, although the wheel is also assigned as an input axis.
        if (ignoreButtonMode || Input.Scroll != Vector2.Zero)
            isButtonMode = false;
        else if (isButtonMode)
            isButtonMode = !(Input.Touches.Count > 0
                || Input.IsHeld(KeyCode.Mouse0) || Input.IsHeld(KeyCode.Mouse1) || Input.IsHeld(KeyCode.Mouse2));
        else
            isButtonMode = PadInput.inst.isPadWaiting || PadInput.inst.anyAssignedPadInput && !IsCancelUsed();
        // Forgets the rows to which the back key would return, because the player may have clicked elsewhere with the mouse.
        if (isTouchMode)
            _rows.Clear();
    }

    static bool IsCancelUsed() =>
        PadInput.GetButton(PadInput.ActionType.Cancel) || PadInput.GetButtonDown(PadInput.ActionType.Cancel) || PadInput.GetButtonUp(PadInput.ActionType.Cancel);

    void UpdateCursor()
    {
        if (isTouchMode || FadeView.isCovering)
        {
            RememberTouched();
            // Removes the cursor. When keys or pad are used again, they start from the control that the mouse used last.
            _cursorPanel = null;
            if (_cursor.Exists())
                _cursor.SetTarget(null);
            return;
        }
        var selected = eventSystem.Selected;
        // Does not move the selection while the player is typing. A dialog that opens in the meantime is selected only after the line of
        // text is finished.
        if (InputField.Edited is not null && !IsOfUse(selected))
        {
            _cursorPanel = null;
            _lastInUse = Clock.Now;
            return;
        }
        // Selects nothing on the main screen while the player controls the character, because the pad's buttons have other functions then.
        if (IsOfUse(selected) || isWaiting || UIManager.MainUIFocused)
            _lastInUse = Clock.Now;
        else if (focusedUIPanel.Exists() && (PadInput.inst.anyAssignedPadInput || Clock.Now > _lastInUse + Patience))
        {
            SelectNext(focusedUIPanel);
            selected = eventSystem.Selected;
            _lastInUse = Clock.Now;
        }
        if (cursor.selectObject == selected && cursor.Object.Active == cursor.isActive)
            return;
        // While a dialog fades, the panel below has the focus already. It keeps the control to which the cursor returns.
        if (selected is not null && (selected.GetAbove<UIPanel>() is not DialogBase dialog || dialog == focusedUIPanel))
        {
            AddCursorHistroy(focusedUIPanel, selected);
            _cursorPanel = focusedUIPanel;
        }
        cursor.SetTarget(selected);
        // If the player goes on to another row of the list, the back key returns to that one.
        if (selected?.GetAbove<UIPanel>() is { } window && _rows.TryGetValue(window, out var last) && last.Row.Exists()
            && (last.List.Exists() ? selected.Parent == last.Row.Object.Parent : IsAmongRows(selected, null)))
            RememberRow(selected);
    }

    void RememberRow(SceneObject? row)
    {
        if (row?.Get<Selectable>() is { } control && row.GetAbove<UIPanel>() is { } panel)
            _rows[panel] = (control, row.GetAbove<ScrollView>(), cursor.targetCenter);
    }

    void ForgetClosed()
    {
        _cursorHistoryList.RemoveAll(static entry => !entry.panel.Exists());
        foreach (var panel in _rows.Keys)
        {
            if (!panel.Exists())
                _rows.Remove(panel);
        }
    }

    // Remembers the control that the mouse used last, so that keys start there after a dialog has closed.
    void RememberTouched()
    {
        ForgetClosed();
        if (focusedUIPanel is { enableSelectableHistory: true } panel && eventSystem.Selected is { } touched
            && touched.GetAbove<UIPanel>() == panel && IsOfUse(touched))
            AddCursorHistroy(panel, touched);
    }

    // Whether a selected control can still be used. It may be in a window that another window now covers.
    static bool IsOfUse(SceneObject? thing) =>
        thing is { ActiveInHierarchy: true } && Engine.GroupState.LetsReact(thing) && thing.Get<Selectable>() is not { IsInteractable: false };

    // Selects the nearest neighbour if the selected control has disappeared.
    void SelectNext(UIPanel panel)
    {
        if (panel == _cursorPanel && Selectable.FindNearest(panel.Object, cursor.targetCenter) is { } next)
        {
            next.Select();
            padModule?.DropSubmit();
        }
        else
            SelectCursorHistory(panel);
    }
}
