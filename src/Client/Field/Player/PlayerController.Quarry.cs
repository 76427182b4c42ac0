// A monster that the player clicks is marked, followed and attacked until it dies or the player does something else. While the attack
// button is held, a monster out of reach is treated in the same way.
public partial class PlayerController
{
    const float QuarryReach = 0.8f, QuarryMoved = 1.5f, QuarryLost = 40;

    FieldPlayerController? _quarry;
    bool _isQuarryHeld;

    /// <summary>Position of the marked monster when the route to it was last searched.</summary>
    Vector3? _sought;

    /// <summary>Monsters that the player fights, and monsters that chase the player.</summary>
    public Foes foes { get; }

    void Pursue(FieldPlayerController monster, bool isHeld = false)
    {
        _quarry = monster;
        _isQuarryHeld = isHeld;
        _sought = null;
        _way.Stop();
        TargetCameraWork.SetTarget(monster);
    }

    /// <summary>Whether the next attack of a held button waits until the player is near enough to the monster.</summary>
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

    /// <summary>Attacks the marked monster if it is within reach, and otherwise walks towards it.</summary>
    void FollowQuarry(ref BarWishes wishes)
    {
        if (_quarry is null)
            return;
        if (!_quarry.Exists() || _quarry.isDead || _quarry.isHiding || isMounted || wishes.jump || wishes.step
            || DefaultAttackSkill?.GetSkill(0, SkillInstance.ActionState.NORMAL) is not { } attack
            || Vector3.Distance(_quarry.Transform.Position, Transform.Position) is var distance && distance > QuarryLost)
        {
            _quarry = null;
            _way.Stop();
            return;
        }
        // The camera lets go of distant monsters, but the marked monster stays the target of attacks and skills.
        if (TargetCameraWork.target != _quarry && TargetCameraWork.isEnabled)
            TargetCameraWork.SetTarget(_quarry);
        // Skills and healing items only interrupt the walk to the monster; the fight continues afterwards.
        if (wishes.skill is not null)
        {
            _way.Stop();
            _sought = null;
            return;
        }
        var reach = attack.adjustment_length * QuarryReach;
        // If no route leads around an obstacle, an attack may still reach the monster behind it.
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
