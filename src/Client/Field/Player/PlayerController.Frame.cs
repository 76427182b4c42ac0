// One frame of the player's own character: input, actions and the resulting position.
public partial class PlayerController
{
    const float FadedDistance = 0.6f, SolidDistance = 1.6f;

    bool walkThisFrame, walkLastFrame;

    /// <summary>An object that the player steers instead of the character, such as a flying camera.</summary>
    public interface IRadiconController
    {
        /// <summary>Runs once a frame. Returns false when the steering is over.</summary>
        bool Update();
        void End();
    }

    public IRadiconController? radicon { get; set; }
    public bool isRadiconMode => radicon is not null;

    protected override void OnUpdate()
    {
        // Between fields there is neither ground nor a camera.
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

    /// <summary>Fades the character when the camera comes so near that the back of the head would fill the picture.</summary>
    public void SeenFrom(float distance) => LateUpdateAlpha(m_alpha * Math.Clamp((distance - FadedDistance) / (SolidDistance - FadedDistance), 0, 1));

    // The camera sets the character's transparency, so the base class's update is left out.
    protected override void OnLateUpdate() => UpdateBuildEffectTask();
}
