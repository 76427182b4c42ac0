// Cool-downs of a slot. All times are seconds of the unscaled clock.
public partial class SkillTouchButtonController
{
    const double SecondsBetweenOffers = 0.8;

    double m_CoolStartTime, m_CoolEndTime, nextOffer;

    public GameEvent<bool> onCoolEnableChanged { get; } = new();

    /// <summary>Raised with the progress of the cool-down, from 0 to 1.</summary>
    public GameEvent<float> onCoolTimeChanged { get; } = new();
    public GameEvent onCoolTimeFinished { get; } = new();

    public double CooltimeRemain => m_CoolEndTime - Clock.Now;

    /// <summary>
    /// Sets the cool-down. If the start time has not changed, the call has no effect, so it can be repeated in every frame.
    /// </summary>
    public void SetCoolTime(double stime, double etime, bool forceSet)
    {
        if (!forceSet && stime == m_CoolStartTime)
            return;
        var isCooling = Clock.Now < etime;
        onCoolEnableChanged.Raise(isCooling);
        onUseableChanged.Raise(!isCooling && !notUseButton);
        m_CoolStartTime = stime;
        m_CoolEndTime = isCooling ? etime : 0;
    }

    public void SetSkillCoolTime(double stime, double etime)
    {
        if (skillInstance is not null)
            SetCoolTime(stime, etime, forceSet: false);
    }

    void CoolTimeUpdate()
    {
        if (m_CoolEndTime <= 0)
            return;
        if (Clock.Now < m_CoolEndTime)
        {
            onCoolTimeChanged.Raise((float)((Clock.Now - m_CoolStartTime) / (m_CoolEndTime - m_CoolStartTime)));
            return;
        }
        m_CoolEndTime = 0;
        onCoolEnableChanged.Raise(false);
        onCoolTimeFinished.Raise();
        onUseableChanged.Raise(!notUseButton);
    }

    // Lets healing items flash repeatedly while the character's hit points are dangerously low.
    void OfferHelp()
    {
        if (Clock.Now < nextOffer || m_CoolEndTime > 0 || notUseButton || itemInstance is not { amount: > 0, element.adjustHP: > 0 } || !Player.playerStatus.isInDanger)
            return;
        nextOffer = Clock.Now + SecondsBetweenOffers;
        onCoolTimeFinished.Raise();
    }
}
