using System.Collections.Concurrent;

namespace ContentTool.Sounds;

/// <summary>One swing of each tone, with as many of its partials as the sound can hold: more would come out as wrong notes.</summary>
public static class Tables
{
    public const int Size = 2048;

    static readonly ConcurrentDictionary<(float[] Partials, int Pitch, bool IsSung), float[]> Known = [];

    // Where the mouth of somebody who sings "ah" is loud: Hertz, width, loudness.
    static readonly (float Hertz, float Width, float Level)[] Mouth = [(620, 190, 1), (1080, 200, 0.55f), (2550, 350, 0.16f), (3300, 400, 0.08f)];

    /// <summary>The swing, and its first sample once more at the end.</summary>
    public static float[] Get(Layer layer, float hertz, float rate)
    {
        var pitch = (int)MathF.Round(12 * MathF.Log2(hertz));
        return Known.GetOrAdd((layer.Partials, pitch, layer.Source == Source.Choir), key => Draw(key.Partials, hertz, rate, key.IsSung));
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
