/// <summary>
/// Plays the skill that a character uses: the way to the target, the cast, the effect and the rest after it. The own
/// player tells the server of each step; of everybody else the server tells the steps, and each is played by itself.
/// </summary>
public sealed partial class SkillControler(FieldPlayerController owner)
{
    /// <summary>A speed of 0 would never end.</summary>
    const float LeastSpeed = 0.1f;

    readonly FieldPlayerController playerController = owner;
    readonly PlayerController? ownPlayer = owner as PlayerController;

    SkillState? initializedState, limitSkillState;
    SkillMotionElement? usedSkillMotion;
    double autoApprochStartTime, castStartTime, invokeStartTime, stiffenStartTime;
    float currentSpeed = 1, castSpeed = 1;
    Vector3 skillDirection;

    public enum SkillState { SkillForbid, SkillReady, Targetting, AutoApproach, Casting, Appears, DelayAfterCast }

    /// <summary>A skill for itself, one that follows in a chain, or one that the last skill leads to.</summary>
    public enum ChainType { None, Chain, ComboOrContinuous }

    public SkillState skillState { get; private set; } = SkillState.SkillReady;

    /// <summary>The running skill; none when idle.</summary>
    public SkillElement? UsingSkillElement { get; private set; }

    /// <summary>What the player learned to use it.</summary>
    public int usingSkillItemNo { get; private set; }

    Transform transform => playerController.Transform;

    public bool CheckSkillState(SkillState state) => skillState == state;
    public bool isAttacking() => skillState != SkillState.SkillReady;
    public bool isInvoking() => skillState is >= SkillState.Targetting and <= SkillState.Appears;

    public void SetUsingSkillItemNo(int no) => usingSkillItemNo = no;
    public void addCurrentSpeed(float add) => setCurrentSpeed(currentSpeed + add);
    public void addCastSpeed(float add) => setCastSpeed(castSpeed + add);
    public void setCurrentSpeed(float speed) => currentSpeed = Math.Max(speed, LeastSpeed);
    public void setCastSpeed(float speed) => castSpeed = Math.Max(speed, LeastSpeed);

    /// <summary>The motions of a skill for the weapons in hand.</summary>
    public SkillMotionElement? GetSkillMotion(SkillElement skill) =>
        skill.skill_motion_by_weapon(playerController.rightEquipWeaponType, playerController.dualEquipWeaponType);

    public bool StartSkill(SkillElement skill, ChainType chainType, Vector3 direction)
    {
        UsingSkillElement = skill;
        skillState = SkillState.AutoApproach;
        skillDirection = direction;
        initializedState = null;
        limitSkillState = null;
        setCurrentSpeed(playerController.attackSpeed);
        setCastSpeed(playerController.castSpeed);
        TakeBoost();
        if (chainType != ChainType.ComboOrContinuous)
        {
            // Whom the one before was aimed at may be out of reach for this one.
            tgtPosSelected = false;
            validPosTarget = false;
            selectedPosition = transform.Position;
            // Auto-play has chosen already. What comes down on somebody would else come down on the player.
            targetPlayer = PlayerController.isAutoPlaying ? ownPlayer?.autoGuideController.SimulateInputSkillTarget : null;
        }
        if (chainType == ChainType.None && ownPlayer is not { useAutoAdjust: true })
            skillState = SkillState.Casting;
        if (!playerController.isJumping)
            playerController.moveDirection = Vector3.Zero;
        if (skill.skill_type == SkillElement.SKILL_TYPE_AIR_TO_GROUND)
            playerController.jumpCount = 1;
        DestroyEffect();
        PrepareMotion(skill);
        StopMotionMove();
        return true;
    }

    /// <summary>Plays one step that the server has told of, and only that.</summary>
    public bool StartSkillState(SkillElement? skill, SkillState state, Vector3 target, bool tgtPosSelected, Vector3 direction)
    {
        if (skill is null)
            return false;
        StartSkill(skill, ChainType.None, direction);
        skillState = state;
        limitSkillState = state;
        posTarget = target;
        posTargetRange = 0;
        validPosTarget = true;
        if (tgtPosSelected && (playerController.IsOPC || playerController.IsMob))
        {
            selectedPosition = target;
            this.tgtPosSelected = true;
        }
        return true;
    }

    public void StopSkill(bool deleteEffect)
    {
        UsingSkillElement = null;
        skillState = SkillState.SkillReady;
        limitSkillState = null;
        StopMotionMove();
        if (deleteEffect)
            DestroyEffect();
    }

    void TakeBoost()
    {
        ownPlayer?.CheckSkillBoostBuff(buffs =>
        {
            foreach (var buff in buffs)
            {
                if (buff.effectType == BuffExElement.BuffExEffectType.Skill_AtkSpeedUp)
                    addCurrentSpeed(buff.effect_value * 0.01f);
                else
                    addCastSpeed(buff.effect_value * 0.01f);
            }
        }, usingSkillItemNo, [BuffExElement.BuffExEffectType.Skill_AtkSpeedUp, BuffExElement.BuffExEffectType.Skill_SpellSpeedUp]);
    }
}
