// Jumps and dodges. A jump follows a curve that is the same on all clients, whatever their frame rates.
public partial class FieldPlayerController
{
    const float JumpLoopFade = 0.3f;
    const float landingWaitTime = 0.2f;
    const float jumpRevisionBorderTime = 0.1f, jumpRevisionValue = -5;
    const float StepInvincibleTime = 0.68f;

    /// <summary>Speeds of jumps and dodges in metres per second.</summary>
    public const float jumpSpeed = 9.5f, stepSpeed = 6.5f, stepJumpSpeed = 0.02f;

    // Duration of a dodge and the pause after it, in seconds.
    public const float stepTime = 0.58f, stepCoolTimeBase = 1;

    double jumpStartTime, landingStartTime, stepStartTime;
    float jumpStartHeight, jumpUpAnimTime;
    bool isJumpRise, onJumpRiseMaxFrame;

    Vector3 oldPosision;
    float jumpRevisionMatchTime;
    bool jumpRevisionFlag;

    public int jumpCount { get; set; }
    public bool isJumping => jumpCount > 0;
    public bool actionState => isJumping;
    public double getJumpStartTime => jumpStartTime;
    public float getJumpStartHeight => jumpStartHeight;

    public bool isStepping { get; private set; }
    public bool isLandingWaiting { get; private set; }

    /// <summary>Time at which the pause before the next dodge begins.</summary>
    public double stepCoolStartTime { get; private set; }

    /// <summary>Whether the character stands on the ground and is not about to leave it.</summary>
    public bool HasLanded => (isGroundedNear || IsCapsuleGrounded) && moveDirection.Y <= 0;

    /// <summary>Jumps in a direction. The length of the vector tells whether the character was walking or running.</summary>
    public virtual void StartJump(Vector3 direction)
    {
        var floorVelocity = frameTime > 0 ? moveFloor.moveDelta / frameTime : Vector3.Zero;
        Jump(direction * (direction.Length() > 0.5f ? runSpeed : walkSpeed) + floorVelocity);
    }

    /// <summary>Jumps with a velocity that includes the movement of the moving floor on which the character stands.</summary>
    protected void Jump(Vector3 velocity)
    {
        jumpCount = Math.Max(jumpCount, 0) + 1;
        moveDirection = velocity;
        isJumpRise = true;
        isLandingWaiting = false;
        InitWeaponTrans();
        AnimPlayWrapper(GetSysMotion(ActionAnimationType.JumpBegin));
        jumpStartHeight = Transform.Position.Y;
        jumpStartTime = Clock.Now - frameTime;
        waterSplashNeedShowOnFrame = GetWaterHeight(out waterSplashPrePos);
        jumpRevisionFlag = false;
    }

    /// <summary>Dodges in a direction; without one, in the direction that the character faces.</summary>
    public void StartRolling(Vector3 direction) => StartRolling(direction.Length() > 0.1f ? Angles.Look(direction) : Transform.Rotation);

    public virtual void StartRolling(Quaternion rotation)
    {
        Transform.Rotation = rotation;
        var forward = Transform.Forward;
        moveDirection = new(stepSpeed * forward.X, forward.Y + stepJumpSpeed, stepSpeed * forward.Z);
        isStepping = true;
        stepStartTime = Clock.Now;
        InitWeaponTrans();
        AnimPlayWrapper(GetSysMotion(ActionAnimationType.Step));
        InvincibleStart(StepInvincibleTime + finalStatus.rolling_invincibleTimeAdd, force: false);
    }

    /// <summary>Current height of the jump's curve.</summary>
    float GetJumpHeight()
    {
        var time = (float)(Clock.Now - jumpStartTime);
        var gravity = SceneManager.inst.gravity;
        if (time < jumpSpeed / gravity)
            return jumpStartHeight + jumpSpeed * time - gravity * time * time / 2;
        isJumpRise = false;
        onJumpRiseMaxFrame = true;
        return jumpStartHeight + jumpSpeed * jumpSpeed / (2 * gravity);
    }

    void UpdateStep()
    {
        if (Clock.Now > stepStartTime + stepTime)
            EndStep();
    }

    void EndStep()
    {
        isStepping = false;
        stepCoolStartTime = stepStartTime + stepTime;
    }

    void UpdateJump()
    {
        if (isLandingWaiting)
            isLandingWaiting = Clock.Now < landingStartTime + landingWaitTime;
        else if (isJumping)
        {
            if (HasLanded && !isJumpRise)
                Land();
            else
                Fly();
        }
    }

    void Land()
    {
        jumpCount = 0;
        AnimPlayWrapper(GetSysMotion(ActionAnimationType.JumpEnd));
        if (IsOwnPC)
            SceneManager.effectManager.MakeEffect("LAND", null, Transform.Position, Transform.Rotation, dustTime, 0, 1);
        isLandingWaiting = true;
        landingStartTime = Clock.Now;
        moveDirection = Vector3.Zero;
        jumpRevisionFlag = false;
    }

    void Fly()
    {
        if (Clock.Now > jumpStartTime + jumpUpAnimTime)
            AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Jumping), JumpLoopFade);
        if (isJumpRise)
            return;
        // A character that is falling but does not move is stuck on something, so it is lifted until it is free.
        jumpRevisionFlag = Transform.Position == oldPosision && (jumpRevisionFlag || jumpRevisionMatchTime >= jumpRevisionBorderTime);
        if (jumpRevisionFlag)
            Transform.Position += new Vector3(0, jumpRevisionValue * frameTime, 0);
    }

    void CheckStuck()
    {
        if (Vector3.DistanceSquared(Transform.Position, oldPosision) < 1e-10f)
            jumpRevisionMatchTime += frameTime;
        else
        {
            oldPosision = Transform.Position;
            jumpRevisionMatchTime = 0;
        }
    }
}
