using System.Text.RegularExpressions;
using ContentTool.Build;
using ContentTool.Tables;

namespace ContentTool.Texts;

/// <summary>
/// Finds words, punctuation and numbers that are not written as in the rest of the game. The rules are content files, so that adding a rule
/// needs no change in this tool.
/// </summary>
public sealed class WordingRules
{
    const string Source = "texts/words/avoid.tsv", Both = "both";

    readonly List<(string Language, Regex Not, string But)> _rules = [];

    public static WordingRules Read(StepContext context)
    {
        var rules = new WordingRules();
        if (!File.Exists(Path.Combine(context.Content, Source)))
            return rules;
        foreach (var (line, cells) in TsvFile.Read(context, Source).Rows)
        {
            if (cells is not [Both or nameof(LanguageType.English) or nameof(LanguageType.Japanese), { Length: > 0 } not, { Length: > 0 } but])
                context.Error(Source, line, "Write English, Japanese or both, a regular expression, and what to say in its place.");
            else if (Expression(not) is { } expression)
                rules._rules.Add((cells[0], expression, but));
            else
                context.Error(Source, line, $"'{not}' is no regular expression.");
        }
        return rules;
    }

    /// <summary>Reports wrong wordings in the texts of the user interface and of the tables. They do not make the build fail.</summary>
    public void Run(StepContext context, IEnumerable<TextRow> rows)
    {
        // Reports each line only once, although repeated rows come from the same line.
        foreach (var (file, line, slip) in rows.Concat(TextsOfTables(context))
            .SelectMany(row => row.Texts.SelectMany(text => Slips(text.Key, text.Value)).Select(slip => (row.File, row.Line, slip))).Distinct())
            context.Note(file, line, slip);
    }

    /// <summary>Returns the wrong wordings in a text, each with a correction.</summary>
    public IEnumerable<string> Slips(LanguageType language, string text) =>
        from rule in _rules
        where rule.Language == Both || rule.Language == $"{language}"
        let match = rule.Not.Match(text)
        where match.Success
        select $"The {language} text says '{match.Value}'. Write {rule.But}.";

    static IEnumerable<TextRow> TextsOfTables(StepContext context)
    {
        foreach (var table in TableTexts.Files(context, JapaneseWords.Folder).Keys)
        {
            var japanese = TableTexts.Read(context, table, JapaneseWords.Folder);
            // Skips the original texts of translated columns, because players read the Japanese texts there.
            var columns = japanese.SelectMany(file => file.Columns.Skip(1)).ToHashSet();
            foreach (var row in TextsOf(LanguageType.English, TableTexts.Read(context, table)).Concat(TextsOf(LanguageType.Japanese, japanese)))
                yield return row;

            IEnumerable<TextRow> TextsOf(LanguageType language, IEnumerable<TsvFile> files) =>
                from file in files
                from row in file.Rows
                from cell in row.Cells.Zip(file.Columns)
                where columns.Contains(cell.Second)
                select new TextRow(cell.Second, file.Name, row.Line, new Dictionary<LanguageType, string> { [language] = cell.First });
        }
    }

    static Regex? Expression(string text)
    {
        try
        {
            return new(text);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
