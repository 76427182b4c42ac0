using System.Text;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>
/// The Japanese texts of a table. They replace the English texts in the columns with the same names, because the game reads Japanese from
/// the table itself. The English texts go to a separate file for all other languages.
/// </summary>
public sealed class JapaneseWords
{
    public const string Folder = "texts/japanese";

    readonly StepContext _context;
    readonly string _key;
    readonly Dictionary<string, (TsvFile File, TsvRow Row)> _rows = [];
    readonly HashSet<string> _found = [], _texts = [];

    JapaneseWords(StepContext context, IReadOnlyList<TsvFile> files)
    {
        _context = context;
        _key = files[0].Columns[0];
        foreach (var file in files)
        {
            if (file.Columns[0] != _key)
                context.Error(file.Name, 1, $"The first column must be {_key}, as in {files[0].Name}.");
            foreach (var row in file.Rows)
            {
                if (!_rows.TryAdd(row.Cells[0], (file, row)))
                    context.Error(file.Name, row.Line, $"{row.Cells[0]} stands in {PlaceOf(row.Cells[0])} already.");
            }
        }
    }

    /// <summary>English texts that were replaced, each with its key "Table/number/column".</summary>
    public List<(string Key, string Text)> English { get; } = [];

    /// <summary>Reads the Japanese texts of NAME.tsv and of all files in the folder NAME. Null if there are none.</summary>
    public static JapaneseWords? Read(StepContext context, string table)
    {
        var files = TableTexts.Read(context, table, Folder);
        return files.Count > 0 ? new(context, files) : null;
    }

    /// <summary>Japanese text for a column of a row; null without one.</summary>
    public string? Find(TsvFile table, TsvRow row, string column, int mostBytes)
    {
        var key = Array.IndexOf(table.Columns, _key);
        if (key < 0 || !_rows.TryGetValue(row.Cells[key], out var own))
            return null;
        _found.Add(row.Cells[key]);
        var index = Array.IndexOf(own.File.Columns, column);
        if (index < 1 || own.Row.Cells[index].Length == 0)
            return null;
        if (Encoding.UTF8.GetByteCount(own.Row.Cells[index]) is var length && length > mostBytes)
        {
            _context.Error(own.File.Name, own.Row.Line, $"{column}: The text has {length} bytes; {mostBytes} fit.");
            return null;
        }
        return own.Row.Cells[index];
    }

    /// <summary>Marks a column as dependent on the language, and stores its English text if it was replaced.</summary>
    public void Keep(string column, string key, string? english)
    {
        _texts.Add(column);
        if (english is not null)
            English.Add((key, english));
    }

    /// <summary>Reports rows and columns that do not exist in the table.</summary>
    public void Check()
    {
        foreach (var (key, (file, row)) in _rows.Where(pair => !_found.Contains(pair.Key)))
            _context.Error(file.Name, row.Line, $"The table has no {_key} {key}.");
        foreach (var file in _rows.Values.Select(own => own.File).Distinct())
        {
            foreach (var column in file.Columns.Skip(1).Where(column => !column.StartsWith('#') && !_texts.Contains(column)))
                _context.Error(file.Name, 0, $"The table has no text {column} that differs by language.");
        }
    }

    string PlaceOf(string key) => $"{_rows[key].File.Name}({_rows[key].Row.Line})";
}
