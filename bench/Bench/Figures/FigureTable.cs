using System.Globalization;

/// <summary>A measured figure and its limit: the most that it may be, or the least.</summary>
public readonly record struct Figure(string What, double Value, string Unit, double Limit, bool IsAtLeast = false)
{
    public bool IsGood => IsAtLeast ? Value >= Limit : Value <= Limit;
}

/// <summary>
/// Speed and memory figures of the game, measured without a window. All of them take about a minute; a missed limit is marked and stops
/// nothing.
/// </summary>
public static class FigureTable
{
    // Order matters: the game's static parts are set up once per process, so figures that use them come before those that start the game
    // anew.
    static readonly Func<IEnumerable<Figure>>[] Parts =
    [
        InterfaceFigures.Windows, FieldFigures.Take, StartFigures.Take, FightFigures.Take, RoomFigures.Take, ListFigures.Take,
        InterfaceFigures.Frames, DataFigures.Messages, DataFigures.Tables,
        DataFigures.ScriptedGame, ServerFigures.Take, MarketFigures.Take, PictureFigures.Take, WaitFigures.Take,
    ];

    /// <summary>Prints all figures, or only those whose class name begins with one of the given words.</summary>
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
