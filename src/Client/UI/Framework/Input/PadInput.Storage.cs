using static InputController;

// Stores the key configuration in the player's settings. For each action, the number of its inputs and one record for each input are
// stored.
public sealed partial class PadInput
{
    public const int SaveVersion = 1;

    public static string StrKeyConfigSavedVersion() => "KEYCFG0VERSION";

    public static string StrKeyConfigCountID(ActionType action) => $"KEYCFG0COUNT:{action}";

    public static string StrKeyConfigValueID(ActionType action, int index) => $"KEYCFG0VALUE:{action}_{index}";

    public static void SetDefaultWithSave()
    {
        assignedMap.Clear();
        foreach (var action in actionTypeValues)
        {
            if (GetDefaults(action) is { Count: > 0 } sources)
                assignedMap[action] = sources;
        }
        SaveKeyConfig();
    }

    public static void LoadKeyConfig()
    {
        assignedMap.Clear();
        foreach (var action in actionTypeValues)
            assignedMap[action] = LoadAction(action);
    }

    public static void SaveKeyConfig()
    {
        foreach (var action in actionTypeValues)
            SaveAction(action, assignedMap.GetValueOrDefault(action));
        Preferences.Set(StrKeyConfigSavedVersion(), SaveVersion);
    }

    public static void SaveAction(ActionType action, List<InputSource>? sources)
    {
        for (var i = 0; i < sources?.Count; i++)
            Preferences.Set(StrKeyConfigValueID(action, i), InputSource.Save(sources[i]));
        Preferences.Set(StrKeyConfigCountID(action), sources?.Count ?? 0);
    }

    static List<InputSource> LoadAction(ActionType action)
    {
        // Uses the default keys for actions that a newer version of the game has added, because no keys are stored for them yet.
        if (!Preferences.Has(StrKeyConfigCountID(action)))
        {
            var defaults = GetDefaults(action);
            SaveAction(action, defaults);
            return defaults;
        }
        var sources = new List<InputSource>();
        var count = Math.Min(Preferences.GetInt(StrKeyConfigCountID(action)), MaxButtonAssignCount);
        for (var i = 0; i < count && InputSource.Load(Preferences.GetText(StrKeyConfigValueID(action, i))) is { } source; i++)
            sources.Add(source);
        return sources;
    }
}
