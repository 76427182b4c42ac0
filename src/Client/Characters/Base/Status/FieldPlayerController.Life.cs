using static FieldPlayerController.ActionAnimationType;

public partial class FieldPlayerController
{
    protected const float fadeOutTime = 1;
    const float deathFade = 0.3f;

    float deadAnimTime = 5;

    /// <summary>Seconds without news from the server after which the character is removed.</summary>
    public float aliveTime = 30;

    /// <summary>Time at which the character is removed, in unscaled time.</summary>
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
        // Other players stay on the ground until they get up or leave. If they faded, their next report would bring them back standing.
        remTime = Clock.Now + (IsOPC ? aliveTime : deadAnimTime + fadeOutTime);
        InitWeaponTrans();
        var fall = GetSysMotion(Dead);
        AnimCrossFadeWrapper(fall, deathFade);
        // Fading to a motion plays no sound, since walking does it all the time, so the sound is played here.
        if (fall is not null)
            PlaySysmotionSound(fall);
        AnimCrossFadeQueuedWrapper(GetSysMotion(DeadDown), deathFade);
        moveDirection = Vector3.Zero;
        attackCollisionManager.Dispose();
    }

    /// <summary>Makes the character disappear without the motion of falling.</summary>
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
