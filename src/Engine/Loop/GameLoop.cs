namespace Engine;

/// <summary>Runs the game frame by frame. There can only be one game in a process at a time.</summary>
public static class GameLoop
{
    const int MostFixedStepsAFrame = 8;

    static readonly List<Action>[] Systems = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    static double _fixedRest;

    /// <summary>Phase of the frame that is running now.</summary>
    public static Phase Phase { get; private set; }

    /// <summary>Whether the game is about to quit. The program's main loop then ends after the current frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Callback that is asked before the game quits. If it returns false, the game continues.</summary>
    public static Func<bool>? MayQuit { get; set; }

    /// <summary>Raised when the loop is paused (true) or resumed (false). Minimising the window does not pause the loop.</summary>
    public static event Action<bool>? Paused;

    /// <summary>Adds a callback that runs in a phase of every frame, before the components' hooks.</summary>
    public static void Add(Phase phase, Action run) => Systems[(int)phase].Add(run);

    /// <summary>Removes a callback from a phase.</summary>
    public static void Remove(Phase phase, Action run) => Systems[(int)phase].Remove(run);

    /// <summary>Runs one frame of the given length.</summary>
    public static void Step(double delta = 1 / 60.0)
    {
        Clock.Advance(delta);
        Run(Phase.Input);
        Run(Phase.Network);
        HttpRequest.StepAll();
        Run(Phase.Events);
        Run(Phase.Start);
        Hooks.RunStarts();
        FixedSteps();
        Run(Phase.Update);
        Hooks.RunUpdates();
        Run(Phase.Tasks);
        TaskRunner.RunDue();
        Run(Phase.Animation);
        Animator.RunAll();
        Run(Phase.LateUpdate);
        Hooks.RunLateUpdates();
        Run(Phase.Cleanup);
        Scenes.RunChanges();
        Graveyard.Flush();
        Run(Phase.Layout);
        Run(Phase.Draw);
        Run(Phase.EndOfFrame);
        TaskRunner.RunEndOfFrame();
        if (FrameFigures.IsOn)
            FrameFigures.EndFrame();
    }

    /// <summary>Ends the game after this frame, unless <see cref="MayQuit"/> refuses.</summary>
    public static void Quit()
    {
        if (MayQuit?.Invoke() ?? true)
            IsQuitting = true;
    }

    /// <summary>Reports that the loop is paused (true) or resumed (false).</summary>
    public static void Pause(bool paused)
    {
        Paused?.Invoke(paused);
        Hooks.RunPause(paused);
    }

    /// <summary>Destroys all objects and removes all callbacks, as in a new process. For tests and for the end of the program.</summary>
    public static void Reset()
    {
        // Stops all coroutines before the objects are destroyed, because coroutines may still create objects while they stop.
        TaskRunner.Reset();
        Scenes.Reset();
        Hooks.Reset();
        Graveyard.Flush();
        foreach (var list in Systems)
            list.Clear();
        Graphics.Reset();
        HttpRequest.Reset();
        MayQuit = null;
        Paused = null;
        IsQuitting = false;
        _fixedRest = 0;
        Clock.Reset();
    }

    static void Run(Phase phase)
    {
        Phase = phase;
        if (FrameFigures.IsOn)
            FrameFigures.Enter(phase);
        var list = Systems[(int)phase];
        for (var i = 0; i < list.Count; i++)
        {
            try { list[i](); }
            catch (Exception e) { Log.Error("engine", $"A system of phase {phase} failed", e); }
        }
    }

    static void FixedSteps()
    {
        _fixedRest += Clock.GameDelta;
        for (var n = 0; _fixedRest >= Clock.FixedDelta; n++)
        {
            if (n == MostFixedStepsAFrame)
            {
                _fixedRest = 0;
                return;
            }
            _fixedRest -= Clock.FixedDelta;
            Clock.FixedNow = Clock.Now - _fixedRest;
            Run(Phase.FixedStep);
            Hooks.RunFixedSteps();
        }
    }
}
