namespace Engine;

/// <summary>The game's only source of time. It moves on with each frame; tests set it by hand.</summary>
public static class Clock
{
    /// <summary>Seconds from which on a gap between two frames means that the machine was asleep or the process was stopped.</summary>
    const double Sleep = 10;

    const double UsualFrame = 1 / 60.0;

    static Func<double>? _realTime;
    static double _slept;
    static double _due;
    static Func<DateTimeOffset>? _localTime;
    static DateTimeOffset _start = new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Seconds since the start. The value stays the same during a frame and is never scaled.</summary>
    public static double Now { get; private set; }

    /// <summary>Length of this frame in seconds, not scaled.</summary>
    public static double Delta { get; private set; }

    /// <summary>Seconds of game time since the start, scaled by <see cref="Scale"/>.</summary>
    public static double GameTime { get; private set; }

    /// <summary>Length of this frame in game time.</summary>
    public static double GameDelta => Delta * Scale;

    /// <summary>Speed of game time: 1 is normal, 0 stands still.</summary>
    public static double Scale { get; set; } = 1;

    /// <summary>Length of one fixed step in seconds.</summary>
    public static double FixedDelta { get; set; } = 0.02;

    /// <summary>Unscaled time of the last fixed step.</summary>
    public static double FixedNow { get; internal set; }

    /// <summary>Number of frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Frames a second that the game aims at; below 1 means as many as can be.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Desired number of frames a second, always positive, so that callers can divide by it.</summary>
    public static int FrameRate => TargetFrameRate < 1 ? 60 : TargetFrameRate;

    /// <summary>Seconds since the start that also pass within a frame, to limit how long work in a frame may take.</summary>
    public static double Real => _realTime?.Invoke() - _slept ?? Now;

    /// <summary>
    /// Length of the next frame in seconds. Time in which the machine was asleep does not count, so that no wait ends because of it.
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
    /// Seconds to wait before the next frame, so that the game reaches its desired frame rate. To be called once a frame.
    /// </summary>
    public static double UntilNextFrame()
    {
        var now = Real;
        var length = TargetFrameRate < 1 ? 0 : 1.0 / TargetFrameRate;
        // After the machine was asleep, that time is taken off the clock, so the next frame would otherwise be due hours later.
        _due = Math.Min(_due, now + length);
        var wait = Math.Max(0, _due - now);
        // If a frame was late, the next one may follow sooner.
        _due = Math.Max(_due + length, now);
        return wait;
    }

    /// <summary>Date and time of the device; tests set their own.</summary>
    public static DateTimeOffset LocalTime => _localTime?.Invoke() ?? _start.AddSeconds(Real);

    /// <summary>Lets time pass by the machine's clock. Without this call it stands still between frames.</summary>
    /// <param name="ahead">Difference between the game's date and that of the machine, to play ahead of time.</param>
    public static void FollowMachine(TimeSpan ahead)
    {
        var begun = System.Diagnostics.Stopwatch.GetTimestamp();
        _realTime = () => System.Diagnostics.Stopwatch.GetElapsedTime(begun).TotalSeconds;
        // Read anew on each call, since the machine may have been asleep or its clock may have been changed.
        _localTime = () => DateTimeOffset.Now + ahead;
    }

    /// <summary>Lets a test control the time that passes within frames.</summary>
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
