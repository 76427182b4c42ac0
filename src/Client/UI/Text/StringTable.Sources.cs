using System.Runtime.CompilerServices;

// Remembers how each text was made, so that texts on the screen can be made again after a change of language.
public static partial class StringTable
{
    sealed record Source(Func<string> Make, int Version);

    // Sources by string instance and not by content, since two texts may be equal in one language and differ in another.
    static readonly ConditionalWeakTable<string, Source> Sources = [];

    /// <summary>Lets templates refer to texts by their keys, and updates all texts on the screen after a change of language.</summary>
    public static void ServeInterface()
    {
        Templates.TextOf = TextOfTemplate;
        Text.Renewed = Renewed;
    }

    /// <summary>
    /// Creates a text from several others, so that it follows a change of language. A single text from the table does so anyway.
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
        // While a new language is being loaded, some texts are still empty; the old text stays until then.
        return Compose(source.Make) is { Length: > 0 } now ? now : text;
    }

    // Text for a template. A window may be created before the texts have been loaded; then it shows a space, which is replaced after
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
