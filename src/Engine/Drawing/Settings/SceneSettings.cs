namespace Engine;

/// <summary>Ways in which fog grows denser with the distance.</summary>
public enum FogMode { Linear = 1, Exponential, ExponentialSquared }

/// <summary>Light, sky and fog of everything that is drawn.</summary>
public static class SceneSettings
{
    /// <summary>Light of the current time of day. Its haze is only drawn while <see cref="Fog"/> is off.</summary>
    public static Daylight Daylight { get; set; } = Daylight.Day;

    /// <summary>Whether fog in a colour of its own replaces the natural haze.</summary>
    public static bool Fog { get; set; }
    public static Color FogColor { get; set; }
    public static FogMode FogMode { get; set; }
    public static float FogDensity { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }

    /// <summary>Tint for the light from sky and ground; a grey of 0.2 changes nothing.</summary>
    public static Color AmbientLight { get; set; }

    /// <summary>Share of the sky's light that reaches bodies in each part of the map; null for all of it everywhere.</summary>
    public static LightProbes? LightProbes { get; set; }

    /// <summary>Material with the sky's colours "_Zenith", "_Horizon" and "_Glow"; null for those of the time of day.</summary>
    public static Material? Skybox { get; set; }

    /// <summary>How strongly the sun glows in the sky; 0.5 is usual.</summary>
    public static float HaloStrength { get; set; }

    /// <summary>Without effect, since no lens flares are drawn; only kept because scenes store it.</summary>
    public static float FlareStrength { get; set; }

    /// <summary>Shadow distance of scenes without one of their own, in metres.</summary>
    public const float UsualShadowDistance = 16;

    /// <summary>Half the width of the area around the camera in which things cast shadows, in metres.</summary>
    public static float ShadowDistance { get; set; }

    static SceneSettings() => Reset();

    /// <summary>Returns to the settings of a scene that has none of its own.</summary>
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
