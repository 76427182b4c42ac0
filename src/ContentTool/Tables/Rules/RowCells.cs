using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>Cells of a table's row by the names of their columns. Cells of missing columns are empty.</summary>
readonly record struct RowCells(IReadOnlyDictionary<string, int> Columns, TsvRow Row)
{
    public string this[string column] => Columns.TryGetValue(column, out var index) ? Row.Cells[index] : "";
}
