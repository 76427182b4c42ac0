// The default of a call answers for a missing row only: an empty column of a row that exists reads as zero or false.
public sealed partial class ConstData
{
    public T GetValue<T>(string const_name) where T : struct, ISpanParsable<T> =>
        GetValue(const_name, index: 0, default(T));

    /// <summary>
    /// With T given as int, a plain literal 1 binds to the overload that takes a default, so write
    /// "index: 1" to choose a column.
    /// </summary>
    public T GetValue<T>(string const_name, byte index) where T : struct, ISpanParsable<T> =>
        GetValue(const_name, index, default(T));

    public T GetValue<T>(string const_name, T defaultValue) where T : struct, ISpanParsable<T> =>
        GetValue(const_name, index: 0, defaultValue);

    public T GetValue<T>(string const_name, byte index, T defaultValue) where T : struct, ISpanParsable<T> =>
        GetValueTry<T>(const_name, index) ?? defaultValue;

    /// <summary>
    /// Null comes back only for a missing row or an index past the last column. The row itself
    /// turns an empty column into default(T), so the ?? of the caller above does not see it.
    /// </summary>
    public T? GetValueTry<T>(string const_name, byte index) where T : struct, ISpanParsable<T> =>
        Find(const_name) is { } row && index < row.value.Length ? row.GetValue<T>(index) : null;

    /// <summary>The row's values up to the last that is filled, or the default when none is.</summary>
    public T[] GetValue<T>(string const_name, T[] defaultValue) where T : struct, ISpanParsable<T>
    {
        var row = Find(const_name);
        // A row whose columns are all empty gives -1 too, just like a missing row.
        var last = row is null ? -1 : Array.FindLastIndex(row.value, text => !string.IsNullOrEmpty(text));
        // Gaps before the last filled column stay as zeros to keep positions: "4", "", "6" gives
        // 4, 0, 6, while "4", "", "" gives only 4.
        return last < 0 ? defaultValue : [.. Enumerable.Range(0, last + 1).Select(i => row!.GetValue<T>((byte)i))];
    }

    public string? GetString(string name, byte index) =>
        Find(name) is { } row && index < row.value.Length ? row.value[index] : null;

    public string GetValue(string name, string defaultValue) => GetValue(name, index: 0, defaultValue);
    /// <summary>
    /// Only null is replaced by the default; an empty text in the column is returned as it is.
    /// </summary>
    public string GetValue(string name, byte index, string defaultValue) => GetString(name, index) ?? defaultValue;

    /// <summary>
    /// Text that is no colour gives null, so the default applies, whereas a malformed number
    /// throws.
    /// </summary>
    public Color? GetColor(string name, byte index) =>
        ColorText.TryParse(GetString(name, index), out var color) ? color : null;

    public Color GetValue(string name, Color defaultValue) => GetValue(name, index: 0, defaultValue);
    public Color GetValue(string name, byte index, Color defaultValue) => GetColor(name, index) ?? defaultValue;

    public Version? GetVersion(string name, byte index)
    {
        var text = GetString(name, index);
        if (string.IsNullOrEmpty(text))
            return null;
        // Unreadable text counts as 0.0.0 and not as the caller's default. "12" is such a case,
        // since a version needs at least two parts.
        return Version.TryParse(text, out var version) ? version : new Version(0, 0, 0);
    }

    public Version GetValue(string name, Version defaultValue) => GetValue(name, index: 0, defaultValue);
    public Version GetValue(string name, byte index, Version defaultValue) => GetVersion(name, index) ?? defaultValue;
}
