/// <summary>What the way into the game costs the processor, with the server that goes with it. Fades and waits cost nothing here.</summary>
static class StartFigures
{
    public static IEnumerable<Figure> Take()
    {
        using (var start = new ToTitle())
            yield return new("Work from the start to the title", start.Seconds, "s", 1.5);
        using (var entry = new ToField())
            yield return new("Work from the title to standing in the field", entry.Seconds, "s", 2);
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

        public ToField()
        {
            var before = ProcessorTime;
            EnterField();
            Seconds = ProcessorTime - before;
        }
    }
}
