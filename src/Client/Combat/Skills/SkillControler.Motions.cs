// Animations of a character that uses a skill, and the movement that they cause.
public partial class SkillControler
{
    const float MotionFade = 0.05f, StandbyFade = 0.35f, StickThreshold = 0.5f;
    const double ClipPatience = 1;

    /// <summary>
    /// An animation that was not loaded in time. It starts as soon as it is loaded, at the point that it should have reached by then.
    /// </summary>
    (MotionElement Motion, float Speed, double Start)? late;

    MotionMoveElement[] motionMoveUsingElementS = [];
    int usedMotionMoveIndex;
    double motionMoveStartTime, lastMove;
    float baseMotionMoveAngleY, motionMoveSpeed = 1;
    bool isMotionMoving, isMotionMovedOnce, gravityDisable;
    Vector3 previousMasterPosition, previousAnimationMoveDirection;

    /// <summary>Whether an animation is currently moving the character.</summary>
    public bool isCarried => isMotionMoving && motionMoveUsingElementS.Length > 0;

    void PrepareMotion(SkillElement skill)
    {
        late = null;
        usedSkillMotion = playerController.isFixedAvatarMonster ? skill.skill_motion_by_weapon()[0] : GetSkillMotion(skill);
        if (usedSkillMotion is null)
            return;
        if (skillState == SkillState.AutoApproach && skill.adjustment_target != SkillElement.ADJUSTMENT_TARGET_EMPTY)
            ShowApproach(usedSkillMotion);
        PlayerController.AddAnimationClip(playerController, usedSkillMotion);
    }

    /// <summary>
    /// Duration of the phase in which a skill takes effect. If the table has no value, it is the length of the animation.
    /// </summary>
    double InvokeTime(SkillElement skill)
    {
        if (skill.invoke_time > 0 || usedSkillMotion?.invoke_motion is not { animName.Length: > 0 } motion)
            return skill.invoke_time;
        return playerController.charAnim?[motion.animName]?.Length ?? ClipPatience;
    }

    void PlayAnimation(MotionElement motion, float speed)
    {
        late = (motion, speed, Clock.Now);
        PlayWhatCame();
    }

    void PlayWhatCame()
    {
        if (late is not var (motion, speed, start) || playerController.charAnim is not { } animator || animator[motion.animName] is not { } state)
            return;
        late = null;
        animator.Stop(motion.animName);
        state.Speed = speed;
        animator.CrossFade(motion.animName, MotionFade);
        state.Time = (float)(Clock.Now - start) * speed;
    }

    void PlayDash()
    {
        if (playerController.charAnim is not { } animator)
            return;
        foreach (var name in GlobalResources.instance.constData.dashMotionNames)
        {
            if (animator[name] is not { } state)
                continue;
            state.Speed = 1;
            animator.CrossFade(name, MotionFade);
        }
    }

    void StartMotionMove(MotionElement motion, float speed)
    {
        // Monsters that are fixed to the ground are not moved by their animations.
        if (playerController is { IsMob: true, mobActionType: 1 or 3 })
        {
            isMotionMoving = false;
            playerController.FullStopGravity = false;
            return;
        }
        isMotionMoving = true;
        isMotionMovedOnce = false;
        motionMoveSpeed = speed;
        motionMoveUsingElementS = [.. motion.motionMoveElements];
        usedMotionMoveIndex = 0;
        motionMoveStartTime = Clock.Now;
        lastMove = Clock.Now;
        baseMotionMoveAngleY = transform.WorldAngles.Y;
        previousMasterPosition = Vector3.Zero;
        previousAnimationMoveDirection = Vector3.Zero;
        playerController.masterBone?.LocalPosition = Vector3.Zero;
        gravityDisable = motion.gravityDisable || playerController.FullStopGravity;
    }

    void UpdateMotionMove()
    {
        PlayWhatCame();
        if (!isMotionMoving)
            return;
        var own = gravityDisable ? Vector3.Zero : playerController.moveDirection - previousAnimationMoveDirection;
        if (usedMotionMoveIndex < motionMoveUsingElementS.Length)
        {
            var step = motionMoveUsingElementS[usedMotionMoveIndex];
            var time = motionMoveSpeed * (Clock.Now - motionMoveStartTime);
            if (isMotionMovedOnce && time >= step.move_start_time + step.move_move_time)
            {
                isMotionMovedOnce = false;
                motionMoveStartTime = Clock.Now;
                if (++usedMotionMoveIndex == motionMoveUsingElementS.Length)
                {
                    StopMotionMove();
                    return;
                }
            }
            else if (time >= step.move_start_time)
            {
                own = CommonUtilBase.EulerAnglesToDirection(new(step.move_vertical_angle, step.move_horizontal_angle + baseMotionMoveAngleY, 0)) * step.move_speed;
                isMotionMovedOnce = true;
            }
        }
        previousAnimationMoveDirection = RootMotion();
        playerController.moveDirection = own + previousAnimationMoveDirection;
    }

    /// <summary>Velocity of the character that results from the movement in the animation (root motion).</summary>
    Vector3 RootMotion()
    {
        var time = (float)(Clock.Now - lastMove);
        lastMove = Clock.Now;
        if (playerController.masterBone is not { } master || time <= 0)
            return Vector3.Zero;
        var way = master.LocalPosition - previousMasterPosition;
        previousMasterPosition = master.LocalPosition;
        return Vector3.Transform(way, transform.Rotation) / time;
    }

    void StopMotionMove()
    {
        if (!isMotionMoving)
            return;
        isMotionMoving = false;
        if (!playerController.isJumping)
            playerController.moveDirection = Vector3.Zero;
        // If the player keeps moving the stick, the character leaves the final pose of the skill at once.
        if (ownPlayer is not null && TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0).Length() > StickThreshold)
            playerController.AnimCrossFadeWrapper(playerController.GetSysMotion(FieldPlayerController.ActionAnimationType.Standby), StandbyFade);
        playerController.FullStopGravity = false;
    }
}
