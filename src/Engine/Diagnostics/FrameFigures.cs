using System.Globalization;
using System.Runtime;

namespace Engine;

/// <summary>Measures the time and memory that frames take, but only while something displays the results.</summary>
public static class FrameFigures
{
    /// <summary>
    /// Length in seconds from which on a frame counts as a stutter and is logged, unless the frames before it were almost as long.
    /// </summary>
    const double Jerk = 0.05;

    static readonly double[] Spent = new double[Enum.GetValues<Phase>().Length], Before = new double[Spent.Length];
    static Phase _phase;
    static double _since, _begun, _longest, _compiled, _collected;
    static long _bytes, _messages;
    static int _frames;

    /// <summary>Whether frames are being measured.</summary>
    public static bool IsOn
    {
        get;
        set
        {
            field = value;
            Restart();
            // A key switches this on in the middle of a frame.
            (_phase, _since) = (GameLoop.Phase, Clock.Real);
            NotePauses();
        }
    }

    /// <summary>Number of messages from the server that were handled since the start.</summary>
    public static long Messages { get; set; }

    /// <summary>Number of interface objects that are drawn or can be clicked.</summary>
    public static int Nodes => Canvas.All.Sum(canvas => canvas.GraphicCount);

    /// <summary>Returns the measurements for an average frame since the last call.</summary>
    public static string Take()
    {
        var frames = Math.Max(1, _frames);
        var phases = Enum.GetValues<Phase>().Where(phase => Spent[(int)phase] / frames >= 0.00001)
            .Select(phase => string.Create(CultureInfo.InvariantCulture, $"{phase} {Spent[(int)phase] / frames * 1000:0.00}"));
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - _bytes) / frames;
        var text = string.Create(CultureInfo.InvariantCulture, $"""
            {_frames / Math.Max(1e-3, Clock.Real - _begun):0} frames a second, {Spent.Sum() / frames * 1000:0.00} ms each: {string.Join(", ", phases)}
            {Graphics.Device?.DrawCalls ?? 0} draw calls, {Nodes} nodes, {bytes} bytes allocated, {Messages - _messages} messages
            The world: {Graphics.Quality.Name}, size {Graphics.Quality.Scale * Graphics.RenderScale:0%}, fine meshes {Graphics.Quality.Detail:0%}
            """);
        Restart();
        return text;
    }

    internal static void Enter(Phase phase)
    {
        var now = Clock.Real;
        // The time between two frames does not count for any phase.
        if (phase != Phase.Input)
            Spent[(int)_phase] += now - _since;
        else
        {
            Spent.CopyTo(Before);
            NotePauses();
        }
        _phase = phase;
        _since = now;
    }

    internal static void EndFrame()
    {
        Spent[(int)_phase] += Clock.Real - _since;
        _frames++;
        var spent = Spent.Sum() - Before.Sum();
        var isJerk = spent > Math.Max(Jerk, _longest * 1.5);
        _longest = Math.Max(spent, _longest * 0.98);
        if (!isJerk)
            return;
        var phases = Enum.GetValues<Phase>().Where(phase => Spent[(int)phase] - Before[(int)phase] > spent / 10)
            .Select(phase => $"{phase} {(Spent[(int)phase] - Before[(int)phase]) * 1000:0}");
        var compiling = JitInfo.GetCompilationTime(currentThread: true).TotalSeconds - _compiled;
        var collecting = GC.GetTotalPauseDuration().TotalSeconds - _collected;
        Log.Info("frames", $"A frame took {spent * 1000:0} ms: {string.Join(", ", phases)}; "
            + $"among it {compiling * 1000:0} to compile, {collecting * 1000:0} to collect.");
    }

    static void NotePauses()
    {
        _compiled = JitInfo.GetCompilationTime(currentThread: true).TotalSeconds;
        _collected = GC.GetTotalPauseDuration().TotalSeconds;
    }

    static void Restart()
    {
        Array.Clear(Spent);
        Array.Clear(Before);
        _frames = 0;
        _begun = Clock.Real;
        _messages = Messages;
        _bytes = GC.GetAllocatedBytesForCurrentThread();
    }
}
