namespace ContentTool.Sounds;

/// <summary>Audio filter that lets low, middle or high frequencies pass. Its cutoff frequency may change at any time.</summary>
public struct Filter(Pass pass, float resonance)
{
    readonly float _damping = 1 / Math.Max(0.3f, resonance);
    float _pitch, _first, _second, _scale;

    public void Tune(float hertz, float rate)
    {
        _pitch = MathF.Tan(MathF.PI * Math.Clamp(hertz / rate, 0.0005f, 0.47f));
        _scale = 1 / (1 + _pitch * (_pitch + _damping));
    }

    public void Apply(Span<float> sound)
    {
        var (first, second) = (_first, _second);
        var damping = _damping + _pitch;
        // Shares of the low, middle and high frequencies in the output.
        var (ofLow, ofBand, ofHigh) = pass switch { Pass.Low => (1f, 0f, 0f), Pass.Band => (0, _damping, 0), _ => (0, 0, 1) };
        foreach (ref var sample in sound)
        {
            var high = (sample - damping * first - second) * _scale;
            var band = _pitch * high + first;
            var low = _pitch * band + second;
            first = _pitch * high + band;
            second = _pitch * band + low;
            sample = low * ofLow + band * ofBand + high * ofHigh;
        }
        (_first, _second) = (first, second);
    }
}
