namespace OverheadPanel;

/// <summary>Floats above something in the field for as long as that is there.</summary>
public abstract class OverheadPanelAbstract : Component
{
    /// <summary>How much it matters to the player now. Who matters more keeps his place, and the others make room.</summary>
    public enum Weight { Own, Met, Close, Usual }

    /// <summary>How much it says: everything, only the name, or only a mark such as hit points or a trade.</summary>
    public enum Detail { All, Name, Mark, Nothing }

    const float Softness = 10, fadeTime = 0.2f;

    /// <summary>Those who stand next to each other do not change places at every step.</summary>
    const float Stride = 0.6f;

    /// <summary>Seconds for which there must have been room before it says more again.</summary>
    const double Patience = 0.5;

    Vector2 _way;
    double _returnTime;
    bool _isBehindButton, _isNew = true;

    public abstract bool existOwner { get; }

    /// <summary>The owner wants it to be seen now.</summary>
    public abstract bool dispEnable { get; }

    /// <summary>The place in the world at which it floats.</summary>
    public abstract Vector3 position3D { get; }

    /// <summary>Follows softly instead of jumping.</summary>
    public virtual bool lerpPosition => false;

    /// <summary>Whose owner reaches beyond the upper edge of the screen stays below it.</summary>
    public virtual bool staysInSight => false;

    /// <summary>May stand at the upper edge of the screen instead, where nothing covers it.</summary>
    public virtual bool isHeadline => false;

    /// <summary>How far it may rise above others to say so much.</summary>
    public virtual float MostRise(Detail detail) => weight switch
    {
        Weight.Own => 0,
        Weight.Met => 90,
        Weight.Close => 64,
        _ => 44,
    };

    public LayoutRect rectTransform => Object.Rect;

    /// <summary>Where on the screen it would float if it were alone.</summary>
    public Vector2 place { get; private set; }

    /// <summary>How far from the player it is, to about a step.</summary>
    public float distance { get; private set; }
    public Weight weight { get; private set; }

    /// <summary>What it says at the moment, and how far it steps aside for that.</summary>
    public Detail detail { get; private set; }
    public Vector2 aside { get; private set; }

    /// <summary>The room that it takes when it says so much, seen from where it floats. None, if it has nothing to say.</summary>
    public abstract Rectangle RoomFor(Detail detail);

    public virtual void Update_EveryFrame()
    {
    }

    public virtual void Update_1sec()
    {
    }

    protected virtual Weight FindWeight() => Weight.Usual;

    /// <summary>Lets its parts come and go by so much.</summary>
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

    /// <summary>Says so much from now on, and goes to its place beside the others.</summary>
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
