using System.Globalization;
using static InputController;

/// <summary>
/// Shows the key or pad button for an action, depending on the device that the player used last. It is hidden while the player uses a touch
/// screen.
/// </summary>
public sealed class KeyHint : Component
{
    const int AccentSize = 34;

    [Bound] PadInput.ActionType action = default;
    [Bound] Text nameText = null!;

    /// <summary>Number key that triggers the same action, if there is one.</summary>
    [Bound] Text numberText = null!;

    InputSource? _shown;
    PadPreset[]? _names;
    bool _isPad;

    protected override void OnStart() => Object.Active = !UIManager.usesTouchLayout;

    protected override void OnUpdate()
    {
        var index = PadInput.IndexOfLastUsed(action);
        if (PadInput.GetAssign(action, index) is not { } source
            || source == _shown && _isPad == PadInput.inst.isPadUsed && _names == PadInput.currentPadPreset)
            return;
        _names = PadInput.currentPadPreset;
        _isPad = PadInput.inst.isPadUsed;
        // While the player uses a pad, shows nothing for actions that can only be triggered by a key.
        this.GroupState.Alpha = _isPad && source is InputSource_Key ? 0 : 1;
        _shown = source;
        var name = PadInput.GetButtonName(action, index) ?? "";
        // Enlarges accents such as the one beside the 1 on American keyboards, because they are hardly visible otherwise. They are at the top of
        // their line, so that line begins at the top of the plate.
        var isAccent = name is [var sign] && char.GetUnicodeCategory(sign) == UnicodeCategory.ModifierSymbol;
        nameText.Value = isAccent ? $"<size={AccentSize}>{name}</size>" : name;
        nameText.Alignment = isAccent ? Alignment.UpperCenter : Alignment.MiddleCenter;
        numberText.Object.Active = source is InputSource_Key && numberText.Value.Length > 0;
    }
}
