namespace Engine;

/// <summary>A point of a curve, with the slopes before and after the point.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeBefore = 0, float SlopeAfter = 0);

/// <summary>A smooth curve through given points. Before the first and after the last point, the curve keeps that point's value.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    /// <summary>Rises from 0 to 1 at a constant speed.</summary>
    public static readonly Curve Linear = new(new(0, 0, 1, 1), new(1, 1, 1, 1));

    /// <summary>Rises from 0 to 1, fast at first, then more and more slowly.</summary>
    public static readonly Curve EaseOut = new(new(0, 0, 3, 3), new(1, 1));

    /// <summary>Rises from 0 to 1, slowly at first, then faster and faster.</summary>
    public static readonly Curve EaseIn = new(new(0, 0), new(1, 1, 3, 3));

    /// <summary>Rises from 0 to 1, slowly at both ends.</summary>
    public static readonly Curve Smooth = new(new(0, 0), new(1, 1));

    /// <summary>Points of the curve, sorted by time.</summary>
    public IReadOnlyList<CurveKey> Keys => keys;

    public float StartTime => keys.Length == 0 ? 0 : keys[0].Time;
    public float EndTime => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>Creates a curve that connects the given points with straight lines.</summary>
    public static Curve Lines(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(points[i].Time, points[i].Value, i == 0 ? 0 : Slope(points[i - 1], points[i]), i + 1 == keys.Length ? 0 : Slope(points[i], points[i + 1]));
        return new(keys);

        static float Slope((float Time, float Value) a, (float Time, float Value) b) => b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : 0;
    }

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time >= keys[i].Time)
                continue;
            var a = keys[i - 1];
            var b = keys[i];
            var length = b.Time - a.Time;
            var t = (time - a.Time) / length;
            var square = t * t;
            var cube = t * t * t;
            return (2 * cube - 3 * square + 1) * a.Value + (cube - 2 * square + t) * a.SlopeAfter * length
                + (3 * square - 2 * cube) * b.Value + (cube - square) * b.SlopeBefore * length;
        }
        return keys[^1].Value;
    }
}
