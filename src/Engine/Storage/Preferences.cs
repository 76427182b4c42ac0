using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Settings that are kept after the program ends: integers, fractions and texts by key, in one readable file.</summary>
public static class Preferences
{
    /// <summary>
    /// Greatest lengths of keys and texts. Some come from servers, which can send any length, and the game could not start with a huge file.
    /// </summary>
    const int LongestKey = 1000, LongestText = 100_000;

    /// <summary>
    /// Greatest number of letters that a visit to somebody else's world can add, enough for 16 new characters. Otherwise, a world with a million
    /// lessons would add a million settings, and the player's own game could not start any more.
    /// </summary>
    const int MostAddedInVisit = 2_000_000;

    /// <summary>
    /// Number of letters that each shorter value counts as. Existing settings can therefore always change to a number or a short text.
    /// </summary>
    const int ShortText = 100;

    static readonly Dictionary<string, object> Values = [];

    /// <summary>
    /// Keys that this process has set or deleted since it last saved. Another running game may have changed all others in the file.
    /// </summary>
    static readonly HashSet<string> Own = [];

    /// <summary>Changed keys that could not be written to the disk yet. Only the background thread that saves uses this list.</summary>
    static readonly HashSet<string> Unwritten = [];

    static string? _path;
    static volatile bool _isChanged;
    static bool _hasFailed, _hasRefused;
    static int _added;
    static Task _writing = Task.CompletedTask;
    static double _savedAt;

    /// <summary>Loads the file. If there is none, there are no settings yet. A damaged file is renamed, and its name is logged.</summary>
    public static void Load(string path)
    {
        Unload();
        _path = path;
        try
        {
            foreach (var (key, value) in Read(path))
                Values[key] = value;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _path = null;
            Log.Error("preferences", $"{path} cannot be opened ({e.Message}). Settings of this run will not be kept.");
        }
    }

    /// <summary>Removes all settings from memory. The file does not change.</summary>
    public static void Unload()
    {
        Finish();
        Values.Clear();
        Own.Clear();
        Unwritten.Clear();
        _path = null;
        _isChanged = _hasRefused = false;
        _added = 0;
    }

    /// <summary>Returns the integer stored under a key, or the fallback if there is none or the value has another type.</summary>
    public static int GetInt(string key, int fallback = 0) => Values.GetValueOrDefault(key) is int value ? value : fallback;

    /// <summary>Returns the fraction stored under a key, or the fallback if there is none or the value has another type.</summary>
    public static float GetFloat(string key, float fallback = 0) => Values.GetValueOrDefault(key) is float value ? value : fallback;

    /// <summary>Returns the text stored under a key, or the fallback if there is none or the value has another type.</summary>
    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    /// <summary>Sets a value, which is written to the disk a little later.</summary>
    public static void Set(string key, int value) => Store(key, value);

    public static void Set(string key, float value) => Store(key, float.IsFinite(value) ? value : 0f);

    public static void Set(string key, string value) => Store(key, value);

    /// <summary>Whether anything is stored under a key.</summary>
    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (!Values.Remove(key, out var old))
            return;
        _added -= LengthOf(key, old);
        Change(key);
    }

    /// <summary>Deletes all settings of this player.</summary>
    public static void DeleteAll()
    {
        foreach (var key in Values.Keys.ToArray())
            Delete(key);
    }

    /// <summary>
    /// Saves changes, but at most once a second. While the player drags a slider, for example, a setting changes in every frame.
    /// </summary>
    public static void SaveSoon()
    {
        if (_isChanged && Math.Abs(Clock.Now - _savedAt) >= 1)
            Save();
    }

    /// <summary>Saves changes on a background thread, because writing to the disk may take longer than a frame.</summary>
    public static void Save()
    {
        if (!_isChanged || _path is not { } path)
            return;
        _isChanged = false;
        _savedAt = Clock.Now;
        var values = new Dictionary<string, object>(Values);
        string[] own = [.. Own];
        Own.Clear();
        _writing = _writing.ContinueWith(_ => Write(path, values, own), TaskScheduler.Default);
    }

    /// <summary>Waits until all saved changes are on the disk.</summary>
    public static void Finish() => _writing.Wait();

    static void Write(string path, Dictionary<string, object> values, string[] own)
    {
        Unwritten.UnionWith(own);
        try
        {
            var stored = Read(path);
            // If the file was lost or damaged, writes all settings that are in memory.
            if (stored.Count > 0)
            {
                foreach (var key in values.Keys.Where(key => !Unwritten.Contains(key) && !stored.ContainsKey(key)).ToArray())
                    values.Remove(key);
            }
            foreach (var (key, value) in stored.Where(entry => !Unwritten.Contains(entry.Key)))
                values[key] = value;
            SafeFile.Write(path, Write(values));
            Unwritten.Clear();
            _hasFailed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Marks the changes as unsaved, so that they are written later. A full disk may have free space by then.
            _isChanged = true;
            if (!_hasFailed)
                Log.Error("preferences", $"The settings cannot be written to {path} now, and are kept until they can: {e.Message}");
            _hasFailed = true;
        }
    }

    static void Store(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        var growth = LengthOf(key, value) - (old is null ? 0 : LengthOf(key, old));
        var isFull = UserFolders.IsVisit && growth > 0 && _added + growth > MostAddedInVisit;
        if (isFull || key.Length > LongestKey || value is string { Length: > LongestText })
        {
            // Logs only the first one, because a server can cause any number of them.
            if (!_hasRefused)
            {
                var reason = isFull ? "the visited world has stored too much" : "its name or its text is too long";
                Log.Warning("preferences", $"'{key[..Math.Min(key.Length, 100)]}' is not kept, because {reason}.");
            }
            _hasRefused = true;
            return;
        }
        Values[key] = value;
        _added += growth;
        Change(key);
    }

    static int LengthOf(string key, object value) => key.Length + Math.Max(ShortText, value is string text ? text.Length : 0);

    static void Change(string key)
    {
        Own.Add(key);
        _isChanged = true;
    }

    static Dictionary<string, object> Read(string path)
    {
        var values = new Dictionary<string, object>();
        if (!File.Exists(path))
            return values;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                if (Read(entry.Value) is { } value)
                    values[entry.Name] = value;
            }
            return values;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            var aside = path + ".damaged";
            File.Move(path, aside, overwrite: true);
            Log.Error("preferences", $"{path} cannot be read ({e.Message}). It was moved to {aside}; settings that stood only there are the default ones again.");
            return [];
        }
    }

    static object? Read(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        JsonValueKind.Number when value.TryGetInt32(out var whole) && !value.GetRawText().Contains('.') => whole,
        // Skips numbers that are too large for a float. They could not be written again, and would prevent all other settings from being
        // saved.
        JsonValueKind.Number when float.IsFinite(value.GetSingle()) => value.GetSingle(),
        _ => null,
    };

    static ReadOnlySpan<byte> Write(Dictionary<string, object> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using var json = new Utf8JsonWriter(buffer, new() { Indented = true });
        json.WriteStartObject();
        foreach (var (key, value) in values.OrderBy(v => v.Key, StringComparer.Ordinal))
        {
            json.WritePropertyName(key);
            if (value is string text)
                json.WriteStringValue(text);
            else if (value is int whole)
                json.WriteNumberValue(whole);
            else
                json.WriteRawValue(Fraction((float)value));
        }
        json.WriteEndObject();
        json.Flush();
        return buffer.WrittenSpan;
    }

    // Always writes a decimal point, which distinguishes fractions from integers when the file is read.
    static string Fraction(float value)
    {
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        return text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }
}
