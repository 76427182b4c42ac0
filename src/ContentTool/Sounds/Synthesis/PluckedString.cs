namespace ContentTool.Sounds;

/// <summary>Simulates a plucked string: a burst of noise runs through a loop that filters it a little more each time.</summary>
public sealed class PluckedString
{
    readonly float[] _loop;
    readonly float _tuning, _softness, _keep;
    float _last, _tuned, _lastTuned;
    int _at;

    public PluckedString(float hertz, float rate, float seconds, float bright, float velocity, Chance chance)
    {
        var period = rate / hertz;
        _softness = float.Lerp(0.5f, 0.06f, bright);
        // Subtracts the filter's delay from the loop's length, exact to fractions of a sample. Otherwise the string would be out of tune.
        var length = (int)(period - _softness - 0.2f);
        var rest = period - _softness - length;
        _tuning = (1 - rest) / (1 + rest);
        _keep = MathF.Pow(0.001f, period / rate / seconds);
        _loop = Pluck(length, velocity, bright, chance);
    }

    public void Play(Span<float> sound)
    {
        foreach (ref var sample in sound)
        {
            sample = _loop[_at];
            var soft = sample + _softness * (_last - sample);
            _last = sample;
            _tuned = _tuning * (soft - _tuned) + _lastTuned;
            _lastTuned = soft;
            _loop[_at] = _tuned * _keep;
            if (++_at == _loop.Length)
                _at = 0;
        }
    }

    // Creates the burst of noise. It is softer for strings that are plucked lightly or have a low brightness.
    static float[] Pluck(int length, float velocity, float bright, Chance chance)
    {
        var noise = new float[length];
        var soft = 0f;
        var edge = Math.Clamp(0.15f + 0.85f * velocity * bright, 0.1f, 1);
        for (var round = 0; round < 2; round++)
            for (var i = 0; i < length; i++)
                noise[i] = soft += edge * ((round == 0 ? chance.Next() : noise[i]) - soft);
        var place = Math.Max(1, length / 5);
        var mean = noise.Average();
        var plucked = new float[length];
        for (var i = 0; i < length; i++)
            plucked[i] = noise[i] - mean - 0.9f * (noise[(i + length - place) % length] - mean);
        var power = MathF.Sqrt(plucked.Sum(v => v * v) / length);
        for (var i = 0; i < length; i++)
            plucked[i] /= Math.Max(power, 1e-6f);
        return plucked;
    }
}
