namespace ContentTool.Build;

/// <summary>A row of a table, with its line number in the file.</summary>
public readonly record struct TsvRow(int Line, string[] Cells);

/// <summary>
/// A text table with a header line and tabs between the cells. Empty lines and lines that begin with # are skipped; missing cells at the
/// end of a row count as empty.
/// </summary>
public sealed class TsvFile
{
    public required string Name { get; init; }
    public required string[] Columns { get; init; }
    public required IReadOnlyList<TsvRow> Rows { get; init; }

    public static TsvFile Read(StepContext context, string name)
    {
        string[]? columns = null;
        var rows = new List<TsvRow>();
        var line = 0;
        foreach (var text in File.ReadLines(Path.Combine(context.Content, name)))
        {
            line++;
            if (text.Length == 0 || text[0] == '#')
                continue;
            var cells = text.Split('\t');
            if (columns is null)
                columns = cells;
            else if (cells.Length > columns.Length)
                context.Error(name, line, $"{cells.Length} cells stand under {columns.Length} columns.");
            else
            {
                var width = cells.Length;
                Array.Resize(ref cells, columns.Length);
                Array.Fill(cells, "", width, columns.Length - width);
                rows.Add(new(line, cells));
            }
        }
        if (columns is null)
            context.Error(name, 0, "The header line with the column names is missing.");
        return new() { Name = name, Columns = columns ?? [], Rows = rows };
    }
}
