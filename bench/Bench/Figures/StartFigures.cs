/// <summary>What the way into the game costs the processor, with the server that goes with it. Fades and waits cost nothing here.</summary>
static class StartFigures
{
    public static IEnumerable<Figure> Take()
    {
        using (var start = new ToTitle())
            yield return new("Work from the start to the title", start.Seconds, "s", 1.5);
        using (var entry = new ToField())
        {
            yield return new("Work from the title to standing in the field", entry.Seconds, "s", 2);
            yield return new("Draw calls of the main screen", entry.DrawCalls, "", 40);
        }
    }

    static double ProcessorTime => Environment.CpuUsage.TotalTime.TotalSeconds;

    sealed class ToTitle : Journey
    {
        public readonly double Seconds = -ProcessorTime;

        public ToTitle()
        {
            Begin();
            Until(() => Scenes.Active.Name == "SceneTitle", "the title");
            Seconds += ProcessorTime;
        }
    }

    sealed class ToField : FieldJourney
    {
        public readonly double Seconds;
        public readonly int DrawCalls;

        public ToField()
        {
            var before = ProcessorTime;
            EnterField();
            Seconds = ProcessorTime - before;
            // What is left without the world is the interface.
            Camera.Main!.Enabled = false;
            GameLoop.Step();
            DrawCalls = Graphics.Device!.DrawCalls;
        }
    }
}
