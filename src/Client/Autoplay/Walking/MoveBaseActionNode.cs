using static GuidelineUtils;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to a place, through as many fields as it takes. It ends with each change of fields and has to be started again there.</summary>
public abstract partial class MoveBaseActionNode : IActionNode, IMoveableAction, IThreadedAction, ISkillUsableAction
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

    bool CanJump => _way.NeedsJump(Owner.Transform.Position);

    bool IsHeldUp => _isWalking && !isStopingAtPortal && Owner.moveCancelTime >= Constants.autoPlayVoidanceWaitTime;
}
