// After entering a field or reviving, the player's own character takes no damage for a while.
public partial class NetManager
{
    readonly Stopwatch damageAnnulSw = new();
    double damageAnnulTimeMsec;
    bool isDamageAnnulSwitched;

    public bool isTimedDamageAnnul => damageAnnulSw.IsRunning;

    public bool isDamageAnnul
    {
        get => isDamageAnnulSwitched || isTimedDamageAnnul;
        set
        {
            if (isDamageAnnulSwitched == value)
                return;
            isDamageAnnulSwitched = value;
            RestoreExtendCollision();
        }
    }

    /// <summary>Starts a time without damage. A longer one that is already running only becomes shorter if forced.</summary>
    public void SpecifiedSecondDamageAnnul(float time, bool isForce)
    {
        var msec = time * 1000.0;
        var rest = Math.Max(0, damageAnnulTimeMsec - damageAnnulSw.ElapsedMilliseconds);
        if (!isForce && (msec <= 0 || msec <= rest))
            return;
        damageAnnulTimeMsec = msec;
        if (msec > 0)
            damageAnnulSw.Restart();
    }

    public void SpecifiedSecondDamageAnnulStop()
    {
        damageAnnulTimeMsec = 0;
        damageAnnulSw.Reset();
        RestoreExtendCollision();
    }

    /// <summary>Lets monsters touch the player's own character again, unless it still takes no damage.</summary>
    public void RestoreExtendCollision()
    {
        if (!isDamageAnnul)
            DamageAnnulEnded?.Invoke();
    }

    void UpdateDamageAnnul()
    {
        if (damageAnnulSw.ElapsedMilliseconds > damageAnnulTimeMsec)
            SpecifiedSecondDamageAnnulStop();
    }
}
