// A monster that was clicked is marked, gone after and fought until it has fallen or the player wants something else.
public partial class PlayerController
{
    const float quarryReach = 0.8f, quarryMoved = 1.5f, quarryLost = 40;

    FieldPlayerController? _quarry;

    /// <summary>Whom it fights, and who is after it.</summary>
    public Foes foes { get; }

    void Pursue(FieldPlayerController monster)
    {
        _quarry = monster;
        _way.Stop();
        TargetCameraWork.SetTarget(monster);
    }

    /// <summary>Strikes the marked monster where it can be reached, and otherwise goes there.</summary>
    void FollowQuarry(ref BarWishes wishes)
    {
        if (_quarry is null)
            return;
        if (!_quarry.Exists() || _quarry.isDead || _quarry.isHiding || wishes.jump || wishes.step
            || DefaultAttackSkill?.GetSkill(0, SkillInstance.ActionState.NORMAL) is not { } attack
            || Vector3.Distance(_quarry.Transform.Position, Transform.Position) is var distance && distance > quarryLost)
        {
            _quarry = null;
            _way.Stop();
            return;
        }
        // Skills and tea come in between; the fight goes on.
        if (wishes.skill is not null)
        {
            _way.Stop();
            return;
        }
        // The eye may wander in the meantime; the mark stays.
        if (TargetCameraWork.target != _quarry && TargetCameraWork.isEnabled)
            TargetCameraWork.SetTarget(_quarry);
        var reach = attack.adjustment_length * quarryReach;
        if (distance <= reach && !foes.IsBehindWall(_quarry))
        {
            _way.Stop();
            if (!useAutoAdjust && !skillContoroler.isAttacking())
                Face(_quarry.Transform.Position - Transform.Position);
            wishes.skill = DefaultAttackSkill;
        }
        else if (!skillContoroler.isAttacking() && (_way.goal is not { } goal || Vector3.Distance(goal, _quarry.Transform.Position) > quarryMoved))
            _way.Go(Transform.Position, _quarry.Transform.Position);
    }
}
