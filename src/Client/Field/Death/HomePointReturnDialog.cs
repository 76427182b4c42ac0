namespace GELM;

/// <summary>Dialog that tells dead players how they can revive.</summary>
public sealed class HomePointReturnDialog : UIPanel
{
    /// <summary>
    /// Seconds for which keys and gamepad buttons must rest before they answer. Players who die in a fight go on pressing the same buttons,
    /// and others are writing a line. Clicks rest for a shorter time.
    /// </summary>
    const double KeyRest = 1;

    double _begin;
    bool _isReady;

    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text messageText { get; } = null!;
    [field: Bound] public Text remainTimeText { get; } = null!;
    [field: Bound] public SceneObject buttonsRoot { get; } = null!;
    [field: Bound] public Button itemBuyButton { get; } = null!;
    [field: Bound] public Text itemBuyButtonText { get; } = null!;
    [field: Bound] public Button returnButton { get; } = null!;
    [field: Bound] public Text returnButtonText { get; } = null!;

    protected override void OnCreate()
    {
        _begin = Clock.Now;
        LateClicks.Catch();
    }

    protected override void OnUpdate()
    {
        if (PadInput.GetButton(PadInput.ActionType.Submit) || PadInput.GetButton(PadInput.ActionType.Cancel) || Input.Typed.Count > 0)
            _begin = Clock.Now;
        if (PadInput.GetButtonUp(PadInput.ActionType.Menu) && CanvasManager.instance.focusedUIPanel == this && !LeaveChat())
            UIManager.inst.mainUI?.gameObject?.GetBelow<ChatMenuPanel>(withInactive: false)?.Object.GetBelow<Button>(withInactive: false)?.Select();
    }

    public override bool SetFocus(bool isOn)
    {
        _isReady |= isOn && Clock.Now > _begin + KeyRest;
        return (!isOn || _isReady) && base.SetFocus(isOn);
    }

    public override bool OnBackKey()
    {
        if (!LeaveChat() && _isReady && returnButton.Object.ActiveInHierarchy)
            returnButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => Select(itemBuyButton.Object.ActiveInHierarchy ? itemBuyButton : returnButton);

    public override void SelectCancelObject() => Select(returnButton);

    // Dead players can chat while they wait. The menu key leads from this dialog to the chat. The same key and the back key lead back.
    bool LeaveChat()
    {
        if (CanvasManager.instance.isTouchMode || EventSystem.Current?.Selected?.GetAbove<UIPanel>() is not IMainUI)
            return false;
        EventSystem.Current.Select(null);
        SelectFirstObject();
        return true;
    }

    static void Select(Button button)
    {
        if (button.Object.ActiveInHierarchy && button.Enabled)
            button.Select();
    }
}
