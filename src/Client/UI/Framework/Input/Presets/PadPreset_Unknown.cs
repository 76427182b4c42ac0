using static InputController;
using static PadInput;

/// <summary>
/// Fallback for unknown controllers. It is the last preset, and names all inputs for which the other presets have no name.
/// </summary>
public sealed class PadPreset_Unknown : PadPreset
{
    public override InputSource? GetDefault(ActionType action) => null;

    protected override string? GetKeyName(KeyCode key) => $"{key}";

    protected override string? GetButtonName(InputAxisName button) => $"{button}";

    protected override string? GetAxisName(InputAxisName axis, bool negative) => $"{axis}{(negative ? "(-)" : "(+)")}";
}
