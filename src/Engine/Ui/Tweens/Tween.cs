namespace Engine;

/// <summary>Behaviour of a tween at its end.</summary>
public enum TweenStyle { Once, Loop }

/// <summary>
/// Base class for tweens, which gradually change a property of their object during game time. A tween runs while it is enabled.
/// </summary>
[EffectPart]
public abstract class Tween : Component
{
    static readonly List<Tween> Running = [];

    /// <summary>Share of the duration that may be missing at the end, because the lengths of frames do not add up exactly.</summary>
    const float Tolerance = 1e-4f;

    double _delayLeft;
    long _startFrame;

    /// <summary>Duration of the change in seconds.</summary>
    [field: Bound]
    public float Duration { get; set; } = 1;

    /// <summary>Seconds before the change begins.</summary>
    [field: Bound]
    public float Delay { get; set; }

    /// <summary>Curve by which the property changes over time.</summary>
    [field: Bound]
    public Curve Curve { get; set; } = Curve.Linear;

    /// <summary>Behaviour at the end of the tween.</summary>
    [field: Bound]
    public TweenStyle Style { get; set; }

    /// <summary>Share of the duration that has passed, from 0 (start) to 1 (end).</summary>
    public float Factor { get; private set; }

    /// <summary>Whether the tween runs forward.</summary>
    public bool IsForward { get; private set; } = true;

    /// <summary>Raised when the tween reaches its end, or its start if it runs backward. The tween is already disabled then.</summary>
    public GameEvent OnFinished { get; } = new();

    /// <summary>Runs the tween forward from its current point.</summary>
    public void PlayForward() => Play(forward: true);

    /// <summary>Runs the tween backward from its current point.</summary>
    public void PlayReverse() => Play(forward: false);

    /// <summary>Resets the tween to the point at which its current direction starts.</summary>
    public void Reset()
    {
        _delayLeft = Delay;
        Sample(IsForward ? 0 : 1);
    }

    /// <summary>Jumps to a point in time, from 0 (start) to 1 (end). The tween continues from there.</summary>
    public void Sample(float factor)
    {
        Factor = Math.Clamp(factor, 0, 1);
        Apply(Curve.At(Factor));
    }

    /// <summary>
    /// Sets the property to a mix of its start value (0) and its end value (1). With some curves, the parameter goes beyond this range.
    /// </summary>
    protected abstract void Apply(float part);

    protected override void OnEnable()
    {
        if (Running.Count == 0)
            GameLoop.Add(Phase.Animation, RunAll);
        Running.Add(this);
        Start(Factor);
    }

    protected override void OnDisable()
    {
        Running.Remove(this);
        if (Running.Count == 0)
            GameLoop.Remove(Phase.Animation, RunAll);
    }

    /// <summary>
    /// Starts a tween from its beginning. An object has at most one tween of each type. With a duration of 0, the tween ends at once.
    /// </summary>
    protected static T Begin<T>(SceneObject thing, float duration, float delay, Action<T> setEnds) where T : Tween, new()
    {
        var tween = thing.Get<T>() ?? thing.Add(new T { Enabled = false });
        tween.Duration = duration;
        tween.Delay = delay;
        tween.Style = TweenStyle.Once;
        tween.Factor = 0;
        setEnds(tween);
        tween.PlayForward();
        return tween;
    }

    void Play(bool forward)
    {
        IsForward = forward;
        if (Duration <= 0 && Delay <= 0)
        {
            Finish();
            return;
        }
        Start(Factor);
        Enabled = true;
    }

    void Start(float factor)
    {
        _delayLeft = Delay;
        _startFrame = Clock.Frame;
        Sample(factor);
    }

    static void RunAll()
    {
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            if (i < Running.Count)
                Running[i].Advance(Clock.GameDelta);
        }
    }

    void Advance(double seconds)
    {
        // Shows the start value in the frame in which the tween starts.
        if (_startFrame == Clock.Frame)
            return;
        _delayLeft -= seconds;
        if (_delayLeft > 0)
            return;
        var step = Duration > 0 ? (float)(Math.Min(seconds, -_delayLeft) / Duration) : 1;
        var factor = Factor + (IsForward ? step : -step);
        if (IsForward ? factor < 1 - Tolerance : factor > Tolerance)
            Sample(factor);
        else if (Style == TweenStyle.Loop)
            Sample(Math.Max(0, factor - MathF.Floor(factor)));
        else
            Finish();
    }

    void Finish()
    {
        Sample(IsForward ? 1 : 0);
        Enabled = false;
        OnFinished.Raise();
    }
}
