using static SkillControler.SkillState;

public partial class SkillControler
{
    const float CastReach = 3, InvokeReach = 1, ArrivalDistance = 1;

    /// <summary>
    /// Runs the current phase of the skill; called once per frame. If a phase ends, the next one starts in the same frame.
    /// </summary>
    public void Update()
    {
        while (Step())
        {
        }
    }

    bool Step()
    {
        if (limitSkillState is not null && skillState != limitSkillState)
            StopSkill(true);
        if (UsingSkillElement is not { } skill)
            return false;
        if (skill.skill_type != SkillElement.SKILL_TYPE_AIR_TO_GROUND && playerController is { isJumping: true, HasLanded: true })
        {
            playerController.moveDirection = Vector3.Zero;
            RestAfterLanding(skill);
            StopSkill(true);
            return false;
        }
        var isFirst = initializedState != skillState;
        initializedState = skillState;
        switch (skillState)
        {
            case AutoApproach:
                return Approach(skill, isFirst);
            case Casting:
                if (isFirst)
                    BeginCast(skill);
                return Cast(skill);
            case Appears:
                if (isFirst)
                    BeginInvocation(skill);
                return Invoke(skill);
            case DelayAfterCast:
                Recover(skill, isFirst);
                return false;
            default:
                skillState = SkillForbid;
                return false;
        }
    }

    // Landing ends the animation of an attack early, but on the server the attack continues. Another attack at once would do no damage, so
    // the cooldown covers the remaining time.
    void RestAfterLanding(SkillElement skill)
    {
        if (skillState == Appears)
            ownPlayer?.DefaultAttackSkill?.StartCoolTimeCount((float)(invokeStartTime - Clock.Now + (InvokeTime(skill) + skill.stiffen_time) / currentSpeed));
    }

    bool Approach(SkillElement skill, bool isFirst)
    {
        if (isFirst)
        {
            if (ownPlayer is { useAutoAdjust: true })
                ChooseTarget(skill);
            if (validPosTarget)
                BeginApproach(skill);
        }
        if (!validPosTarget)
        {
            skillState = Casting;
            return true;
        }
        var isThere = GoToTarget(skill, isFirst);
        if (!isThere && Clock.Now - autoApprochStartTime <= FieldPlayerController.TIME_TIMEOUT_AUTOAPPROCH)
            return false;
        skillState = Casting;
        if (!playerController.isJumping)
            playerController.moveDirection = Vector3.Zero;
        return isThere;
    }

    void BeginApproach(SkillElement skill)
    {
        autoApprochStartTime = Clock.Now;
        ownPlayer?.playerCamera.setSkillMode(posTarget, transform.Position);
        if (usedSkillMotion is { adjustment_motion: { } motion })
            PlayAnimation(motion, 1);
        else if (usedSkillMotion is not null)
            PlayDash();
        if (ownPlayer is not null)
            NetManager.inst.SendAdjustMove(skill.skill_no, posTarget, transform.Position, tgtPosSelected);
    }

    /// <summary>Turns the character to the target and runs there; returns true when it has arrived.</summary>
    bool GoToTarget(SkillElement skill, bool isFirst)
    {
        if (skill.adjustment_type is not (SkillElement.ADJUSTMENT_TYPE_MELEE or SkillElement.ADJUSTMENT_TYPE_RANGED))
            return true;
        var way = (posTarget - transform.Position) with { Y = 0 };
        // In a long frame, the character may run past the target. Stop then, because it would turn round and attack backwards.
        var isPast = !isFirst && Vector3.Dot(way, transform.Forward) <= 0;
        if (way != Vector3.Zero && !isPast)
            transform.LookAt(posTarget with { Y = transform.Position.Y });
        if (skill.adjustment_type == SkillElement.ADJUSTMENT_TYPE_RANGED)
            return true;
        var isThere = isPast || playerController.moveCancelTime > 0
            || CommonUtilBase.IsDistanceInRangeXZ(transform.Position, posTarget, posTargetRange + ArrivalDistance);
        var speed = Math.Min(FieldPlayerController.autoApproachSpeed, way.Length() / Math.Max((float)Clock.Delta, 0.001f));
        playerController.moveDirection = isThere ? Vector3.Zero : transform.Forward * speed;
        return isThere;
    }

    void BeginCast(SkillElement skill)
    {
        castStartTime = Clock.Now;
        if (skill.spellcasting_time > 0 && usedSkillMotion is { spellcasting_motion: { } motion })
        {
            PlayAnimation(motion, castSpeed);
            StartMotionMove(motion, castSpeed);
            ownPlayer?.playerCamera.SetCameraEffectPlaybackRate(castSpeed);
            Speak(motion);
            playerController.CryOut("voice");
            ShowCast(usedSkillMotion);
        }
        if (usedSkillMotion is { spellcasting_sound_id.Length: > 0 } sound)
            SceneManager.soundManager.AddSound(sound.spellcasting_sound_id, transform.Position, sound.spellcasting_sound_start_time);
        if (ownPlayer is not null)
            NetManager.inst.SendCastSpell(skill.skill_no, transform.Position + transform.Forward * CastReach, transform.Position, tgtPosSelected);
    }

    bool Cast(SkillElement skill)
    {
        UpdateMotionMove();
        if (castSpeed * (Clock.Now - castStartTime) < skill.spellcasting_time)
            return false;
        if (playerController.ConsumeSkillCost(skill))
            GoOn(Appears);
        else
            StopSkill(true);
        return true;
    }

    void BeginInvocation(SkillElement skill)
    {
        invokeStartTime = Clock.Now;
        if (!tgtPosSelected && targetPlayer.Exists())
        {
            tgtPosSelected = true;
            selectedPosition = targetPlayer.Transform.Position;
        }
        CreateCollisions(skill);
        if (usedSkillMotion is { } motions)
        {
            if (motions.invoke_motion is { } motion)
            {
                PlayAnimation(motion, currentSpeed);
                playerController.FullStopGravity = motion.fullStopGravity;
                StartMotionMove(motion, currentSpeed);
                ownPlayer?.playerCamera.SetCameraEffectPlaybackRate(currentSpeed);
                Speak(motion);
            }
            ShowInvocation(motions);
            if (motions.invoke_sound_id.Length > 0)
                SceneManager.soundManager.AddSound(motions.invoke_sound_id, transform.Position, motions.invoke_sound_start_time);
        }
        if (ownPlayer is not null)
            NetManager.inst.SendInvokeSkill(skill.skill_no, tgtPosSelected ? selectedPosition : transform.Position + transform.Forward * InvokeReach,
                transform.Position, tgtPosSelected);
    }

    bool Invoke(SkillElement skill)
    {
        if (skill.skill_type == SkillElement.SKILL_TYPE_AIR_TO_GROUND && playerController.HasLanded)
        {
            playerController.jumpCount = 0;
            skillState = DelayAfterCast;
            return true;
        }
        UpdateMotionMove();
        if (currentSpeed * (Clock.Now - invokeStartTime) <= InvokeTime(skill))
            return false;
        GoOn(DelayAfterCast);
        return true;
    }

    // If another skill can follow this one, the phase lasts at least one frame, so that the next skill can start.
    void Recover(SkillElement skill, bool isFirst)
    {
        if (isFirst)
        {
            stiffenStartTime = Clock.Now;
            if (skill.derivation_type is SkillElement.DERIVATION_TYPE_CONTINUOUS or SkillElement.DERIVATION_TYPE_COMBINATION)
                return;
        }
        if (currentSpeed * (Clock.Now - stiffenStartTime) >= skill.stiffen_time)
            StopSkill(true);
    }

    void GoOn(SkillState next)
    {
        skillState = next;
        StopMotionMove();
    }

    // Skills of characters that are far away get no hitboxes, because they cannot hit anybody near the player's own character.
    void CreateCollisions(SkillElement skill)
    {
        var reach = GlobalResources.instance.constData.skillEffectiveMaxRange;
        if (ownPlayer is null && !playerController.IsSkillPrview && reach > 0 && PlayerController.inst.Exists()
            && Vector3.DistanceSquared(transform.Position, PlayerController.inst.Transform.Position) > reach * reach)
            return;
        CommonApi.GenerateSkillAttackCollisions(playerController, skill, invokeStartTime, targetPlayer, tgtPosSelected, selectedPosition, currentSpeed, skillDirection);
    }
}
