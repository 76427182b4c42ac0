/// <summary>Measures how fast messages are received, tables are loaded, and a small game runs that a script plays.</summary>
static class DataFigures
{
    const int Runs = 100;

    public static IEnumerable<Figure> Messages()
    {
        GameLoop.Reset();
        var receiving = new Receiving();
        receiving.Connect();
        // One run passes 100 batches, which is why the figure multiplies by Runs before it divides
        // by the seconds of the fastest run.
        var seconds = Measure.Best(() =>
        {
            for (var i = 0; i < Runs; i++)
                receiving.ThroughTheManager();
        }, times: 50);
        yield return new("Small messages that reach a receiver in a second", Receiving.Messages * Runs / seconds, "", 10_000_000, IsAtLeast: true);
    }

    public static IEnumerable<Figure> Tables()
    {
        var loading = new TableLoading();
        // Writes the tables before the clock starts, so that only the parsing is timed.
        loading.Write();
        yield return new("50,000 records of tables loaded", Measure.Best(loading.ParseAtLoad), "s", 0.3);
    }

    public static IEnumerable<Figure> ScriptedGame()
    {
        // Keeps the state of the last run. It is printed as sixteen hex digits beside the time, so
        // a change in how the game plays out shows there too.
        var state = 0UL;
        var seconds = Measure.Best(() => state = ScriptedRun.Play(10_000, Path.Combine(Measure.Repository, "content/ui")).State, times: 2);
        yield return new($"10,000 frames of a scripted game, state {state:x16}", seconds, "s", 5);
    }
}
