// Default values apply only if the table has no row for a constant. An empty column in an existing row is read as zero or false.
public abstract partial class ConstTable
{
    protected T GetValue<T>(string const_name, T defaultValue) where T : struct, ISpanParsable<T> =>
        GetValue(const_name, index: 0, defaultValue);

    protected T GetValue<T>(string const_name, byte index, T defaultValue) where T : struct, ISpanParsable<T>
    {
        Declare(const_name, index, defaultValue);
        return Find(const_name) is { } row && index < row.value.Length ? row.GetValue<T>(index) : defaultValue;
    }

    /// <summary>Returns the value of a constant; null if the table has no row for it.</summary>
    protected T? GetValueTry<T>(string const_name) where T : struct, ISpanParsable<T>
    {
        Declare(const_name, 0, "", typeof(T));
        return Find(const_name)?.GetValue<T>();
    }

    /// <summary>
    /// Returns the value of a constant. Unlike in the other methods, the default also applies if the row exists but its column is empty.
    /// </summary>
    protected T GetFilled<T>(string const_name, byte index, T defaultValue) where T : struct, ISpanParsable<T>
    {
        Declare(const_name, index, defaultValue);
        return Find(const_name)?.GetValue(index, defaultValue) ?? defaultValue;
    }

    /// <summary>Returns the values of a row up to the last column that is filled, or the default if the row is empty or missing.</summary>
    protected T[] GetValue<T>(string const_name, T[] defaultValue) where T : struct, ISpanParsable<T>
    {
        for (byte i = 0; i < defaultValue.Length; i++)
            Declare(const_name, i, defaultValue[i]);
        var row = Find(const_name);
        var last = row is null ? -1 : Array.FindLastIndex(row.value, text => !string.IsNullOrEmpty(text));
        return last < 0 ? defaultValue : [.. Enumerable.Range(0, last + 1).Select(i => row!.GetValue<T>((byte)i))];
    }

    protected string GetValue(string name, string defaultValue) => GetValue(name, index: 0, defaultValue);

    protected string GetValue(string name, byte index, string defaultValue)
    {
        Declare(name, index, defaultValue);
        return TextOf(name, index) ?? defaultValue;
    }

    protected Color GetValue(string name, Color defaultValue)
    {
        Declare(name, 0, defaultValue);
        return ColorText.TryParse(TextOf(name, 0), out var color) ? color : defaultValue;
    }

    protected Version GetValue(string name, Version defaultValue)
    {
        Declare(name, 0, defaultValue);
        var text = TextOf(name, 0);
        if (string.IsNullOrEmpty(text))
            return defaultValue;
        return Version.TryParse(text, out var version) ? version : new Version(0, 0, 0);
    }
}
