/// <summary>A full-screen effect that fades in and out.</summary>
public abstract class ImageEffectFade : ImageEffectFoundation
{
    /// <summary>
    /// Current strength, sent to the material as _Fade. From 0 to 1 over 2 seconds, it is 0.25
    /// after half a second.
    /// </summary>
    [Bound] public float Fade;

    /// <summary>
    /// A time of 0 makes the first update jump straight to the end value, because the counter is
    /// then no longer below AnimTime.
    /// </summary>
    public void Setup(float time, float from, float to) => SetAnim(time, from, to);

    /// <summary>
    /// Updates stop calling this once the end is reached. Fade then keeps its last value, and the
    /// effect stays on the camera until SetFinish.
    /// </summary>
    protected override void TakeAnimState() => Fade = GetAnimState();
    protected override void RenderImageEffect(Material material) => material.Set("_Fade", Fade);
}

/// <summary>Shows the screen in shades of grey.</summary>
public sealed class ImageEffectMonoTone : ImageEffectFade
{
    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectMonoTone";

    public static void SetBegin(float time, float from, float to) => SetBegin<ImageEffectMonoTone>(effect => effect.Setup(time, from, to));
    /// <summary>
    /// Hides the inherited SetFinish, which would remove whichever full-screen effect it finds
    /// first. This one removes only its own type and does nothing if the camera does not have it.
    /// </summary>
    public static new void SetFinish() => Finish<ImageEffectMonoTone>();
}

/// <summary>Inverts the colours of the screen.</summary>
public sealed class ImageEffectNegaPosi : ImageEffectFade
{
    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectNegaPosi";

    public static void SetBegin(float time, float from, float to) => SetBegin<ImageEffectNegaPosi>(effect => effect.Setup(time, from, to));
    public static new void SetFinish() => Finish<ImageEffectNegaPosi>();
}

/// <summary>Colours the screen like an old photograph.</summary>
public sealed class ImageEffectSepiaTone : ImageEffectFade
{
    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectSepiaTone";

    public static void SetBegin(float time, float from, float to) => SetBegin<ImageEffectSepiaTone>(effect => effect.Setup(time, from, to));
    public static new void SetFinish() => Finish<ImageEffectSepiaTone>();
}

/// <summary>Covers the screen with bars.</summary>
public sealed class ImageEffectLattice : ImageEffectFade
{
    [Bound] public float Size;
    [Bound] public Color FillColor;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectLattice";

    public static void SetBegin(float time, float size, float r, float g, float b, float a, float fromFade, float toFade) =>
        SetBegin<ImageEffectLattice>(effect => effect.Setup(time, size, r, g, b, a, fromFade, toFade));
    public static new void SetFinish() => Finish<ImageEffectLattice>();

    public void Setup(float time, float size, float r, float g, float b, float a, float fromFade, float toFade)
    {
        // Size and colour are sent with each drawn frame, so a new call changes them even after
        // the fade has ended. The fade itself does not run again then.
        Size = size;
        FillColor = new(r, g, b, a);
        SetAnim(time, fromFade, toFade);
    }

    protected override void RenderImageEffect(Material material)
    {
        // The base call sends _Fade; without it, the animated value would not reach the material.
        base.RenderImageEffect(material);
        material.Set("_Size", Size);
        material.Set("_FillColor", FillColor);
    }
}
