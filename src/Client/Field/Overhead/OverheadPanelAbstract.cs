namespace OverheadPanel;

/// <summary>A panel that floats above an object of the field for as long as the object exists.</summary>
public abstract class OverheadPanelAbstract : Component
{
    /// <summary>Importance of a panel to the player. More important panels keep their place, and the others make room.</summary>
    public enum Weight { Own, Met, Close, Usual }

    /// <summary>
    /// Amount of information on a panel: everything, only the name, only a mark such as hit points or a trade, or nothing.
    /// </summary>
    public enum Detail { All, Name, Mark, Nothing }

    const float Softness = 10, fadeTime = 0.2f;

    /// <summary>
    /// Metres by which the distance to the player has to change before it is updated. Otherwise neighbouring panels would change places at
    /// every step.
    /// </summary>
    const float Stride = 0.6f;

    /// <summary>Seconds for which there must be room before a panel shows more again.</summary>
    const double Patience = 0.5;

    Vector2 _way;
    double _returnTime;
    bool _isBehindButton, _isNew = true;

    public abstract bool existOwner { get; }

    /// <summary>Whether the panel's owner wants it to be visible now.</summary>
    public abstract bool dispEnable { get; }

    /// <summary>Position in the world at which the panel floats.</summary>
    public abstract Vector3 position3D { get; }

    /// <summary>Whether the panel follows its owner softly instead of jumping.</summary>
    public virtual bool lerpPosition => false;

    /// <summary>Whether the panel stays on the screen although the owner's head is above the upper edge.</summary>
    public virtual bool staysInSight => false;

    /// <summary>Whether the panel may stand at the upper edge of the screen instead, where nothing covers it.</summary>
    public virtual bool isHeadline => false;

    /// <summary>Farthest distance that the panel may rise above others to show a certain amount of information.</summary>
    public virtual float MostRise(Detail detail) => weight switch
    {
        Weight.Own => 0,
        Weight.Met => 90,
        Weight.Close => 64,
        _ => 44,
    };

    public LayoutRect rectTransform => Object.Rect;

    /// <summary>Position on the screen that the panel would have if it were alone.</summary>
    public Vector2 place { get; private set; }

    /// <summary>Distance to the player, updated after each change by about a step.</summary>
    public float distance { get; private set; }
    public Weight weight { get; private set; }

    /// <summary>Current amount of information on the panel, and the distance that it has moved aside for it.</summary>
    public Detail detail { get; private set; }
    public Vector2 aside { get; private set; }

    /// <summary>
    /// Area that the panel needs for a certain amount of information, relative to its place. It is empty if there is nothing to show.
    /// </summary>
    public abstract Rectangle RoomFor(Detail detail);

    public virtual void Update_EveryFrame()
    {
    }

    public virtual void Update_1sec()
    {
    }

    protected virtual Weight FindWeight() => Weight.Usual;

    /// <summary>Fades the parts of the panel in or out by one step.</summary>
    protected abstract void Fade(float step, bool isBehindButton);

    protected static void Fade(GroupState part, bool isSeen, float step, float least = 0) =>
        part.Alpha = Math.Clamp(part.Alpha + (isSeen ? step : -step), least, 1);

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

    /// <summary>Sets the amount of information on the panel, and moves it to its place beside the others.</summary>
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
