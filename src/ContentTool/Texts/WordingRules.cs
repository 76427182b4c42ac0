using System.Text.RegularExpressions;
using ContentTool.Build;
using ContentTool.Tables;

namespace ContentTool.Texts;

/// <summary>
/// Finds words, signs and numbers that are written differently from the rest. The rules are part of the content, so that a new one needs no
/// change of the tool.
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

    /// <summary>Reports wrong wordings in the texts of the interface and of the tables. The build succeeds all the same.</summary>
    public void Run(StepContext context, IEnumerable<TextRow> rows)
    {
        // Repeated rows have the same line, which is reported only once.
        foreach (var (file, line, slip) in rows.Concat(TextsOfTables(context))
            .SelectMany(row => row.Texts.SelectMany(text => Slips(text.Key, text.Value)).Select(slip => (row.File, row.Line, slip))).Distinct())
            context.Note(file, line, slip);
    }

    /// <summary>Wrong wordings in a text, each with what to write instead.</summary>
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
            // In columns that are translated, players read the Japanese texts, so the original ones are left out.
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
