// Charging of skills. Some skills become stronger while their button is held; the character walks slowly during that time.
public partial class SkillTouchButtonController
{
    public const float CHARGE_DOWN_SPEED = 0.75f;

    const string ChargeSound = "Sound/024_EFFECT_CHANT01";
    const int LastEffect = 2;
    const float ShortTap = 0.2f;

    static readonly Vector3 EffectPlace = new(0, 0.9f, 0);

    double m_ChargeStartTime, m_ChargeEndTime;
    SceneObject? chargeEffect;
    SoundController? chargeSound;

    public GameEvent<bool> onChargeEnableChanged { get; } = new();

    /// <summary>Raised with the charge level, and with the progress to the next level.</summary>
    public GameEvent<int, float> onChargeTimeChanged { get; } = new();

    /// <summary>Charge level of the skill; -1 if the skill is not being charged.</summary>
    public int chargeLv { get; private set; } = -1;

    public void Reset() => ChargeEffectReset();

    public void SetChargeTime(double stime, double etime)
    {
        m_ChargeStartTime = stime;
        m_ChargeEndTime = etime;
    }

    void ChargeTimeUpdate()
    {
        // m_CoolEndTime falls back to 0 when a cool-down ends. At the highest level nothing is
        // left to count, so the method stops here until a reset.
        if (m_CoolEndTime > 0 || !isPressing || skillInstance is not { maxChargeLv: > 0 } skill || chargeLv == skill.maxChargeLv)
            return;
        // The first call of a press yields level 0 whatever the time, so that -1 changes to 0 and
        // the gauge is switched on.
        var level = chargeLv < 0 ? 0 : skill.GetChargeLv(TouchedTime);
        if (level != chargeLv)
        {
            if (chargeLv < 0)
                onChargeEnableChanged.Raise(true);
            chargeLv = level;
            ChargeEffectCreate(level);
        }
        if (level == skill.maxChargeLv)
        {
            onChargeEnableChanged.Raise(false);
            return;
        }
        // A level begins when all lower ones are over. If levels 0 and 1 take 1 s and 2 s, level 1
        // runs from 1 s to 3 s after the press, and at 2 s the progress is (2 - 1) / 2 = 0.5.
        var start = m_TouchStartTime;
        for (var lower = 0; lower < level; lower++)
            start += skill.GetChargeTime(lower);
        SetChargeTime(start, start + skill.GetChargeTime(level));
        var length = m_ChargeEndTime - m_ChargeStartTime;
        onChargeTimeChanged.Raise(level, length > 0 ? (float)((Clock.Now - m_ChargeStartTime) / length) : 1);
    }

    void ChargeEffectCreate(int level)
    {
        if (level > LastEffect)
            return;
        RemoveChargeEffect();
        SceneManager.soundManager.RemoveSound(chargeSound);
        chargeEffect = EffectManager.SetChargeObject(Player.Object, level);
        if (!chargeEffect.Exists())
            return;
        PlayerSpeedChange(CHARGE_DOWN_SPEED);
        chargeEffect.Transform.LocalPosition = EffectPlace;
        chargeSound = SceneManager.soundManager.AddSound(ChargeSound, chargeEffect.Transform.Position, level == 1 ? ShortTap : 0);
    }

    void ChargeEffectReset()
    {
        RemoveChargeEffect();
        // Needs the start time of the press, which is why ButtonCancel clears m_TouchStartTime
        // only after this reset. After a longer press the sound is not removed, only forgotten.
        if (chargeSound.Exists() && TouchedTime < ShortTap)
            SceneManager.soundManager.RemoveSound(chargeSound);
        chargeSound = null;
        chargeLv = -1;
        SetChargeTime(0, 0);
        onChargeEnableChanged.Raise(false);
    }

    void CheckRemoveChargeEffect()
    {
        // Update calls this before it returns for a dead player, so death also ends the effect and
        // the slowdown.
        if (chargeEffect.Exists() && (!NetManager.inst.isLogin || Player.isDead))
            ChargeEffectReset();
    }

    void RemoveChargeEffect()
    {
        // The move rate belongs to the player, not to the slot. Without this exit, resetting a
        // slot that has no effect would cancel the slowdown of another slot's charge.
        if (!chargeEffect.Exists())
            return;
        chargeEffect.Destroy();
        chargeEffect = null;
        PlayerSpeedChange(1);
    }

    static void PlayerSpeedChange(float rate) => Player.chargeMoveRate = rate;
}
