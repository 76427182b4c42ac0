using System.Collections.Concurrent;

namespace ContentTool.Sounds;

/// <summary>
/// Precomputed waveforms for each pitch. They contain only as many harmonics as the sample rate allows, because higher ones would be heard
/// as wrong notes.
/// </summary>
public static class Tables
{
    const int SizeBits = 11, Size = 1 << SizeBits;

    /// <summary>Number of low bits in a position that hold the fraction between two samples.</summary>
    const int RestBits = 32 - SizeBits;

    static readonly ConcurrentDictionary<(float[] Partials, int Pitch, bool IsSung), float[]> Known = [];

    // Frequencies that the mouth amplifies when somebody sings "ah": Hertz, width and strength.
    static readonly (float Hertz, float Width, float Level)[] Mouth = [(620, 190, 1), (1080, 200, 0.55f), (2550, 350, 0.16f), (3300, 400, 0.08f)];

    /// <summary>Returns one period of the waveform, with its first sample repeated at the end.</summary>
    public static float[] Get(Layer layer, float hertz, float rate)
    {
        var pitch = (int)MathF.Round(12 * MathF.Log2(hertz));
        return Known.GetOrAdd((layer.Partials, pitch, layer.Source == Source.Choir), key => Draw(key.Partials, hertz, rate, key.IsSung));
    }

    /// <summary>
    /// Converts a number of periods to a position in the waveform. The position is an integer that overflows to 0 after a whole period.
    /// </summary>
    public static uint Turn(float swings) => (uint)(long)(swings * 4294967296f);

    /// <summary>Adds samples from the waveform at regular steps, each shifted by its own offset.</summary>
    public static void Read(float[] table, uint place, uint step, ReadOnlySpan<uint> offsets, Span<float> sound)
    {
        for (var i = 0; i < offsets.Length; i++)
        {
            place += step;
            var moved = place + offsets[i];
            var at = (int)(moved >> RestBits);
            var rest = (int)(moved & (1u << RestBits) - 1) * (1f / (1 << RestBits));
            sound[i] += table[at] + rest * (table[at + 1] - table[at]);
        }
    }

    static float[] Draw(float[] partials, float hertz, float rate, bool isSung)
    {
        var table = new float[Size + 1];
        var power = 0f;
        for (var n = 1; n <= partials.Length && n * hertz < rate * 0.45f; n++)
        {
            var level = partials[n - 1] * (isSung ? Sing(n * hertz) : 1);
            power += level * level;
            if (level != 0)
                for (var i = 0; i < Size; i++)
                    table[i] += level * MathF.Sin(MathF.Tau * (n * i % Size) / Size);
        }
        var scale = 1 / MathF.Sqrt(Math.Max(power, 1e-9f));
        for (var i = 0; i < Size; i++)
            table[i] *= scale;
        table[Size] = table[0];
        return table;
    }

    static float Sing(float hertz) => Mouth.Sum(tone => tone.Level * MathF.Exp(-MathF.Pow((hertz - tone.Hertz) / tone.Width, 2))) + 0.015f;
}
