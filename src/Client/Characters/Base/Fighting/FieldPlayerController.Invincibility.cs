public partial class FieldPlayerController
{
    const float HpBarTime = 5;

    readonly Stopwatch invincibleSw = new();
    double invincibleTimeMsec;
    double hpBarShowEndTime;

    /// <summary>Whether attacks pass it by.</summary>
    public bool invincible => invincibleSw.IsRunning;

    /// <summary>Whether it was hit a short while ago, and whether it is near enough to show its hit points.</summary>
    public bool isInBarShowTime => hpBarShowEndTime > Clock.Now;
    public bool isInHpBarViewDist { get; private set; }

    public void SetHpBarShowStartTime() => hpBarShowEndTime = Clock.Now + HpBarTime;
    public virtual void IsInHpBarViewDist(bool isIn) => isInHpBarViewDist = isIn;

    /// <summary>Makes it invincible, unless it is so for longer already. Forced, the new time holds.</summary>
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
