using Morvik.Context.PlayerPrefsService;

/// <summary>
/// The part that stands for a character in the names of its settings on this device. Its number alone would not do: in another world somebody
/// else has it.
/// </summary>
public static class CharacterKey
{
    /// <summary>That of the character that plays now.</summary>
    public static string Own => Of(PrefsBlocks.PlayerNo);

    public static string Of(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        if (Preferences.GetInt(key) is > 0 and var beginnings)
            return $"{key}/{beginnings}";
        // Earlier versions knew only the number. Such settings belong to the first account that comes with it.
        var owner = $"CharacterOwner/{playerNo}";
        if (Preferences.GetText(owner).Length == 0)
            Preferences.Set(owner, ApplicationConfig.lastAuthZovId);
        return Preferences.GetText(owner) == ApplicationConfig.lastAuthZovId ? $"{playerNo}" : key;
    }

    /// <summary>Lets a character that was made just now begin without settings, whoever had its number before.</summary>
    public static void Begin(int playerNo)
    {
        var key = $"{ApplicationConfig.lastAuthZovId}/{playerNo}";
        Preferences.Set(key, Preferences.GetInt(key) + 1);
    }
}
