using System.Collections;

/// <summary>The curtain (a plain-coloured picture) that covers the whole screen while scenes change.</summary>
public sealed class FadeView : Component
{
    public enum STATE { IDLE, OUT, WAIT, IN }

    public const float StandardFadeTime = 0.4f;

    static FadeView? _instance;

    Image fadeImage = null!;
    AlphaTween? tween;

    public static FadeView instance => _instance.Exists()
        ? _instance
        : _instance = new SceneObject(nameof(FadeView), CanvasManager.instance.GetLayer(CanvasManager.Layer.Fade), isUi: true).Add<FadeView>();

    /// <summary>Whether the curtain covers the screen, fully or in part.</summary>
    public static bool isCovering => _instance.Exists() && (_instance.isFading || _instance.state is STATE.OUT or STATE.WAIT);

    public STATE state { get; private set; }

    public bool isFading => tween.Exists() && tween.Enabled;
    public bool isFadeOut => state == STATE.OUT;
    public bool isFadeWait => state == STATE.WAIT;
    public bool isFadeIn => state == STATE.IN;
    public bool isIdle => state == STATE.IDLE;

    protected override void OnCreate()
    {
        Object.Rect.Fill();
        fadeImage = Object.Add<Image>();
        Object.Add<IgnoreSafeArea>();
        SetColor(Color.Black);
        Hide();
    }

    public void Show() => Set(STATE.WAIT, isShown: true);

    public void Hide() => Set(STATE.IDLE, isShown: false);

    public void SetColor(Color color, bool withSetAlpha = false) =>
        fadeImage.Color = withSetAlpha ? color : color.WithAlpha(fadeImage.Alpha);

    public void SetColor(float r, float g, float b, float a, bool withSetAlpha = false) => SetColor(new(r, g, b, a), withSetAlpha);

    public void FadeOut(float time) => Fade(STATE.OUT, 0, 1, time, Show);

    public void FadeIn(float time) => Fade(STATE.IN, 1, 0, time, Hide);

    public IEnumerator FadeOutTask(float time)
    {
        FadeOut(time);
        return WaitWhileFading();
    }

    public IEnumerator FadeInTask(float time)
    {
        FadeIn(time);
        return WaitWhileFading();
    }

    IEnumerator WaitWhileFading()
    {
        while (isFading)
            yield return null;
    }

    void Set(STATE newState, bool isShown)
    {
        if (tween.Exists())
            tween.Enabled = false;
        state = newState;
        fadeImage.Alpha = isShown ? 1 : 0;
        fadeImage.Enabled = isShown;
        fadeImage.IsHit = true;
    }

    void Fade(STATE newState, float from, float to, float time, Action onFinished)
    {
        state = newState;
        // Lets clicks through while the curtain is opening, because the player can already see the content.
        fadeImage.Enabled = true;
        fadeImage.IsHit = newState != STATE.IN;
        tween?.OnFinished.Clear();
        tween = AlphaTween.Begin(Object, from, to, time);
        // A fade without a duration has already finished here, so it does not call this callback. The curtain then looks right, but its
        // state is not updated until it is shown, hidden or faded again.
        tween.OnFinished.Add(onFinished);
    }
}
