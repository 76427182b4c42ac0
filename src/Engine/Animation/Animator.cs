namespace Engine;

/// <summary>
/// Plays animations by name on the objects below this one. Playing a name without an animation does nothing. When the component is
/// disabled, the objects keep their pose.
/// </summary>
public sealed partial class Animator : Component
{
    /// <summary>Default duration of a cross-fade in seconds.</summary>
    public const float UsualFade = 0.3f;

    record NamedClip(string Name, MotionClip Clip, WrapMode Wrap);

    static readonly List<Animator> Live = [];

    readonly List<MotionState> _states = [];
    readonly Queue<(MotionState State, float Seconds)> _queue = [];
    [Bound] List<NamedClip> _clips = [];
    MotionState? _current;

    /// <summary>Name of the default animation, which plays first and to which the game returns after others.</summary>
    [Bound] public string DefaultName = "";

    /// <summary>Whether the default animation starts by itself.</summary>
    [Bound] public bool PlaysAutomatically = true;

    /// <summary>Animations in the order in which they were added.</summary>
    public IReadOnlyList<MotionState> States
    {
        get
        {
            // A copied animator keeps the animation clips, but needs new states for them.
            for (var i = _states.Count; i < _clips.Count; i++)
                _states.Add(new(_clips[i].Name, _clips[i].Clip) { Wrap = _clips[i].Wrap });
            return _states;
        }
    }

    /// <summary>Animation with this name; null if there is none.</summary>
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

    /// <summary>Animation that was started most recently; null if there is none.</summary>
    public MotionState? Current => _current;

    /// <summary>Whether there is an animation with this name.</summary>
    public bool Has(string name) => this[name] is not null;

    /// <summary>Whether an animation is playing, alone or together with others.</summary>
    public bool IsPlayingClip(string name) => this[name] is { IsPlaying: true };

    /// <summary>Adds an animation under its own name or another one. It replaces an earlier animation with the same name.</summary>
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

    /// <summary>Stops an animation and removes it from the animator.</summary>
    public void Remove(string name)
    {
        if (this[name] is not { } state)
            return;
        Stop(name);
        var at = _states.IndexOf(state);
        _states.RemoveAt(at);
        _clips.RemoveAt(at);
    }

    /// <summary>
    /// Plays an animation and ends all others at once. If the animation is already playing, it continues from its current point.
    /// </summary>
    public void Play(string name) => CrossFade(name, 0);

    /// <summary>Plays the default animation.</summary>
    public void Play() => Play(DefaultName);

    /// <summary>Cross-fades from the current animations to another one.</summary>
    public void CrossFade(string name, float seconds = UsualFade)
    {
        if (this[name] is not { } state)
            return;
        _queue.Clear();
        Begin(state, seconds);
    }

    /// <summary>Cross-fades to an animation as soon as the current one ends.</summary>
    public void Queue(string name, float seconds = UsualFade)
    {
        if (this[name] is not { } state)
            return;
        if (_current is { IsPlaying: true })
            _queue.Enqueue((state, seconds));
        else
            Begin(state, 0);
    }

    /// <summary>Ends all animations. The objects keep their pose.</summary>
    public void Stop()
    {
        _queue.Clear();
        foreach (var state in _states)
            End(state);
        _current = null;
    }

    /// <summary>Ends one animation.</summary>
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

    /// <summary>Seconds until an animation reaches the end of its current repetition.</summary>
    static double Rest(MotionState state)
    {
        if (!state.IsPlaying)
            return 0;
        if (state.Speed == 0)
            return double.PositiveInfinity;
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
