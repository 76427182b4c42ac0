namespace Engine.Sdl;

/// <summary>Translates the system's keys into the key codes that settings store.</summary>
static class KeyMap
{
    // Keys with the same code on every keyboard. Keys that print a character follow the player's keyboard layout instead, so that the
    // settings show the character that is printed on the key.
    static readonly KeyCode[] Fixed = Build(
        (SDL_Scancode.SDL_SCANCODE_KP_DIVIDE, KeyCode.KeypadDivide), (SDL_Scancode.SDL_SCANCODE_KP_MULTIPLY, KeyCode.KeypadMultiply),
        (SDL_Scancode.SDL_SCANCODE_KP_MINUS, KeyCode.KeypadMinus), (SDL_Scancode.SDL_SCANCODE_KP_PLUS, KeyCode.KeypadPlus),
        (SDL_Scancode.SDL_SCANCODE_KP_ENTER, KeyCode.KeypadEnter), (SDL_Scancode.SDL_SCANCODE_KP_EQUALS, KeyCode.KeypadEquals),
        (SDL_Scancode.SDL_SCANCODE_KP_PERIOD, KeyCode.KeypadPeriod), (SDL_Scancode.SDL_SCANCODE_KP_0, KeyCode.Keypad0),
        (SDL_Scancode.SDL_SCANCODE_UP, KeyCode.UpArrow), (SDL_Scancode.SDL_SCANCODE_DOWN, KeyCode.DownArrow),
        (SDL_Scancode.SDL_SCANCODE_RIGHT, KeyCode.RightArrow), (SDL_Scancode.SDL_SCANCODE_LEFT, KeyCode.LeftArrow),
        (SDL_Scancode.SDL_SCANCODE_INSERT, KeyCode.Insert), (SDL_Scancode.SDL_SCANCODE_HOME, KeyCode.Home),
        (SDL_Scancode.SDL_SCANCODE_END, KeyCode.End), (SDL_Scancode.SDL_SCANCODE_PAGEUP, KeyCode.PageUp),
        (SDL_Scancode.SDL_SCANCODE_PAGEDOWN, KeyCode.PageDown), (SDL_Scancode.SDL_SCANCODE_PAUSE, KeyCode.Pause),
        (SDL_Scancode.SDL_SCANCODE_NUMLOCKCLEAR, KeyCode.NumLock), (SDL_Scancode.SDL_SCANCODE_CAPSLOCK, KeyCode.CapsLock),
        (SDL_Scancode.SDL_SCANCODE_SCROLLLOCK, KeyCode.ScrollLock), (SDL_Scancode.SDL_SCANCODE_PRINTSCREEN, KeyCode.Print),
        (SDL_Scancode.SDL_SCANCODE_RSHIFT, KeyCode.RightShift), (SDL_Scancode.SDL_SCANCODE_LSHIFT, KeyCode.LeftShift),
        (SDL_Scancode.SDL_SCANCODE_RCTRL, KeyCode.RightControl), (SDL_Scancode.SDL_SCANCODE_LCTRL, KeyCode.LeftControl),
        (SDL_Scancode.SDL_SCANCODE_RALT, KeyCode.RightAlt), (SDL_Scancode.SDL_SCANCODE_LALT, KeyCode.LeftAlt),
        (SDL_Scancode.SDL_SCANCODE_RGUI, KeyCode.RightSystem), (SDL_Scancode.SDL_SCANCODE_LGUI, KeyCode.LeftSystem),
        (SDL_Scancode.SDL_SCANCODE_MODE, KeyCode.AltGr), (SDL_Scancode.SDL_SCANCODE_HELP, KeyCode.Help),
        (SDL_Scancode.SDL_SCANCODE_APPLICATION, KeyCode.Menu), (SDL_Scancode.SDL_SCANCODE_MENU, KeyCode.Menu));

    /// <summary>Returns the key code of a key, or none if the game does not know the key.</summary>
    public static KeyCode Find(SDL_Scancode place, SDL_Keycode key)
    {
        if (Fixed[(int)place] is not KeyCode.None and var known)
            return known;
        if ((int)key is > 0 and < 128 && Enum.IsDefined((KeyCode)(int)key))
            return (KeyCode)(int)key;
        // Recognises the key to the left of the 1 by its position, because it prints nothing on Japanese keyboards.
        return place == SDL_Scancode.SDL_SCANCODE_GRAVE ? KeyCode.BackQuote : KeyCode.None;
    }

    /// <summary>Returns the position of a letter or sign on an American keyboard; unknown for other keys.</summary>
    public static SDL_Scancode FindPlace(KeyCode key) => key switch
    {
        >= KeyCode.A and <= KeyCode.Z => SDL_Scancode.SDL_SCANCODE_A + (key - KeyCode.A),
        KeyCode.Slash => SDL_Scancode.SDL_SCANCODE_SLASH,
        KeyCode.BackQuote => SDL_Scancode.SDL_SCANCODE_GRAVE,
        _ => SDL_Scancode.SDL_SCANCODE_UNKNOWN,
    };

    /// <summary>Returns the character that a key prints, alone or with Shift; zero if it prints none.</summary>
    public static char SignOf(SDL_Scancode place, bool withShift = false) =>
        (int)SDL_GetKeyFromScancode(place, withShift ? SDL_Keymod.SDL_KMOD_LSHIFT : SDL_Keymod.SDL_KMOD_NONE, !withShift) is > ' ' and < char.MaxValue and var sign ? (char)sign : '\0';

    public static KeyModifiers Modifiers(SDL_Keymod mod) =>
        (mod.HasFlag(SDL_Keymod.SDL_KMOD_LSHIFT) || mod.HasFlag(SDL_Keymod.SDL_KMOD_RSHIFT) ? KeyModifiers.Shift : 0)
        | (mod.HasFlag(SDL_Keymod.SDL_KMOD_LCTRL) || mod.HasFlag(SDL_Keymod.SDL_KMOD_RCTRL) ? KeyModifiers.Control : 0)
        | (mod.HasFlag(SDL_Keymod.SDL_KMOD_LALT) || mod.HasFlag(SDL_Keymod.SDL_KMOD_RALT) ? KeyModifiers.Alt : 0)
        | (mod.HasFlag(SDL_Keymod.SDL_KMOD_LGUI) || mod.HasFlag(SDL_Keymod.SDL_KMOD_RGUI) ? KeyModifiers.System : 0);

    static KeyCode[] Build(params ReadOnlySpan<(SDL_Scancode Place, KeyCode Key)> single)
    {
        var map = new KeyCode[(int)SDL_Scancode.SDL_SCANCODE_COUNT];
        foreach (var (place, key) in single)
            map[(int)place] = key;
        for (var i = 0; i < 9; i++)
            map[(int)SDL_Scancode.SDL_SCANCODE_KP_1 + i] = KeyCode.Keypad1 + i;
        for (var i = 0; i < 12; i++)
            map[(int)SDL_Scancode.SDL_SCANCODE_F1 + i] = KeyCode.F1 + i;
        for (var i = 0; i < 3; i++)
            map[(int)SDL_Scancode.SDL_SCANCODE_F13 + i] = KeyCode.F13 + i;
        return map;
    }
}
