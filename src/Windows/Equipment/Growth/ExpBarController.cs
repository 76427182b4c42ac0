namespace GELM;

/// <summary>Animates an experience bar. If the level rises, the bar first runs to its end and begins again.</summary>
public sealed class ExpBarController
{
    Curve? animation;
    float playTime;
    double startTime;
    int currentLv;
    float currentRate;

    public void Initialize(int lv, float rate, LayoutRect transform)
    {
        animation = null;
        currentLv = lv;
        Show(rate, transform);
    }

    /// <param name="lv">The level.</param>
    /// <param name="rate">Share of the experience for the next level, from 0 to 1.</param>
    /// <param name="animationSpeed">Seconds for the whole length of the bar.</param>
    public void Set(int lv, float rate, float animationSpeed)
    {
        var (way, end) = lv < currentLv ? (1 - rate + currentRate, rate - 1)
            : lv > currentLv ? (1 - currentRate + rate, rate + 1)
            : (Math.Abs(currentRate - rate), rate);
        playTime = way * animationSpeed;
        startTime = Clock.Now;
        currentLv = lv;
        animation = Curve.Lines((0, currentRate), (playTime, end));
    }

    /// <summary>Advances the animation of the bar. Call it in each frame.</summary>
    public void Update(LayoutRect transform)
    {
        if (animation is null)
            return;
        var time = (float)(Clock.Now - startTime);
        var rate = animation.At(Math.Min(time, playTime)) % 1;
        Show(rate < 0 ? rate + 1 : rate, transform);
        if (time >= playTime)
            animation = null;
    }

    void Show(float rate, LayoutRect transform)
    {
        currentRate = rate;
        transform.AnchorMax = new(rate, 1);
        transform.OffsetMax = Vector2.Zero;
    }
}
