/// <summary>Preset phrases that the player can send with one button.</summary>
public sealed class FixedChatMessageList
{
    public const int FixedChatCount = 15;
    const string PrefsKey = "FixedChat";
    const int FirstDefault = 17;

    public string[] data { get; } = new string[FixedChatCount];
    public GameEvent<string[]> onEdited { get; } = new();

    public static string[] GetDefault() =>
        [.. Enumerable.Range(0, FixedChatCount).Select(i => StringTable.GetStringTable($"OptionChatSettingUI{FirstDefault + i}"))];

    public void LoadAll()
    {
        var defaults = GetDefault();
        for (var i = 0; i < FixedChatCount; i++)
            data[i] = Preferences.GetText(PrefsKey + i, defaults[i]);
        onEdited.Raise(data);
    }

    public void SaveAll(string[]? phrases)
    {
        if (phrases is null)
            return;
        var defaults = GetDefault();
        for (var i = 0; i < Math.Min(FixedChatCount, phrases.Length); i++)
        {
            // Saves only what the player has changed. All other phrases follow the language of the game, and those of a visited world do not
            // stay, even if its owner has changed them meanwhile.
            if (phrases[i] == data[i])
                continue;
            data[i] = phrases[i];
            if (phrases[i] == defaults[i])
                Preferences.Delete(PrefsKey + i);
            else
                Preferences.Set(PrefsKey + i, phrases[i]);
        }
        onEdited.Raise(data);
    }
}
