/// <summary>Blackens the screen except for a round hole.</summary>
public sealed class ImageEffectHole : ImageEffectFoundation
{
    /// <summary>
    /// Position in pixels, measured from the bottom, because Setup flips the vertical fraction.
    /// </summary>
    [Bound] public Vector2 Center;
    /// <summary>
    /// InSize and OutSize are the current sizes; the other four are the start and end values
    /// between which they move. All are in pixels.
    /// </summary>
    [Bound] public float InSize, OutSize, AnimFromInSize, AnimToInSize, AnimFromOutSize, AnimToOutSize;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectHole";

    public static void SetBegin(float time, float centerX, float centerY, float fromIn, float toIn, float fromOut, float toOut) =>
        SetBegin<ImageEffectHole>(effect => effect.Setup(time, centerX, centerY, fromIn, toIn, fromOut, toOut));
    public static new void SetFinish() => Finish<ImageEffectHole>();

    /// <summary>
    /// Sets up the hole. Its position and sizes are fractions of the screen, and the position is measured from the top; the time is in
    /// seconds.
    /// </summary>
    public void Setup(float time, float centerX, float centerY, float fromIn, float toIn, float fromOut, float toOut)
    {
        // The screen size is read only here, so the pixel values stay as they are if the screen
        // changes later, until Setup runs again.
        var width = Screen.Main.Width;
        var height = Screen.Main.Height;
        // On a 1920x1080 screen, the position (0.5, 0.25) becomes (960, 810).
        Center = new(width * centerX, (1 - centerY) * height);
        // All sizes are fractions of the height, never of the width: 0.5 is 540 pixels on a screen
        // 1080 high.
        AnimFromInSize = fromIn * height;
        AnimToInSize = toIn * height;
        AnimFromOutSize = fromOut * height;
        AnimToOutSize = toOut * height;
        // Only the time and the restart of the counter matter here. The range is 0 to 0 because
        // TakeAnimState supplies its own two ranges.
        SetAnim(time, 0, 0);
    }

    protected override void TakeAnimState()
    {
        // Both sizes share one progress value and so arrive together. Halfway, an inner size going
        // from 540 to 0 is 270.
        InSize = GetAnimState(AnimFromInSize, AnimToInSize);
        OutSize = GetAnimState(AnimFromOutSize, AnimToOutSize);
    }

    protected override void RenderImageEffect(Material material)
    {
        material.Set("_Center", new Vector4(Center, 0, 0));
        material.Set("_InSize", InSize);
        material.Set("_OutSize", OutSize);
    }
}

/// <summary>Twists the screen's content into a whirl.</summary>
public sealed class ImageEffectSwirl : ImageEffectFoundation
{
    [Bound] public Vector4 ScreenSize, Center;
    [Bound] public float Radius, Power;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectSwirl";

    public static void SetBegin(float time, float radius, float fromPower, float toPower) =>
        SetBegin<ImageEffectSwirl>(effect => effect.Setup(time, radius, fromPower, toPower));
    public static new void SetFinish() => Finish<ImageEffectSwirl>();

    public void Setup(float time, float radius, float fromPower, float toPower)
    {
        var width = Screen.Main.Width;
        var height = Screen.Main.Height;
        ScreenSize = new(width, height, 0, 0);
        // The whirl is centred on the middle of the screen, and its radius is a fraction of the
        // height: 0.5 gives 540 pixels at 1920x1080.
        Center = new(width / 2, height / 2, 0, 0);
        Radius = height * radius;
        SetAnim(time, fromPower, toPower);
    }

    protected override void TakeAnimState() => Power = GetAnimState();

    protected override void RenderImageEffect(Material material)
    {
        // Replaces the live screen size that Apply has just set with the one stored by Setup, so
        // that it matches the centre and radius computed from the same measurements.
        material.Set("_ScreenSize", ScreenSize);
        material.Set("_Center", Center);
        material.Set("_Radius", Radius);
        material.Set("_Power", Power);
    }
}

/// <summary>Shows the screen as if through frosted glass.</summary>
public sealed class ImageEffectRubbedGlass : ImageEffectFoundation
{
    [Bound] public Vector4 ScreenSize;
    [Bound] public float Power;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectRubbedGlass";

    public static void SetBegin(float time, float from, float to) => SetBegin<ImageEffectRubbedGlass>(effect => effect.Setup(time, from, to));
    public static new void SetFinish() => Finish<ImageEffectRubbedGlass>();

    public void Setup(float time, float from, float to)
    {
        ScreenSize = new(Screen.Main.Width, Screen.Main.Height, 0, 0);
        SetAnim(time, from, to);
    }

    /// <summary>
    /// Setup does not touch Power itself; the next update derives it from the new range.
    /// </summary>
    protected override void TakeAnimState() => Power = GetAnimState();
    protected override void RenderImageEffect(Material material) => material.Set("_Power", Power);
}

/// <summary>Shows the screen in coarse squares, like a mosaic.</summary>
public sealed class ImageEffectMosaic : ImageEffectFoundation
{
    [Bound] public float Size;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectMosaic";

    public static void SetBegin(float time, float from, float to) => SetBegin<ImageEffectMosaic>(effect => effect.Setup(time, from, to));
    public static new void SetFinish() => Finish<ImageEffectMosaic>();

    public void Setup(float time, float from, float to) => SetAnim(time, from, to);

    /// <summary>
    /// Size is neither rounded nor scaled to the screen. From 1 to 21 over 2 seconds, it is 6 after
    /// half a second.
    /// </summary>
    protected override void TakeAnimState() => Size = GetAnimState();
    protected override void RenderImageEffect(Material material) => material.Set("_Size", Size);
}
