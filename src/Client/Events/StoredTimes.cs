using System.Globalization;
using Morvik.Context.PlayerPrefsService;

/// <summary>Stores on this device when a message or list was last shown.</summary>
public static class StoredTimes
{
    /// <summary>Stored time; null if there is none or it is invalid.</summary>
    public static DateTime? Get(string key)
    {
        if (!long.TryParse(Preferences.GetText(Own(key)), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value))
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

    public static void Set(string key, DateTime time) => Preferences.Set(Own(key), time.ToBinary().ToString(CultureInfo.InvariantCulture));

    // Visited worlds have times of their own. With a clock that is ahead, they would otherwise hide the news of the player's own world.
    static string Own(string key) => UserFolders.IsVisit ? $"{ApplicationConfig.lastAuthZovId}/{key}" : key;
}
