/*
 * Loads the built-in texts of the interface language and makes them available both as static
 * fields and by name. SystemWordingDataLoad picks the file by uiLanguageType, so the language must
 * be set first. Each entry goes into the field of the same name, if there is one, and into the
 * dictionary; at the end TellNewTexts has the visible texts created again.
 */
using System.Reflection;

public static partial class StringTable
{
    static readonly Dictionary<string, FieldInfo> SystemTexts = typeof(StringTable)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(field => field.FieldType == typeof(string))
        .ToDictionary(field => field.Name);

    static readonly Dictionary<string, string> _systemStringKeyDictionary = [];

    public static IReadOnlyDictionary<string, string> systemStringKeyDictionary => _systemStringKeyDictionary;

    public static IEnumerable<string> SystemTextNames => SystemTexts.Keys;

    /// <summary>
    /// The default stands in only for a missing name; an entry with an empty text returns that
    /// empty text.
    /// </summary>
    public static string GetSystemString(string keyStr, string defaultValue) =>
        _systemStringKeyDictionary.GetValueOrDefault(keyStr, defaultValue);

    public static void SystemWordingDataLoad()
    {
        _systemStringKeyDictionary.Clear();
        using var reader = new BinaryStreamReader(ReadSystemWordings());
        foreach (var offset in DataAbstract.ReadHeader(reader).elementOffsets)
        {
            reader.Seek(offset, SeekOrigin.Begin);
            var (name, text) = ReadNameAndText(reader);
            StringTableSetValue(name, text);
        }
        // This must follow the loop, because visible texts are looked up again at once and would
        // otherwise miss entries not yet read.
        TellNewTexts();
    }

    static byte[] ReadSystemWordings()
    {
        var path = GetSystemWordingsPathOnLanguage();
        if (ProgramFiles.Read(path) is { } wordings)
            return wordings;

        // Uses the English texts if the file is missing, because without any texts the game could not even tell the player what is missing.
        Log.Warning("texts", $"The built-in file {path} is missing; the English one takes its place.");
        return ProgramFiles.Read(WordingsPath(LanguageType.English))
            ?? throw new FileNotFoundException($"Neither {path} nor its English form came with the program. Build the content again.");
    }

    static void StringTableSetValue(string name, string val)
    {
        // Skips entries that are not texts: names that begin with @, and names of fields that hold no text.
        if (name.StartsWith('@') || name is nameof(chatLanguageType) or nameof(XlsDataDictionary) or nameof(WordingDataDictionary))
            return;
        if (SystemTexts.TryGetValue(name, out var field))
            field.SetValue(null, val);
        _systemStringKeyDictionary[name] = val;
        // Registers the string object that the field and the dictionary now share. The function
        // looks the name up again, so it yields the new language after the next load.
        Compose(() => GetSystemString(name, ""));
    }
}
