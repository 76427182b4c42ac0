using System.Globalization;
using System.Text.RegularExpressions;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>
/// Expands rows that stand for repeated events, for tables without schedules. The column #repeat holds the number of rows and the days
/// between them, such as "566 x 7". Each new row has its dates moved by that many days. "12+10" is a number that grows by ten with each
/// row, also within a list.
/// </summary>
public static partial class Repeats
{
    const string Column = "#repeat";

    public static TsvFile Unroll(StepContext context, TsvFile file)
    {
        var column = Array.IndexOf(file.Columns, Column);
        if (column < 0)
            return file;
        var rows = new List<TsvRow>();
        foreach (var row in file.Rows)
        {
            if (row.Cells[column].Length == 0)
                rows.Add(row);
            else if (Order().Match(row.Cells[column]) is { Success: true } order)
            {
                for (var i = 0; i < Whole(order.Groups[1]); i++)
                    rows.Add(new(row.Line, Array.ConvertAll(row.Cells, cell => Later(cell, i, Whole(order.Groups[2])))));
            }
            else
                context.Error(file.Name, row.Line, $"{Column}: '{row.Cells[column]}' is not written like 52 x 7.");
        }
        return new() { Name = file.Name, Columns = file.Columns, Rows = rows };
    }

    static string Later(string cell, int times, int days) => Growing().IsMatch(cell)
        ? Growing().Replace(cell, number => $"{Whole(number.Groups[1]) + times * Whole(number.Groups[2])}")
        : Date().Replace(cell, date => Move(date.Value, times * days));

    static string Move(string text, int days)
    {
        var form = text.Contains('/') ? "yyyy/MM/dd" : "yyyyMMdd";
        return DateTime.TryParseExact(text, form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date.AddDays(days).ToString(form, CultureInfo.InvariantCulture) : text;
    }

    static int Whole(Group digits) => int.Parse(digits.ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^(\d{1,4}) x (\d{1,4})$")]
    private static partial Regex Order();

    // Matches a date that fills its cell, or a date that is followed by a time.
    [GeneratedRegex(@"^20\d{6}$|\d{4}/\d{2}/\d{2}(?=[ -]\d{2}:\d{2})")]
    private static partial Regex Date();

    // Matches a growing number that fills its cell or is an entry of a list.
    [GeneratedRegex(@"(?<=^|[,;] )(\d{1,8})\+(\d{1,4})(?=$|[,;] )")]
    private static partial Regex Growing();
}
