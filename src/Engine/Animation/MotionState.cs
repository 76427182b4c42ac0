namespace Engine;

/// <summary>A named animation of an animator, with its current time, speed and weight.</summary>
public sealed class MotionState(string name, MotionClip clip)
{
    internal int[]? Slots;
    internal float FadePerSecond;

    public string Name { get; } = name;
    public MotionClip Clip { get; } = clip;

    /// <summary>Duration in seconds at normal speed.</summary>
    public float Length => Clip.Length;

    /// <summary>Speed of the animation: 1 is normal, 0 is paused, below 0 plays backward.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>
    /// Seconds since the animation began. The time keeps growing while the animation repeats, for days if the player stays on a map.
    /// </summary>
    public double Time { get; set; }

    /// <summary>Time since the animation began, as a multiple of the animation's length.</summary>
    public float NormalizedTime
    {
        get => (float)(Time / Length);
        set => Time = value * Length;
    }

    /// <summary>Behaviour at the end of the animation.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>Weight of this animation in the blended pose, 0 to 1.</summary>
    public float Weight { get; internal set; }

    public bool IsPlaying { get; internal set; }

    internal WrapMode RealWrap => Wrap != WrapMode.Default ? Wrap : Clip.Wrap == WrapMode.Default ? WrapMode.Once : Clip.Wrap;

    /// <summary>Point of the animation that is currently shown, from 0 (start) to 1 (end).</summary>
    internal float Phase
    {
        get
        {
            var turns = Time / Length;
            switch (RealWrap)
            {
                case WrapMode.Loop:
                    return (float)(turns - Math.Floor(turns));
                case WrapMode.PingPong:
                    var half = turns / 2 - Math.Floor(turns / 2);
                    return (float)(half <= 0.5 ? half * 2 : 2 - half * 2);
                default:
                    return (float)Math.Clamp(turns, 0, 1);
            }
        }
    }
}
