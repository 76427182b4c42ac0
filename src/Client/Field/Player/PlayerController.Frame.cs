// Processes one frame of the player's own character: input, actions and the resulting position.
public partial class PlayerController
{
    const float FadedDistance = 0.6f, SolidDistance = 1.6f;

    /// <summary>Maximum seconds for which the character walks and the camera turns in one frame.</summary>
    public const float LongestStep = 0.2f;

    bool walkThisFrame, walkLastFrame;

    /// <summary>An object that the player controls instead of the character, such as a free camera.</summary>
    public interface IRadiconController
    {
        /// <summary>Runs once a frame. Returns false when the player no longer controls the object.</summary>
        bool Update();
        void End();
    }

    public IRadiconController? radicon { get; set; }
    public bool isRadiconMode => radicon is not null;

    protected override void OnUpdate()
    {
        // Does nothing while the map changes, because there is neither ground nor a camera.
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
        // Checked after the step, because at a low frame rate, a single one may end in the middle of a portal.
        if (walkThisFrame && !SceneManager.invalidGamePlay)
            CheckPortal();
        walkLastFrame = walkThisFrame;
        walkThisFrame = false;
        WalkMap.Now.Explore(Transform.Position);
    }

    /// <summary>Fades the character when the camera is so near that the back of its head would fill the screen.</summary>
    public void SeenFrom(float distance) => LateUpdateAlpha(m_alpha * Math.Clamp((distance - FadedDistance) / (SolidDistance - FadedDistance), 0, 1));

    // The camera sets the character's transparency, so the base class's update is not called.
    protected override void OnLateUpdate() => UpdateBuildEffectTask();
}
