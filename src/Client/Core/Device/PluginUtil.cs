/// <summary>Queries to the operating system. Desktops have neither a flight mode nor a television launcher.</summary>
public static class PluginUtil
{
    const long HeapAvailableSize = 2_000_000_000;

    public static string GetAppliName() => "com.dravono.morvik";

    public static float GetBatteryPar() => Device.Main.BatteryLevel;

    public static int AvailableStorageMB => (int)Math.Min(int.MaxValue, Device.Main.FreeStorage);

    public static long GetHeapAvailableSize() => HeapAvailableSize;

    public static bool IsAirplaneModeOn() => false;

    public static bool hasLeanbackLauncherCategory() => false;

    /// <summary>Identifier of this device. Since games cannot read one on a desktop, it is created at random and stored.</summary>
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
