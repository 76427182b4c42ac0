using System.Collections;

// How a character shows that it was hit.
public partial class FieldPlayerController
{
    const string damageColor = "_DamageEffectColor";
    const float HitEffectStartTime = 0.15f, HitEffectDispTime = 0.01f, HitEffectEndTime = 0.15f;

    static readonly Vector4 HitEffectColor = new(1, 0.235f, 0.235f, 1), defaultDamageEffectColor = new(0.5f, 0.5f, 0.5f, 1);

    readonly List<(MotionState State, float Speed)> _stopped = [];
    double hitStopEndTime;
    TaskHandle? _flash;

    public bool isHitStoping { get; private set; }
    public bool IsHitEffectAnim { get; private set; }

    /// <summary>The hit effect that plays on it.</summary>
    public EffectController? PlayingHitEffObj { get; set; }

    /// <summary>Interrupts what it does at leisure.</summary>
    public virtual void StartHitMotion()
    {
        if (isAnyActionNotEmotion || isDead)
            return;
        EmotionInit();
        SheatheCancel();
    }

    /// <summary>Freezes its motions for a moment.</summary>
    public void OccurHitStop(float seconds)
    {
        (isHitStoping, hitStopEndTime) = (true, Clock.Now + seconds);
        if (!charAnim.Exists() || _stopped.Count > 0)
            return;
        foreach (var state in charAnim.States)
        {
            _stopped.Add((state, state.Speed));
            state.Speed = 0;
        }
    }

    /// <summary>Flashes red.</summary>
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
            material.Set(damageColor, color);
    }

    /// <summary>Puts an effect to where the character stands and looks.</summary>
    public void OccurEffect(EffectController effect)
    {
        effect.Transform.Position = Transform.Position;
        effect.Transform.WorldAngles += Transform.WorldAngles;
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
