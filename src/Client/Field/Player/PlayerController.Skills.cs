using Condition;
using static BuffExElement;

// Skills of the player's own character: starting them, queueing them behind the current skill, and their costs.
public partial class PlayerController
{
    const byte PhysicalHit = 1, MagicalHit = 2;

    /// <summary>
    /// Skills that were started since the player was last idle. None of them can be started again until the player is idle.
    /// </summary>
    readonly List<SkillInstance> skillChainLog = [];

    bool reservedContinuous, reservedCounterSkill;
    (SkillInstance Skill, int ChargeLv)? reservedChain;
    SkillElement? _interruptSkill;

    public SkillInstance? DefaultAttackSkill { get; private set; }
    public SkillInstance? LastSkillInstance => skillChainLog.FirstOrDefault();

    public TargetCameraWork TargetCameraWork => playerCamera.TargetCameraWork;

    /// <summary>Whether skills aim at a target automatically.</summary>
    public bool useAutoAdjust => TargetCameraWork.isEnabled && useInputDirectionAdjust;
    public bool useInputDirectionAdjust => !IsRestrictActionCondition(ConditionRestrictType.Move);

    /// <summary>Loads the animations of a skill before they are needed.</summary>
    public static void AddAnimationClip(FieldPlayerController owner, SkillMotionElement skillMotion)
    {
        foreach (var motion in (ReadOnlySpan<MotionElement?>)[skillMotion.adjustment_motion, skillMotion.spellcasting_motion, skillMotion.invoke_motion])
        {
            if (motion is null || !owner.charAnim.Exists() || owner.charAnim.Has(motion.animName))
                continue;
            var animator = owner.charAnim;
            MotionManager.instance.GetAnimationClip(clip =>
            {
                if (clip is not null && animator.Exists())
                    animator.Add(clip, motion.animName);
            }, motion, owner.IsOwnPC ? AssetBundleManager.LoadPriority.Interrupt : AssetBundleManager.LoadPriority.Normal);
        }
    }

    /// <summary>Sets the normal attack for the equipped weapon.</summary>
    public void SetDefaultSkill(byte weaponCategoryNo, byte dualType, byte leftWeaponType)
    {
        if (GlobalResources.instance.weaponCategoryData.Find(weaponCategoryNo, dualType) is { defaultSkillItemNo: > 0 and var number }
            && GlobalResources.instance.skillItemData.Find(number) is { } attack)
            DefaultAttackSkill = new(attack, weaponCategoryNo, leftWeaponType);
        SceneManager.effectManager.LoadEffectsByWepCateDefSkill(weaponCategoryNo, dualType, leftWeaponType);
    }

    /// <summary>
    /// Uses a skill on the server's order, as soon as the player is free. While one such skill waits, further orders are ignored.
    /// </summary>
    public void addInteruptSkill(int skillID) => _interruptSkill ??= GlobalResources.instance.skillData.Find(skillID);

    /// <summary>Queues a counter-attack if the current skill counters this type of hit. Returns whether it does.</summary>
    public bool CheckAndReserveCounterSkill(byte hitAttributeType)
    {
        var isCountered = IsAppersSkill() && UsingSkillElement() is { derivation_skill_id.Length: > 0 } skill && hitAttributeType == skill.derivation_type switch
        {
            SkillElement.DERIVATION_TYPE_COUNTER_PHYSICAL => PhysicalHit,
            SkillElement.DERIVATION_TYPE_COUNTER_MAGIC => MagicalHit,
            _ => 0,
        };
        reservedCounterSkill |= isCountered;
        return isCountered;
    }

    /// <summary>Starts a skill, or the follow-up of the current one.</summary>
    public bool StartSkill(SkillInstance inputSkill, int chargeLv, string? reservedSkillId = null)
    {
        var skill = reservedSkillId is null
            ? inputSkill.GetSkill(chargeLv, isJumping ? SkillInstance.ActionState.JUMPING : SkillInstance.ActionState.NORMAL)
            : GlobalResources.instance.skillData.Find(reservedSkillId, rightEquipWeaponType, leftEquipWeaponType);
        var isAgain = reservedSkillId is null && !isStepping && !isLandingWaiting && skillChainLog.Contains(inputSkill);
        if (skill is null || isAgain || !HasSkillCost(skill))
            return false;
        if (_early?.Skill == inputSkill)
            _early = null;
        var chain = reservedSkillId is not null ? SkillControler.ChainType.ComboOrContinuous
            : skillChainLog.Count > 0 ? SkillControler.ChainType.Chain : SkillControler.ChainType.None;
        skillContoroler.SetUsingSkillItemNo(inputSkill.skillItemNo);
        LookWhereItGoes(skill);
        ShowOnCamera(skill);
        skillContoroler.StartSkill(skill, chain, Vector3.Zero);
        SendPosToNetwork(Transform.Position);
        skillChainLog.Add(inputSkill);
        var rest = CalcSkillCoolTime(skill, coolTimeRate, inputSkill.skillItemNo);
        // A follow-up must not shorten the cooldown of the skill before it.
        if (reservedSkillId is null || rest > inputSkill.RemainCoolTime)
            inputSkill.StartCoolTimeCount(rest);
        StartChangeEquipSet(inputSkill);
        return true;
    }

    /// <summary>Cooldown of a skill in seconds, after all reductions. Some skills are excluded from reductions.</summary>
    public float CalcSkillCoolTime(SkillElement skill, float rate, int skillItemNo)
    {
        var cut = 0;
        CheckSkillBoostBuff((BuffExElement? buff) => cut = buff?.effect_value ?? 0, skillItemNo, BuffExEffectType.Skill_CooltimeCutDown);
        if (GlobalResources.instance.skillCoolTimeReduceExcludeData.IsExcludeSkill(skillItemNo))
        {
            cut = 0;
            rate = 1;
        }
        return Math.Max((skill.cool_time - cut) * rate, 0);
    }

    public override bool HasSkillCost(SkillElement skill) =>
        playerStatus.sp >= CalcSkillCost(skill.consume_skill_point) && playerStatus.jobExperience >= skill.consume_jobexp;

    /// <summary>
    /// Whether the player has learned a skill, can pay its cost (mostly skill points, the game's mana), and holds a suitable weapon. Skills
    /// cannot be used while riding.
    /// </summary>
    public bool CanUse(SkillInstance skill) => !isMounted && skill is { isLearned: true, normalSkill: { } row, skillitem: not null } && HasSkillCost(row)
        && HoldsWeaponFor(skill);

    bool HoldsWeaponFor(SkillInstance skill) =>
        skill.isIgnoreWeaponCheck || skill.skillitem!.IsUsedSkill(rightEquipWeaponType, dualEquipWeaponType, leftEquipWeaponType);

    public override bool ConsumeSkillCost(SkillElement skill)
    {
        if (!HasSkillCost(skill))
            return false;
        playerStatus.sp -= CalcSkillCost(skill.consume_skill_point);
        return true;
    }

    void LookWhereItGoes(SkillElement skill)
    {
        var isAimed = skill.adjustment_target == SkillElement.ADJUSTMENT_TARGET_INPUT_DIRECTION && useInputDirectionAdjust;
        if (isAutoPlayActing || !isAimed && !(useAutoAdjust && !skillContoroler.isAttacking()))
            return;
        var direction = GetInputDirection();
        // If the player has walked up to a target, the skill aims at it even if the player now walks towards the camera.
        if (direction == Vector3.Zero && skillContoroler.HasTarget(skill))
            return;
        Face(direction == Vector3.Zero ? Camera.Main!.Transform.Forward : direction);
    }

    void ShowOnCamera(SkillElement skill)
    {
        if (skill.black_out_time > 0)
            playerCamera.CallFade(skill.black_out_time, true);
        if (skill.camera_zoom_id != 0)
            playerCamera.CallZoom(GlobalResources.instance.cameraZoomData.Find(skill.camera_zoom_id), true);
        if (skill.camera_shake_id != 0)
            playerCamera.CallShake(GlobalResources.instance.cameraShakeData.Find(skill.camera_shake_id), false, true);
    }
}
