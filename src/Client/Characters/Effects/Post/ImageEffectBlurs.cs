/// <summary>
/// Blurs the main camera's picture, either evenly or with trails of earlier frames. SetBegin adds
/// the component or reuses the one on the camera, and Apply then turns a source into a target. The
/// plain blur animates Iteration and leaves the drawing to ImagePasses. The motion blur is not
/// animated; it keeps an accumulation texture between frames, so each result builds on the earlier
/// ones.
/// </summary>
public sealed class ImageEffectBlur : ImageEffectFoundation
{
    [Bound] public int Iteration = 3;
    [Bound] public float Spread = 0.6f;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectBlur";

    public static void SetBegin(float time, int from, int to) => SetBegin<ImageEffectBlur>(effect => effect.Setup(time, from, to));
    public static new void SetFinish() => Finish<ImageEffectBlur>();

    public void Setup(float time, int from, int to) => SetAnim(time, from, to);

    public override void Apply(RenderTexture source, RenderTexture target) => ImagePasses.Blur(source, target, Iteration, Spread);

    /// <summary>
    /// The cast drops the fraction: halfway from 0 to 5, the state 2.5 gives 2 iterations.
    /// </summary>
    protected override void TakeAnimState() => Iteration = (int)GetAnimState();

    protected override void RenderImageEffect(Material material)
    {
    }
}

/// <summary>Adds motion blur by mixing in the previous frames.</summary>
public sealed class ImageEffectMotionBlur : ImageEffectFoundation
{
    const float Most = 0.92f;

    [Bound] public float blurAmount = 0.8f;
    [Bound] public bool extraBlur;
    RenderTexture? accumTexture;

    protected override string ShaderPath => "Shaders/ImageEffect/ImageEffectMotionBlur";
    protected override bool IsAnimated => false;

    public static void SetBegin(float amount, bool extra) => SetBegin<ImageEffectMotionBlur>(effect => effect.Setup(amount, extra));
    public static new void SetFinish() => Finish<ImageEffectMotionBlur>();

    public void Setup(float amount, bool extra)
    {
        blurAmount = amount;
        extraBlur = extra;
    }

    public override void Apply(RenderTexture source, RenderTexture target)
    {
        // On the first frame, or after a change of size, the history restarts as a copy of the
        // current picture, so nothing undefined is mixed in.
        if (accumTexture is not { } before || (before.Width, before.Height) != (source.Width, source.Height))
        {
            accumTexture?.Destroy();
            before = new(source.Width, source.Height, "motion blur", hasDepth: false);
            accumTexture = before;
            ImagePasses.Copy(source, before);
        }
        if (extraBlur)
        {
            // Shrinking the history to a quarter, such as 1920x1080 to 480x270, and enlarging it
            // again softens only the old frames.
            var small = RenderTexture.Borrow(before.Width / 4, before.Height / 4);
            ImagePasses.Copy(before, small);
            ImagePasses.Copy(small, before);
            RenderTexture.Return(small);
        }
        RenderImageEffect(EffectMaterial!);
        ImagePasses.Copy(source, before, EffectMaterial);
        ImagePasses.Copy(before, target);
    }

    protected override void RenderImageEffect(Material material)
    {
        // The limit keeps _AccumOrig at about 0.08 or more, so it never reaches zero.
        blurAmount = Math.Clamp(blurAmount, 0, Most);
        material.Set("_AccumOrig", 1 - blurAmount);
    }

    protected override void OnDestroy() => accumTexture?.Destroy();
}
