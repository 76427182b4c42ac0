public sealed partial class CanvasManager
{
    readonly List<UIPanel> _focusOrder = [];
    InputField? _unfinishedLine;

    public UIPanel? focusedUIPanel
    {
        get => field.Exists() ? field : field = null;
        set;
    }

    /// <summary>Time at which the focus last moved to another panel.</summary>
    public double focusedSince { get; private set; } = double.MinValue;

    /// <summary>Whether to check at the end of this frame which panel must have the focus.</summary>
    public bool requestCheckForwardPanel { get; set; }

    /// <summary>Whether a window is fading in or out in front of the panel that has the focus.</summary>
    public bool isFrontFading { get; private set; }

    /// <summary>
    /// Whether a dialog is fading in. A second press at that moment is meant for the button that opened the dialog, and must not open
    /// another one.
    /// </summary>
    public bool isDialogComing { get; private set; }

    /// <summary>Whether a panel can get the focus and the back key. Hidden and fading panels cannot.</summary>
    public bool IsPanelActive(UIPanel? panel) =>
        panel.Exists() && panel.Object.ActiveInHierarchy && panel.Object.Get<GroupState>() is null or { BlocksInput: true };

    void UpdateForwardPanel()
    {
        if (!IsPanelActive(focusedUIPanel) || requestCheckForwardPanel)
            ForceUpdateForwardPanel();
    }

    public void ForceUpdateForwardPanel()
    {
        requestCheckForwardPanel = false;
        isFrontFading = false;
        isDialogComing = false;
        ListPanelsFromTop(_focusOrder);
        FocusFirstActive();
        // Clears the reused list, because it would otherwise keep closed panels in memory.
        _focusOrder.Clear();
    }

    void FocusFirstActive()
    {
        for (var i = 0; i < _focusOrder.Count; i++)
        {
            var panel = _focusOrder[i];
            if (!IsPanelActive(panel))
            {
                requestCheckForwardPanel = true;
                // Some windows stay hidden in front for a while, such as the list of furniture while a piece is moved.
                isFrontFading |= panel.Object.ActiveInHierarchy && Engine.GroupState.AlphaOf(panel.Object) > 0;
                isDialogComing |= panel is DialogBase { isOpening: true };
                continue;
            }
            if (panel == focusedUIPanel)
                return;
            if (!panel.SetFocus(true))
            {
                requestCheckForwardPanel = true;
                continue;
            }
            var before = focusedUIPanel;
            focusedUIPanel = panel;
            focusedSince = Clock.Now;
            // While the player controls the character with a pad, its buttons fight, and a question may come up at any time.
            padModule?.DropHeld(isSurprise: panel is DialogBase && PadInput.inst.isPadUsed && eventSystem.Selected is null && before?.Get<IMainUI>() is not null);
            // Leaves the selection in the text field if a dialog opens while the player is typing. The Enter key that finishes the text
            // must not also answer the dialog.
            if (panel is DialogBase && InputField.Edited is { } line && line.Object.GetAbove<UIPanel>() != panel)
                _unfinishedLine = line;
            else if (TakeUnfinishedLine(panel) is { } unfinished)
                unfinished.Activate(selects: false);
            else if (isButtonMode)
                SelectCursorHistory(panel);
            if (before.Exists())
                before.SetFocus(false);
            return;
        }
    }

    // The text field of the panel in which the player was typing when a dialog opened. Null if the player has finished the text meanwhile.
    InputField? TakeUnfinishedLine(UIPanel panel)
    {
        if (!_unfinishedLine.Exists() || _unfinishedLine.Object.GetAbove<UIPanel>() != panel)
            return null;
        var line = _unfinishedLine;
        _unfinishedLine = null;
        return line.IsFinished ? null : line;
    }

    /// <summary>
    /// Whether the overlay that is shown while waiting for the server covers all windows. Alerts are above the overlay and can still be
    /// answered.
    /// </summary>
    bool isWaiting => ConnectingDialogControl.inst.exist && !_layerList.Exists(one => one.layer == Layer.Alert && one.panelList.Exists(IsPanelActive));

    /// <summary>Closes the front window or dialog. During a wait for the server, it is closed as soon as the response arrives.</summary>
    public void GoBack()
    {
        if (isWaiting)
            ConnectingDialogControl.inst.PressBack();
        else
            NotifyBackKeyEvent();
    }

    public void NotifyBackKeyEvent()
    {
        var panels = new List<UIPanel>();
        ListPanelsFromTop(panels);
        foreach (var panel in panels)
        {
            if (IsPanelActive(panel) && panel.OnBackKey())
                return;
        }
    }

    MorvikPadInputModule? padModule => eventSystem.Get<MorvikPadInputModule>();

    void UpdateBackKey()
    {
        // Ends the editing of a text field with the pad's cancel button, because a pad has no other way to leave the field.
        var isPadCancel = PadInput.GetButtonUp(PadInput.ActionType.Cancel);
        if (isPadCancel && InputField.Edited is { } field)
        {
            field.Deactivate();
            if (field == _unfinishedLine)
                _unfinishedLine = null;
            return;
        }
        if (!InputField.TakesKeys && padModule is not { isCancelTaken: true } && (isPadCancel || Input.WentUp(KeyCode.Escape)) && !HasFocusMoved() && !GoBackToRow())
            GoBack();
    }

    // Whether another panel has come to the front since the last frame. The player has not seen it yet, so the button was not meant for it.
    bool HasFocusMoved()
    {
        var before = focusedUIPanel;
        UpdateForwardPanel();
        return focusedUIPanel != before;
    }

    // Copies all panels to a separate list, because panels may open or close others while a loop goes through them.
    void ListPanelsFromTop(List<UIPanel> panels)
    {
        panels.Clear();
        for (var i = _layerList.Count - 1; i >= 0; i--)
        {
            for (var n = _layerList[i].panelList.Count - 1; n >= 0; n--)
            {
                if (_layerList[i].panelList[n].Exists())
                    panels.Add(_layerList[i].panelList[n]);
            }
        }
    }
}
