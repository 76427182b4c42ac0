using System.Globalization;

namespace Engine;

/// <summary>What frames cost. Measured only while somebody wants to know.</summary>
public static class FrameFigures
{
    static readonly double[] Spent = new double[Enum.GetValues<Phase>().Length];
    static Phase _phase;
    static double _since, _begun;
    static long _bytes, _messages;
    static int _frames;

    /// <summary>Whether frames are measured.</summary>
    public static bool IsOn
    {
        get;
        set
        {
            field = value;
            Restart();
        }
    }

    /// <summary>Messages of the server that were handled since the start.</summary>
    public static long Messages { get; set; }

    /// <summary>Objects that canvases draw or let pointers hit.</summary>
    public static int Nodes => Canvas.All.Sum(canvas => canvas.GraphicCount);

    /// <summary>The figures of an average frame since the last call.</summary>
    public static string Take()
    {
        var frames = Math.Max(1, _frames);
        var phases = Enum.GetValues<Phase>().Where(phase => Spent[(int)phase] / frames >= 0.00001)
            .Select(phase => string.Create(CultureInfo.InvariantCulture, $"{phase} {Spent[(int)phase] / frames * 1000:0.00}"));
        var text = string.Create(CultureInfo.InvariantCulture, $"""
            {_frames / Math.Max(1e-3, Clock.Real - _begun):0} frames a second, {Spent.Sum() / frames * 1000:0.00} ms each: {string.Join(", ", phases)}
            {Graphics.Device?.DrawCalls ?? 0} draw calls, {Nodes} nodes, {(GC.GetAllocatedBytesForCurrentThread() - _bytes) / frames} bytes allocated, {Messages - _messages} messages
            """);
        Restart();
        return text;
    }

    internal static void Enter(Phase phase)
    {
        var now = Clock.Real;
        // What lies between two frames belongs to none of them.
        if (phase != Phase.Input)
            Spent[(int)_phase] += now - _since;
        (_phase, _since) = (phase, now);
    }

    internal static void EndFrame()
    {
        Spent[(int)_phase] += Clock.Real - _since;
        _frames++;
    }

    static void Restart()
    {
        Array.Clear(Spent);
        (_frames, _begun, _messages, _bytes) = (0, Clock.Real, Messages, GC.GetAllocatedBytesForCurrentThread());
    }
}
