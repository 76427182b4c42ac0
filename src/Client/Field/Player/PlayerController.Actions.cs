/*
 * Turns the wishes gathered for a frame into at most one action of the character. Act tries them
 * in a fixed order: a dodge out of a skill, then skills, then jumping, rolling, walking and
 * standing. A step pressed during an attack is kept in reservedStep until StepOutOfSkill can carry
 * it out. The overrides below add the player's own duties, such as reports and portals, to the
 * shared movement.
 */
using static Morvik.AutoGuide.AutoGuideUtils;

// Carries out the player's input, one action a frame.
public partial class PlayerController
{
    const float LeastWalk = 0.1f;

    readonly WayPast _wayPast = new();
    /// <summary>
    /// Outlives the frame of the press, so the player need not hit the moment when the attack
    /// allows a dodge.
    /// </summary>
    bool reservedStep;

    public double StepCoolStartTime => stepCoolStartTime;
    public double StepCoolEndTime => stepCoolStartTime + stepCoolTime;
    public bool isMountAction => isMounted || isReserveMount;

    bool isGrounded => !isJumping && (IsCapsuleGrounded || isGroundedNear);
    bool canStep => isGrounded && Clock.Now > StepCoolEndTime;

    void Act(in Wishes wishes)
    {
        if (wishes.any)
            BreakEmotion();
        // Must precede StepOutOfSkill, so that a press in this very frame can already end the
        // pause.
        reservedStep |= wishes.bar.step && skillContoroler.isAttacking();
        if (StepOutOfSkill(wishes) || IsRreviving || UseSkills(wishes.bar) || isAnyAction)
            return;
        // The footing test still allows a jump where the ground checks fail.
        if (wishes.bar.jump && !isJumping && (isGrounded || CommonUtilBase.testFooting(Transform.Position)))
            StartJump(wishes.direction);
        else if (wishes.bar.step && canStep)
            StartRolling(wishes.direction);
        else if (isGrounded && wishes.direction.Length() > LeastWalk)
            DoWalking(wishes.steers ? _wayPast.Lead(Transform.Position, wishes.direction, runSpeed, isAtWall) : wishes.direction);
        else if (isGrounded && !IsPuttingAway)
        {
            // Portals are checked only while the character stands, so walking across one does not
            // trigger this check.
            StandIdle();
            if (_awaitsPortal && !isAutoPlaying && isFieldValid && isMainScreenQuiet)
                CheckPortal();
        }
        else if (isJumping && wishes.steers)
            Face(wishes.direction);
    }

    // Dodging ends the pause after a skill.
    bool StepOutOfSkill(in Wishes wishes)
    {
        if (!reservedStep)
            return false;
        // The attack ended before the dodge was possible. The reservation is dropped, and
        // returning true ends Act for this frame.
        if (!skillContoroler.isAttacking())
        {
            reservedStep = false;
            return true;
        }
        // The reservation stays, and Act goes on with the other wishes until the step has cooled
        // down and the skill is in its closing delay.
        if (!canStep || !skillContoroler.CheckSkillState(SkillControler.SkillState.DelayAfterCast))
            return false;
        reservedStep = false;
        StopSkill(true);
        // Without a direction, the character dodges backwards.
        StartRolling(wishes.direction != Vector3.Zero ? wishes.direction : CommonUtilBase.GetInputDirection(Backwards.X, Backwards.Y));
        return true;
    }

    public override void DoWalking(Vector3 direction)
    {
        SheatheCountCancel();
        base.DoWalking(direction);
        walkThisFrame = true;
    }

    public override void DoIdling()
    {
        base.DoIdling();
        ReportIdling();
    }

    public override void StartJump(Vector3 direction)
    {
        SheatheCountCancel();
        base.StartJump(direction);
        ReportJump();
        LeapAtPortals();
    }

    public override void StartRolling(Quaternion rotation)
    {
        SheatheCancel();
        base.StartRolling(rotation);
        ReportRolling();
        LeapAtPortals();
    }
}
