using static InputController;

// Inputs that are assigned to each action, and their names for the player.
public sealed partial class PadInput
{
    public static InputSource? GetAssign(ActionType action, int index) =>
        assignedMap.TryGetValue(action, out var sources) && index >= 0 && index < sources.Count ? sources[index] : null;

    public static bool AddAssign(ActionType action, InputSource source)
    {
        if (!assignedMap.TryGetValue(action, out var sources))
        {
            sources = [];
            assignedMap[action] = sources;
        }
        if (sources.Count >= MaxButtonAssignCount)
            return false;
        sources.Add(source);
        return true;
    }

    public static void RemoveAssign(ActionType action, int index)
    {
        if (GetAssign(action, index) is not null)
            assignedMap[action].RemoveAt(index);
    }

    /// <summary>Actions that use this input.</summary>
    public static IEnumerable<ActionType> GetActions(InputSource source) =>
        assignedMap.Where(entry => entry.Value.Exists(known => IsSame(known, source))).Select(entry => entry.Key).Order();

    /// <summary>Whether any action uses this key.</summary>
    public static bool IsAssigned(KeyCode key)
    {
        foreach (var sources in assignedMap.Values)
        {
            foreach (var source in sources)
            {
                if (source is InputSource_Key assigned && assigned.key == key)
                    return true;
            }
        }
        return false;
    }

    public static string? GetButtonName(ActionType action, int index) =>
        GetAssign(action, index) is { } source ? currentPadPreset.Select(preset => preset.GetButtonName(source)).FirstOrDefault(name => name is not null) : null;

    /// <summary>Index of the action's input for the device that the player used last (pad or keyboard).</summary>
    public static int IndexOfLastUsed(ActionType action)
    {
        for (var i = 0; GetAssign(action, i) is { } source; i++)
        {
            if (source is InputSource_Key != inst.isPadUsed)
                return i;
        }
        return 0;
    }

    public static string GetActionName(ActionType action) => action switch
    {
        >= ActionType.Fire1 and <= ActionType.Fire7 =>
            StringTable.GetStringTable(StringTable.TableData.PadConfigUI19, action - ActionType.Fire1 + 1),
        ActionType.OpenMap => StringTable.OpenMapKey,
        ActionType.Talk => StringTable.TalkKey,
        _ when ActionNames.TryGetValue(action, out var key) => StringTable.GetStringTable(key),
        _ => "",
    };

    /// <summary>Whether this input is one of the action's default inputs.</summary>
    public static bool IsDefault(ActionType action, InputSource source) =>
        GetDefaults(action).Exists(known => IsSame(known, source));

    static bool IsSame(InputSource one, InputSource other) =>
        (one.type, one.id, (one as InputSource_Axis)?.negative) == (other.type, other.id, (other as InputSource_Axis)?.negative);

    static List<InputSource> GetDefaults(ActionType action) =>
        [.. currentPadPreset.Select(preset => preset.GetDefault(action)).Concat(currentPadPreset.Select(preset => preset.GetSecondDefault(action))).OfType<InputSource>()];
}
