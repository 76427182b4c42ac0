using System.Globalization;

namespace Config;

/// <summary>
/// Loads, saves, resets or copies the fields of a settings group. Each group lists its fields only once, with key and default value, for
/// all of these operations.
/// </summary>
public sealed class SettingRows
{
    enum Work { Reset, Load, Save, Collect, Take }

    readonly Work _work;
    readonly Dictionary<string, object> _values;
    readonly bool _isComplete;

    SettingRows(Work work, Dictionary<string, object>? values = null, bool isComplete = false)
    {
        _work = work;
        _values = values ?? [];
        _isComplete = isComplete;
    }

    public static SettingRows Reset() => new(Work.Reset);

    /// <param name="isComplete">Whether all fields are always saved together. If so, a missing value is read as 0; otherwise the field
    /// keeps its current value. Missing whole numbers are always read as their defaults, because defaults are not stored.</param>
    public static SettingRows Load(bool isComplete = false) => new(Work.Load, isComplete: isComplete);

    public static SettingRows Save() => new(Work.Save);

    /// <summary>Copies the values of one group to another.</summary>
    public static void Copy(Action<SettingRows> from, Action<SettingRows> to)
    {
        var values = new Dictionary<string, object>();
        from(new(Work.Collect, values));
        to(new(Work.Take, values));
    }

    /// <param name="least">Lowest valid value. A lower saved value is replaced by the default.</param>
    public void Whole(ref int value, string key, int standard, int least = int.MinValue)
    {
        if (_work == Work.Load)
        {
            var stored = Preferences.GetInt(key, standard);
            value = stored >= least ? stored : standard;
        }
        else if (_work == Work.Save)
        {
            // Some defaults come from the world's tables. Unless the player has chosen them, those of a visited world must not stay.
            if (value != standard || Preferences.Has(key))
                Preferences.Set(key, value);
        }
        else
            Keep(ref value, key, standard);
    }

    public void Flag(ref bool value, string key, bool standard)
    {
        if (_work == Work.Load)
            value = Stored(key, value ? 1 : 0) == 1;
        else if (_work == Work.Save)
            Preferences.Set(key, value ? 1 : 0);
        else
            Keep(ref value, key, standard);
    }

    public void Choice<T>(ref T value, string key, T standard) where T : struct, Enum
    {
        if (_work == Work.Load)
        {
            var stored = (T)Enum.ToObject(typeof(T), Stored(key, Number(value)));
            value = Enum.IsDefined(stored) ? stored : standard;
        }
        else if (_work == Work.Save)
            Preferences.Set(key, Number(value));
        else
            Keep(ref value, key, standard);
    }

    /// <summary>Handles a volume between 0 and 1, which is saved in percent.</summary>
    public void Volume(ref float value, string key, float standard)
    {
        if (_work == Work.Load)
            value = Stored(key, Percent(value)) * 0.01f;
        else if (_work == Work.Save)
            Preferences.Set(key, Percent(value));
        else
            Keep(ref value, key, standard);
    }

    int Stored(string key, int fallback) => Preferences.GetInt(key, _isComplete ? 0 : fallback);

    void Keep<T>(ref T value, string key, T standard) where T : notnull
    {
        if (_work == Work.Reset)
            value = standard;
        else if (_work == Work.Collect)
            _values[key] = value;
        else
            value = (T)_values[key];
    }

    static int Number<T>(T value) where T : struct, Enum => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    // Adds a small amount before rounding down, because 0.35 would otherwise be saved as 34 due to rounding errors.
    static int Percent(float value) => (int)(value * 100 + 0.0005f);
}
