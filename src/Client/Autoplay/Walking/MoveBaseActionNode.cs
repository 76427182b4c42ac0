using static GuidelineUtils;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to a place, through as many fields as it takes. It ends with each change of fields and has to be started again there.</summary>
public abstract class MoveBaseActionNode : IActionNode, IMoveableAction, IThreadedAction, ISkillUsableAction
{
    /// <summary>Farther than anybody walks between two ticks: the character was carried.</summary>
    const float Carried = 5;

    /// <summary>After this many failures the character stays where it is. In between, others in the way may step aside.</summary>
    const int MostFailures = 5;
    const double Breath = 1;

    /// <summary>The arrival distance at the end.</summary>
    public float stopDistance;

    /// <summary>Nothing else makes sense without it: it tries again where it is stopped, and in the end stops auto-play.</summary>
    public bool MustArrive;
    public int moveToFieldNo;

    readonly Stack<TargetFieldPosition> fieldRootNodeStack = [];
    readonly PlayerWay _way = new(() => Owner.BodiesInTheWay());
    Vector3 _place;
    int _failures;
    double _resumesAt;
    bool isChangeTarget, _isWalking, _hasArrived;

    public bool isFinish { get; protected set; }
    public IActionNode? nextNode { get; set; }
    public bool isThreaded { get; set; }
    public IActionNode? threadedNode { get; set; }

    /// <summary>Where it ends there; none when it is enough to be in the field.</summary>
    public Vector3? moveToPosition { get; private set; }

    /// <summary>It ended before something that does not let it pass.</summary>
    public bool isBlocked { get; private set; }

    // Ten looks a second would overrun each corner.
    public virtual Vector3 simulateInputDirection
    {
        get => _isWalking && !isStopingAtPortal ? _way.Next(Owner.Transform.Position) : Vector3.Zero;
        set { }
    }

    public FieldPlayerController? simulateInputSkillTarget => null;

    /// <summary>Whether it may as well end here when nothing leads any further.</summary>
    protected virtual bool IsNearEnough => false;

    protected static PlayerController Owner => AutoGuideStatus.Current!.Owner;

    public void UpdateMoveTo(int fieldNo, Vector3? position = null)
    {
        isChangeTarget |= (fieldNo, position) != (moveToFieldNo, moveToPosition);
        moveToFieldNo = fieldNo;
        moveToPosition = position;
    }

    public virtual void OnStart()
    {
        ResetNode();
        isFinish = false;
        isBlocked = false;
        _failures = 0;
    }

    public virtual void OnUpdate()
    {
        if (!AutoGuideUtils.isFieldValid || Clock.Now < _resumesAt)
            return;
        if (Owner.isDead)
        {
            isFinish = true;
            return;
        }
        var place = Owner.Transform.Position;
        if (isChangeTarget || Vector3.Distance(place, _place) > Carried)
            ResetNode();
        _place = place;
        Walk(SceneManager.inst.currentField!.field_no);
        if (isBlocked && MustArrive)
            TryAgain();
    }

    public virtual void OnFinish() => ResetNode();

    void Walk(int here)
    {
        if (fieldRootNodeStack.Count == 0)
            UpdateFieldRoot(moveToFieldNo, moveToPosition);
        if (!fieldRootNodeStack.TryPeek(out var leg))
        {
            isFinish = true;
            isBlocked = true;
        }
        else if (leg.TargetFieldNo != here || leg.TargetPosition is not { } end)
            isFinish = true;
        else if (leg.Guide is { } guide)
            FollowTo(guide);
        else if (fieldRootNodeStack.Count > 1)
            GoThrough(end);
        else
        {
            isFinish = HasStopped(end, stopDistance);
            isBlocked = isFinish && !_hasArrived && !IsNearEnough;
        }
    }

    void TryAgain()
    {
        if (++_failures == MostFailures)
            (AutoGuideStatus.Current!.Controller as AutoGuidePlayerController)?.StopNodeForced();
        else
        {
            isFinish = false;
            isBlocked = false;
            isChangeTarget = true;
            _resumesAt = Clock.Now + Breath;
        }
    }

    /// <summary>Plans the way from here, portal by portal. It stays empty where none leads there.</summary>
    public void UpdateFieldRoot(int targetFieldNo, Vector3? targetPosition)
    {
        var here = SceneManager.inst.currentField!.field_no;
        fieldRootNodeStack.Clear();
        if (targetFieldNo < 1 || targetFieldNo == here)
            fieldRootNodeStack.Push(new(0, here, targetPosition));
        else if (FindPath(here, Owner.Transform.Position, targetFieldNo, targetPosition, fieldRootNodeStack) < 0)
            fieldRootNodeStack.Clear();
    }

    /// <summary>Walks to a place. True when it is there, or gets no further.</summary>
    bool HasStopped(Vector3 end, float reach)
    {
        if (!_isWalking)
        {
            _isWalking = true;
            _hasArrived = false;
            _way.Go(_place, end, MathF.Max(reach, PlayerWay.CornerDistance), () => _hasArrived = true);
        }
        return _way.goal is null;
    }

    void ResetNode()
    {
        fieldRootNodeStack.Clear();
        _way.Stop();
        isChangeTarget = false;
        _isWalking = false;
        isStopingAtPortal = false;
        _isStepingAside = false;
        _attempts = 0;
    }

    // It jumps where the way leads over something, and rolls past anybody in the way.

    public virtual SkillInstance? simulateInputSkill =>
        CanJump && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenJumpSkillButton, Owner.DefaultJumpSkill) ? Owner.DefaultJumpSkill
        : IsHeldUp && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenStepSkillButton, Owner.DefaultStepSkill) ? Owner.DefaultStepSkill
        : null;

    bool CanJump => _way.landing is { } landing && NavMeshJumpArea.Current is { } area && area.CanJump(Owner.Transform.Position, landing);

    bool IsHeldUp => _isWalking && !isStopingAtPortal && Owner.moveCancelTime >= Constants.autoPlayVoidanceWaitTime;

    // How it gets through the portals on its way.

    const float SamePlace = 1;

    /// <summary>A portal that does not open after this many tries is closed to this character.</summary>
    const int MostTouches = 3;

    /// <summary>How near the character goes to the person who leads on, and for how many seconds it waits there.</summary>
    const float TalkDistance = 2;
    const double PatienceOfGuide = 5;

    bool isStopingAtPortal, _isStepingAside;
    double _touchedAt;
    int _attempts;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Only the portal to which the way leads, not those that lie on it.</summary>
    public virtual bool usePortal =>
        SceneManager.portalManager.GetCollidedPortal(Owner.Transform.Position) is { } portal
        && (portal == currentTargetPortal || portal.navMeshlink is not null && _way.landing is not null);

    /// <summary>The portal that comes next; none in the field where the way ends.</summary>
    public PortalController? currentTargetPortal => fieldRootNodeStack.Count > 1 && fieldRootNodeStack.Peek().TargetPosition is { } place
        ? SceneManager.portalManager.GetNear(place, SamePlace) : null;

    void GoThrough(Vector3 place)
    {
        var reach = currentTargetPortal?.m_collidedDist ?? SamePlace;
        // A player who is reading or writing does not want to be carried off.
        isStopingAtPortal = !AutoGuideUtils.isMainScreenQuiet
            && Vector3.Distance(_place, place) < reach + Constants.autoPlayStopPortalDistance;
        if (isStopingAtPortal || !HasStopped(place, reach / 2))
            _touchedAt = Clock.Now;
        else if (_isStepingAside)
        {
            _isStepingAside = false;
            _isWalking = false;
        }
        else if (!_hasArrived)
        {
            isBlocked = true;
            isFinish = true;
        }
        else if (Clock.Now > _touchedAt + Constants.portalTouchInterval)
            StepAside(place);
    }

    /// <summary>Goes up to somebody who leads on, as one does who says yes to him.</summary>
    void FollowTo(NPCElement guide)
    {
        // A player who is reading or writing does not want to be carried off.
        if (!HasStopped(guide.position, TalkDistance) || !AutoGuideUtils.isMainScreenQuiet || Clock.Now < _touchedAt + PatienceOfGuide)
            return;
        if (!_hasArrived && Vector3.Distance(_place, guide.position) > 2 * TalkDistance || ++_attempts > MostTouches)
        {
            isBlocked = true;
            isFinish = true;
            return;
        }
        _touchedAt = Clock.Now;
        if (guide.npcType == NPCType.QueDunTransporter)
            QueDunTransfer.Go(guide.shopNo);
        else
            PvTransferManager.Go();
    }

    /// <summary>Steps out of the portal, to touch it anew.</summary>
    void StepAside(Vector3 place)
    {
        if (++_attempts == MostTouches)
        {
            isBlocked = true;
            isFinish = true;
            return;
        }
        var aside = Vector3.Transform(Vector3.UnitZ, Angles.Yaw(GameRandom.Range(0f, 360f)));
        _isStepingAside = true;
        _way.Go(_place, place + aside * Constants.autoPlayPortalTurnBackDistance);
    }
}
