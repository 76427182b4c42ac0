using static FieldPlayerController.ActionAnimationType;

public partial class FieldPlayerController
{
    protected const float fadeOutTime = 1;
    const float deathFade = 0.3f;

    float deadAnimTime = 5;

    /// <summary>Seconds after which a character is removed if the server no longer reports it.</summary>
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
        // Other players stay on the ground until they get up or leave. If they faded out, their next report would show them standing.
        remTime = Clock.Now + (IsOPC ? aliveTime : deadAnimTime + fadeOutTime);
        InitWeaponTrans();
        var fall = GetSysMotion(Dead);
        AnimCrossFadeWrapper(fall, deathFade);
        // Plays the sound of the animation here, because fading to an animation is silent; otherwise walking would trigger sounds all the
        // time.
        if (fall is not null)
            PlaySysmotionSound(fall);
        AnimCrossFadeQueuedWrapper(GetSysMotion(DeadDown), deathFade);
        moveDirection = Vector3.Zero;
        attackCollisionManager.Dispose();
    }

    /// <summary>Removes the character without its dying animation.</summary>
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
