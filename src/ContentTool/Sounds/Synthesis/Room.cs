using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>Soft reverberation from eight echoes that are mixed into each other. Each echo loses some of its highest frequencies.</summary>
public sealed class Room
{
    /// <summary>Delays of the room's echoes in seconds.</summary>
    static readonly float[] Ways = [0.0437f, 0.0517f, 0.0593f, 0.0671f, 0.0743f, 0.0829f, 0.0911f, 0.1009f];
    static readonly float[] Blurs = [0.0047f, 0.0036f, 0.0127f, 0.0093f];

    /// <summary>Ring buffer with the latest samples of the eight echoes, stored together for each point in time.</summary>
    readonly float[] _echoes;
    readonly int[] _ways;
    readonly Vector256<float> _keep;
    readonly float[][] _blurs = new float[8][];
    readonly int[] _blurAt = new int[8];
    readonly float _softness;
    Vector256<float> _dull;
    int _at;

    /// <summary>
    /// Creates reverberation that fades out within the given seconds. The softness is the share of the sound that the walls absorb, from 0
    /// to 1.
    /// </summary>
    public Room(float seconds, float softness, float rate)
    {
        _softness = softness;
        _ways = Array.ConvertAll(Ways, way => (int)(way * rate));
        _echoes = new float[8 * (int)BitOperations.RoundUpToPowerOf2((uint)_ways[^1])];
        _keep = Vector256.Create(Array.ConvertAll(Ways, way => MathF.Pow(0.001f, way / seconds) / MathF.Sqrt(8)));
        for (var i = 0; i < 8; i++)
            _blurs[i] = new float[(int)(Blurs[i % 4] * (i < 4 ? 1 : 1.13f) * rate)];
    }

    /// <summary>Adds the reverberation to the sound.</summary>
    public void Add(ReadOnlySpan<float> left, ReadOnlySpan<float> right, Span<float> outLeft, Span<float> outRight)
    {
        for (var n = 0; n < left.Length; n++)
        {
            var inLeft = Blur(left[n], 0);
            var inRight = Blur(right[n], 4);
            _dull += (1 - _softness) * (Vector256.Create(Echo(0), Echo(1), Echo(2), Echo(3), Echo(4), Echo(5), Echo(6), Echo(7)) - _dull);
            outLeft[n] += 0.5f * (_dull[0] + _dull[2] - _dull[4] + _dull[6]);
            outRight[n] += 0.5f * (_dull[1] + _dull[3] - _dull[5] + _dull[7]);
            (Mix(_dull) * _keep + Vector256.Create(inLeft, inRight, inLeft, inRight, inLeft, inRight, inLeft, inRight)).CopyTo(_echoes, _at);
            _at = _at + 8 & _echoes.Length - 1;
        }
    }

    float Echo(int i) => _echoes[(_at - _ways[i] * 8 & _echoes.Length - 1) + i];

    /// <summary>
    /// Mixes every echo into all others. Replaces pairs of echoes by their sum and their difference: first neighbours, then echoes that are
    /// further apart.
    /// </summary>
    static Vector256<float> Mix(Vector256<float> v)
    {
        v = Vector256.Shuffle(v, Vector256.Create(1, 0, 3, 2, 5, 4, 7, 6)) + v * Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1);
        v = Vector256.Shuffle(v, Vector256.Create(2, 3, 0, 1, 6, 7, 4, 5)) + v * Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1);
        return Vector256.Shuffle(v, Vector256.Create(4, 5, 6, 7, 0, 1, 2, 3)) + v * Vector256.Create(1f, 1, 1, 1, -1, -1, -1, -1);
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
