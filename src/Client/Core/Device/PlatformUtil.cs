namespace Morvik;

/// <summary>Properties that depend on the platform. Desktops have no picture-in-picture mode and need no permission for tracking.</summary>
public static class PlatformUtil
{
    public static bool enablePiPMode => false;

    /// <summary>Version of the Android system; -1 on other systems.</summary>
    public static int androidSdkVer => -1;

    public static void StartPiPMode() => Log.Warning("device", "Picture in picture is not available on a desktop.");

    public static void RequestTrackingAuthorization(Action<int> callBack) => callBack(0);

    /// <summary>Always succeeds. The window keeps the name of the game as its title.</summary>
    public static bool SetTitleBarText(string title) => true;

    public static class Context
    {
        /// <summary>
        /// Brightness of the screen. The value is stored but has no effect on desktops, where players adjust the brightness at the display.
        /// </summary>
        public static float screenBrightness { get; set; }

        public static float systemScreenBrightness
        {
            get => screenBrightness;
            set => screenBrightness = value;
        }
    }
}
