public sealed partial class CanvasManager
{
    readonly List<UIPanel> _focusOrder = [];
    InputField? _unfinishedLine;

    public UIPanel? focusedUIPanel
    {
        get => field.Exists() ? field : field = null;
        set;
    }

    /// <summary>Set when the focus may have to move; the end of the frame sees to it.</summary>
    public bool requestCheckForwardPanel { get; set; }

    /// <summary>A window comes or goes in front of the one that has the focus.</summary>
    public bool isFrontFading { get; private set; }

    /// <summary>A dialog fades in there. Whoever presses once more means what led to it, and must not be asked twice.</summary>
    public bool isDialogComing { get; private set; }

    /// <summary>What is hidden or fading takes neither focus nor back key.</summary>
    public bool IsPanelActive(UIPanel? panel) =>
        panel.Exists() && panel.Object.ActiveInHierarchy && panel.Object.Get<GroupState>() is null or { BlocksInput: true };

    public void ForceUpdateForwardPanel()
    {
        requestCheckForwardPanel = false;
        isFrontFading = false;
        isDialogComing = false;
        ListPanelsFromTop(_focusOrder);
        FocusFirstActive();
        // The list is kept to spare garbage, not panels that may be closed by then.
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
            // The end of a line that is being written must not answer a question that comes up meanwhile.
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

    /// <summary>Whether the sign that the server is asked lies over everything. Alerts stand before it and can be answered.</summary>
    bool isWaiting => ConnectingDialogControl.inst.exist && !_layerList.Exists(one => one.layer == Layer.Alert && one.panelList.Exists(IsPanelActive));

    /// <summary>Leaves what is in front, or does so as soon as the server has answered.</summary>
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
        // A pad has no other way out of a text field.
        var isPadCancel = PadInput.GetButtonUp(PadInput.ActionType.Cancel);
        if (isPadCancel && InputField.Edited is { } field)
        {
            field.Deactivate();
            return;
        }
        if (!InputField.TakesKeys && padModule is not { isCancelTaken: true } && (isPadCancel || Input.WentUp(KeyCode.Escape)) && !GoBackToRow())
            GoBack();
    }

    // A copy, because panels open and close others while they are asked.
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
