/// <summary>A ripple effect at the point where the player touches the screen.</summary>
public sealed class TapEffect : Component
{
    public const string TEMPLATE_PATH = "GELM/Common/TapEffect";

    const float
        TOUCH_EFF_TIME = 0.3f,
        TOUCH_EFF_SIZE_FROM = 0.55f, TOUCH_EFF_SIZE_TO = 1.75f,
        TOUCH_EFF_ALP_FROM = 1, TOUCH_EFF_ALP_TO = 0.15f;

    [field: Bound] public Image tapImage { get; } = null!;

    public float remainTime { get; set; }

    /// <summary>
    /// The image itself holds the state, so switching it off ends the effect.
    /// </summary>
    public bool effectActive => tapImage.Enabled;

    public static TapEffect Create() => UIUtil.CreateUI<TapEffect>(TEMPLATE_PATH, CanvasManager.Layer.TapEffect);

    public void Emit(Vector2 pos)
    {
        // If the point cannot be converted, nothing starts, and an effect that is already running
        // goes on.
        if (!ScreenSpace.TryGetLocal(tapImage.Rect.Parent!, pos, null, out var local))
            return;
        tapImage.Rect.LocalPosition = new(local, 0);
        Emit();
    }

    public void Emit()
    {
        // A new touch during an effect starts it again from the beginning.
        remainTime = TOUCH_EFF_TIME;
        // Resets size and opacity before the image is enabled, so that the end state of the last
        // effect does not show.
        Show(TOUCH_EFF_SIZE_FROM, TOUCH_EFF_ALP_FROM);
        tapImage.Enabled = true;
    }

    protected override void OnUpdate()
    {
        if (!effectActive)
            return;
        remainTime -= (float)Clock.Delta;
        if (remainTime <= 0)
        {
            tapImage.Enabled = false;
            return;
        }
        // Turns the remaining time into progress: 0.075 of 0.3 seconds left gives 0.75 before
        // easing. The check above keeps this below 1.
        var part = EaseCurve.ExpInOut(1 - remainTime / TOUCH_EFF_TIME);
        Show(float.Lerp(TOUCH_EFF_SIZE_FROM, TOUCH_EFF_SIZE_TO, part), float.Lerp(TOUCH_EFF_ALP_FROM, TOUCH_EFF_ALP_TO, part));
    }

    /// <summary>
    /// Ends the effect, so that it does not continue from the middle when the component is enabled
    /// again.
    /// </summary>
    protected override void OnDisable() => tapImage.Enabled = false;

    void Show(float scale, float alpha)
    {
        tapImage.Rect.LocalScale = new(scale, scale, 1);
        tapImage.Color = Color.White.WithAlpha(alpha);
    }
}
