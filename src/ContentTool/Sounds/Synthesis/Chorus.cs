namespace ContentTool.Sounds;

/// <summary>
/// Makes one voice sound like several. On each side it is repeated twice after a moment, whose length changes all the time.
/// </summary>
public sealed class Chorus(float rate)
{
    /// <summary>Delays in seconds for left and right, the size and the speed of their changes, and where these begin.</summary>
    static readonly Vector4 Delay = new(0.013f, 0.021f, 0.016f, 0.024f), Change = new(0.003f, 0.002f, 0.003f, 0.002f),
        Speed = new(3.1f, 4.7f, 3.7f, 4.1f), Begin = new(0, 0, 2, 1);

    /// <summary>Input of this stretch and of the one before, from which the delayed sounds come.</summary>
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
