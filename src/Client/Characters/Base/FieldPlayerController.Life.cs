public partial class FieldPlayerController
{
    const float fadeOutTime = 1;

    /// <summary>Seconds that a character stays without news from the server.</summary>
    public float aliveTime = 30;

    public double remTime { get; private set; }
    public bool isDead { get; protected set; }

    public bool IsAlive() => remTime > Clock.Now;

    public void ResetAliveTime()
    {
        if (!isDead)
            remTime = Clock.Now + aliveTime;
    }

    public virtual void Kill()
    {
        isDead = true;
        stHpRate = 0;
        remTime = Clock.Now + fadeOutTime;
        DoIdling();
    }

    public void Revive(int hpRate)
    {
        isDead = false;
        stHpRate = hpRate;
        ResetAliveTime();
    }
}
