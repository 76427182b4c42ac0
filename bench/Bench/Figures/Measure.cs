using System.Runtime.CompilerServices;

/// <summary>Methods that measure time and memory.</summary>
static class Measure
{
    public static string Repository { get; } = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(OwnFile())!, "../../.."));

    public static string Content { get; } = Path.Combine(Repository, "artifacts/content");

    /// <summary>
    /// Milliseconds and allocated bytes of the median frame. The median leaves out frames that other programs have disturbed.
    /// </summary>
    public static (double Milliseconds, double Bytes) Frame(Action? before = null, int frames = 600)
    {
        var times = new double[frames];
        var bytes = new double[frames];
        for (var i = -frames; i < frames; i++)
        {
            before?.Invoke();
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Step();
            if (i >= 0)
            {
                times[i] = System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
            }
        }
        Array.Sort(times);
        Array.Sort(bytes);
        return (times[frames / 2], bytes[frames / 2]);
    }

    /// <summary>Milliseconds of the median frame, counting only frames in which the given action runs.</summary>
    public static double FrameWith(Action<int> action, int frames = 200)
    {
        var times = new double[frames];
        for (var i = -frames; i < frames; i++)
        {
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            action(i + frames);
            GameLoop.Step();
            if (i >= 0)
                times[i] = System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[frames / 2];
    }

    /// <summary>Seconds of the fastest of several runs.</summary>
    public static double Best(Action run, int times = 5)
    {
        var best = double.MaxValue;
        for (var i = 0; i < times; i++)
        {
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            run();
            best = Math.Min(best, System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return best;
    }

    static string OwnFile([CallerFilePath] string file = "") => file;
}
