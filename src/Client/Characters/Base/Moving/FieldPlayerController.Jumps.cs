// Jumps and steps aside. A jump rises on a curve that all clients share, whatever their frame rates.
public partial class FieldPlayerController
{
    const float JumpLoopFade = 0.3f;
    const float landingWaitTime = 0.2f;
    const float jumpRevisionBorderTime = 0.1f, jumpRevisionValue = -5;
    const float StepInvincibleTime = 0.68f;

    /// <summary>In metres a second.</summary>
    public const float jumpSpeed = 9.5f, stepSpeed = 6.5f, stepJumpSpeed = 0.02f;

    // In seconds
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

    /// <summary>From when on the time until the next step counts.</summary>
    public double stepCoolStartTime { get; private set; }

    /// <summary>Whether it stands on something, and does not just leave it.</summary>
    public bool HasLanded => (isGroundedNear || IsCapsuleGrounded) && moveDirection.Y <= 0;

    /// <summary>Jumps towards a direction; its length tells walking from running.</summary>
    public virtual void StartJump(Vector3 direction)
    {
        var floorVelocity = frameTime > 0 ? moveFloor.moveDelta / frameTime : Vector3.Zero;
        Jump(direction * (direction.Length() > 0.5f ? runSpeed : walkSpeed) + floorVelocity);
    }

    /// <summary>Jumps with a velocity, in which that of the floor is contained.</summary>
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

    /// <summary>Steps aside, the way it looks unless told otherwise.</summary>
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

    /// <summary>The height of the curve at this moment.</summary>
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
        // Something holds it in the air.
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
