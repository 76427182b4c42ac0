/// <summary>A full-screen effect that distorts the screen in horizontal and vertical waves.</summary>
public abstract class ImageEffectWaves : ImageEffectFoundation
{
    /// <summary>
    /// Strength, width and speed of the waves for each axis, passed to the material unchanged.
    /// </summary>
    [Bound] public float PowerX, WidthX, SpeedX, PowerY, WidthY, SpeedY;

    /// <summary>
    /// Without animation, OnUpdate returns at once and the values hold until they are set again.
    /// What changes from frame to frame is _Time, which the base Apply sends.
    /// </summary>
    protected override bool IsAnimated => false;

    protected override void RenderImageEffect(Material material)
    {
        material.Set("_PowerX", PowerX);
        material.Set("_WidthX", WidthX);
        material.Set("_SpeedX", SpeedX);
        material.Set("_PowerY", PowerY);
        material.Set("_WidthY", WidthY);
        material.Set("_SpeedY", SpeedY);
    }
}

/// <summary>Makes the screen sway as if under water.</summary>
public sealed class ImageEffectDistortion : ImageEffectWaves
{
    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectDistortion";

    public static void SetBegin(float powerX, float widthX, float speedX, float powerY, float widthY, float speedY) =>
        SetBegin<ImageEffectDistortion>(effect => effect.Setup(powerX, widthX, speedX, powerY, widthY, speedY));
    public static new void SetFinish() => Finish<ImageEffectDistortion>();

    public void Setup(float powerX, float widthX, float speedX, float powerY, float widthY, float speedY)
    {
        PowerX = powerX;
        WidthX = widthX;
        SpeedX = speedX;
        PowerY = powerY;
        WidthY = widthY;
        SpeedY = speedY;
        ResetAnim();
    }
}

/// <summary>A full-screen effect whose texture grows inwards from the edges of the screen.</summary>
public abstract class ImageEffectBorder : ImageEffectWaves
{
    /// <summary>
    /// These add to the wave values of the base class. StreamX and StreamY travel together in one
    /// vector.
    /// </summary>
    [Bound] public float Blend, BorderX, StreamX, StreamY, FadeBorder, AllFilter, TargetFilter;

    protected override void RenderImageEffect(Material material)
    {
        // Sends the six wave values first; a derived class that overrides this method must call
        // its base as well, or they are missing.
        base.RenderImageEffect(material);
        material.Set("_Blend", Blend);
        // BorderX shifts the border: 0.542 with a BorderX of 0.1 would send 0.442. Both Setup
        // methods below use 0, which sends FadeBorder as it is.
        material.Set("_FadeBorder", FadeBorder - BorderX);
        material.Set("_Stream", new Vector4(StreamX, StreamY, 0, 0));
        material.Set("_AllFilter", AllFilter);
        material.Set("_TargetFilter", TargetFilter);
    }

    protected void Show(string name, ref Texture? texture, string path)
    {
        // A texture that is already bound takes precedence over the embedded image. The reference
        // parameter stores a loaded texture in the field of the derived class.
        texture ??= LoadTex(path);
        // The texture has to repeat so that coordinates beyond its edge wrap round. If the image
        // cannot be loaded, the texture stays null and is passed on as null.
        if (texture is not null)
            texture.Repeats = true;
        // The material exists here because OnCreate calls AwakeImageEffect only after it has found
        // or created one.
        EffectMaterial!.SetTexture(name, texture);
    }
}

/// <summary>Shows red edges on the screen while the player's own character has few hit points left.</summary>
public sealed class ImageEffectDamage : ImageEffectBorder
{
    const string DamageTexPath = "effect/blood0";

    [Bound] public Texture? DamageTex;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectDamage";

    public static void SetBegin() => SetBegin<ImageEffectDamage>(effect => effect.Setup());
    public static new void SetFinish() => Finish<ImageEffectDamage>();

    public void Setup()
    {
        // Each SetBegin restores all these values, so changes made to the component in the
        // meantime are lost.
        Blend = 1.24f;
        BorderX = 0;
        FadeBorder = 0.542f;
        AllFilter = 0.5f;
        TargetFilter = 1;
        PowerX = 50;
        WidthX = 0.093f;
        SpeedX = 7.11f;
        StreamX = 0;
        PowerY = 32.5f;
        WidthY = 0.121f;
        SpeedY = 2.11f;
        StreamY = 0.05f;
    }

    /// <summary>
    /// The texture is handed over once, when the component is created, while the numbers are sent
    /// again for each frame. It therefore does not depend on Setup.
    /// </summary>
    protected override void AwakeImageEffect() => Show("_DamageTex", ref DamageTex, DamageTexPath);
}

/// <summary>Shows flames at the edges of the screen.</summary>
public sealed class ImageEffectFire : ImageEffectBorder
{
    const string FireTexPath = "effect/fire0";

    [Bound] public Texture? FireTex;
    /// <summary>
    /// A second set of wave values, kept apart from the inherited one and sent as _GrabX and
    /// _GrabY.
    /// </summary>
    [Bound] public float GrabPowerX, GrabWidthX, GrabSpeedX, GrabPowerY, GrabWidthY, GrabSpeedY;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectFire";

    public static void SetBegin() => SetBegin<ImageEffectFire>(effect => effect.Setup());
    public static new void SetFinish() => Finish<ImageEffectFire>();

    public void Setup()
    {
        Blend = 0.92f;
        BorderX = 0;
        FadeBorder = 0.528f;
        AllFilter = 0.528f;
        TargetFilter = 0.057f;
        PowerX = 50;
        WidthX = 0.114f;
        SpeedX = 7.11f;
        // Both stream values are negative, whereas the damage effect uses 0 and 0.05, so the
        // vertical stream has the opposite sign here.
        StreamX = -0.06f;
        PowerY = 32.5f;
        WidthY = 0.121f;
        SpeedY = 2.11f;
        StreamY = -0.21f;
        GrabPowerX = 6;
        GrabWidthX = 0.04f;
        GrabSpeedX = 0.5f;
        // The vertical set is all zero, so _GrabY is a zero vector; only the horizontal set has an
        // effect on what is sent.
        GrabPowerY = 0;
        GrabWidthY = 0;
        GrabSpeedY = 0;
    }

    protected override void AwakeImageEffect() => Show("_FireTex", ref FireTex, FireTexPath);

    protected override void RenderImageEffect(Material material)
    {
        // Runs through both base classes, which send the border values and the wave values.
        base.RenderImageEffect(material);
        material.Set("_GrabX", new Vector4(GrabPowerX, GrabWidthX, GrabSpeedX, 0));
        material.Set("_GrabY", new Vector4(GrabPowerY, GrabWidthY, GrabSpeedY, 0));
    }
}

/// <summary>Shows the screen like an old tube monitor.</summary>
public sealed class ImageEffectCRT : ImageEffectFoundation
{
    [Bound] public float NoiseX, OffsetX, OffsetY, RGBNoise, SinNoiseWidth, SinNoiseScale, SinNoiseOffset, ScanLineTail, ScanLineSpeed, VignetteRate, Brightness;
    [Bound] public Color FrameColor;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectCRT";
    /// <summary>
    /// Nothing moves from a start to an end value here, so the effect needs no time and keeps the
    /// values of Setup.
    /// </summary>
    protected override bool IsAnimated => false;

    public static void SetBegin() => SetBegin<ImageEffectCRT>(effect => effect.Setup());
    public static new void SetFinish() => Finish<ImageEffectCRT>();

    public void Setup()
    {
        NoiseX = 0;
        OffsetX = 0;
        OffsetY = 0;
        RGBNoise = 0.1f;
        SinNoiseWidth = 0;
        SinNoiseScale = 0;
        SinNoiseOffset = 0;
        ScanLineTail = 1;
        ScanLineSpeed = 0.5f;
        VignetteRate = 0.2f;
        Brightness = 1.3f;
        FrameColor = new(0.1f, 0.1f, 0.1f);
    }

    protected override void RenderImageEffect(Material material)
    {
        // Related values are packed four to a vector, and their order is a contract with the
        // shader. With the values of Setup, _Noise is (0, 0, 0, 0.1) and _Scan is (1, 0.5, 0.2,
        // 1.3).
        material.Set("_Noise", new Vector4(NoiseX, OffsetX, OffsetY, RGBNoise));
        material.Set("_Sine", new Vector4(SinNoiseWidth, SinNoiseScale, SinNoiseOffset, 0));
        material.Set("_Scan", new Vector4(ScanLineTail, ScanLineSpeed, VignetteRate, Brightness));
        material.Set("_FrameColor", FrameColor);
    }
}
