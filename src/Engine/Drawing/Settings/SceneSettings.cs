namespace Engine;

/// <summary>How fog thickens with the distance.</summary>
public enum FogMode { Linear = 1, Exponential, ExponentialSquared }

/// <summary>Light, sky and fog of everything that is drawn.</summary>
public static class SceneSettings
{
    /// <summary>The time of day, with the haze that is there when <see cref="Fog"/> is off.</summary>
    public static Daylight Daylight { get; set; } = Daylight.Day;

    /// <summary>Fog of its own colour in place of the natural haze.</summary>
    public static bool Fog { get; set; }
    public static Color FogColor { get; set; }
    public static FogMode FogMode { get; set; }
    public static float FogDensity { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }

    /// <summary>Tints the light from sky and ground; a grey of 0.2 leaves it as the time of day has it.</summary>
    public static Color AmbientLight { get; set; }

    /// <summary>The light of the sky that bodies get in the parts of a map; none is all of it everywhere.</summary>
    public static LightProbes? LightProbes { get; set; }

    /// <summary>A sky of its own colours: "_Zenith", "_Horizon" and "_Glow" of this material.</summary>
    public static Material? Skybox { get; set; }

    /// <summary>How strongly the sun glows in the sky; 0.5 is usual.</summary>
    public static float HaloStrength { get; set; }

    /// <summary>Kept for scenes that store it; nothing here makes flares.</summary>
    public static float FlareStrength { get; set; }

    /// <summary>What scenes have that ask for nothing else.</summary>
    public const float UsualShadowDistance = 16;

    /// <summary>Half the width of the ground on which things throw shadows, in metres.</summary>
    public static float ShadowDistance { get; set; }

    static SceneSettings() => Reset();

    /// <summary>Back to what a scene without settings has.</summary>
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
