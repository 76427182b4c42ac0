// Updates of a character in each frame.
public partial class FieldPlayerController
{
    const float LowestHeight = -1000;

    // Updates of other players and monsters may take half of a frame's time. If that time is used up, the remaining characters are updated
    // in a later frame, but at least once a second.
    static long lastFrameCount = -1;
    static double startFrameTime;

    int updateSkipCount;

    /// <summary>
    /// Seconds since this character's last update. This is more than the frame's own time if the character was skipped in some frames.
    /// </summary>
    protected float frameTime { get; set; }

    protected override void OnStart()
    {
        if (IsOPC)
            return;
        Init();
        ShareGroundWork();
        HideFromTheOutset();
    }

    protected override void OnUpdate()
    {
        moveFloor.Update();
        if (IsMob && monster is null)
            return;
        frameTime += (float)Clock.Delta;
        if (IsLeftOut())
            return;
        CheckGroundedNear();
        if (!isDead)
            TakeInput();
        UpdateCommonTask();
        if (skillContoroler.isAttacking())
            moveToPos = Transform.Position;
        if (isDead && Clock.Now > remTime - fadeOutTime)
            m_alpha = Math.Max(0, (float)(remTime - Clock.Now) / fadeOutTime);
        if (Transform.Position.Y < LowestHeight)
            remTime = 0;
        if (IsOPC)
            UpdatePartyMember();
        UpdateSetAvatarTask();
        moveFloor.LateUpdate();
        UpdateAnimationEnable();
        UpdateSysmotionSound();
        UpdateSteps();
        FollowWithModel();
        frameTime = 0;
    }

    protected override void OnLateUpdate() => FadeNearCamera();

    protected override void OnDestroy()
    {
        if (PetCtrl.Exists())
            PetCtrl.Object.Destroy();
        PetCtrl = null;
        skillContoroler?.DestroyEffect();
        attackCollisionManager?.Dispose();
        if (avatarObject.Exists())
            AvatarUtil.UnloadAvatar(avatarObject);
        if (waterSplashObj.Exists())
            waterSplashObj.Destroy();
        moveFloor.OnDestroy();
    }

    /// <summary>Updates that every character needs in each frame, whether a player or the server controls it.</summary>
    protected void UpdateCommonTask()
    {
        if (!isDead)
        {
            skillContoroler.Update();
            if (!skillContoroler.isAttacking())
                UpdateAction();
            UpdateSheatheCount();
        }
        // Shows a hidden character when it dies, so that everybody sees its body.
        if (isHiding || isChangedModelDisplayForHide)
            HideExec();
        if (SceneManager.inst.currentField is not null && !isHitStoping)
        {
            UpdateMovement();
            UpdateBlowed();
        }
        UpdateMountEffect();
        attackCollisionManager.Update();
        UpdateHitStop();
        InvincibleUpdate();
        m_condition_manager.UpdateCondition(frameTime);
        UpdateStatus(frameTime);
        CheckStuck();
    }

    public virtual void UpdateAnimationEnable()
    {
        if (charAnim.Exists())
            charAnim.Enabled = m_condition_manager.IsAnimationEnable();
    }

    void UpdateAction()
    {
        if (isStepping)
            UpdateStep();
        else if (isEmotioning)
            UpdateEmotion();
        else if (!UpdateSheathing())
            UpdateJump();
    }

    bool IsLeftOut()
    {
        if (lastFrameCount != Clock.Frame)
        {
            lastFrameCount = Clock.Frame;
            startFrameTime = Clock.Real;
        }
        if (updateSkipCount > 0 && Clock.Real - startFrameTime >= 0.5 / Clock.FrameRate)
        {
            updateSkipCount--;
            return true;
        }
        updateSkipCount = Clock.FrameRate;
        return false;
    }

    void UpdatePartyMember()
    {
        var wasPartyMember = isPartyMember;
        isPartyMember = PartyManager.inst is { } party && party.IsPartyMember(playerNo);
        if (isPartyMember != wasPartyMember)
            UpdateGraphicsQualityByOptionSetting();
    }
}
