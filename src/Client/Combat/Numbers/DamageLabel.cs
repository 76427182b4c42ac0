namespace GELM;

/// <summary>
/// A damage number on the screen. It is a child object of the background picture for critical hits, even while that picture is hidden.
/// </summary>
public sealed class DamageLabel : Component
{
    [Bound] GroupState _canvasGroup = null!;
    [Bound] Image _critical = null!;
    [Bound] Text _label = null!;

    /// <summary>Text beside the number of a critical hit.</summary>
    [Bound] Text? _word;

    /// <summary>Animation with which the number pops up.</summary>
    [Bound] Tween? _pop;

    public float lifeTime { get; set; }
    public HitSkillResponsePacket? packet { get; private set; }
    public Vector3 position { get; private set; }
    public bool isCritical => _critical.Enabled;

    public void Show(HitSkillResponsePacket packet, Vector3 position, string text, Color color, Sprite? background, Color backgroundColor)
    {
        this.packet = packet;
        this.position = position;
        _label.Value = text;
        _label.Color = color;
        _critical.Sprite = background;
        _critical.Color = backgroundColor;
        _critical.Enabled = background is not null;
        _word?.Enabled = background is not null;
        _pop?.Reset();
        _pop?.PlayForward();
    }

    public void Place(Vector2 place, float size, float alpha)
    {
        _critical.Rect.LocalScale = new(size, size, 1);
        _critical.Rect.AnchoredPosition = place;
        _canvasGroup.Alpha = alpha;
    }

    /// <summary>Resets the label so that it can be reused for another number.</summary>
    public void Dispose()
    {
        Object.Active = false;
        _canvasGroup.Alpha = 1;
        packet = null;
        lifeTime = 0;
    }
}
