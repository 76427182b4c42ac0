using System.Text;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>
/// The Japanese words of a table, under the table's own columns. The game reads Japanese from the table itself,
/// so they take the place of the English ones, which all other languages get beside it.
/// </summary>
public sealed class JapaneseWords
{
    public const string Folder = "texts/japanese";

    readonly StepContext _context;
    readonly TsvFile _file;
    readonly Dictionary<string, TsvRow> _rows = [];
    readonly HashSet<string> _found = [], _texts = [];

    JapaneseWords(StepContext context, string name)
    {
        (_context, _file) = (context, TsvFile.Read(context, name));
        foreach (var row in _file.Rows)
        {
            if (!_rows.TryAdd(row.Cells[0], row))
                context.Error(name, row.Line, $"{row.Cells[0]} stands in line {_rows[row.Cells[0]].Line} already.");
        }
    }

    /// <summary>The English texts whose place was taken, each as Table/number/column.</summary>
    public List<(string Key, string Text)> English { get; } = [];

    /// <summary>None when nobody has translated the table.</summary>
    public static JapaneseWords? Read(StepContext context, string table) =>
        $"{Folder}/{table}.tsv" is var name && File.Exists(Path.Combine(context.Content, name)) ? new(context, name) : null;

    /// <summary>What a column of a table's row says in Japanese, if anything.</summary>
    public string? Find(TsvFile table, TsvRow row, string column, int mostBytes)
    {
        var key = Array.IndexOf(table.Columns, _file.Columns[0]);
        if (key < 0 || !_rows.TryGetValue(row.Cells[key], out var own))
            return null;
        _found.Add(row.Cells[key]);
        var index = Array.IndexOf(_file.Columns, column);
        if (index < 1 || own.Cells[index].Length == 0)
            return null;
        if (Encoding.UTF8.GetByteCount(own.Cells[index]) is var length && length > mostBytes)
        {
            _context.Error(_file.Name, own.Line, $"{column}: The text has {length} bytes; {mostBytes} fit.");
            return null;
        }
        return own.Cells[index];
    }

    /// <summary>Notes that a column differs by language, and the English text if it was replaced.</summary>
    public void Keep(string column, string key, string? english)
    {
        _texts.Add(column);
        if (english is not null)
            English.Add((key, english));
    }

    /// <summary>Reports the rows and columns that the table does not have.</summary>
    public void Check()
    {
        foreach (var row in _file.Rows.Where(row => !_found.Contains(row.Cells[0])))
            _context.Error(_file.Name, row.Line, $"The table has no {_file.Columns[0]} {row.Cells[0]}.");
        foreach (var column in _file.Columns.Skip(1).Where(column => !column.StartsWith('#') && !_texts.Contains(column)))
            _context.Error(_file.Name, 0, $"The table has no text {column} that differs by language.");
    }
}
