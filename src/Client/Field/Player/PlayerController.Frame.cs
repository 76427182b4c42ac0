// One frame of the own player: what it is told, what it does, where that leaves it.
public partial class PlayerController
{
    const float FadedDistance = 0.6f, SolidDistance = 1.6f;

    bool walkThisFrame, walkLastFrame;

    /// <summary>Something that the player steers in its own place, such as a flying camera.</summary>
    public interface IRadiconController
    {
        /// <summary>Runs once a frame; false when it is over.</summary>
        bool Update();
        void End();
    }

    public IRadiconController? radicon { get; set; }
    public bool isRadiconMode => radicon is not null;

    protected override void OnUpdate()
    {
        // Between the fields there is nothing to walk on and nothing to see it with.
        if (!Camera.Main.Exists() || SceneManager.inst is not { currentField: not null })
            return;
        TouchButtonManager.ButtonRefresh();
        moveFloor.Update();
        skillBoostInfo.update();
        frameTime = (float)Clock.Delta;
        _placeBefore = Transform.Position;
        CheckGroundedNear();
        ReleasePortal();
        if (!isDead)
            Act(ReadInput());
        ResendEmotion();
        UpdateCommonTask();
        EndDeadWait();
        ShowShelter();
        moveFloor.LateUpdate();
        UpdateSetAvatarTask();
        UpdateAnimationEnable();
        UpdateSysmotionSound();
        UpdateSteps();
        FollowWithModel();
        ReportWalking();
        walkLastFrame = walkThisFrame;
        walkThisFrame = false;
        WalkMap.Now.Explore(Transform.Position);
    }

    /// <summary>Fades when the camera comes so near that the back of the head would fill the picture.</summary>
    public void SeenFrom(float distance) => LateUpdateAlpha(m_alpha * Math.Clamp((distance - FadedDistance) / (SolidDistance - FadedDistance), 0, 1));

    // Its camera says how solid it is.
    protected override void OnLateUpdate() => UpdateBuildEffectTask();
}
