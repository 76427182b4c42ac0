using System.Diagnostics;
using System.Globalization;

/// <summary>
/// Measures the processor time from the program's start into the game, server included. Fades and waiting use no processor time.
/// </summary>
static class StartFigures
{
    public static IEnumerable<Figure> Take()
    {
        using (var start = new ToTitle())
        {
            yield return new("Work from the start to the title", start.Seconds, "s", 1.5);
            yield return new("Waiting for the title, besides two fades", start.WaitAgain(), "s", 0.6);
        }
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

        /// <summary>
        /// Seconds from the program's start to the title screen, for players who have played before. The logo's fades are not counted.
        /// </summary>
        public double WaitAgain()
        {
            const double fades = 3.5;
            var data = Directory.CreateTempSubdirectory("start").FullName;
            try
            {
                Copy(UserFolders.Data, data);
                Copy(World, Path.Combine(data, "server"));
                // This run is not measured. It only lets the runtime learn which code to compile in advance at the next start.
                StartProgram(data);
                return StartProgram(data) - fades;
            }
            finally
            {
                Directory.Delete(data, recursive: true);
            }
        }

        static double StartProgram(string data)
        {
            var log = Path.Combine(data, "logs/start.log");
            Directory.CreateDirectory(Path.GetDirectoryName(log)!);
            File.Delete(log);
            var begun = DateTime.Now;
            using var program = Process.Start("dotnet", [Path.Combine(Built, "../../src/Morvik/bin/Release/net10.0/Morvik.dll"), "--offscreen", "--port", "0", "--data", data]);
            try
            {
                for (; DateTime.Now - begun < TimeSpan.FromSeconds(30); System.Threading.Thread.Sleep(50))
                {
                    if (File.Exists(log) && File.ReadLines(log).LastOrDefault(line => line.Contains(" title: ")) is { } line)
                        return (DateTime.Parse(line[..23], CultureInfo.InvariantCulture) - begun).TotalSeconds;
                }
                throw new InvalidOperationException($"The game does not come to its title. What it said stands in {log}.");
            }
            finally
            {
                program.Kill(entireProcessTree: true);
                program.WaitForExit();
            }
        }

        static void Copy(string from, string to)
        {
            foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                var copy = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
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
            // Switches off the camera of the 3D world, so that only the draw calls of the user interface are counted.
            Camera.Main!.Enabled = false;
            GameLoop.Step();
            DrawCalls = Graphics.Device!.DrawCalls;
        }
    }
}
