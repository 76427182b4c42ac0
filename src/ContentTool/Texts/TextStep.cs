using ContentTool.Build;
using ContentTool.Tables;

namespace ContentTool.Texts;

/// <summary>Builds the archives of texts that the game downloads, and the few texts that come with the program.</summary>
public sealed class TextStep : IContentStep
{
    /// <summary>Folder of the files that are shipped with the program, from which <see cref="Engine.ProgramFiles"/> reads.</summary>
    public const string ProgramFolder = "program";

    public string Name => "texts";
    public IReadOnlyList<string> Inputs => ["texts", "tables"];
    public IReadOnlyList<string> Outputs =>
        [.. TextSource.Languages.SelectMany(language => new[] { StringTable.GetLanguageZipName(language), SystemWordings(language) })];

    public void Run(StepContext context)
    {
        var texts = TextSource.Read(context, "texts");
        var systemTexts = TextSource.Read(context, "texts/system");
        // Only checks the server's texts, because they are compiled into the server.
        var serverTexts = TextSource.Read(context, "texts/server");
        // Adds the texts that were written for a single language last, so that they replace the general ones.
        var tableTexts = EnglishOfTables(context).Concat(TextSource.Read(context, "texts/tables")).ToList();
        TextChecks.Run(context, texts, TextChecks.IsKey);
        TextChecks.Run(context, systemTexts, TextChecks.IsSystemText);
        TextChecks.Run(context, serverTexts, _ => true);
        WordingRules.Read(context).Run(context, [.. texts, .. systemTexts, .. serverTexts]);
        foreach (var row in tableTexts.Where(row => ColumnOf(row.Key) is null))
            context.Error(row.File, row.Line, $"{row.Key} names no text of a table. Write Table/number/column.");
        if (context.ErrorCount > 0)
            return;

        foreach (var language in TextSource.Languages)
        {
            context.WriteArchive(StringTable.GetLanguageZipName(language),
            [
                ($"{language}Wordings.bytes", Wordings(texts, language)),
                .. StringTable.TableTextsPath(language) is { } path
                    ? [($"{Path.GetFileName(path)}.bytes", TableTexts(tableTexts, language))]
                    : Array.Empty<(string, byte[])>(),
            ]);
            File.WriteAllBytes(context.OutputPath(SystemWordings(language)), Wordings(systemTexts, language));
        }
    }

    // Returns the original English texts of the tables. The tables themselves contain the Japanese texts, so all other languages need
    // these.
    static IEnumerable<TextRow> EnglishOfTables(StepContext context)
    {
        var path = context.OutputPath(TablesStep.EnglishTexts);
        if (File.Exists(path))
            return File.ReadLines(path).Select(line => line.Split('\t'))
                .Select(cells => new TextRow(cells[0], TablesStep.EnglishTexts, 0, new Dictionary<LanguageType, string> { [LanguageType.English] = cells[1] }));
        if (Directory.Exists(Path.Combine(context.Content, JapaneseWords.Folder)))
            context.Error(JapaneseWords.Folder, 0, "The other languages wait for the tables, which have faults.");
        return [];
    }

    static string SystemWordings(LanguageType language) => $"{ProgramFolder}/{StringTable.WordingsPath(language)}.bytes";

    static byte[] Wordings(IEnumerable<TextRow> rows, LanguageType language) =>
        TableFile.Write([.. rows.Select(row => Element(row.Key, row.In(language)))]);

    static byte[] TableTexts(IEnumerable<TextRow> rows, LanguageType language) => TableFile.Write([.. rows.Select(row =>
    {
        var (table, number, column) = ColumnOf(row.Key)!.Value;
        using var writer = new BinaryStreamWriter();
        writer.WriteString(table, isLongLen: false);
        writer.WriteString(number, isLongLen: false);
        for (var i = 1; i <= StringTable.OverrideColumns; i++)
            writer.WriteString(i == column ? row.In(language) : "", isLongLen: true);
        return writer.ToBytes();
    })]);

    static (string Table, string Number, int Column)? ColumnOf(string key) =>
        key.Split('/') is [var table, var number, var column] && int.TryParse(number, out _) && int.TryParse(column, out var place)
            && place is > 0 and <= StringTable.OverrideColumns ? (table, number, place) : null;

    static byte[] Element(string key, string text)
    {
        using var writer = new BinaryStreamWriter();
        writer.WriteString(key, isLongLen: false);
        writer.WriteString(text, isLongLen: true);
        return writer.ToBytes();
    }
}
