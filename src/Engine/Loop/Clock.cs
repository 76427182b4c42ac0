namespace Engine;

/// <summary>The game's only source of time. It advances with each frame; tests set it themselves.</summary>
public static class Clock
{
    /// <summary>Gap between two frames, in seconds, from which on the machine must have been asleep or the process stopped.</summary>
    const double Sleep = 10;

    const double UsualFrame = 1 / 60.0;

    static Func<double>? _realTime;
    static double _slept;
    static double _due;
    static Func<DateTimeOffset>? _localTime;
    static DateTimeOffset _start = new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Seconds since the start of the game. The value stays the same during a frame, and <see cref="Scale"/> does not affect it.
    /// </summary>
    public static double Now { get; private set; }

    /// <summary>Length of this frame in seconds; <see cref="Scale"/> does not affect it.</summary>
    public static double Delta { get; private set; }

    /// <summary>Seconds of game time since the start, which <see cref="Scale"/> speeds up or slows down.</summary>
    public static double GameTime { get; private set; }

    /// <summary>Length of this frame in game time.</summary>
    public static double GameDelta => Delta * Scale;

    /// <summary>Speed of game time: 1 is normal, 0 is paused.</summary>
    public static double Scale { get; set; } = 1;

    /// <summary>Length of a fixed time step in seconds.</summary>
    public static double FixedDelta { get; set; } = 0.02;

    /// <summary>Time of the most recent fixed time step; <see cref="Scale"/> does not affect it.</summary>
    public static double FixedNow { get; internal set; }

    /// <summary>Number of frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Frames per second that the game aims at; below 1 for as many as possible.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Desired frames per second. The value is always positive, so that callers can divide by it.</summary>
    public static int FrameRate => TargetFrameRate < 1 ? 60 : TargetFrameRate;

    /// <summary>Seconds since the start that also advance within a frame. Used to limit how long work in a frame may take.</summary>
    public static double Real => _realTime?.Invoke() - _slept ?? Now;

    /// <summary>
    /// Returns the length of the next frame in seconds. Time in which the machine was asleep does not count, so that waiting coroutines do
    /// not continue too early.
    /// </summary>
    public static double NextDelta()
    {
        var delta = Real - Now;
        if (delta < Sleep)
            return delta;
        Log.Info("time", $"The game stood still for {delta:0} s.");
        _slept += delta - UsualFrame;
        return UsualFrame;
    }

    /// <summary>
    /// Returns the seconds to wait before the next frame, so that the game reaches its desired frame rate. To be called once a frame.
    /// </summary>
    public static double UntilNextFrame()
    {
        var now = Real;
        var length = TargetFrameRate < 1 ? 0 : 1.0 / TargetFrameRate;
        // The time in which the machine was asleep is taken off the clock. Without this correction, the next frame would only be due hours
        // later.
        _due = Math.Min(_due, now + length);
        var wait = Math.Max(0, _due - now);
        // If a frame was late, the next one may follow after a shorter time.
        _due = Math.Max(_due + length, now);
        return wait;
    }

    /// <summary>Date and time of the device; tests set them themselves.</summary>
    public static DateTimeOffset LocalTime => _localTime?.Invoke() ?? _start.AddSeconds(Real);

    /// <summary>Makes the clock follow the machine's clock. Without this call, time stands still between frames.</summary>
    /// <param name="ahead">Difference between the game's date and that of the machine, to play ahead of time.</param>
    public static void FollowMachine(TimeSpan ahead)
    {
        var begun = System.Diagnostics.Stopwatch.GetTimestamp();
        _realTime = () => System.Diagnostics.Stopwatch.GetElapsedTime(begun).TotalSeconds;
        // Reads the machine's clock on each call, because the machine may have been asleep, or its clock may have been changed.
        _localTime = () => DateTimeOffset.Now + ahead;
    }

    /// <summary>Lets a test decide how much time passes within frames.</summary>
    public static void Follow(Func<double> realTime, DateTimeOffset now)
    {
        _realTime = realTime;
        SetLocalTime(now);
    }

    /// <summary>Sets the device's date and time, for tests.</summary>
    public static void SetLocalTime(DateTimeOffset now) => _start = now.AddSeconds(-Real);

    internal static void Advance(double delta)
    {
        Delta = delta;
        Now += delta;
        GameTime += delta * Scale;
        Frame++;
    }

    internal static void Reset()
    {
        Now = 0;
        Delta = 0;
        GameTime = 0;
        FixedNow = 0;
        Frame = 0;
        Scale = 1;
        TargetFrameRate = 60;
        FixedDelta = 0.02;
        _realTime = null;
        _slept = 0;
        _due = 0;
        _localTime = null;
        _start = new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);
    }
}
