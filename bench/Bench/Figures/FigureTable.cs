using System.Globalization;

/// <summary>A measured value and its limit. The limit is the largest allowed value, or the smallest one if IsAtLeast is set.</summary>
public readonly record struct Figure(string What, double Value, string Unit, double Limit, bool IsAtLeast = false)
{
    public bool IsGood => IsAtLeast ? Value >= Limit : Value <= Limit;
}

/// <summary>
/// Measures the speed and memory use of the game without a window. All measurements take about two minutes. Values beyond their limit are
/// marked, but do not make the run fail.
/// </summary>
public static class FigureTable
{
    // The order matters: the game's static fields are set up only once per process, so measurements that use them come before those that
    // restart the game.
    static readonly Func<IEnumerable<Figure>>[] Parts =
    [
        InterfaceFigures.Windows, FieldFigures.Take, StartFigures.Take, FightFigures.Take, RoomFigures.Take, ListFigures.Take,
        InterfaceFigures.Frames, DataFigures.Messages, DataFigures.Tables,
        DataFigures.ScriptedGame, ServerFigures.Take, MarketFigures.Take, PictureFigures.Take, WaitFigures.Take,
    ];

    /// <summary>Prints all benchmark results, or only those of classes whose name begins with one of the given prefixes.</summary>
    public static void Print(params string[] files)
    {
        Log.Written += line =>
        {
            if (line.Level == LogLevel.Error)
                Console.Error.WriteLine(line.Text);
        };
        foreach (var part in Parts.Where(part => files.Length == 0 || files.Any(part.Method.DeclaringType!.Name.StartsWith)))
        {
            foreach (var figure in part())
            {
                var limit = string.Create(CultureInfo.InvariantCulture, $"{(figure.IsAtLeast ? "at least" : "at most")} {figure.Limit:#,0.##}");
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                    $"{figure.What,-62}{figure.Value,14:#,0.##} {figure.Unit,-12}{limit,-22}{(figure.IsGood ? "" : "<- missed")}"));
            }
        }
        GameLoop.Reset();
    }
}
