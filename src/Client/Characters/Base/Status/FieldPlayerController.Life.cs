using static FieldPlayerController.ActionAnimationType;

public partial class FieldPlayerController
{
    protected const float fadeOutTime = 1;
    const float deathFade = 0.3f;

    float deadAnimTime = 5;

    /// <summary>Seconds that a character stays without news from the server.</summary>
    public float aliveTime = 30;

    /// <summary>When it goes, in unscaled time.</summary>
    public double remTime { get; private set; }

    public bool isDead
    {
        get;
        protected set
        {
            field = value;
            if (!value)
                return;
            if (collisionCtrler.Exists())
                collisionCtrler.Object.Destroy();
            collisionCtrler = null;
        }
    }

    public bool IsAlive() => remTime > Clock.Now;

    public void ResetAliveTime()
    {
        if (!isDead || IsOPC)
            remTime = Clock.Now + aliveTime;
    }

    public virtual void Kill()
    {
        isDead = true;
        CryOut("dead");
        ResetMount();
        EmotionInit();
        // Other players lie there until they get up or leave. If they faded, the next news of them would bring them back standing.
        remTime = Clock.Now + (IsOPC ? aliveTime : deadAnimTime + fadeOutTime);
        InitWeaponTrans();
        var fall = GetSysMotion(Dead);
        AnimCrossFadeWrapper(fall, deathFade);
        // Fading to a motion is silent, since walking does it all the time.
        if (fall is not null)
            PlaySysmotionSound(fall);
        AnimCrossFadeQueuedWrapper(GetSysMotion(DeadDown), deathFade);
        moveDirection = Vector3.Zero;
        attackCollisionManager.Dispose();
    }

    /// <summary>Lets it go without a motion.</summary>
    public void KillException()
    {
        isDead = true;
        remTime = Clock.Now + fadeOutTime;
        moveDirection = Vector3.Zero;
    }

    public void Revive(int hpRate)
    {
        stHpRate = hpRate;
        isDead = false;
        m_alpha = 1;
        ResetAliveTime();
        MakeObstacle();
        if (IsOPC)
            AnimCrossFadeWrapper(GetSysMotion(Standby), deathFade);
    }
}
