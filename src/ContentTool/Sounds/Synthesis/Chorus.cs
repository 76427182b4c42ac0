namespace ContentTool.Sounds;

/// <summary>
/// Chorus effect, which makes one voice sound like several. Each channel adds two copies of the sound, whose delays change all the time.
/// </summary>
public sealed class Chorus(float rate)
{
    /// <summary>
    /// Delays in seconds (two for the left and two for the right channel), the size and the speed of their changes, and the phase at which
    /// each change begins.
    /// </summary>
    static readonly Vector4 Delay = new(0.013f, 0.021f, 0.016f, 0.024f), Change = new(0.003f, 0.002f, 0.003f, 0.002f),
        Speed = new(3.1f, 4.7f, 3.7f, 4.1f), Begin = new(0, 0, 2, 1);

    /// <summary>Input of the current block and of the previous one, from which the delayed copies are taken.</summary>
    readonly float[] _input = new float[2 * Studio.Stretch];
    int _passed;

    public void Play(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        _input.AsSpan(Studio.Stretch).CopyTo(_input);
        input.CopyTo(_input.AsSpan(Studio.Stretch));
        for (var i = 0; i < input.Length; i++)
        {
            var time = (_passed + i) / rate;
            var places = new Vector4(Studio.Stretch + i) - rate * (Delay + Change * Vector4.Sin(time * Speed + Begin));
            left[i] = Read(places.X) + 0.5f * Read(places.Y);
            right[i] = Read(places.Z) + 0.5f * Read(places.W);
        }
        _passed += input.Length;
    }

    float Read(float place)
    {
        var at = (int)place;
        return float.Lerp(_input[at], _input[at + 1], place - at);
    }
}
