namespace Engine;

/// <summary>Work that runs on a background thread, such as reading and unpacking files. It must not use any objects of the game.</summary>
public sealed class BackgroundWork<T> : IWait
{
    readonly long _startFrame = -1;
    volatile bool _isDone;
    T? _result;
    Exception? _error;

    internal BackgroundWork(Func<T> work)
    {
        _startFrame = Clock.Frame;
        BackgroundWork.Count(1);
        Task.Run(() =>
        {
            try { _result = work(); }
            catch (Exception e) { _error = e; }
            _isDone = true;
            BackgroundWork.Count(-1);
        });
    }

    internal BackgroundWork(T result)
    {
        _result = result;
        _isDone = true;
    }

    public bool IsDone => _isDone;

    // Coroutines that wait for the work continue in the next frame at the earliest, so that the game runs the same way on fast and slow
    // machines.
    bool IWait.IsDone => _isDone && Clock.Frame != _startFrame;

    /// <summary>Result of the work once it has ended. If the work has failed, reading this throws the error.</summary>
    public T Result => _error is null ? _result! : throw new InvalidOperationException(_error.Message, _error);
}

/// <summary>Starts work on background threads.</summary>
public static class BackgroundWork
{
    static int _running;

    /// <summary>Number of background jobs that have not ended yet, for tests that run frames faster than the disk responds.</summary>
    public static int Running => Volatile.Read(ref _running);

    /// <summary>Runs a function on a background thread. It must not use any objects of the game.</summary>
    public static BackgroundWork<T> Start<T>(Func<T> work) => new(work);

    internal static void Count(int change) => Interlocked.Add(ref _running, change);
}
