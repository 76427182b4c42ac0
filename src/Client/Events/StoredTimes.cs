using System.Globalization;

/// <summary>Stores on this device when a message or list was last shown.</summary>
public static class StoredTimes
{
    /// <summary>Stored time; null if there is none or it is invalid.</summary>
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
