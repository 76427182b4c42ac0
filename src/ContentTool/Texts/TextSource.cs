/*
 * Collects the rows of a folder's .tsv files into one list with unique keys. Read goes through the
 * files and draws rows from ReadFile, which checks the header before it yields anything. Faults go
 * to the step context and the affected rows or files are left out, so callers must look at its
 * error count.
 */
using ContentTool.Build;

namespace ContentTool.Texts;

/// <summary>A text in all languages in which it was written, with its file and line.</summary>
public sealed record TextRow(string Key, string File, int Line, IReadOnlyDictionary<LanguageType, string> Texts)
{
    /// <summary>The text in a language, or in English if it is not translated.</summary>
    public string In(LanguageType language) => Texts.TryGetValue(language, out var text) ? text : Texts[LanguageType.English];
}

/// <summary>Reads the texts of all files in a folder.</summary>
public static class TextSource
{
    /// <summary>All languages with texts of their own. Bengali uses the English ones.</summary>
    public static readonly IReadOnlyList<LanguageType> Languages =
        [.. Enum.GetValues<LanguageType>().Where(language => language != LanguageType.Bengali)];

    /// <summary>
    /// A missing folder gives an empty list without an error. Subfolders are not searched, so their
    /// texts need a call of their own.
    /// </summary>
    public static IReadOnlyList<TextRow> Read(StepContext context, string folder)
    {
        var rows = new Dictionary<string, TextRow>();
        var path = Path.Combine(context.Content, folder);
        if (!Directory.Exists(path))
            return [];
        // The fixed order decides which of two equal keys is kept: the first one stays, and the
        // later one is reported.
        foreach (var file in Directory.EnumerateFiles(path, "*.tsv").Order(StringComparer.Ordinal))
        {
            foreach (var row in ReadFile(context, $"{folder}/{Path.GetFileName(file)}"))
            {
                if (!rows.TryAdd(row.Key, row))
                    context.Error(row.File, row.Line, $"{row.Key} stands in {rows[row.Key].File}({rows[row.Key].Line}) already.");
            }
        }
        return [.. rows.Values];
    }

    static IEnumerable<TextRow> ReadFile(StepContext context, string name)
    {
        var file = TsvFile.Read(context, name);
        if (file.Columns is not ["key", nameof(LanguageType.English), ..])
        {
            context.Error(name, 1, "The columns are key, English, Japanese and any other languages.");
            yield break;
        }
        // Comparing counts lets all header faults be reported before the file is given up, without
        // regard to errors from earlier work.
        var errors = context.ErrorCount;
        // Index i belongs to column i; index 0 is the key column and holds no language, so the
        // comparison below starts at 1.
        var languages = new LanguageType[file.Columns.Length];
        for (var i = 1; i < languages.Length; i++)
        {
            if (!Enum.TryParse(file.Columns[i], out languages[i]) || !Languages.Contains(languages[i]))
                context.Error(name, 1, $"{file.Columns[i]} is not one of the languages {string.Join(", ", Languages)}.");
            else if (languages[1..i].Contains(languages[i]))
                context.Error(name, 1, $"{languages[i]} stands over two columns.");
        }
        if (context.ErrorCount > errors)
            yield break;
        foreach (var (line, cells) in file.Rows)
        {
            // English is required because TextRow.In falls back to it.
            if (cells[1].Length == 0)
                context.Error(name, line, $"{cells[0]} has no English text. Leave the line out when the text is meant to be empty.");
            else
                yield return new(cells[0], name, line, Enumerable.Range(1, cells.Length - 1)
                    .Where(i => cells[i].Length > 0).ToDictionary(i => languages[i], i => cells[i]));
        }
    }
}
