/*
 * Goes through the rows of the table's parts and reports each problem as an error on the context,
 * with the part's name and line. It does not stop at a fault, so one run shows as many as
 * possible. Check looks up the declarations of T, tests each row's name and place, and passes its
 * filled value cells to Fault, which picks the parser for the declared type. Distance only serves
 * the hint for unknown names.
 */
using System.Globalization;
using ContentTool.Build;
using Engine;

namespace ContentTool.Tables;

/// <summary>Checks the names and value types of all constants in the table against their declarations in the game's code.</summary>
public static class ConstantRows
{
    /// <summary>
    /// A declared type that is absent here makes the lookup in Fault throw, so a new constant type
    /// needs an entry.
    /// </summary>
    static readonly Dictionary<Type, (string Name, Func<string, bool> Fits)> Types = new()
    {
        [typeof(string)] = ("text", _ => true),
        [typeof(bool)] = ("true or false", Is<bool>),
        [typeof(byte)] = ("a whole number up to 255", Is<byte>),
        [typeof(int)] = ("a whole number", Is<int>),
        [typeof(long)] = ("a whole number", Is<long>),
        [typeof(float)] = ("a number", Is<float>),
        [typeof(double)] = ("a number", Is<double>),
        [typeof(int[])] = ("whole numbers with commas between them", text => text.Split(',').All(Is<int>)),
        [typeof(Color)] = ("a colour", text => ColorText.TryParse(text, out _)),
        [typeof(Version)] = ("a version", text => Version.TryParse(text, out _)),
        [typeof(TimeSpan)] = ("a time", Is<TimeSpan>),
        [typeof(DateTime)] = ("a date", Is<DateTime>),
    };

    public static void Check<T>(IReadOnlyList<TsvFile> parts, StepContext context) where T : ConstTable, new()
    {
        var declared = ConstTable.DeclaredBy<T>();
        var names = declared.Keys.Select(key => key.Name).ToHashSet();
        // A constant that is a list has several rows with the same name, which must all be in one file.
        var places = new Dictionary<string, (TsvFile File, int Line)>();
        foreach (var part in parts)
        {
            // Falls back to the first column if none is called const_name.
            var nameColumn = Math.Max(Array.IndexOf(part.Columns, "const_name"), 0);
            foreach (var (line, cells) in part.Rows)
            {
                var name = cells[nameColumn];
                if (!names.Contains(name))
                {
                    context.Error(part.Name, line, $"The game has no constant {name}. Nearest is {names.MinBy(other => Distance(name, other))}.");
                    continue;
                }
                // TryAdd keeps the first place of a name, so repeated rows pass within that part
                // and fail in any later one.
                if (!places.TryAdd(name, (part, line)) && places[name] is var first && first.File != part)
                    context.Error(part.Name, line, $"{name} stands in {first.File.Name}({first.Line}) already.");
                for (var i = 0; i < 3; i++)
                {
                    var column = Array.IndexOf(part.Columns, $"value[{i}]");
                    // A missing column or an empty cell counts as no value. A filled cell without
                    // a declaration for its name and index yields null, which Fault reports.
                    if (column >= 0 && cells[column].Length > 0 && Fault(cells[column], declared.GetValueOrDefault((name, i))) is { } fault)
                        context.Error(part.Name, line, $"value[{i}]: {fault}");
                }
            }
        }
    }

    static string? Fault(string text, ConstTable.Declared? declared) => declared is null ? "The game does not read it."
        : Types[declared.Type].Fits(text) ? null : $"\"{text}\" is not {Types[declared.Type].Name}.";

    static bool Is<T>(string text) where T : ISpanParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out _);

    // Edit distance: number of letters to add, remove or replace in order to turn one name into the other.
    static int Distance(string a, string b)
    {
        // Keeps a single row of the distance table: row[j] is the distance from the letters of a
        // read so far to the first j letters of b.
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                // Saves the old value before it is overwritten, because the next column needs it
                // as its diagonal.
                var above = row[j];
                // Equal letters cost nothing, ignoring case: "Foo" and "fo" end with the row 3, 2,
                // 1, so their distance is 1.
                row[j] = char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? diagonal : 1 + Math.Min(diagonal, Math.Min(above, row[j - 1]));
                diagonal = above;
            }
        }
        return row[^1];
    }
}
