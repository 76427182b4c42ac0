/// <summary>
/// Passes the state of the on-screen buttons and sticks to the character and the camera. This way the main screen and the character do not
/// depend on each other.
/// </summary>
public static class TouchButtonManager
{
    public enum ButtonType { ShortCutChange, ShortCut1, ShortCut2, ShortCut3, ShortCut4, ShortCut5, ShortCut6, ShortCut7_Extra, CameraReset }

    /// <summary>
    /// Analogue inputs: the movement stick, the drag that turns the camera, and the pinch that zooms (only its y value is used).
    /// </summary>
    public enum StyckTipe { Styck0, Styck1, Styck2, MAX }

    struct ButtonSwitch
    {
        public uint on, off, press, now, before;
    }

    static readonly uint[] button_bitmasks = [1, 2, 4, 8, 16, 32, 64, 128, 256, 512, 1u << 31];
    static readonly Vector2[] m_analog = new Vector2[(int)StyckTipe.MAX];
    static ButtonSwitch m_Button;

    public static void SetNow(int n) => m_Button.now |= button_bitmasks[n];

    /// <summary>Compares the current state of the buttons with the previous one, to distinguish presses, holds and releases.</summary>
    public static void ButtonRefresh()
    {
        var now = m_Button.now;
        var before = m_Button.before;
        m_Button = new() { on = now & ~before, off = before & ~now, press = now & before, before = now };
    }

    public static bool On(int n) => (m_Button.on & button_bitmasks[n]) != 0;

    public static bool Off(int n) => (m_Button.off & button_bitmasks[n]) != 0;

    public static bool Press(int n) => (m_Button.press & button_bitmasks[n]) != 0;

    public static void SetAnalogData(int index, Vector2 value)
    {
        if (IsAnalog(index))
            m_analog[index] = value;
    }

    public static Vector2 GetAnalogData(int index) => IsAnalog(index) ? m_analog[index] : Vector2.Zero;

    public static void AnalogRefresh(int index) => SetAnalogData(index, Vector2.Zero);

    public static void Reset()
    {
        m_Button = default;
        Array.Clear(m_analog);
    }

    static bool IsAnalog(int index) => index is >= 0 and < (int)StyckTipe.MAX;
}
