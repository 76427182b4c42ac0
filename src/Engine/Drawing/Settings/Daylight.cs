namespace Engine;

/// <summary>The light at a certain time of day: sun, sky and haze, in linear colours whose values can exceed 1.</summary>
public sealed record Daylight
{
    /// <summary>Direction towards the sun or the moon.</summary>
    public Vector3 Direction { get; init; } = Vector3.Normalize(new(-0.62f, 0.70f, -0.35f));

    public Vector3 Sun { get; init; } = new(1.55f, 1.32f, 1.02f);

    /// <summary>Light from the sky above and from the ground below.</summary>
    public Vector3 Sky { get; init; } = new(0.47f, 0.55f, 0.74f);
    public Vector3 Ground { get; init; } = new(0.50f, 0.43f, 0.36f);

    /// <summary>Colours of the sky at the zenith and at the horizon, and colour of the glow around the sun.</summary>
    public Vector3 Zenith { get; init; } = new(0.05f, 0.34f, 1.10f);
    public Vector3 Horizon { get; init; } = new(0.74f, 1.12f, 1.32f);
    public Vector3 Glow { get; init; } = new(0.55f, 0.40f, 0.22f);

    public float Exposure { get; init; } = 0.56f;

    /// <summary>Density of the haze that hides distant parts of the landscape.</summary>
    public float Haze { get; init; } = 0.0088f;

    /// <summary>Brightness of the stars, 0 to 1.</summary>
    public float Stars { get; init; }

    /// <summary>Share by which all colours shift to blue at night, 0 to 1.</summary>
    public float Moonlight { get; init; }

    public static readonly Daylight Day = new();

    public static readonly Daylight Dusk = new()
    {
        Direction = Vector3.Normalize(new(-0.50f, 0.20f, 0.80f)), Sun = new(2.1f, 1.02f, 0.48f),
        Sky = new(0.50f, 0.44f, 0.70f), Ground = new(0.36f, 0.25f, 0.32f),
        Zenith = new(0.10f, 0.09f, 0.66f), Horizon = new(1.42f, 0.66f, 0.52f), Glow = new(1.6f, 0.75f, 0.22f),
        Exposure = 0.58f, Haze = 0.0092f, Stars = 0.3f,
    };

    public static readonly Daylight Night = new()
    {
        Direction = Vector3.Normalize(new(0.40f, 0.62f, 0.45f)), Sun = new(0.36f, 0.52f, 0.92f),
        Sky = new(0.12f, 0.17f, 0.40f), Ground = new(0.07f, 0.07f, 0.17f),
        Zenith = new(0.010f, 0.022f, 0.12f), Horizon = new(0.055f, 0.125f, 0.36f), Glow = new(0.10f, 0.12f, 0.20f),
        Exposure = 0.80f, Haze = 0.0105f, Stars = 1, Moonlight = 0.35f,
    };

    /// <summary>Light of a cave: a dark vault with glow-worms in place of stars.</summary>
    public static readonly Daylight Cave = new()
    {
        Direction = Vector3.Normalize(new(0.30f, 0.85f, -0.30f)), Sun = new(0.42f, 0.46f, 0.72f),
        Sky = new(0.30f, 0.28f, 0.52f), Ground = new(0.24f, 0.15f, 0.20f),
        Zenith = new(0.020f, 0.016f, 0.050f), Horizon = new(0.085f, 0.060f, 0.140f), Glow = new(0.05f, 0.04f, 0.08f),
        Exposure = 0.80f, Haze = 0.018f, Stars = 1,
    };

    static readonly (float Share, Daylight Light)[] Course =
        [(0, Day), (0.44f, Day), (0.54f, Dusk), (0.64f, Dusk), (0.72f, Night), (0.86f, Night), (0.93f, Dusk), (1, Day)];

    /// <summary>Returns the light for a point of the daily cycle, from 0 to 1; 0 is full daylight.</summary>
    public static Daylight At(float share)
    {
        var next = Math.Max(1, Array.FindIndex(Course, step => step.Share > share));
        var from = Course[next - 1];
        var to = Course[next];
        return from.Light == to.Light ? from.Light : Lerp(from.Light, to.Light, (share - from.Share) / (to.Share - from.Share));
    }

    /// <summary>Mixes the light of two times of day: 0 returns the first, 1 the second.</summary>
    public static Daylight Lerp(Daylight from, Daylight to, float t)
    {
        Vector3 Mix(Vector3 a, Vector3 b) => Vector3.Lerp(a, b, t);
        return new()
        {
            Direction = Mix(from.Direction, to.Direction).Normalised(), Sun = Mix(from.Sun, to.Sun),
            Sky = Mix(from.Sky, to.Sky), Ground = Mix(from.Ground, to.Ground),
            Zenith = Mix(from.Zenith, to.Zenith), Horizon = Mix(from.Horizon, to.Horizon), Glow = Mix(from.Glow, to.Glow),
            Exposure = float.Lerp(from.Exposure, to.Exposure, t), Haze = float.Lerp(from.Haze, to.Haze, t), Stars = float.Lerp(from.Stars, to.Stars, t),
            Moonlight = float.Lerp(from.Moonlight, to.Moonlight, t),
        };
    }
}
