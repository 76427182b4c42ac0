public partial class FieldPlayerController
{
    const float HpBarTime = 5;

    readonly Stopwatch invincibleSw = new();
    double invincibleTimeMsec;
    double hpBarShowEndTime;

    /// <summary>Whether the character is invincible, so that attacks do not hit it.</summary>
    public bool invincible => invincibleSw.IsRunning;

    /// <summary>Whether the hit point bar is shown because of a recent hit.</summary>
    public bool isInBarShowTime => hpBarShowEndTime > Clock.Now;
    public bool isInHpBarViewDist { get; private set; }

    public void SetHpBarShowStartTime() => hpBarShowEndTime = Clock.Now + HpBarTime;
    public virtual void IsInHpBarViewDist(bool isIn) => isInHpBarViewDist = isIn;

    /// <summary>
    /// Makes the character invincible for some seconds. If it is already invincible for longer, that time is kept, unless the new one is
    /// forced.
    /// </summary>
    public void InvincibleStart(float seconds, bool force)
    {
        var time = seconds * 1000d;
        if (!force && (time <= 0 || time <= Math.Max(invincibleTimeMsec - invincibleSw.ElapsedMilliseconds, 0)))
            return;
        invincibleTimeMsec = time;
        if (time > 0)
            invincibleSw.Restart();
        else
            InvincibleStop();
    }

    public void InvincibleStop()
    {
        invincibleTimeMsec = 0;
        invincibleSw.Reset();
    }

    void InvincibleUpdate()
    {
        if (invincible && invincibleSw.ElapsedMilliseconds > invincibleTimeMsec)
            InvincibleStop();
    }
}
