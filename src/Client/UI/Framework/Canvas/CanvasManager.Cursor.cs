// The cursor for keys and pad: it marks the selected control of the panel that has the focus.
public sealed partial class CanvasManager
{
    /// <summary>
    /// Seconds for which the selected control may be disabled, as while its list is being refilled, before the pad's cursor moves on to the
    /// next control.
    /// </summary>
    const double Patience = 0.3;

    readonly List<(UIPanel panel, SceneObject? selected)> _cursorHistoryList = [];
    SelectCursor? _cursor;
    UIPanel? _cursorPanel;
    double _lastInUse;
    Selectable? _row;

    public IReadOnlyList<(UIPanel panel, SceneObject? selected)> cursorHistoryList => _cursorHistoryList;

    public SelectCursor cursor => _cursor.Exists() ? _cursor : _cursor = SelectCursor.Create();

    public bool ignoreButtonMode { get; set; }

    public bool isButtonMode { get; set; }

    public bool isTouchMode => !isButtonMode;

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
        if (FindCursorHistroy(panel) is { ActiveInHierarchy: true } selected && selected.Get<Selectable>() is { IsActive: true } control)
            control.Select();
        else
            panel.SelectFirstObject();
    }

    /// <summary>
    /// Moves the selection of keys and pad to the control that the player most likely needs next. With a mouse, the selection moves only if
    /// the control that was just clicked is now disabled.
    /// </summary>
    public void LeadTo(Selectable? next)
    {
        if ((isButtonMode || eventSystem.Selected is { } pressed && !IsOfUse(pressed)) && next.Exists() && next.IsActive)
            next.Select();
    }

    /// <summary>
    /// Moves the selection of keys and pad from a row to the buttons for that row. The back key first returns to the row; only then does it
    /// close windows.
    /// </summary>
    public void LeadInto(Selectable? next)
    {
        _row = eventSystem.Selected?.Get<Selectable>();
        LeadTo(next);
    }

    /// <summary>
    /// Moves the selection from a switch, slider or field that was just changed by mouse to the dialog's main button. The changed control
    /// is not marked, so players who then press Enter mean that button.
    /// </summary>
    public void LeaveTurnedSwitch()
    {
        if (isTouchMode && focusedUIPanel is DialogBase dialog && eventSystem.Selected?.Get<Selectable>() is Toggle or Slider or InputField)
            dialog.SelectFirstObject();
    }

    bool GoBackToRow()
    {
        // A dialog may have opened above the row and its buttons.
        if (isTouchMode || !_row.Exists() || _row.Object.GetAbove<UIPanel>() != focusedUIPanel)
            return false;
        var row = _row;
        _row = null;
        if (!row.IsActive || eventSystem.Selected is not { } selected || selected.GetAbove<ScrollView>() == row.Object.GetAbove<ScrollView>())
            return false;
        row.Select();
        return true;
    }

    void UpdateMode()
    {
        // The mouse wheel is also an axis of the pad map, but turning it means that the player uses a mouse.
        if (ignoreButtonMode || Input.Scroll != Vector2.Zero)
            isButtonMode = false;
        else if (isButtonMode)
            isButtonMode = !(Input.TouchSupported && Input.Touches.Count > 0
                || Input.IsHeld(KeyCode.Mouse0) || Input.IsHeld(KeyCode.Mouse1) || Input.IsHeld(KeyCode.Mouse2));
        else
            isButtonMode = PadInput.inst.isPadWaiting || PadInput.inst.anyAssignedPadInput && !IsCancelUsed();
        // With a mouse, the player may have left the buttons of the row since.
        if (isTouchMode)
            _row = null;
    }

    static bool IsCancelUsed() =>
        PadInput.GetButton(PadInput.ActionType.Cancel) || PadInput.GetButtonDown(PadInput.ActionType.Cancel) || PadInput.GetButtonUp(PadInput.ActionType.Cancel);

    void UpdateCursor()
    {
        if (isTouchMode || FadeView.isCovering)
        {
            RememberTouched();
            // When keys or pad are used again, they start from the control that the mouse used last, not from the cursor's old place.
            _cursorPanel = null;
            if (_cursor.Exists())
                _cursor.SetTarget(null);
            return;
        }
        var selected = eventSystem.Selected;
        // A dialog has opened while the player writes a line of text. It is selected only after that line is finished.
        if (InputField.Edited is not null && !IsOfUse(selected))
        {
            _cursorPanel = null;
            _lastInUse = Clock.Now;
            return;
        }
        // On the main screen nothing is selected while the player moves the character, since the pad's buttons control the character then.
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
        AddCursorHistroy(focusedUIPanel, selected);
        _cursorPanel = focusedUIPanel;
        cursor.SetTarget(selected);
    }

    void ForgetClosed() => _cursorHistoryList.RemoveAll(static entry => !entry.panel.Exists());

    // Remembers the control that was last used by mouse, so that keys start there after a dialog has closed.
    void RememberTouched()
    {
        ForgetClosed();
        if (focusedUIPanel is { enableSelectableHistory: true } panel && eventSystem.Selected is { } touched
            && touched.GetAbove<UIPanel>() == panel && IsOfUse(touched))
            AddCursorHistroy(panel, touched);
    }

    // Whether a selected control can still be used. The mouse may have selected one in a window that another window now covers.
    static bool IsOfUse(SceneObject? thing) =>
        thing is { ActiveInHierarchy: true } && Engine.GroupState.LetsReact(thing) && thing.Get<Selectable>() is not { IsInteractable: false };

    // If the selected control has disappeared, its nearest neighbour is selected.
    void SelectNext(UIPanel panel)
    {
        if (panel == _cursorPanel && Selectable.FindNearest(panel.Object, cursor.targetCenter) is { } next)
            next.Select();
        else
            SelectCursorHistory(panel);
    }
}
