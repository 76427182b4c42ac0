namespace ContentTool.Sounds;

/// <summary>Lets low, middle or high tones pass. Its pitch may change at any time.</summary>
public struct Filter(Pass pass, float resonance)
{
    readonly float _damping = 1 / Math.Max(0.3f, resonance);
    float _pitch, _first, _second, _scale;

    public void Tune(float hertz, float rate)
    {
        _pitch = MathF.Tan(MathF.PI * Math.Clamp(hertz / rate, 0.0005f, 0.47f));
        _scale = 1 / (1 + _pitch * (_pitch + _damping));
    }

    public float Next(float input)
    {
        var high = (input - (_damping + _pitch) * _first - _second) * _scale;
        var band = _pitch * high + _first;
        var low = _pitch * band + _second;
        _first = _pitch * high + band;
        _second = _pitch * band + low;
        return pass switch { Pass.Low => low, Pass.Band => band * _damping, Pass.High => high, _ => input };
    }
}
