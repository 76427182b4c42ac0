/// <summary>What the game asks of the machine below it. A desktop has neither a flight mode nor a television launcher.</summary>
public static class PluginUtil
{
    const long heapAvailableSize = 2_000_000_000;

    public static string GetAppliName() => "com.dravono.morvik";

    public static string GetSystemLocale() => Device.Main.Locale;

    public static string GetTimeString() => Clock.LocalTime.ToString("HH:mm");

    public static float GetBatteryPar() => Device.Main.BatteryLevel;

    public static void SetClipboardText(string text) => Device.Main.Clipboard = text;

    public static string GetExternalCacheDirPath() => UserFolders.Cache.Replace('\\', '/');

    public static int AvailableStorageMB => (int)Math.Min(int.MaxValue, Device.Main.FreeStorage);

    public static long GetHeapAvailableSize() => heapAvailableSize;

    public static long GetPssHeapTotalSize() => Environment.WorkingSet;

    public static bool IsAirplaneModeOn() => false;

    public static bool hasLeanbackLauncherCategory() => false;

    public static float GetIOSSystemVersion() => 0;

    /// <summary>A desktop has no number that a game may know, so that it gets one of its own.</summary>
    public static string GetDeviceUid()
    {
        const string key = "DeviceUid";
        if (Preferences.GetText(key) is { Length: > 0 } known)
            return known;
        var made = Guid.NewGuid().ToString("N");
        Preferences.Set(key, made);
        return made;
    }

    /// <summary>The maker's device numbers exist on phones only.</summary>
    public static string GetDravonoUUID() => "";

    public static string? GetOldDravonoID() => null;

    public static string? GetAdvertisingId() => null;
}
