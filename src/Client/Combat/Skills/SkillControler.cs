/// <summary>
/// Runs the skill that a character uses through its phases: approach, cast, effect and recovery. For the player's own character, each phase
/// is reported to the server. For other characters, the server sends each phase, which is then played separately.
/// </summary>
public sealed partial class SkillControler(FieldPlayerController owner)
{
    /// <summary>Lowest speed at which a skill runs, because at speed 0 it would never end.</summary>
    const float LeastSpeed = 0.1f;

    readonly FieldPlayerController playerController = owner;
    readonly PlayerController? ownPlayer = owner as PlayerController;

    SkillState? initializedState, limitSkillState;
    SkillMotionElement? usedSkillMotion;
    double autoApprochStartTime, castStartTime, invokeStartTime, stiffenStartTime;
    float currentSpeed = 1, castSpeed = 1;
    Vector3 skillDirection;

    public enum SkillState { SkillForbid, SkillReady, Targetting, AutoApproach, Casting, Appears, DelayAfterCast }

    /// <summary>Whether a skill was started separately, continues a chain, or follows automatically from the previous skill.</summary>
    public enum ChainType { None, Chain, ComboOrContinuous }

    public SkillState skillState { get; private set; } = SkillState.SkillReady;

    /// <summary>The skill that the character is using; null if there is none.</summary>
    public SkillElement? UsingSkillElement { get; private set; }

    /// <summary>ID of the learned skill (`SkillItemElement`) that started the running skill.</summary>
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

    /// <summary>Animations of a skill for the character's current weapons.</summary>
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
            // Choose a new target, because the previous skill's target may be out of reach.
            tgtPosSelected = false;
            validPosTarget = false;
            selectedPosition = transform.Position;
            // Keep the target that auto-play has already chosen. Without it, a skill that strikes at its target's position would strike at
            // the character's own position.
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

    /// <summary>Runs a single phase that the server has sent, without continuing to the next phase.</summary>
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
