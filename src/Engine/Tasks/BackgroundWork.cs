namespace Engine;

/// <summary>Reading, checking and unpacking that runs beside the frames. It must not touch anything that the game holds.</summary>
public sealed class BackgroundWork<T> : IWait
{
    volatile bool _isDone;
    T? _result;
    Exception? _error;

    internal BackgroundWork(Func<T> work)
    {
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

    /// <summary>What came out, once it is done; the error that ended the work is thrown here.</summary>
    public T Result => _error is null ? _result! : throw new InvalidOperationException(_error.Message, _error);
}

/// <summary>Starts work beside the frames.</summary>
public static class BackgroundWork
{
    static int _running;

    /// <summary>Pieces of work that are not done yet, for tests that step frames faster than the disk answers.</summary>
    public static int Running => Volatile.Read(ref _running);

    /// <summary>Runs work on another thread, which must not touch the game.</summary>
    public static BackgroundWork<T> Start<T>(Func<T> work) => new(work);

    internal static void Count(int change) => Interlocked.Add(ref _running, change);
}
