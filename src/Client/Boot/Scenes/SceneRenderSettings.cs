/// <summary>Light, sky and fog of a scene. They apply as long as the scene exists.</summary>
public sealed class SceneRenderSettings : Component
{
    const string EnvMapPath = "avatar/base/Texture/EnvMap{0}";

    public static SceneRenderSettings? inst { get; private set; }

    [Bound] public bool fog;
    [Bound] public Color fogColor = Color.Rgb(0x808080);
    [Bound] public FogMode fogMode = FogMode.ExponentialSquared;
    [Bound] public float fogDensity = 0.01f;
    [Bound] public float fogStartDistance;
    [Bound] public float fogEndDistance = 300;
    [Bound] public Color ambientLight = new(0.2f, 0.2f, 0.2f);
    public Material? skybox;
    [Bound] public float haloStrength = 0.5f;
    [Bound] public float flareStrength = 1;
    [Bound] public int lightLayoutNo;
    [Bound] public float lightRotation;
    [Bound] public float bloomThreshold = 0.5f;
    [Bound] public float bloomIntensity = 1;
    [Bound] public bool bloomNotUsed;
    [Bound] public float dofFocalSize = 1.2f;
    [Bound] public float dofAperture = 0.68f;
    [Bound] public int envMapNo;

    /// <summary>
    /// Texture that shiny surfaces reflect. If the scene has none, the texture with the ID <see cref="envMapNo"/> is used.
    /// </summary>
    public Texture? envMapTex;

    public void ToRenderSettings()
    {
        SceneSettings.Fog = fog;
        SceneSettings.FogColor = fogColor;
        SceneSettings.FogMode = fogMode;
        SceneSettings.FogDensity = fogDensity;
        SceneSettings.FogStart = fogStartDistance;
        SceneSettings.FogEnd = fogEndDistance;
        SceneSettings.AmbientLight = ambientLight;
        SceneSettings.Skybox = skybox;
        SceneSettings.HaloStrength = haloStrength;
        SceneSettings.FlareStrength = flareStrength;
        SceneSettings.ShadowDistance = SceneSettings.UsualShadowDistance;
    }

    /// <summary>Stores the current settings, so that they can be restored later.</summary>
    public void FromRenderSettings()
    {
        fog = SceneSettings.Fog;
        fogColor = SceneSettings.FogColor;
        fogMode = SceneSettings.FogMode;
        fogDensity = SceneSettings.FogDensity;
        fogStartDistance = SceneSettings.FogStart;
        fogEndDistance = SceneSettings.FogEnd;
        ambientLight = SceneSettings.AmbientLight;
        skybox = SceneSettings.Skybox;
        haloStrength = SceneSettings.HaloStrength;
        flareStrength = SceneSettings.FlareStrength;
    }

    protected override void OnCreate()
    {
        inst = this;
        ToRenderSettings();
    }

    // Applies the settings a second time, because objects that started later may have changed them.
    protected override void OnStart()
    {
        ToRenderSettings();
        envMapTex ??= GameConstants.BuiltInPicture(string.Format(EnvMapPath, envMapNo));
    }

    protected override void OnDestroy()
    {
        if (inst == this)
            inst = null;
    }
}
