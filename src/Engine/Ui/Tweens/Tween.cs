namespace Engine;

/// <summary>What a tween does at its end.</summary>
public enum TweenStyle { Once, Loop }

/// <summary>Moves one property of its object over game time. It runs while it is enabled.</summary>
public abstract class Tween : Component
{
    static readonly List<Tween> Running = [];

    /// <summary>Frames do not add up to whole seconds exactly; this near the end it is over.</summary>
    const float Tolerance = 1e-4f;

    double _delayLeft;
    long _startFrame;

    /// <summary>Seconds from start to end.</summary>
    [field: Bound]
    public float Duration { get; set; } = 1;

    /// <summary>Seconds before it moves.</summary>
    [field: Bound]
    public float Delay { get; set; }

    /// <summary>How the way is spread over the time.</summary>
    [field: Bound]
    public Curve Curve { get; set; } = Curve.Linear;

    /// <summary>What it does at its end.</summary>
    [field: Bound]
    public TweenStyle Style { get; set; }

    /// <summary>How much of the time has passed: 0 at the start, 1 at the end.</summary>
    public float Factor { get; private set; }

    /// <summary>Whether it runs towards its end, and not back.</summary>
    public bool IsForward { get; private set; } = true;

    /// <summary>Raised when it arrives at the end it is heading for; it is disabled by then.</summary>
    public GameEvent OnFinished { get; } = new();

    /// <summary>Runs on towards the end, from where it is.</summary>
    public void PlayForward() => Play(forward: true);

    /// <summary>Runs back towards the start, from where it is.</summary>
    public void PlayReverse() => Play(forward: false);

    /// <summary>Puts it at the end from which it was heading, without moving on.</summary>
    public void Reset()
    {
        _delayLeft = Delay;
        Sample(IsForward ? 0 : 1);
    }

    /// <summary>Shows a point of the way, 0 to 1, and goes on from there.</summary>
    public void Sample(float factor)
    {
        Factor = Math.Clamp(factor, 0, 1);
        Apply(Curve.At(Factor));
    }

    /// <summary>Shows a point between the two ends, 0 to 1; a curve may overshoot.</summary>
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

    /// <summary>Starts the tween of a kind from its beginning; an object has one of each. Without a duration it is over at once.</summary>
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
        // The frame in which it starts shows its beginning.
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
