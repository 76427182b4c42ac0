namespace Engine;

/// <summary>A named motion of an animator, with its current time, speed and weight.</summary>
public sealed class MotionState(string name, MotionClip clip)
{
    internal int[]? Slots;
    internal float FadePerSecond;

    public string Name { get; } = name;
    public MotionClip Clip { get; } = clip;

    /// <summary>Seconds that the motion takes at normal speed.</summary>
    public float Length => Clip.Length;

    /// <summary>Speed of the motion: 1 is normal, 0 stands still, below 0 runs backward.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the motion began. The time goes on growing while the motion repeats.</summary>
    public float Time { get; set; }

    /// <summary>Time since the motion began, in lengths of the clip.</summary>
    public float NormalizedTime
    {
        get => Time / Length;
        set => Time = value * Length;
    }

    /// <summary>Behaviour of the motion at its end.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>Share of this motion in the pose, 0 to 1.</summary>
    public float Weight { get; internal set; }

    public bool IsPlaying { get; internal set; }

    internal WrapMode RealWrap => Wrap != WrapMode.Default ? Wrap : Clip.Wrap == WrapMode.Default ? WrapMode.Once : Clip.Wrap;

    /// <summary>The point of the clip that is shown now, 0 to 1.</summary>
    internal float Phase
    {
        get
        {
            var turns = Time / Length;
            switch (RealWrap)
            {
                case WrapMode.Loop:
                    return turns - MathF.Floor(turns);
                case WrapMode.PingPong:
                    var half = turns / 2 - MathF.Floor(turns / 2);
                    return half <= 0.5f ? half * 2 : 2 - half * 2;
                default:
                    return Math.Clamp(turns, 0, 1);
            }
        }
    }
}
