/// <summary>
/// Resolution at which the 3D world is drawn, relative to the display. The window and the interface keep their full resolution.
/// </summary>
public static class ScreenResolution
{
    public const string GRA_SCREEN_SIZE_PREFS_KEY = "OptionGraphicScreenSize";

    static (int Width, int Height)? _device;

    public enum ScreenSizeType { LOW, MIDDLE, HIGH, MAX }

    /// <summary>
    /// Width and height of the display in pixels. They are read once, before the resolution is changed for the first time.
    /// </summary>
    public static int DeviceScreenWidth => Device.Width;
    public static int DeviceScreenHeight => Device.Height;

    public static float ScreenResolutionRate { get; private set; } = 1;

    public static Vector4 safeArea
    {
        get
        {
            var screen = Screen.Main;
            var edge = screen.Insets;
            return new(edge.Left, edge.Bottom, screen.Width - edge.Left - edge.Right, screen.Height - edge.Bottom - edge.Top);
        }
    }

    /// <summary>The safe area, without notches and round corners, as x, y, width and height in fractions of the screen.</summary>
    public static Vector4 safeArea01
    {
        get
        {
            var width = Screen.Main.Width;
            var height = Screen.Main.Height;
            return safeArea / new Vector4(width, height, width, height);
        }
    }

    /// <summary>The safe area in whole pixels of the device. The interface inside it is never drawn at a lower resolution.</summary>
    public static Vector4 safeAreaDeviceScreen => Vector4.Round(safeArea, MidpointRounding.ToEven);

    static (int Width, int Height) Device => _device ??= Screen.Main.Display;

    public static ScreenSizeType GetDefaultScreenSizeType() => ScreenSizeType.HIGH;
    public static int GetScreenWidthForWebView() => Screen.Main.Width;
    public static int GetScreenHeightForWebView() => Screen.Main.Height;

    public static void SetResolution(ScreenSizeType screenSizeType)
    {
        ScreenResolutionRate = screenSizeType switch
        {
            ScreenSizeType.LOW => 0.5f,
            ScreenSizeType.MIDDLE => 0.75f,
            _ => 1,
        };
        SetResolution((int)(ScreenResolutionRate * DeviceScreenHeight));
    }

    public static void SetResolution(int height) => Graphics.RenderScale = Math.Clamp((float)height / DeviceScreenHeight, 0.1f, 1);
}
