using static InputController;

/// <summary>Names the key or the pad button of an action, whichever the player used last. Fingers need no such hint.</summary>
public sealed class KeyHint : Component
{
    [Bound] PadInput.ActionType action = default;
    [Bound] Text nameText = null!;

    /// <summary>The number key that does the same, where there is one.</summary>
    [Bound] Text numberText = null!;

    InputSource? _shown;
    bool _isPad;

    protected override void OnStart() => Object.Active = !UIManager.usesTouchLayout;

    protected override void OnUpdate()
    {
        var index = PadInput.IndexOfLastUsed(action);
        if (PadInput.GetAssign(action, index) is not { } source || source == _shown && _isPad == PadInput.inst.isPadUsed)
            return;
        _isPad = PadInput.inst.isPadUsed;
        // With a pad in hand, keys are not shown.
        this.GroupState.Alpha = _isPad && source is InputSource_Key ? 0 : 1;
        _shown = source;
        nameText.Value = PadInput.GetButtonName(action, index) ?? "";
        numberText.Object.Active = source is InputSource_Key && numberText.Value.Length > 0;
    }
}
