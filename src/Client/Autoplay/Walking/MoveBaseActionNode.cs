using static GuidelineUtils;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Walks to a position, across several maps if necessary. The node ends whenever the map changes, and must be started again on the next
/// map.
/// </summary>
public abstract partial class MoveBaseActionNode : IActionNode, IMoveableAction, IThreadedAction, ISkillUsableAction
{
    /// <summary>
    /// If the character has moved more than this many metres between two ticks, something else has moved it and a new route is needed.
    /// </summary>
    const float Carried = 5;

    /// <summary>
    /// Number of failed attempts after which auto-play stops. Between attempts, characters that block the route may move away.
    /// </summary>
    const int MostFailures = 5;
    const double Breath = 1;

    /// <summary>Distance from the destination at which the character stops.</summary>
    public float stopDistance;

    /// <summary>
    /// Whether the rest of the graph makes sense only if the character arrives. In this case the node tries again after a failure, and
    /// finally stops auto-play.
    /// </summary>
    public bool MustArrive;
    public int moveToFieldNo;

    readonly Stack<TargetFieldPosition> fieldRootNodeStack = [];
    readonly PlayerWay _way = new(() => Owner.BodiesInTheWay())
    {
        cornerDistance = Constants.autoPlayNodeMoveStopDistance, patience = Constants.autoPlayMoveBreakTime,
    };
    Vector3 _place;
    int _failures;
    double _resumesAt;
    bool isChangeTarget, _isWalking, _hasArrived;

    public bool isFinish { get; protected set; }
    public IActionNode? nextNode { get; set; }
    public bool isThreaded { get; set; }
    public IActionNode? threadedNode { get; set; }

    /// <summary>Position on the destination map; null if any position there will do.</summary>
    public Vector3? moveToPosition { get; private set; }

    /// <summary>Whether an obstacle has stopped the character.</summary>
    public bool isBlocked { get; private set; }

    // Calculate the direction in every frame. Ten times per second would not be enough to walk around corners.
    public virtual Vector3 simulateInputDirection
    {
        get => _isWalking && !isStopingAtPortal ? _way.Next(Owner.Transform.Position) : Vector3.Zero;
        set { }
    }

    public FieldPlayerController? simulateInputSkillTarget => null;

    /// <summary>Whether the character is close enough to its destination to stop if it cannot get any closer.</summary>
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

    /// <summary>
    /// Plans the route from the current map to the destination, portal by portal. The route stays empty if there is none.
    /// </summary>
    public void UpdateFieldRoot(int targetFieldNo, Vector3? targetPosition)
    {
        var here = SceneManager.inst.currentField!.field_no;
        fieldRootNodeStack.Clear();
        if (targetFieldNo < 1 || targetFieldNo == here)
            fieldRootNodeStack.Push(new(0, here, targetPosition));
        else if (FindPath(here, Owner.Transform.Position, targetFieldNo, targetPosition, fieldRootNodeStack) < 0)
            fieldRootNodeStack.Clear();
    }

    /// <summary>Walks to a position. Returns true when the character has arrived or cannot get any closer.</summary>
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

    // The character jumps where the route crosses an obstacle, and sidesteps if other characters block the route.

    public virtual SkillInstance? simulateInputSkill =>
        CanJump && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenJumpSkillButton, Owner.DefaultJumpSkill) ? Owner.DefaultJumpSkill
        : IsHeldUp && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenStepSkillButton, Owner.DefaultStepSkill) ? Owner.DefaultStepSkill
        : null;

    bool CanJump => _way.NeedsJump(Owner.Transform.Position);

    bool IsHeldUp => _isWalking && !isStopingAtPortal && Owner.moveCancelTime >= Constants.autoPlayVoidanceWaitTime;
}
