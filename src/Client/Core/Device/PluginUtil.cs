/// <summary>What the game asks of the machine below it. A desktop has neither a flight mode nor a television launcher.</summary>
public static class PluginUtil
{
    const long HeapAvailableSize = 2_000_000_000;

    public static string GetAppliName() => "com.dravono.morvik";

    public static float GetBatteryPar() => Device.Main.BatteryLevel;

    public static int AvailableStorageMB => (int)Math.Min(int.MaxValue, Device.Main.FreeStorage);

    public static long GetHeapAvailableSize() => HeapAvailableSize;

    public static bool IsAirplaneModeOn() => false;

    public static bool hasLeanbackLauncherCategory() => false;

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

    public static string? GetOldDravonoID() => null;
}
