namespace ContentTool.Sounds;

/// <summary>Loudness of a note over time.</summary>
public readonly struct Envelope(Layer layer, float length)
{
    // With this exponent, a sound has faded to a hundredth of its loudness at the end of its decay time.
    const float Fall = 4.6f;

    /// <summary>Time in seconds from which nothing can be heard any more.</summary>
    public float End { get; } = Math.Min(length + 1.5f * layer.Release, layer.Sustain > 0 ? float.MaxValue : layer.Attack + 1.5f * layer.Decay);

    public float At(float time)
    {
        var held = Math.Min(time, length);
        var rise = layer.Attack > 0 ? Math.Min(1, held / layer.Attack) : 1;
        var level = rise * rise * (3 - 2 * rise);
        if (held > layer.Attack)
            level *= layer.Sustain + (1 - layer.Sustain) * MathF.Exp(-Fall * (held - layer.Attack) / layer.Decay);
        return time > length ? level * MathF.Exp(-Fall * (time - length) / layer.Release) : level;
    }
}
