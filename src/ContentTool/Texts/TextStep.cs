using ContentTool.Build;

namespace ContentTool.Texts;

/// <summary>Builds the language archives that the game downloads and the few words that it has from the start.</summary>
public sealed class TextStep : IContentStep
{
    /// <summary>The folder that <see cref="Engine.ProgramFiles"/> reads.</summary>
    public const string ProgramFolder = "program";

    public string Name => "texts";
    public IReadOnlyList<string> Inputs => ["texts"];
    public IReadOnlyList<string> Outputs =>
        [.. TextSource.Languages.SelectMany(language => new[] { StringTable.GetLanguageZipName(language), SystemWordings(language) })];

    public void Run(StepContext context)
    {
        var texts = TextSource.Read(context, "texts");
        var systemTexts = TextSource.Read(context, "texts/system");
        TextChecks.Run(context, texts, TextChecks.IsKey);
        TextChecks.Run(context, systemTexts, TextChecks.IsSystemText);
        if (context.ErrorCount > 0)
            return;

        foreach (var language in TextSource.Languages)
        {
            context.WriteArchive(StringTable.GetLanguageZipName(language), [($"{language}Wordings.bytes", Wordings(texts, language))]);
            File.WriteAllBytes(context.OutputPath(SystemWordings(language)), Wordings(systemTexts, language));
        }
    }

    static string SystemWordings(LanguageType language) => $"{ProgramFolder}/{StringTable.WordingsPath(language)}.bytes";

    static byte[] Wordings(IEnumerable<TextRow> rows, LanguageType language) =>
        TableFile.Write([.. rows.Select(row => Element(row.Key, row.In(language)))]);

    static byte[] Element(string key, string text)
    {
        using var writer = new BinaryStreamWriter();
        writer.WriteString(key, isLongLen: false);
        writer.WriteString(text, isLongLen: true);
        return writer.ToBytes();
    }
}
