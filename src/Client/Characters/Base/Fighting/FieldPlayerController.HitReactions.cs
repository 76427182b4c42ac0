using System.Collections;

// Visible reactions of a character to a hit.
public partial class FieldPlayerController
{
    const string DamageColor = "_DamageEffectColor";
    const float HitEffectStartTime = 0.15f, HitEffectDispTime = 0.01f, HitEffectEndTime = 0.15f;

    static readonly Vector4 HitEffectColor = new(1, 0.235f, 0.235f, 1), defaultDamageEffectColor = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>
    /// Second at which the hit animation starts, because the impact is strongest there; normal length of the animation in seconds.
    /// </summary>
    const float ImpactTime = 0.07f, UsualFlinch = 0.4f;

    readonly List<(MotionState State, float Speed)> _stopped = [];
    double hitStopEndTime, _flinchEndTime;
    TaskHandle? _flash;

    public bool isHitStoping { get; private set; }
    public bool IsHitEffectAnim { get; private set; }

    /// <summary>Whether the character is staggering from a hit.</summary>
    public bool isFlinching => Clock.Now < _flinchEndTime;

    public EffectController? PlayingHitEffObj { get; set; }

    /// <summary>Plays the hit animation if the character is idle. Busy characters do not flinch.</summary>
    public virtual void StartHitMotion()
    {
        CryOut("damage");
        if (isAnyActionNotEmotion || isDead)
            return;
        EmotionInit();
        SheatheCancel();
        if (IsMob ? monster is { hit_motion_enabled: not 0 } : !IsSuperArmor && !isMounted)
            Flinch();
    }

    /// <summary>Pauses the character's animations for a moment, which makes a hit feel heavy.</summary>
    public void OccurHitStop(float seconds)
    {
        isHitStoping = true;
        hitStopEndTime = Clock.Now + seconds;
        if (!charAnim.Exists() || _stopped.Count > 0)
            return;
        foreach (var state in charAnim.States)
        {
            _stopped.Add((state, state.Speed));
            state.Speed = 0;
        }
    }

    /// <summary>Makes the character flash red.</summary>
    public void StartDamageHitEffect()
    {
        if (SceneManager.inst.graphicConfig.dispDamageEffect && !IsHitEffectAnim)
            _flash = StartTask(Flash());
    }

    public void StopDamageHitEffect()
    {
        if (!IsHitEffectAnim)
            return;
        _flash?.Stop();
        IsHitEffectAnim = false;
        SetDamageEffectColor(defaultDamageEffectColor);
    }

    public void SetDamageEffectColor(Vector4 color)
    {
        if (!viewModelRenderer.Exists())
            return;
        foreach (var material in viewModelRenderer.Materials)
            material.Set(DamageColor, color);
    }

    /// <summary>Moves an effect to the character's position and gives it the character's rotation.</summary>
    public void OccurEffect(EffectController effect)
    {
        effect.Transform.Position = Transform.Position;
        effect.Transform.WorldAngles += Transform.WorldAngles;
    }

    void Flinch()
    {
        if (!charAnim.Exists() || GetSysMotion(ActionAnimationType.Damage) is not { } motion)
            return;
        charAnim.Stop(motion.motion_name);
        AnimPlayWrapper(motion);
        var state = charAnim[motion.motion_name];
        state?.Time = ImpactTime;
        _flinchEndTime = Clock.Now + (state?.Length ?? UsualFlinch) - ImpactTime;
    }

    void UpdateHitStop()
    {
        if (!isHitStoping || Clock.Now < hitStopEndTime)
            return;
        EndHitStop();
    }

    void EndHitStop()
    {
        foreach (var (state, speed) in _stopped)
            state.Speed = speed;
        _stopped.Clear();
        isHitStoping = false;
    }

    IEnumerator Flash()
    {
        if (!viewModelRenderer.Exists())
            yield break;
        IsHitEffectAnim = true;
        for (var left = HitEffectStartTime; left > 0;)
        {
            left = Math.Max(0, left - (float)Clock.Delta);
            SetDamageEffectColor(Vector4.Lerp(HitEffectColor, defaultDamageEffectColor, left / HitEffectStartTime));
            yield return null;
        }
        yield return new Seconds(HitEffectDispTime);
        for (var left = HitEffectEndTime; left > 0;)
        {
            left = Math.Max(0, left - (float)Clock.Delta);
            SetDamageEffectColor(Vector4.Lerp(defaultDamageEffectColor, HitEffectColor, left / HitEffectEndTime));
            yield return null;
        }
        IsHitEffectAnim = false;
    }
}
