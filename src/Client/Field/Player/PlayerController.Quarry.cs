// A monster that was clicked is marked, gone after and fought until it has fallen or the player wants something else.
// So is one that a held attack does not reach, as long as it is held.
public partial class PlayerController
{
    const float QuarryReach = 0.8f, QuarryMoved = 1.5f, QuarryLost = 40;

    FieldPlayerController? _quarry;
    bool _isQuarryHeld;

    /// <summary>Where the way to it has led.</summary>
    Vector3? _sought;

    /// <summary>Whom it fights, and who is after it.</summary>
    public Foes foes { get; }

    void Pursue(FieldPlayerController monster, bool isHeld = false)
    {
        _quarry = monster;
        _isQuarryHeld = isHeld;
        _sought = null;
        _way.Stop();
        TargetCameraWork.SetTarget(monster);
    }

    /// <summary>Whether the next blow of a held attack has to wait until the player is there.</summary>
    bool GoesAfterFoe()
    {
        if (!useAutoAdjust || GetInputDirection() != Vector3.Zero || DefaultAttackSkill?.normalSkill is not { } attack
            || foes.OutOfReach(attack.adjustment_length) is not { } foe)
            return false;
        if (_quarry != foe)
            Pursue(foe, isHeld: true);
        return true;
    }

    void LetQuarryGo()
    {
        if (!_isQuarryHeld)
            return;
        _quarry = null;
        _isQuarryHeld = false;
        _way.Stop();
    }

    /// <summary>Strikes the marked monster where it can be reached, and otherwise goes there.</summary>
    void FollowQuarry(ref BarWishes wishes)
    {
        if (_quarry is null)
            return;
        if (!_quarry.Exists() || _quarry.isDead || _quarry.isHiding || wishes.jump || wishes.step
            || DefaultAttackSkill?.GetSkill(0, SkillInstance.ActionState.NORMAL) is not { } attack
            || Vector3.Distance(_quarry.Transform.Position, Transform.Position) is var distance && distance > QuarryLost)
        {
            _quarry = null;
            _way.Stop();
            return;
        }
        // Skills and tea come in between; the fight goes on.
        if (wishes.skill is not null)
        {
            _way.Stop();
            _sought = null;
            return;
        }
        // The eye may wander in the meantime; the mark stays.
        if (TargetCameraWork.target != _quarry && TargetCameraWork.isEnabled)
            TargetCameraWork.SetTarget(_quarry);
        var reach = attack.adjustment_length * QuarryReach;
        // Where no way leads around what stands between, a blow may still get there.
        var isStuck = _way.goal is null && _sought is { } sought && Vector3.Distance(sought, _quarry.Transform.Position) <= QuarryMoved;
        if (distance <= reach && (isStuck || !foes.IsBehindWall(_quarry)))
        {
            _way.Stop();
            if (!useAutoAdjust && !skillContoroler.isAttacking())
                Face(_quarry.Transform.Position - Transform.Position);
            wishes.skill = DefaultAttackSkill;
        }
        else if (!skillContoroler.isAttacking() && (_way.goal is not { } goal || Vector3.Distance(goal, _quarry.Transform.Position) > QuarryMoved))
        {
            _sought = _quarry.Transform.Position;
            _way.Go(Transform.Position, _quarry.Transform.Position);
        }
    }
}
