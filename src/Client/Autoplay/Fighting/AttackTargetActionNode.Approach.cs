namespace Morvik.AutoGuide.ActionNode;

// Walks to a position from which a skill reaches its target.
public sealed partial class AttackTargetActionNode
{
    /// <summary>Distance in metres that the target must move before a new route is planned.</summary>
    const float Drift = 1;

    /// <summary>Number of times that the character may arrive without reaching the target before it gives up.</summary>
    const int MostArrivals = 20;

    readonly MoveActionNode approach = new();
    bool isApproaching;
    double nextPlan;
    int arrivals;

    /// <summary>Whether the character switches to another target that is much nearer.</summary>
    public bool isSwapTargetMonter = true;

    public bool usePortal => isApproaching && approach.usePortal;

    public Vector3 simulateInputDirection
    {
        get => isApproaching ? approach.simulateInputDirection : Vector3.Zero;
        set { }
    }

    /// <summary>Walks closer to the target, or away from it if it is too near. Returns false if there is no route.</summary>
    bool Approach(CanUsableSkillState state, (float Min, float Max) range)
    {
        if (Clock.Now >= nextPlan)
        {
            nextPlan = Clock.Now + Constants.autoPlayUpdateAttackMoveInterval;
            SwapSkillTarget();
            Plan(state.HasFlag(CanUsableSkillState.OutOfRange) ? range : default);
        }
        approach.OnUpdate();
        if (!approach.isFinish)
            return true;
        StopApproach();
        if (!approach.isBlocked && ++arrivals < MostArrivals)
            return true;
        Owner.autoGuideController.LeaveAlone(simulateInputSkillTarget!);
        return false;
    }

    void Plan((float Min, float Max) range)
    {
        if (!isApproaching)
            approach.OnStart();
        isApproaching = true;
        var own = Owner.Transform.Position;
        var other = simulateInputSkillTarget!.Transform.Position;
        var middle = (range.Min + range.Max) / 2;
        var isTooNear = Vector3.Distance(own, other) < range.Min;
        // A target behind an obstacle cannot be hit, even if it is near enough.
        var isHidden = !isTooNear && Owner.foes.IsBehindWall(simulateInputSkillTarget);
        var place = isTooNear ? other + ((own - other) with { Y = 0 }).Normalised() * middle : other;
        approach.stopDistance = isTooNear || isHidden ? 0 : middle;
        if (approach.moveToPosition is not { } planned || Vector3.Distance(planned, place) > Drift)
            approach.UpdateMoveTo(0, place);
    }

    void SwapSkillTarget()
    {
        if (!(Constants.autoPlaySkillSwapTargetMonster ?? isSwapTargetMonter) || simulateInputSkillTarget is not { IsMob: true } target
            || GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.RoomMember)
            return;
        var distance = DistanceTo(target);
        if (distance >= Constants.autoPlaySwapTargetRange && FindInPartyRangeMonsterActionNode.Get() is { } nearer
            && distance - DistanceTo(nearer) >= Constants.autoPlaySwapTargetDistanceDiff)
            simulateInputSkillTarget = nearer;

        float DistanceTo(FieldPlayerController other) => Vector3.Distance(other.Transform.Position, Owner.Transform.Position);
    }

    void StopApproach()
    {
        if (isApproaching)
            approach.OnFinish();
        isApproaching = false;
        nextPlan = 0;
    }
}
