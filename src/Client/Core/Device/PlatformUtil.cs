namespace Morvik;

/// <summary>What differs between the platforms. A desktop shows no picture in picture and is never asked to track.</summary>
public static class PlatformUtil
{
    public static bool enablePiPMode => false;

    /// <summary>-1: not a phone of that kind.</summary>
    public static int androidSdkVer => -1;

    public static void StartPiPMode() => Log.Warning("device", "Picture in picture is not available on a desktop.");

    public static void RequestTrackingAuthorization(Action<int> callBack) => callBack(0);

    public static class Context
    {
        /// <summary>Kept for the settings; the player sets a desktop's brightness at the display.</summary>
        public static float screenBrightness { get; set; }

        public static float systemScreenBrightness
        {
            get => screenBrightness;
            set => screenBrightness = value;
        }
    }
}
