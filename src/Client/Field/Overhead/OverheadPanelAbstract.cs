namespace OverheadPanel;

/// <summary>A panel that floats above an object on the map, and exists as long as the object does.</summary>
public abstract class OverheadPanelAbstract : Component
{
    /// <summary>Importance of a panel to the player. Important panels keep their position; the others move aside.</summary>
    public enum Weight { Own, Met, Close, Usual }

    /// <summary>
    /// Information shown on a panel: everything; only the name; only a symbol, such as the hit point bar or the icon of an NPC's job; or
    /// nothing.
    /// </summary>
    public enum Detail { All, Name, Mark, Nothing }

    const float Softness = 10, fadeTime = 0.2f;

    /// <summary>
    /// Change of the distance to the player, in metres, from which on the distance is updated. Otherwise neighbouring panels would swap
    /// their order at every step.
    /// </summary>
    const float Stride = 0.6f;

    /// <summary>Seconds for which there must be enough space before a panel shows more information again.</summary>
    const double Patience = 0.5;

    Vector2 _way;
    double _returnTime;
    bool _isBehindButton, _isNew = true;

    public abstract bool existOwner { get; }

    /// <summary>Whether the object below the panel currently allows it to be visible.</summary>
    public abstract bool dispEnable { get; }

    /// <summary>Position in the world at which the panel floats.</summary>
    public abstract Vector3 position3D { get; }

    /// <summary>Whether the panel follows its object smoothly instead of jumping.</summary>
    public virtual bool lerpPosition => false;

    /// <summary>Whether the panel stays on the screen even if the character's head is above the upper edge.</summary>
    public virtual bool staysInSight => false;

    /// <summary>Whether the panel may be shown at the upper edge of the screen instead, where nothing covers it.</summary>
    public virtual bool isHeadline => false;

    /// <summary>Maximum distance that the panel may move upwards to make room for this amount of information.</summary>
    public virtual float MostRise(Detail detail) => weight switch
    {
        Weight.Own => 0,
        Weight.Met => 90,
        Weight.Close => 64,
        _ => 44,
    };

    public LayoutRect rectTransform => Object.Rect;

    /// <summary>Position on the screen that the panel would have without other panels.</summary>
    public Vector2 place { get; private set; }

    /// <summary>Distance to the player. Changes of less than a step are ignored.</summary>
    public float distance { get; private set; }
    public Weight weight { get; private set; }

    /// <summary>Information currently shown on the panel, and how far the panel has moved aside to make room for it.</summary>
    public Detail detail { get; private set; }
    public Vector2 aside { get; private set; }

    /// <summary>
    /// Area that the panel needs to show this amount of information, relative to its position. It is empty if there is nothing to show.
    /// </summary>
    public abstract Rectangle RoomFor(Detail detail);

    public virtual void Update_EveryFrame()
    {
    }

    public virtual void Update_1sec()
    {
    }

    protected virtual Weight FindWeight() => Weight.Usual;

    /// <summary>Fades the panel's parts in or out by one step.</summary>
    protected abstract void Fade(float step, bool isBehindButton);

    protected static void Fade(GroupState part, bool isSeen, float step, float least = 0) =>
        part.Alpha = Math.Clamp(part.Alpha + (isSeen ? step : -step), least, 1);

    protected static bool Covers(LayoutRect rect, float width, Vector2 screenPosition) =>
        ScreenSpace.TryGetLocal(rect, screenPosition, CanvasManager.instance.uiCamera, out var at)
        && rect.Area.Contains(at) && Math.Abs(at.X - rect.Area.Center.X) <= width / 2;

    public void Weigh()
    {
        var way = Vector3.Distance(position3D, PlayerController.inst.Transform.Position);
        if (Math.Abs(way - distance) > Stride)
            distance = way;
        weight = FindWeight();
    }

    public void Float(Vector2 at)
    {
        var isSoft = lerpPosition && Object.Active;
        place = isSoft ? Vector2.Lerp(place, at, Math.Min(1, (float)Clock.Delta * Softness)) : at;
        Object.Active = true;
    }

    public void Vanish()
    {
        Object.Active = false;
        _isNew = true;
    }

    /// <summary>Sets how much information the panel shows, and moves it aside so that it does not cover other panels.</summary>
    public void MakeRoom(Detail detail, Vector2 aside, bool isBehindButton)
    {
        if (detail >= this.detail)
            _returnTime = Clock.Now + Patience;
        if (detail >= this.detail || Clock.Now >= _returnTime || _isNew)
            this.detail = detail;
        this.aside = aside;
        _isBehindButton = isBehindButton;
    }

    public void Move(bool isAtOnce)
    {
        isAtOnce |= _isNew;
        _isNew = false;
        _way = isAtOnce ? aside : Vector2.Lerp(_way, aside, Math.Min(1, (float)Clock.Delta * Softness));
        rectTransform.AnchoredPosition = place + _way;
        Fade(isAtOnce ? 1 : (float)Clock.Delta / fadeTime, _isBehindButton);
    }
}
