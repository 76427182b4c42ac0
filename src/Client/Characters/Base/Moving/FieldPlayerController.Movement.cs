// The server says where a character is, and it walks there.
public partial class FieldPlayerController
{
    const float arrivalDistance = 0.25f, warpDistance = 8;
    /// <summary>Other players slow down when they are nearly there: so the next report finds them walking, and they need not start again.</summary>
    const float easeDistance = 2, slowestPace = 0.2f, fastestPace = 1.2f;
    const float motionFade = 0.2f;

    /// <summary>Reports come twice a second: the legs go on while the next one is on its way.</summary>
    const double strideTime = 0.15;

    bool isInitializedPos;
    bool moveToPosFinished = true;
    Vector3 moveToPos, moveEndRot;
    double _lastStride = double.NegativeInfinity;

    // In metres a second
    public float walkSpeed { get; protected set; } = GameConstants.playerWalkSpeedBase;
    public float runSpeed { get; protected set; } = GameConstants.playerRunSpeedBase;

    /// <summary>The own velocity; upward it carries gravity and jumps.</summary>
    public Vector3 moveDirection { get; set; }

    /// <summary>Lets the character walk to where the server says it is. The first time it is placed there.</summary>
    public void SetMoveTo(Vector3 position, Vector3 rotation)
    {
        if (isInitializedPos)
        {
            Expect(position);
            moveToPos = position;
            moveEndRot = rotation;
            moveToPosFinished = false;
        }
        else
            SetMoveImmediate(position, rotation);
    }

    public void SetMoveImmediate(Vector3 position, Vector3 rotation)
    {
        CommonUtilBase.AdjustHeight(ref position, GameConstants.GROUND_ADJUST_Y);
        Transform.Position = position;
        Transform.Rotation = Angles.ToRotation(rotation);
        // A character that is thrown from there returns there.
        moveToPos = position;
        moveToPosFinished = true;
        isInitializedPos = true;
    }

    public virtual void SetPositionImmediate(Vector3 position, Vector3 rotation)
    {
        SetMoveImmediate(position, rotation);
        moveEndRot = rotation;
    }

    /// <summary>Places it at once where it should be if it is far behind.</summary>
    public void TransformWarp(Vector3 position)
    {
        if (Vector3.DistanceSquared(Transform.Position, position) > warpDistance * warpDistance)
            Transform.Position = position;
    }

    public virtual void DoIdling()
    {
        moveDirection = Vector3.Zero;
        if (isFlinching)
            return;
        InitWeaponTrans();
        if (blowedEnable)
            AnimPlayWrapper(GetSysMotion(ActionAnimationType.Blowed));
        else
            AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Standby), motionFade);
    }

    public virtual void DoMobIdling()
    {
        if (!blowedEnable)
            Transform.Rotation = Angles.ToRotation(moveEndRot);
        if (Clock.Now - _lastStride > strideTime)
            DoIdling();
        else
            moveDirection = Vector3.Zero;
    }

    public virtual void DoWalking(Vector3 direction)
    {
        InitWeaponTrans();
        AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Run), motionFade);
        moveDirection = direction * runSpeed;
        Face(moveDirection);
    }

    public virtual void DoMobWalking()
    {
        var way = moveToPos + Lead - Transform.Position;
        var left = new Vector2(way.X, way.Z).Length();
        var pace = IsOPC ? Math.Clamp(MathF.Sqrt(left / easeDistance), slowestPace, fastestPace) : 1;
        var reach = Clock.Now - _lastStride > strideTime ? arrivalDistance : arrivalDistance * pace;
        _lastStride = Clock.Now;
        // Players are expected a little ahead of where they stop. That is put right softly, without turning back.
        var isPast = IsOPC && left < longestLag && Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(moveEndRot))) < 0;
        if (!isPast && left >= Math.Max(reach, runSpeed * pace * frameTime))
        {
            DoWalking(way.Normalised());
            moveDirection *= pace;
            if (IsOPC)
                TransformWarp(moveToPos);
            return;
        }
        moveToPosFinished = !_isGoingOn;
        moveDirection = Vector3.Zero;
        if (moveFloor.onMoveFloor)
            moveToPos = Transform.Position;
        else
            MoveBody(way);
    }

    void WalkOrStand()
    {
        var isGrounded = jumpCount < 1 && (isGroundedNear || IsCapsuleGrounded);
        var isOnItsWay = !moveToPosFinished && !blowedEnable && !isFlinching;
        if (!isAnyAction && isGrounded && isOnItsWay)
        {
            DoMobWalking();
            if (Transform.Position != moveToPos)
                SheatheCountCancel();
        }
        else if (isEmotioning && isOnItsWay)
            SetMoveImmediate(moveToPos, moveEndRot);
        else if (!isAnyAction && isGrounded && !isSheathMotion)
        {
            DoMobIdling();
            StartSheatheCount();
        }
    }
}
