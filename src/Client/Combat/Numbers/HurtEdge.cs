namespace GELM;

/// <summary>Reddens the edge of the screen for a moment when the own player is hurt.</summary>
public sealed class HurtEdge : Component
{
    const float least = 0.5f;

    /// <summary>The share of all hit points that hurts as much as anything can.</summary>
    const float worst = 0.25f;

    static HurtEdge? _instance;

    [Bound] AlphaTween _fade = null!;

    public static HurtEdge Instance => _instance.Exists() ? _instance
        : _instance = UIUtil.CreateUI<HurtEdge>("GELM/DamageView/HurtEdge", CanvasManager.Layer.ConditionEffect);

    /// <summary>The more of the hit points a hit takes, the redder it gets.</summary>
    public void Show(float lost)
    {
        _fade.From = float.Lerp(least, 1, Math.Min(lost / worst, 1));
        _fade.Reset();
        _fade.PlayForward();
    }
}
