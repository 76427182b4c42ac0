namespace ContentTool.Sounds;

/// <summary>A soft reverberation: eight echoes that feed each other, each with its highest tones taken off a little.</summary>
public sealed class Room
{
    static readonly float[] Ways = [0.0437f, 0.0517f, 0.0593f, 0.0671f, 0.0743f, 0.0829f, 0.0911f, 0.1009f];
    static readonly float[] Blurs = [0.0047f, 0.0036f, 0.0127f, 0.0093f];

    readonly float[][] _lines = new float[8][], _blurs = new float[8][];
    readonly float[] _keep = new float[8], _dull = new float[8];
    readonly int[] _at = new int[8], _blurAt = new int[8];
    readonly float _softness;

    /// <summary>Seconds until it is silent, and how much its walls swallow, 0 to 1.</summary>
    public Room(float seconds, float softness, float rate)
    {
        _softness = softness;
        for (var i = 0; i < 8; i++)
        {
            _lines[i] = new float[(int)(Ways[i] * rate)];
            _keep[i] = MathF.Pow(0.001f, Ways[i] / seconds) / MathF.Sqrt(8);
            _blurs[i] = new float[(int)(Blurs[i % 4] * (i < 4 ? 1 : 1.13f) * rate)];
        }
    }

    /// <summary>Adds what comes back to the sound.</summary>
    public void Add(ReadOnlySpan<float> left, ReadOnlySpan<float> right, Span<float> outLeft, Span<float> outRight)
    {
        Span<float> heard = stackalloc float[8];
        for (var n = 0; n < left.Length; n++)
        {
            var inLeft = Blur(left[n], 0);
            var inRight = Blur(right[n], 4);
            for (var i = 0; i < 8; i++)
                heard[i] = _dull[i] += (1 - _softness) * (_lines[i][_at[i]] - _dull[i]);
            outLeft[n] += 0.5f * (heard[0] + heard[2] - heard[4] + heard[6]);
            outRight[n] += 0.5f * (heard[1] + heard[3] - heard[5] + heard[7]);
            Mix(heard);
            for (var i = 0; i < 8; i++)
            {
                _lines[i][_at[i]] = heard[i] * _keep[i] + (i % 2 == 0 ? inLeft : inRight);
                if (++_at[i] == _lines[i].Length)
                    _at[i] = 0;
            }
        }
    }

    // Every echo goes on in all others.
    static void Mix(Span<float> v)
    {
        for (var half = 1; half < 8; half *= 2)
            for (var i = 0; i < 8; i++)
                if ((i & half) == 0)
                    (v[i], v[i + half]) = (v[i] + v[i + half], v[i] - v[i + half]);
    }

    float Blur(float value, int first)
    {
        for (var i = first; i < first + 4; i++)
        {
            ref var old = ref _blurs[i][_blurAt[i]];
            var passed = old - 0.6f * value;
            old = value + 0.6f * passed;
            value = passed;
            if (++_blurAt[i] == _blurs[i].Length)
                _blurAt[i] = 0;
        }
        return value;
    }
}
