namespace Engine;

/// <summary>Ways in which fog grows denser with the distance.</summary>
public enum FogMode { Linear = 1, Exponential, ExponentialSquared }

/// <summary>Light, sky and fog of the current scene.</summary>
public static class SceneSettings
{
    /// <summary>Light of the current time of day. Its haze is only drawn while <see cref="Fog"/> is off.</summary>
    public static Daylight Daylight { get; set; } = Daylight.Day;

    /// <summary>Whether the scene has fog in its own colour, which replaces the natural haze.</summary>
    public static bool Fog { get; set; }
    public static Color FogColor { get; set; }
    public static FogMode FogMode { get; set; }
    public static float FogDensity { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }

    /// <summary>Tint for the light from sky and ground; a grey of 0.2 changes nothing.</summary>
    public static Color AmbientLight { get; set; }

    /// <summary>
    /// Share of the sky's light that reaches characters and monsters at each position on the map; null for all of it everywhere.
    /// </summary>
    public static LightProbes? LightProbes { get; set; }

    /// <summary>Material with the sky's colours "_Zenith", "_Horizon" and "_Glow"; null to use the colours of the time of day.</summary>
    public static Material? Skybox { get; set; }

    /// <summary>Strength of the sun's glow in the sky; 0.5 is usual.</summary>
    public static float HaloStrength { get; set; }

    /// <summary>Has no effect, because no lens flares are drawn. Kept only because scenes store this value.</summary>
    public static float FlareStrength { get; set; }

    /// <summary>Shadow distance in metres for scenes that do not set one.</summary>
    public const float UsualShadowDistance = 16;

    /// <summary>Half the width in metres of the area around the camera in which objects cast shadows.</summary>
    public static float ShadowDistance { get; set; }

    static SceneSettings() => Reset();

    /// <summary>Restores the default settings, for scenes that do not set their own.</summary>
    public static void Reset()
    {
        Daylight = Daylight.Day;
        Fog = false;
        FogColor = Color.Rgb(0x808080);
        FogMode = FogMode.ExponentialSquared;
        FogDensity = 0.01f;
        FogStart = 0;
        FogEnd = 300;
        ShadowDistance = UsualShadowDistance;
        AmbientLight = new(0.2f, 0.2f, 0.2f);
        LightProbes = null;
        Skybox = null;
        HaloStrength = 0.5f;
        FlareStrength = 1;
    }
}
