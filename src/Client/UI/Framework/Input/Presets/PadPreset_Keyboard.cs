using static InputController;
using static PadInput;

/// <summary>The keyboard, with the layout that the player uses now, or an earlier one.</summary>
/// <param name="layout">The <see cref="Layout"/> of an earlier time.</param>
public sealed class PadPreset_Keyboard(string? layout = null) : PadPreset
{
    static readonly KeyCode[] Walking = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D];
    static readonly KeyCode[] Placed = [.. Walking, KeyCode.Slash, KeyCode.BackQuote];

    /// <summary>Characters that the current layout has on the keys whose function depends on their position.</summary>
    public static string Layout => string.Concat(Placed.Select(key => (char)Device.Main.KeyAt(key)));

    // Whether the keyboard has a separate key for the slash. On many keyboards it is typed with Shift and a digit.
    bool HasSlash => KeyAt(KeyCode.Slash) == KeyCode.Slash;

    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.MoveRight => Key(KeyCode.D),
        ActionType.MoveLeft => Key(KeyCode.A),
        ActionType.MoveUp => Key(KeyCode.W),
        ActionType.MoveDown => Key(KeyCode.S),
        ActionType.Fire1 => Key(KeyCode.V),
        ActionType.Fire2 => Key(KeyCode.C),
        ActionType.Fire3 => Key(KeyCode.X),
        ActionType.Fire4 => Key(KeyCode.Z),
        ActionType.Fire5 => Key(KeyCode.Space),
        ActionType.Fire6 => Key(KeyCode.E),
        ActionType.Fire7 => Key(KeyCode.B),
        ActionType.ShortCutChange => Key(KeyCode.Q),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Key(KeyCode.Keypad6),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Key(KeyCode.Keypad4),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Key(KeyCode.Keypad8),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Key(KeyCode.Keypad2),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Key(KeyCode.Keypad5),
        ActionType.ZoomIn or ActionType.PreviewZoomIn => Plus(InputAxisName.MouseScroll),
        ActionType.ZoomOut or ActionType.PreviewZoomOut => Minus(InputAxisName.MouseScroll),
        ActionType.CursorRight => Key(KeyCode.RightArrow),
        ActionType.CursorLeft => Key(KeyCode.LeftArrow),
        ActionType.CursorUp => Key(KeyCode.UpArrow),
        ActionType.CursorDown => Key(KeyCode.DownArrow),
        ActionType.Submit => Key(KeyCode.Return),
        ActionType.Cancel => Key(KeyCode.Escape),
        ActionType.Menu => Key(KeyCode.F1),
        ActionType.Pause => Key(KeyCode.Pause),
        ActionType.OpenChatWindow => Key(HasSlash ? KeyCode.Slash : KeyCode.T),
        ActionType.AutoGuideSwitch => Key(KeyAt(KeyCode.BackQuote)),
        ActionType.AutoHuntSwitch => Key(KeyCode.Tab),
        ActionType.OpenBag => Key(KeyCode.I),
        ActionType.OpenMap => Key(KeyCode.M),
        ActionType.OpenQuests => Key(KeyCode.J),
        ActionType.OpenSkills => Key(KeyCode.K),
        ActionType.Talk => Key(KeyCode.F),
        _ => null,
    };

    public override InputSource? GetSecondDefault(ActionType action) => action == ActionType.OpenChatWindow && HasSlash ? Key(KeyCode.T) : null;

    // Returns the input for a default key. The keys for walking are at the same positions on every keyboard, whatever letters are printed
    // there. If this takes the letter of another action, that action gets a letter that has become free.
    new InputSource Key(KeyCode key)
    {
        if (Walking.Contains(key))
            return PadPreset.Key(KeyAt(key));
        while (Array.Find(Walking, step => KeyAt(step) == key) is not KeyCode.None and var left)
            key = left;
        return PadPreset.Key(key);
    }

    KeyCode KeyAt(KeyCode american) => layout is null ? Device.Main.KeyAt(american) : (KeyCode)layout[Array.IndexOf(Placed, american)];

    // Name of a key as printed on the keyboard. The key codes of digits and punctuation marks are their ASCII codes.
    protected override string? GetKeyName(KeyCode key) => key switch
    {
        KeyCode.BackQuote => Device.Main.SignBesideOne ?? StringTable.KeyBesideOne,
        > KeyCode.Space and < KeyCode.BackQuote => $"{(char)key}",
        KeyCode.Return => "Enter",
        KeyCode.Escape => "Esc",
        KeyCode.PageUp => "Page up",
        KeyCode.PageDown => "Page down",
        KeyCode.UpArrow => "Up",
        KeyCode.DownArrow => "Down",
        KeyCode.LeftArrow => "Left",
        KeyCode.RightArrow => "Right",
        KeyCode.LeftShift or KeyCode.RightShift => "Shift",
        KeyCode.LeftControl or KeyCode.RightControl => "Ctrl",
        KeyCode.LeftAlt or KeyCode.RightAlt => "Alt",
        >= KeyCode.Keypad0 and <= KeyCode.Keypad9 => $"Num {key - KeyCode.Keypad0}",
        >= KeyCode.Mouse0 and <= KeyCode.Mouse6 => $"Mouse {key - KeyCode.Mouse0 + 1}",
        _ => $"{key}",
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) =>
        axis != InputAxisName.MouseScroll ? null : negative ? "Wheel down" : "Wheel up";
}
