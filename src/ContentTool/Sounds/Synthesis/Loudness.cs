namespace ContentTool.Sounds;

/// <summary>Adjusts all sounds to the same loudness, as the human ear perceives it.</summary>
public static class Loudness
{
    /// <summary>
    /// Endings below this share of the peak are cut off. They can hardly be heard, and would keep the game from playing other sounds at the
    /// same time.
    /// </summary>
    const float Silence = 0.005f;

    /// <summary>Returns the number of samples until the sound can no longer be heard, and fades out the last of these samples.</summary>
    public static int TrimEnd(Span<float> left, Span<float> right, int rate)
    {
        var peak = 0f;
        for (var i = 0; i < left.Length; i++)
            peak = Math.Max(peak, Math.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
        var length = left.Length;
        while (length > 1 && MathF.Abs(left[length - 1]) < Silence * peak && MathF.Abs(right[length - 1]) < Silence * peak)
            length--;
        var fade = Math.Min(length, rate / 50);
        for (var i = 0; i < fade; i++)
        {
            left[length - 1 - i] *= (float)i / fade;
            right[length - 1 - i] *= (float)i / fade;
        }
        return length;
    }

    public static void Set(Span<float> left, Span<float> right, int rate, ScoreKind kind, float decibels)
    {
        // For a short sound the loudest moment counts, for a looped one its whole length. Looped sounds are made quieter, because they play
        // for hours.
        var (target, window) = kind == ScoreKind.Effect ? (-17f, rate / 12) : (-26f, rate / 2);
        var loudness = Measure(left, right, rate, window, kind == ScoreKind.Effect);
        if (loudness <= 0)
            return;
        var gain = MathF.Pow(10, (target + decibels) / 20) / loudness;
        foreach (ref var sample in left)
            sample = Soften(sample * gain);
        foreach (ref var sample in right)
            sample = Soften(sample * gain);
    }

    /// <summary>Average power of the sound as an amplitude, without the parts that are much quieter than the rest.</summary>
    public static float Measure(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int rate, int window, bool loudestOnly)
    {
        // Removes the lowest frequencies before measuring, because the ear hardly notices them.
        Filter leftEar = new(Pass.High, 0.7f), rightEar = new(Pass.High, 0.7f);
        leftEar.Tune(160, rate);
        rightEar.Tune(160, rate);
        var powers = new List<float>();
        float[] hearsLeft = new float[window], hearsRight = new float[window];
        for (var start = 0; start < left.Length; start += window)
        {
            var count = Math.Min(window, left.Length - start);
            left.Slice(start, count).CopyTo(hearsLeft);
            right.Slice(start, count).CopyTo(hearsRight);
            leftEar.Apply(hearsLeft.AsSpan(0, count));
            rightEar.Apply(hearsRight.AsSpan(0, count));
            var sum = 0f;
            for (var i = 0; i < count; i++)
                sum += 0.5f * (hearsLeft[i] * hearsLeft[i] + hearsRight[i] * hearsRight[i]);
            powers.Add(sum / window);
        }
        var most = powers.DefaultIfEmpty().Max();
        return MathF.Sqrt(loudestOnly ? most : powers.Where(p => p > most * 0.01f).DefaultIfEmpty().Average());
    }

    // Rounds off peaks that are too loud instead of clipping them.
    static float Soften(float value)
    {
        const float knee = 0.7f;
        var over = MathF.Abs(value) - knee;
        return over <= 0 ? value : MathF.CopySign(knee + (0.97f - knee) * MathF.Tanh(over / (0.97f - knee)), value);
    }
}
