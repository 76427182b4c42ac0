using static InputController;

// Stores the key configuration in the player's settings. For each action, the number of its inputs and one record for each input are
// stored.
public sealed partial class PadInput
{
    public const int SaveVersion = 1;

    public static string StrKeyConfigSavedVersion() => "KEYCFG0VERSION";

    /// <summary>Name under which the keyboard layout is stored for which the keys were assigned.</summary>
    public static string StrKeyConfigLayoutID() => "KEYCFG0LAYOUT";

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
        Preferences.Set(StrKeyConfigLayoutID(), PadPreset_Keyboard.Layout);
        Preferences.Set(StrKeyConfigSavedVersion(), SaveVersion);
    }

    // After a change of the keyboard layout, also of one between two starts of the game, assigns the defaults of the new one. This keeps the
    // keys for walking in their place. Keys that the player has chosen stay.
    static void FollowLayout()
    {
        var layout = Preferences.GetText(StrKeyConfigLayoutID());
        if (layout == PadPreset_Keyboard.Layout)
            return;
        currentPadPreset = PadPreset.GetPresets(Input.JoystickNames);
        if (layout.Length == PadPreset_Keyboard.Layout.Length)
        {
            var (before, now) = (new PadPreset_Keyboard(layout), new PadPreset_Keyboard());
            foreach (var action in actionTypeValues)
            {
                if (assignedMap.TryGetValue(action, out var sources)
                    && sources.OfType<InputSource_Key>().Select(source => source.key).SequenceEqual(KeysOf(before, action)))
                    assignedMap[action] = [.. KeysOf(now, action).Select(key => new InputSource_Key(key)), .. sources.Where(source => source is not InputSource_Key)];
            }
        }
        SaveKeyConfig();
    }

    static IEnumerable<KeyCode> KeysOf(PadPreset preset, ActionType action) =>
        new[] { preset.GetDefault(action), preset.GetSecondDefault(action) }.OfType<InputSource_Key>().Select(source => source.key);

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
