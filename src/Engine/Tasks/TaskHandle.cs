using System.Collections;

namespace Engine;

/// <summary>A coroutine that was started. Other code can wait for it, stop it, and see how it ended.</summary>
public sealed class TaskHandle : IWait
{
    /// <summary>
    /// Greatest number of steps that a coroutine may run in one frame. After that, it pauses until the next frame, so that a loop that
    /// never waits cannot freeze the game.
    /// </summary>
    const int MostStepsAFrame = 10_000;

    readonly Stack<IEnumerator> _steps = new();
    IWait? _wait;
    bool _isRunning, _stopWanted;

    internal TaskHandle(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    /// <summary>Component that started the coroutine. When the component is destroyed, the coroutine ends.</summary>
    public Component Owner { get; }

    /// <summary>Whether the coroutine has ended, for whatever reason.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Error that ended the coroutine; null if there was none.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Whether the coroutine ran to its end.</summary>
    public bool Succeeded { get; private set; }

    internal bool WaitsForEndOfFrame => _wait is EndOfFrame;
    internal bool WaitsForEndedTask => _wait is TaskHandle { IsDone: true };

    /// <summary>Stops the coroutine and runs its finally blocks, the innermost first.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        if (_isRunning)
            _stopWanted = true;
        else
            End();
    }

    /// <summary>Continues the coroutine if its wait is over; returns false if it is still waiting.</summary>
    internal bool Resume()
    {
        if (IsDone || _isRunning)
            return false;
        try
        {
            if (_wait is { IsDone: false })
                return false;
        }
        catch (Exception e)
        {
            Fail(e);
            return true;
        }
        _wait = null;
        Run();
        return true;
    }

    internal void Run()
    {
        _isRunning = true;
        try
        {
            for (var n = 0; !_stopWanted; n++)
            {
                if (!_steps.Peek().MoveNext())
                {
                    Close(_steps.Pop());
                    if (_steps.Count > 0)
                        continue;
                    Succeeded = true;
                    break;
                }
                var next = _steps.Peek().Current;
                if (next is IEnumerator inner)
                {
                    _steps.Push(inner);
                    continue;
                }
                if (next is null)
                    return;
                _wait = next as IWait ?? throw new InvalidOperationException($"A task cannot wait for a {next.GetType().Name}.");
                if (!_wait.IsDone)
                    return;
                _wait = null;
                if (n > MostStepsAFrame)
                {
                    Log.Warning("engine", $"A task of {Owner.GetType().Name} on '{Owner.Object.Name}' loops without waiting; it goes on next frame.");
                    return;
                }
            }
        }
        catch (Exception e)
        {
            Fail(e);
            return;
        }
        finally
        {
            _isRunning = false;
        }
        End();
    }

    void Fail(Exception error)
    {
        Error = error;
        Log.Error("engine", $"A task of {Owner.GetType().Name} on '{Owner.Object.Name}' failed", error);
        End();
    }

    void End()
    {
        if (IsDone)
            return;
        IsDone = true;
        _wait = null;
        while (_steps.Count > 0)
            Close(_steps.Pop());
    }

    void Close(IEnumerator steps)
    {
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception e) { Log.Error("engine", $"The cleanup of a task of {Owner.GetType().Name} failed", e); }
    }
}
