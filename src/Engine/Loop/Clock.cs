namespace Engine;

/// <summary>The only source of time. A frame sets it; tests and the headless run set it by hand.</summary>
public static class Clock
{
    /// <summary>No frame takes this many seconds. The machine slept, or the process was stopped.</summary>
    const double Sleep = 10;

    const double UsualFrame = 1 / 60.0;

    static Func<double>? _realTime;
    static double _slept;
    static double _due;
    static Func<DateTimeOffset>? _localTime;
    static DateTimeOffset _start = new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Seconds since the start, the same during a whole frame, never scaled.</summary>
    public static double Now { get; private set; }

    /// <summary>Length of this frame in seconds, not scaled.</summary>
    public static double Delta { get; private set; }

    /// <summary>Seconds of game time since the start, scaled by <see cref="Scale"/>.</summary>
    public static double GameTime { get; private set; }

    /// <summary>Length of this frame in game time.</summary>
    public static double GameDelta => Delta * Scale;

    /// <summary>How fast game time runs; 1 is normal, 0 stands still.</summary>
    public static double Scale { get; set; } = 1;

    /// <summary>Length of one fixed step in seconds.</summary>
    public static double FixedDelta { get; set; } = 0.02;

    /// <summary>Unscaled time of the last fixed step.</summary>
    public static double FixedNow { get; internal set; }

    /// <summary>Number of frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Frames a second that the game aims at; below 1 means as many as can be.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>The frame rate to divide by: always positive.</summary>
    public static int FrameRate => TargetFrameRate < 1 ? 60 : TargetFrameRate;

    /// <summary>Seconds since the start that go on during a frame, for work done in slices.</summary>
    public static double Real => _realTime?.Invoke() - _slept ?? Now;

    /// <summary>How long the next frame is. What the machine has slept through is left out, so that no wait has come to its end meanwhile.</summary>
    public static double NextDelta()
    {
        var delta = Real - Now;
        if (delta < Sleep)
            return delta;
        Log.Info("time", $"The game stood still for {delta:0} s.");
        _slept += delta - UsualFrame;
        return UsualFrame;
    }

    /// <summary>Seconds until the next frame is due, if as many are to come in a second as the game aims at. Each frame asks once.</summary>
    public static double UntilNextFrame()
    {
        var now = Real;
        var length = TargetFrameRate < 1 ? 0 : 1.0 / TargetFrameRate;
        // What the machine slept through is no longer counted, so that a time from before may lie hours ahead.
        _due = Math.Min(_due, now + length);
        var wait = Math.Max(0, _due - now);
        // After a frame that came late the next may come early.
        _due = Math.Max(_due + length, now);
        return wait;
    }

    /// <summary>The device's date and time. A test gives its own start.</summary>
    public static DateTimeOffset LocalTime => _localTime?.Invoke() ?? _start.AddSeconds(Real);

    /// <summary>Follows the machine's clock from here on; without this call the time stands still between frames.</summary>
    /// <param name="ahead">How far the date lies ahead of the machine's.</param>
    public static void FollowMachine(TimeSpan ahead)
    {
        var begun = System.Diagnostics.Stopwatch.GetTimestamp();
        _realTime = () => System.Diagnostics.Stopwatch.GetElapsedTime(begun).TotalSeconds;
        // Asked anew each time: the machine may have slept, or somebody has set its clock.
        _localTime = () => DateTimeOffset.Now + ahead;
    }

    /// <summary>Lets a test move the time during frames.</summary>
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
