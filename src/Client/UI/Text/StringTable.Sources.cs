using System.Runtime.CompilerServices;

// Remembers how each text was created, so that visible texts can be created again after a change of language.
public static partial class StringTable
{
    sealed record Source(Func<string> Make, int Version);

    // Sources of texts. The key is the string object, not its content, because two texts may be equal in one language and differ in
    // another.
    static readonly ConditionalWeakTable<string, Source> Sources = [];

    /// <summary>Lets window templates refer to texts by their keys, and updates all visible texts after a change of language.</summary>
    public static void ServeInterface()
    {
        Templates.TextOf = TextOfTemplate;
        Text.Renewed = Renewed;
    }

    /// <summary>
    /// Creates a text from several others. It is created again after a change of language. Single texts from the table do not need this
    /// method.
    /// </summary>
    public static string Compose(Func<string> make)
    {
        var text = make();
        if (text.Length > 0)
            Sources.AddOrUpdate(text, new(make, TextVersion));
        return text;
    }

    static string Renewed(string text)
    {
        if (text.Length == 0 || !Sources.TryGetValue(text, out var source) || source.Version == TextVersion)
            return text;
        // Keeps the old text while a new language is being loaded, because some texts are still empty then.
        return Compose(source.Make) is { Length: > 0 } now ? now : text;
    }

    // Returns the text for a key in a window template. If the texts have not been loaded yet, a space is returned, which is replaced after
    // loading.
    static string? TextOfTemplate(string key) =>
        GetDefined(key) == TableData.NONE_DATA && !SystemTexts.ContainsKey(key) ? null
        : Compose(() => GetStringTable(key) is { Length: > 0 } text ? text : GetSystemString(key, new string(' ', 1)));

    static void TellNewTexts()
    {
        TextVersion++;
        Text.RenewAll();
        CommonUtilBase.ResetScriptParser();
    }
}
