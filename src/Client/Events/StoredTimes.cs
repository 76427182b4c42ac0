using System.Globalization;

/// <summary>When something was seen last on this device.</summary>
public static class StoredTimes
{
    /// <summary>None for what was never seen, or was not written here.</summary>
    public static DateTime? Get(string key)
    {
        if (!long.TryParse(Preferences.GetText(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value))
            return null;
        try
        {
            return DateTime.FromBinary(value);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    public static void Set(string key, DateTime time) => Preferences.Set(key, time.ToBinary().ToString(CultureInfo.InvariantCulture));
}
