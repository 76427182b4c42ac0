using System.Globalization;

/// <summary>One figure beside what it should be: at most the limit, or at least that much.</summary>
public readonly record struct Figure(string What, double Value, string Unit, double Limit, bool IsAtLeast = false)
{
    public bool IsGood => IsAtLeast ? Value >= Limit : Value <= Limit;
}

/// <summary>What the game costs, measured out of sight. It takes about a minute and judges nothing.</summary>
public static class FigureTable
{
    // The game's own parts live as long as the process: what uses them comes first, and a new start after it.
    static readonly Func<IEnumerable<Figure>>[] Parts =
    [
        InterfaceFigures.Windows, FieldFigures.Take, StartFigures.Take, FightFigures.Take, RoomFigures.Take, ListFigures.Take,
        InterfaceFigures.Frames, DataFigures.Messages, DataFigures.Tables,
        DataFigures.ScriptedGame, ServerFigures.Take, MarketFigures.Take, PictureFigures.Take, WaitFigures.Take,
    ];

    /// <summary>Takes all figures, or those of some files, by the beginnings of their names.</summary>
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
