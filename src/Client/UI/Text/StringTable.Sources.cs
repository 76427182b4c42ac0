using System.Runtime.CompilerServices;

// Texts know how they were made, so that whatever shows one follows a change of language by itself.
public static partial class StringTable
{
    sealed record Source(Func<string> Make, int Version);

    // Found by the string object, not by its letters: two texts may read alike in one language and differ in the next.
    static readonly ConditionalWeakTable<string, Source> Sources = [];

    /// <summary>Lets templates name texts by their keys, and all texts on the screen follow the language.</summary>
    public static void ServeInterface()
    {
        Templates.TextOf = TextOfTemplate;
        Text.Renewed = Renewed;
    }

    /// <summary>For a text that is put together from others; a single one needs nothing of the kind.</summary>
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
        // While another language is being read, not all of its words are there.
        return Compose(source.Make) is { Length: > 0 } now ? now : text;
    }

    // A window may be read before the texts are. Until then a blank stands for each, which knows what it waits for.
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
