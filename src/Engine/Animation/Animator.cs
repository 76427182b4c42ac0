namespace Engine;

/// <summary>
/// Plays named motions on the objects below this one. A name without a motion does nothing. When the component is disabled, the pose stays.
/// </summary>
public sealed partial class Animator : Component
{
    /// <summary>Seconds that a fade takes by default.</summary>
    public const float UsualFade = 0.3f;

    record NamedClip(string Name, MotionClip Clip, WrapMode Wrap);

    static readonly List<Animator> Live = [];

    readonly List<MotionState> _states = [];
    readonly Queue<(MotionState State, float Seconds)> _queue = [];
    [Bound] List<NamedClip> _clips = [];
    MotionState? _current;

    /// <summary>Name of the motion that plays at the beginning and to which the game returns.</summary>
    [Bound] public string DefaultName = "";

    /// <summary>Whether the default motion starts by itself.</summary>
    [Bound] public bool PlaysAutomatically = true;

    /// <summary>The motions in the order in which they were added.</summary>
    public IReadOnlyList<MotionState> States
    {
        get
        {
            // A copied animator keeps the clips, but needs new states for them.
            for (var i = _states.Count; i < _clips.Count; i++)
                _states.Add(new(_clips[i].Name, _clips[i].Clip) { Wrap = _clips[i].Wrap });
            return _states;
        }
    }

    /// <summary>The motion of that name; null if there is none.</summary>
    public MotionState? this[string name]
    {
        get
        {
            for (var i = 0; i < States.Count; i++)
            {
                if (_states[i].Name == name)
                    return _states[i];
            }
            return null;
        }
    }

    public bool IsPlaying => _states.Exists(static s => s.IsPlaying);

    /// <summary>The motion that was started last; null if there is none.</summary>
    public MotionState? Current => _current;

    /// <summary>Whether there is a motion of that name.</summary>
    public bool Has(string name) => this[name] is not null;

    /// <summary>Whether a motion runs now, alone or together with others.</summary>
    public bool IsPlayingClip(string name) => this[name] is { IsPlaying: true };

    /// <summary>Adds a motion, under its own name or another one, and replaces an earlier motion of that name.</summary>
    public MotionState Add(MotionClip clip, string? name = null, WrapMode wrap = WrapMode.Default)
    {
        name ??= clip.Name;
        Remove(name);
        var state = new MotionState(name, clip) { Wrap = wrap };
        _clips.Add(new(name, clip, wrap));
        _states.Add(state);
        if (DefaultName.Length == 0)
            DefaultName = name;
        return state;
    }

    /// <summary>Stops a motion and forgets it.</summary>
    public void Remove(string name)
    {
        if (this[name] is not { } state)
            return;
        Stop(name);
        var at = _states.IndexOf(state);
        _states.RemoveAt(at);
        _clips.RemoveAt(at);
    }

    /// <summary>Plays a motion and ends all others at once. A motion that plays already goes on from where it is.</summary>
    public void Play(string name) => CrossFade(name, 0);

    /// <summary>Plays the default motion.</summary>
    public void Play() => Play(DefaultName);

    /// <summary>Fades from the current motions to another one.</summary>
    public void CrossFade(string name, float seconds = UsualFade)
    {
        if (this[name] is not { } state)
            return;
        _queue.Clear();
        Begin(state, seconds);
    }

    /// <summary>Fades to a motion as soon as the current one comes to its end.</summary>
    public void Queue(string name, float seconds = UsualFade)
    {
        if (this[name] is not { } state)
            return;
        if (_current is { IsPlaying: true })
            _queue.Enqueue((state, seconds));
        else
            Begin(state, 0);
    }

    /// <summary>Ends all motions; the pose stays.</summary>
    public void Stop()
    {
        _queue.Clear();
        foreach (var state in _states)
            End(state);
        _current = null;
    }

    /// <summary>Ends one motion.</summary>
    public void Stop(string name)
    {
        if (this[name] is not { } state)
            return;
        End(state);
        if (_current == state)
            _current = null;
    }

    protected override void OnCreate()
    {
        if (PlaysAutomatically)
            Play();
    }

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    internal static void RunAll()
    {
        for (var i = 0; i < Live.Count; i++)
        {
            try { Live[i].Advance((float)Clock.GameDelta); }
            catch (Exception e) { Hooks.Report(Live[i], "motion", e); }
        }
    }

    void Begin(MotionState state, float seconds)
    {
        var isAlone = !IsPlaying;
        if (!state.IsPlaying)
        {
            state.IsPlaying = true;
            state.Time = state.Speed < 0 ? state.Length : 0;
            state.Weight = 0;
        }
        _current = state;
        if (seconds <= 0 || isAlone)
        {
            foreach (var other in _states)
            {
                if (other != state)
                    End(other);
            }
            state.Weight = 1;
            state.FadePerSecond = 0;
            return;
        }
        foreach (var other in _states)
            other.FadePerSecond = other == state ? 1 / seconds : -1 / seconds;
    }

    void Advance(float delta)
    {
        foreach (var state in _states)
        {
            if (!state.IsPlaying)
                continue;
            state.Time += delta * state.Speed;
            state.Weight = Math.Clamp(state.Weight + delta * state.FadePerSecond, 0, 1);
            if (state.Weight == 0 && state.FadePerSecond < 0)
                End(state);
            else if (state.Weight == 1)
                state.FadePerSecond = 0;
        }
        if (_queue.Count > 0 && _current is { } current && Rest(current) <= _queue.Peek().Seconds)
        {
            var (next, seconds) = _queue.Dequeue();
            if (next == current)
                next.Time = 0;
            Begin(next, seconds);
        }
        Sample();
        foreach (var state in _states)
        {
            if (state.IsPlaying && state.RealWrap == WrapMode.Once && (state.Speed >= 0 ? state.Time >= state.Length : state.Time <= 0))
                End(state);
        }
    }

    /// <summary>Seconds until a motion reaches the end of its current round.</summary>
    static float Rest(MotionState state)
    {
        if (!state.IsPlaying)
            return 0;
        if (state.Speed == 0)
            return float.PositiveInfinity;
        var left = state.Speed > 0 ? state.Length - state.Time : state.Time;
        if (left <= 0 && state.RealWrap is WrapMode.Loop or WrapMode.PingPong)
            left = state.Length + left % state.Length;
        return left / MathF.Abs(state.Speed);
    }

    static void End(MotionState state)
    {
        state.IsPlaying = false;
        state.Weight = 0;
        state.FadePerSecond = 0;
        state.Time = 0;
    }
}
