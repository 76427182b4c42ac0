namespace ContentTool.Sounds;

/// <summary>Makes one voice wide: on each side it comes again a moment later, never after the same time.</summary>
public static class Chorus
{
    public static void Add(ReadOnlySpan<float> input, Span<float> left, Span<float> right, float rate)
    {
        for (var i = 0; i < input.Length; i++)
        {
            var time = i / rate;
            left[i] += Read(input, i - rate * (0.013f + 0.003f * MathF.Sin(time * 3.1f)))
                + 0.5f * Read(input, i - rate * (0.021f + 0.002f * MathF.Sin(time * 4.7f)));
            right[i] += Read(input, i - rate * (0.016f + 0.003f * MathF.Sin(time * 3.7f + 2)))
                + 0.5f * Read(input, i - rate * (0.024f + 0.002f * MathF.Sin(time * 4.1f + 1)));
        }
    }

    static float Read(ReadOnlySpan<float> input, float place)
    {
        var at = (int)MathF.Floor(place);
        return at < 0 ? 0 : float.Lerp(input[at], input[Math.Min(at + 1, input.Length - 1)], place - at);
    }
}
