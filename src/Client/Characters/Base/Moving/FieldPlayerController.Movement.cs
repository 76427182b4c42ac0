// Characters walk to the positions that the server reports.
public partial class FieldPlayerController
{
    const float ArrivalDistance = 0.25f, WarpDistance = 8;
    /// <summary>
    /// Other players slow down near their destination, so that they are still walking when the next report arrives. Distance in metres at
    /// which this begins; minimum and maximum speed factor.
    /// </summary>
    const float EaseDistance = 2, SlowestPace = 0.2f, FastestPace = 1.2f;
    const float MotionFade = 0.2f;

    /// <summary>Seconds for which the walking animation continues after arrival, because the next report may arrive soon.</summary>
    const double StrideTime = 0.15;

    bool isInitializedPos;
    bool moveToPosFinished = true;
    Vector3 moveToPos, moveEndRot;
    double _lastStride = double.NegativeInfinity;

    // Walking and running speed in metres per second.
    public float walkSpeed { get; protected set; } = GameConstants.playerWalkSpeedBase;
    public float runSpeed { get; protected set; } = GameConstants.playerRunSpeedBase;

    /// <summary>Velocity of the character's own movement. The vertical part contains gravity and jumps.</summary>
    public Vector3 moveDirection { get; set; }

    /// <summary>Makes the character walk to the position that the server reports. The first report places it there immediately.</summary>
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
        // Tells the moving floor about the new position, because the floor would otherwise carry the character back.
        moveFloor.ResetPosition();
        // Changes the destination as well, because a character that a hit throws back returns to it.
        moveToPos = position;
        moveToPosFinished = true;
        isInitializedPos = true;
    }

    public virtual void SetPositionImmediate(Vector3 position, Vector3 rotation)
    {
        SetMoveImmediate(position, rotation);
        moveEndRot = rotation;
    }

    /// <summary>Moves the character to its reported position immediately if it is far away from it.</summary>
    public void TransformWarp(Vector3 position)
    {
        if (Vector3.DistanceSquared(Transform.Position, position) > WarpDistance * WarpDistance)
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
            AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Standby), MotionFade);
    }

    public virtual void DoMobIdling()
    {
        if (!blowedEnable)
            Transform.Rotation = Angles.ToRotation(moveEndRot);
        if (Clock.Now - _lastStride > StrideTime)
            DoIdling();
        else
            moveDirection = Vector3.Zero;
    }

    public virtual void DoWalking(Vector3 direction)
    {
        InitWeaponTrans();
        AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Run), MotionFade);
        moveDirection = direction * runSpeed;
        Face(moveDirection);
    }

    public virtual void DoMobWalking()
    {
        var way = moveToPos + Lead - Transform.Position;
        var left = new Vector2(way.X, way.Z).Length();
        var pace = IsOPC ? Math.Clamp(MathF.Sqrt(left / EaseDistance), SlowestPace, FastestPace) : 1;
        var reach = Clock.Now - _lastStride > StrideTime ? ArrivalDistance : ArrivalDistance * pace;
        _lastStride = Clock.Now;
        // Players may be shown slightly beyond the position where they stop. They then stop without turning back.
        var isPast = IsOPC && left < LongestLag && Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(moveEndRot))) < 0;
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
