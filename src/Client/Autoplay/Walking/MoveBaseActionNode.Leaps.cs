namespace Morvik.AutoGuide.ActionNode;

// It jumps where the way leads over something, and rolls past whoever stands in it.
public abstract partial class MoveBaseActionNode
{
    public virtual SkillInstance? simulateInputSkill =>
        CanJump && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenJumpSkillButton, Owner.DefaultJumpSkill) ? Owner.DefaultJumpSkill
        : IsHeldUp && AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenStepSkillButton, Owner.DefaultStepSkill) ? Owner.DefaultStepSkill
        : null;

    bool CanJump => _way.landing is { } landing && NavMeshJumpArea.Current is { } area && area.CanJump(Owner.Transform.Position, landing);

    bool IsHeldUp => _isWalking && !isStopingAtPortal && Owner.moveCancelTime >= Constants.GetValue("AutoPlayVoidanceWaitTime", 0.03f);
}
