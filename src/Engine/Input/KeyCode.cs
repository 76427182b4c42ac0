namespace Engine;

/// <summary>
/// Keys, mouse buttons and game pad buttons, with the numbers by which settings store them. Letters have their lower-case ASCII codes.
/// </summary>
public enum KeyCode
{
    None = 0, Backspace = 8, Tab, Clear = 12, Return, Pause = 19, Escape = 27, Space = 32, Exclaim, DoubleQuote,
    Hash = 35, Dollar, Percent, Ampersand, Quote, LeftParen, RightParen, Asterisk, Plus, Comma, Minus, Period,
    Slash = 47, Alpha0, Alpha1, Alpha2, Alpha3, Alpha4, Alpha5, Alpha6, Alpha7, Alpha8, Alpha9, Colon, Semicolon,
    Less = 60, Equals, Greater, Question, At, LeftBracket = 91, Backslash, RightBracket, Caret, Underscore,
    BackQuote = 96, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Delete = 127,
    Keypad0 = 256, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, KeypadPeriod,
    KeypadDivide = 267, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter, KeypadEquals, UpArrow, DownArrow,
    RightArrow = 275, LeftArrow, Insert, Home, End, PageUp, PageDown, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11,
    F12 = 293, F13, F14, F15, NumLock = 300, CapsLock, ScrollLock, RightShift, LeftShift, RightControl, LeftControl,
    RightAlt = 307, LeftAlt, RightSystem, LeftSystem, AltGr = 313, Help = 315, Print, Menu = 319, Mouse0 = 323,
    Mouse1 = 324, Mouse2, Mouse3, Mouse4, Mouse5, Mouse6, JoystickButton0, JoystickButton1, JoystickButton2,
    JoystickButton3 = 333, JoystickButton4, JoystickButton5, JoystickButton6, JoystickButton7, JoystickButton8,
    JoystickButton9 = 339, JoystickButton10, JoystickButton11, JoystickButton12, JoystickButton13, JoystickButton14,
    JoystickButton15 = 345, JoystickButton16, JoystickButton17, JoystickButton18, JoystickButton19
}
