// The player's character takes no damage for a while after entering a map or reviving.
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

    /// <summary>
    /// Makes the player's character invincible for some seconds. A longer period that is already running is only shortened if forced.
    /// </summary>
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

    /// <summary>Lets monsters collide with the player's character again, unless the character is still invincible.</summary>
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
