namespace Engine;

/// <summary>Measures time with the game's clock. Stopping it does not reset the measured time.</summary>
public sealed class Stopwatch
{
    double _before, _startedAt;

    public bool IsRunning { get; private set; }

    /// <summary>Seconds during which the stopwatch has run since the last reset.</summary>
    public double ElapsedSeconds => _before + (IsRunning ? Clock.Real - _startedAt : 0);

    public long ElapsedMilliseconds => (long)(ElapsedSeconds * 1000);

    /// <summary>Creates a stopwatch that is already running.</summary>
    public static Stopwatch StartNew()
    {
        var watch = new Stopwatch();
        watch.Start();
        return watch;
    }

    public void Start()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        _startedAt = Clock.Real;
    }

    public void Stop()
    {
        _before = ElapsedSeconds;
        IsRunning = false;
    }

    /// <summary>Stops the stopwatch and sets its time to zero.</summary>
    public void Reset()
    {
        IsRunning = false;
        _before = 0;
    }

    /// <summary>Sets the time to zero and starts the stopwatch.</summary>
    public void Restart()
    {
        Reset();
        Start();
    }
}
