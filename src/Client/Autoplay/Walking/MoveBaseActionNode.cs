using static GuidelineUtils;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Walks to a place, through several fields if needed. The node ends with each change of the field, and has to be started again in the next
/// one.
/// </summary>
public abstract partial class MoveBaseActionNode : IActionNode, IMoveableAction, IThreadedAction, ISkillUsableAction
{
    /// <summary>Metres between two ticks that nobody can walk. The character was moved by something else.</summary>
    const float Carried = 5;

    /// <summary>Number of failures after which auto-play stops. Between the tries, characters in the way may step aside.</summary>
    const int MostFailures = 5;
    const double Breath = 1;

    /// <summary>Distance from the destination at which the character stops.</summary>
    public float stopDistance;

    /// <summary>
    /// Whether the character has to arrive, because the graph makes no sense otherwise. The node then tries again after a failure, and
    /// stops auto-play at last.
    /// </summary>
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

    /// <summary>Position in the destination's field; null if it is enough to be in that field.</summary>
    public Vector3? moveToPosition { get; private set; }

    /// <summary>Whether the way has ended at an obstacle.</summary>
    public bool isBlocked { get; private set; }

    // The direction is calculated in every frame. Ten times a second would not be enough to take each corner.
    public virtual Vector3 simulateInputDirection
    {
        get => _isWalking && !isStopingAtPortal ? _way.Next(Owner.Transform.Position) : Vector3.Zero;
        set { }
    }

    public FieldPlayerController? simulateInputSkillTarget => null;

    /// <summary>Whether the character may stop here when it cannot get any nearer.</summary>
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

    /// <summary>Plans the way from the current field, portal by portal. It stays empty if no way leads to the destination.</summary>
    public void UpdateFieldRoot(int targetFieldNo, Vector3? targetPosition)
    {
        var here = SceneManager.inst.currentField!.field_no;
        fieldRootNodeStack.Clear();
        if (targetFieldNo < 1 || targetFieldNo == here)
            fieldRootNodeStack.Push(new(0, here, targetPosition));
        else if (FindPath(here, Owner.Transform.Position, targetFieldNo, targetPosition, fieldRootNodeStack) < 0)
            fieldRootNodeStack.Clear();
    }

    /// <summary>Walks to a place. Returns true when the character is there, or cannot get any nearer.</summary>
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

    // The character jumps where the way leads over an obstacle, and rolls past characters in the way.

    public virtual SkillInstance? simulateInputSkill =>
        CanJump && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenJumpSkillButton, Owner.DefaultJumpSkill) ? Owner.DefaultJumpSkill
        : IsHeldUp && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenStepSkillButton, Owner.DefaultStepSkill) ? Owner.DefaultStepSkill
        : null;

    bool CanJump => _way.NeedsJump(Owner.Transform.Position);

    bool IsHeldUp => _isWalking && !isStopingAtPortal && Owner.moveCancelTime >= Constants.autoPlayVoidanceWaitTime;
}
