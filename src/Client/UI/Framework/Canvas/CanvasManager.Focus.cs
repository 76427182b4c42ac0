public sealed partial class CanvasManager
{
    readonly List<UIPanel> _focusOrder = [];
    InputField? _unfinishedLine;

    public UIPanel? focusedUIPanel
    {
        get => field.Exists() ? field : field = null;
        set;
    }

    /// <summary>Set when another panel may have to get the focus; this is checked at the end of the frame.</summary>
    public bool requestCheckForwardPanel { get; set; }

    /// <summary>Whether a window is fading in or out in front of the panel that has the focus.</summary>
    public bool isFrontFading { get; private set; }

    /// <summary>
    /// Whether a dialog is fading in. A second press at that moment is still meant for the button that opened the dialog, and must not open
    /// it twice.
    /// </summary>
    public bool isDialogComing { get; private set; }

    /// <summary>Hidden and fading panels get neither the focus nor the back key.</summary>
    public bool IsPanelActive(UIPanel? panel) =>
        panel.Exists() && panel.Object.ActiveInHierarchy && panel.Object.Get<GroupState>() is null or { BlocksInput: true };

    public void ForceUpdateForwardPanel()
    {
        requestCheckForwardPanel = false;
        isFrontFading = false;
        isDialogComing = false;
        ListPanelsFromTop(_focusOrder);
        FocusFirstActive();
        // The list object is reused to avoid garbage, but must not keep closed panels alive.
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
                isFrontFading |= panel.Object.ActiveInHierarchy;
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
            padModule?.DropHeld();
            // Enter that finishes a line of text must not also answer a dialog that has opened meanwhile.
            if (panel is DialogBase && InputField.Edited is { } line && line.Object.GetAbove<UIPanel>() != panel)
                _unfinishedLine = line;
            else if (_unfinishedLine.Exists() && _unfinishedLine.Object.GetAbove<UIPanel>() == panel)
            {
                _unfinishedLine.Activate(selects: false);
                _unfinishedLine = null;
            }
            else if (isButtonMode)
                SelectCursorHistory(panel);
            if (before.Exists())
                before.SetFocus(false);
            return;
        }
    }

    /// <summary>
    /// Whether the overlay that waits for the server covers all windows. Alerts lie above the overlay and can still be answered.
    /// </summary>
    bool isWaiting => ConnectingDialogControl.inst.exist && !_layerList.Exists(one => one.layer == Layer.Alert && one.panelList.Exists(IsPanelActive));

    /// <summary>Closes the front window or dialog, or does so as soon as the server has answered.</summary>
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
        // With a pad, the cancel button is the only way out of a text field.
        var isPadCancel = PadInput.GetButtonUp(PadInput.ActionType.Cancel);
        if (isPadCancel && InputField.Edited is { } field)
        {
            field.Deactivate();
            return;
        }
        if (!InputField.TakesKeys && padModule is not { isCancelTaken: true } && (isPadCancel || Input.WentUp(KeyCode.Escape)) && !GoBackToRow())
            GoBack();
    }

    // Fills a separate list, because panels may open and close others while the loop over them runs.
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
