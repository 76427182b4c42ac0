using System.Globalization;
using ContentTool.Build;
using Engine;

namespace ContentTool.Tables;

/// <summary>Checks the constants against the types that stand in the note column of their table.</summary>
public static class ConstantTypes
{
    const string TypeColumn = "#type";

    static readonly Dictionary<string, Func<string, bool>> Types = new()
    {
        ["text"] = _ => true,
        ["bool"] = Is<bool>,
        ["byte"] = Is<byte>,
        ["int"] = Is<int>,
        ["long"] = Is<long>,
        ["float"] = Is<float>,
        ["ints"] = text => text.Split(',').All(Is<int>),
        ["color"] = text => ColorText.TryParse(text, out _),
        ["version"] = text => Version.TryParse(text, out _),
    };

    public static void Check(IReadOnlyList<TsvFile> parts, StepContext context)
    {
        // A list is several rows of one name, but of one file.
        var places = new Dictionary<string, (TsvFile File, int Line)>();
        foreach (var part in parts)
        {
            Check(part, context);
            var name = Math.Max(Array.IndexOf(part.Columns, "const_name"), 0);
            foreach (var (line, cells) in part.Rows)
            {
                if (!places.TryAdd(cells[name], (part, line)) && places[cells[name]] is var first && first.File != part)
                    context.Error(part.Name, line, $"{cells[name]} stands in {first.File.Name}({first.Line}) already.");
            }
        }
    }

    static void Check(TsvFile constants, StepContext context)
    {
        var type = Array.IndexOf(constants.Columns, TypeColumn);
        if (type < 0)
        {
            context.Error(constants.Name, 0, $"The column {TypeColumn} is missing.");
            return;
        }
        foreach (var (line, cells) in constants.Rows)
        {
            if (!Types.TryGetValue(cells[type], out var fits))
            {
                context.Error(constants.Name, line, $"{TypeColumn} must be one of {string.Join(", ", Types.Keys)}.");
                continue;
            }
            for (var i = 0; i < cells.Length; i++)
            {
                if (constants.Columns[i].StartsWith("value", StringComparison.Ordinal) && cells[i].Length > 0 && !fits(cells[i]))
                    context.Error(constants.Name, line, $"{constants.Columns[i]}: \"{cells[i]}\" is no {cells[type]}.");
            }
        }
    }

    static bool Is<T>(string text) where T : ISpanParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out _);
}
