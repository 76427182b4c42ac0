public partial class FieldPlayerController
{
    const float ArrivalDistance = 0.25f, WarpDistance = 8;
    const float StepHeight = 0.45f, TerminalSpeed = 40;

    static readonly int BodyMask = Layers.Mask("Ground", "MoveFloor", "Background");

    /// <summary>The body that walls stop.</summary>
    public float colisionRadius = 0.35f, colisionHeight = 1.6f;

    bool _isInitializedPos;
    bool _moveToPosFinished = true;
    Vector3 _moveToPos;
    Vector3 _moveEndRot;
    float _fallSpeed;
    CapsuleController? _body;

    /// <summary>In metres a second.</summary>
    public const float jumpSpeed = 9.5f, stepSpeed = 6.5f, stepJumpSpeed = 0.02f;

    // In seconds
    public const float stepTime = 0.58f, stepCoolTimeBase = 1;

    public float walkSpeed { get; protected set; } = GameConstants.playerWalkSpeedBase;
    public float runSpeed { get; protected set; } = GameConstants.playerRunSpeedBase;

    public int jumpCount { get; set; }
    public bool isJumping => jumpCount > 0;
    public bool isStepping { get; protected set; }
    public bool isLandingWaiting { get; protected set; }
    public double stepCoolStartTime { get; protected set; }

    /// <summary>Neither falls nor goes on by itself.</summary>
    public bool FullStopGravity { get; set; }

    /// <summary>How long something has stood in its way.</summary>
    public float moveCancelTime { get; protected set; }

    /// <summary>Whether it is being thrown back.</summary>
    public bool blowedEnable => false;
    public void StartBlowed(Vector3 direction, float distance)
    {
    }

    public virtual void StartJump(Vector3 direction)
    {
    }

    public virtual void StartRolling(Quaternion rotation)
    {
    }

    /// <summary>The own velocity in metres a second.</summary>
    public Vector3 moveDirection { get; protected set; }

    /// <summary>Whether it walks around walls. The others have done that on their own clients.</summary>
    protected virtual bool isEnableMoveTo => false;

    /// <summary>Lets the character walk to where the server says it is. The first time it is placed there.</summary>
    public void SetMoveTo(Vector3 position, Vector3 rotation)
    {
        if (!_isInitializedPos)
        {
            SetMoveImmediate(position, rotation);
            return;
        }
        (_moveToPos, _moveEndRot, _moveToPosFinished) = (position, rotation, false);
    }

    public void SetMoveImmediate(Vector3 position, Vector3 rotation)
    {
        CommonUtilBase.AdjustHeight(ref position, GameConstants.GROUND_ADJUST_Y);
        Transform.Position = position;
        Transform.Rotation = Angles.ToRotation(rotation);
        (_moveToPosFinished, _isInitializedPos) = (true, true);
    }

    void ForgetMoves() => (moveDirection, _moveToPosFinished, _isInitializedPos, _fallSpeed) = (Vector3.Zero, true, false, 0);

    public virtual void SetPositionImmediate(Vector3 position, Vector3 rotation)
    {
        SetMoveImmediate(position, rotation);
        _moveEndRot = rotation;
    }

    public virtual void DoIdling()
    {
        moveDirection = Vector3.Zero;
        PlayMotion(isRunning: false);
    }

    public virtual void DoWalking(Vector3 direction)
    {
        moveDirection = direction * runSpeed;
        Transform.LookAt(Transform.Position + moveDirection);
        PlayMotion(isRunning: true);
    }

    protected override void OnUpdate()
    {
        if (!_moveToPosFinished)
            WalkToTarget();
        var (position, way) = (Transform.Position, moveDirection * (float)Clock.Delta);
        Transform.Position = StandOnGround(position, isEnableMoveTo ? Slide(way) : position + way);
        TurnModel();
        UpdateStatus((float)Clock.Delta);
    }

    Vector3 Slide(Vector3 way)
    {
        _body ??= Object.Add(new CapsuleController { Radius = colisionRadius, Height = colisionHeight, Center = new(0, colisionHeight / 2, 0), Mask = BodyMask });
        _body.Move(way);
        return Transform.Position;
    }

    void WalkToTarget()
    {
        var way = (_moveToPos - Transform.Position) with { Y = 0 };
        if (way.Length() > WarpDistance && IsOPC)
            SetMoveImmediate(_moveToPos, _moveEndRot);
        else if (way.Length() > Math.Max(ArrivalDistance, runSpeed * Clock.Delta))
            DoWalking(way.Normalised());
        else
        {
            SetMoveImmediate(_moveToPos, _moveEndRot);
            DoIdling();
        }
    }

    // Nobody leaves the ground: where it ends, the way ends.
    Vector3 StandOnGround(Vector3 from, Vector3 to)
    {
        const float range = 1000;
        if (CommonUtilBase.GetGroundHeight(to, range) is not { } ground)
            return from;
        if (to.Y - ground <= StepHeight)
        {
            _fallSpeed = 0;
            return to with { Y = ground };
        }
        _fallSpeed = Math.Min(_fallSpeed + SceneManager.inst.gravity * (float)Clock.Delta, TerminalSpeed);
        return to with { Y = Math.Max(ground, to.Y - _fallSpeed * (float)Clock.Delta) };
    }
}
