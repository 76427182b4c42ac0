using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Part of the setting names that identifies a character on this device. The character's number alone is not unique, since other worlds use
/// the same numbers.
/// </summary>
public static class CharacterKey
{
    /// <summary>Key of the current character.</summary>
    public static string Own => Of(PrefsBlocks.PlayerNo);

    public static string Of(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        if (Preferences.GetInt(key) is > 0 and var beginnings)
            return $"{key}/{beginnings}";
        // Earlier versions used only the number. Such settings belong to the first account that has a character with this number.
        var owner = $"CharacterOwner/{playerNo}";
        if (Preferences.GetText(owner).Length == 0)
            Preferences.Set(owner, ApplicationConfig.lastAuthZovId);
        return Preferences.GetText(owner) == ApplicationConfig.lastAuthZovId ? $"{playerNo}" : key;
    }

    /// <summary>Starts a new character without settings, even if an earlier one had the same number.</summary>
    public static void Begin(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        Preferences.Set(key, Preferences.GetInt(key) + 1);
    }
}
