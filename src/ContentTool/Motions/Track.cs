namespace ContentTool.Motions;

/// <summary>Keyframes of a value over time, connected by curves that never exceed the values of the keyframes.</summary>
public sealed class Track
{
    readonly List<(float Time, Vector3 Value)> _keys = [];

    public int Count => _keys.Count;
    public IReadOnlyList<(float Time, Vector3 Value)> Keys => _keys;

    /// <summary>Adds a keyframe. If there is already one at the same time, it stays.</summary>
    public void Add(float time, Vector3 value)
    {
        var at = _keys.Count;
        while (at > 0 && _keys[at - 1].Time > time)
            at--;
        if (at == 0 || time - _keys[at - 1].Time > 1e-4f)
            _keys.Insert(at, (time, value));
    }

    public Vector3 At(float time, float length, bool isLoop)
    {
        if (_keys.Count == 1)
            return _keys[0].Value;
        var next = _keys.FindIndex(k => k.Time > time);
        if (!isLoop && next <= 0)
            return next == 0 ? _keys[0].Value : _keys[^1].Value;
        return Between((next < 0 ? _keys.Count : next) - 1, time, length, isLoop);
    }

    Vector3 Between(int from, float time, float length, bool isLoop)
    {
        var before = Key(from - 1, length, isLoop);
        var a = Key(from, length, isLoop);
        var b = Key(from + 1, length, isLoop);
        var after = Key(from + 2, length, isLoop);
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var result = Vector3.Zero;
        for (var i = 0; i < 3; i++)
        {
            var slope = (b.Value[i] - a.Value[i]) / span;
            var leave = Tangent(before.Time < a.Time ? (a.Value[i] - before.Value[i]) / (a.Time - before.Time) : 0, slope);
            var arrive = Tangent(slope, after.Time > b.Time ? (after.Value[i] - b.Value[i]) / (after.Time - b.Time) : 0);
            result[i] = (2 * t * t * t - 3 * t * t + 1) * a.Value[i] + (t * t * t - 2 * t * t + t) * span * leave
                + (3 * t * t - 2 * t * t * t) * b.Value[i] + (t * t * t - t * t) * span * arrive;
        }
        return result;
    }

    /// <summary>Harmonic mean of two slopes; 0 at a turning point.</summary>
    static float Tangent(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);

    /// <summary>
    /// Returns the keyframe with an index. In a loop, indices before the first and after the last keyframe continue the animation.
    /// </summary>
    (float Time, Vector3 Value) Key(int number, float length, bool isLoop)
    {
        if (!isLoop)
            return _keys[Math.Clamp(number, 0, _keys.Count - 1)];
        var rounds = (int)MathF.Floor(number / (float)_keys.Count);
        var (time, value) = _keys[number - rounds * _keys.Count];
        return (time + rounds * length, value);
    }
}
