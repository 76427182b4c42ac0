using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Part of a setting's key that identifies a character on this device. The character's ID alone is not unique, because other worlds use the
/// same IDs.
/// </summary>
public static class CharacterKey
{
    /// <summary>Part of the setting keys for the current character.</summary>
    public static string Own => Of(PrefsBlocks.PlayerNo);

    public static string Of(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        if (Preferences.GetInt(key) is > 0 and var beginnings)
            return $"{key}/{beginnings}";
        // Earlier versions used only the character's ID. Settings under such keys are assigned to the first account that has a character
        // with this ID, but never during a visit, where they could belong to a character of the own world.
        var owner = $"CharacterOwner/{playerNo}";
        if (Preferences.GetText(owner).Length == 0 && !UserFolders.IsVisit)
            Preferences.Set(owner, ApplicationConfig.lastAuthZovId);
        return Preferences.GetText(owner) == ApplicationConfig.lastAuthZovId ? $"{playerNo}" : key;
    }

    /// <summary>Makes sure that a new character starts without settings, even if an earlier character had the same ID.</summary>
    public static void Begin(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        Preferences.Set(key, Preferences.GetInt(key) + 1);
    }
}
