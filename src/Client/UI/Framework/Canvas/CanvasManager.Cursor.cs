// Where a pad stands: on the selected control of the panel that has the focus.
public sealed partial class CanvasManager
{
    /// <summary>Seconds that a control may be out of use, as while its list is filled anew, before the pad goes on to the next one.</summary>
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

    /// <summary>Leads keys and pad on to what most likely comes next. A mouse is where it is, unless what it has just pressed can be pressed no more.</summary>
    public void LeadTo(Selectable? next)
    {
        if ((isButtonMode || eventSystem.Selected is { } pressed && !IsOfUse(pressed)) && next.Exists() && next.IsActive)
            next.Select();
    }

    /// <summary>Leads keys and pad from a row to what can be done with it. The back key leads to the row again before it closes anything.</summary>
    public void LeadInto(Selectable? next)
    {
        _row = eventSystem.Selected?.Get<Selectable>();
        LeadTo(next);
    }

    /// <summary>
    /// Nothing marks a switch that a mouse has just turned, nor a number that was just written. Whoever confirms then means the dialog, whose own
    /// button catches the eye.
    /// </summary>
    public void LeaveTurnedSwitch()
    {
        if (isTouchMode && focusedUIPanel is DialogBase dialog && eventSystem.Selected?.Get<Selectable>() is Toggle or Slider or InputField)
            dialog.SelectFirstObject();
    }

    bool GoBackToRow()
    {
        // A dialog may lie over both.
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
        // The wheel is an axis of the pad map, too; but turning it means using a mouse.
        if (ignoreButtonMode || Input.Scroll != Vector2.Zero)
            isButtonMode = false;
        else if (isButtonMode)
            isButtonMode = !(Input.TouchSupported && Input.Touches.Count > 0
                || Input.IsHeld(KeyCode.Mouse0) || Input.IsHeld(KeyCode.Mouse1) || Input.IsHeld(KeyCode.Mouse2));
        else
            isButtonMode = PadInput.inst.isPadWaiting || PadInput.inst.anyAssignedPadInput && !IsCancelUsed();
        // A mouse has gone elsewhere since.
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
            // Keys go on from there, and no more from where they were before the mouse.
            _cursorPanel = null;
            if (_cursor.Exists())
                _cursor.SetTarget(null);
            return;
        }
        var selected = eventSystem.Selected;
        // A question has come up, and waits for the end of the line that is being written.
        if (InputField.Edited is not null && !IsOfUse(selected))
        {
            _cursorPanel = null;
            _lastInUse = Clock.Now;
            return;
        }
        // On the main screen nothing is selected while the character is played, and buttons are its own.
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

    // After a dialog the keys go on where the mouse was before it.
    void RememberTouched()
    {
        ForgetClosed();
        if (focusedUIPanel is { enableSelectableHistory: true } panel && eventSystem.Selected is { } touched
            && touched.GetAbove<UIPanel>() == panel && IsOfUse(touched))
            AddCursorHistroy(panel, touched);
    }

    // A mouse may have selected something in a window below.
    static bool IsOfUse(SceneObject? thing) =>
        thing is { ActiveInHierarchy: true } && Engine.GroupState.LetsReact(thing) && thing.Get<Selectable>() is not { IsInteractable: false };

    // Where a control went away, the one beside it is at hand.
    void SelectNext(UIPanel panel)
    {
        if (panel == _cursorPanel && Selectable.FindNearest(panel.Object, cursor.targetCenter) is { } next)
            next.Select();
        else
            SelectCursorHistory(panel);
    }
}
