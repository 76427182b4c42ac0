using System.Runtime.CompilerServices;

// Physics of the character's body: falling, colliding with obstacles and standing on the ground.
public partial class FieldPlayerController
{
    const float maxHeightPosY = 2000, GroundRange = 1000;
    const double GroundSearchInterval = 1;

    /// <summary>Seconds after which a monster that is blocked by a wall walks through it.</summary>
    const float MostHeldUp = 0.5f;

    /// <summary>
    /// Maximum distance in metres to the ground at which a character counts as standing, at 30 frames per second; lower limit at higher
    /// frame rates, because characters always float slightly above the ground.
    /// </summary>
    const float groundNearThresholdBase = 0.2f, LeastGroundNearThreshold = 0.15f;

    protected static readonly int bodyMask = Layers.Mask("Ground", "MoveFloor", "Background");
    static bool st_calc_ground;

    CapsuleController? charCtrl;
    Vector3 groundPos = new(float.NaN);
    double _nextGroundSearch;
    bool forceGround, b_is_last_ground, _isStopped, _passesWalls;

    /// <summary>Whether gravity and movement are switched off for the character.</summary>
    public bool FullStopGravity { get; set; }

    /// <summary>Seconds for which the character has been blocked.</summary>
    public float moveCancelTime { get; private set; }

    public bool isGroundedNear { get; private set; }

    /// <summary>
    /// Whether the collision capsule touches the ground. Only known while the character is moved with collision tests, as the player's own
    /// character always is.
    /// </summary>
    public bool IsCapsuleGrounded => isEnableMoveTo && charCtrl is { IsGrounded: true };

    /// <summary>
    /// Seconds for which the character moves by itself in this frame. They are limited for the player's own character, because a key that was
    /// only tapped during a hitch would otherwise count for the whole hitch. A jump may rise to its top in one frame, but no farther.
    /// </summary>
    float WalkTime => IsOwnPC ? Math.Min(frameTime, isJumping ? jumpSpeed / SceneManager.inst.gravity : PlayerController.LongestStep) : frameTime;

    protected bool isAtWall => charCtrl is { IsBlocked: true };

    static float groundNearThreshold => Math.Max(groundNearThresholdBase * 30 / Clock.FrameRate, LeastGroundNearThreshold);

    // Other players have already been stopped by walls on their own clients, so they need no collision test here. But if they jump, dodge
    // or charge into a wall or off the island, their clients do not report where they stop.
    bool isEnableMoveTo => IsOwnPC || blowedEnable || IsOPC && (isJumping || isStepping || skillContoroler.isAttacking()) || IsMob && skillContoroler.isCarried
        || (SceneManager.inst.isDualFloorField || SceneManager.inst.hasMoveFloor || IsInPvpRoom) && !_passesWalls;

    static bool IsInPvpRoom => PvController.CurrentState is not null;

    CapsuleController Capsule => charCtrl.Exists() ? charCtrl : charCtrl = MakeCapsule();

    /// <summary>
    /// Whether to test in this frame if another character blocks the movement. For most characters this is tested only in every second
    /// frame.
    /// </summary>
    protected bool isCalcGround()
    {
        if (IsOwnPC || isJumping || IsInPvpRoom)
            return true;
        b_is_last_ground = !b_is_last_ground;
        return b_is_last_ground;
    }

    /// <summary>Updates whether the character stands on the ground. Runs before the character chooses its next action.</summary>
    protected void CheckGroundedNear()
    {
        var position = Transform.Position;
        isGroundedNear = position.X == groundPos.X && position.Z == groundPos.Z
            ? MathF.Abs(position.Y - groundPos.Y) <= groundNearThreshold
            : CommonUtilBase.IsGrounded(position, groundNearThreshold);
    }

    /// <summary>Makes the character search for the ground again, even if it has not moved.</summary>
    protected void ForgetGround() => groundPos = new(float.NaN);

    void ShareGroundWork()
    {
        if (IsOwnPC)
            return;
        b_is_last_ground = !st_calc_ground;
        st_calc_ground = !st_calc_ground;
    }

    void UpdateMovement()
    {
        if (!(skillContoroler.isAttacking() && UsingSkillElement() is { skill_type: SkillElement.SKILL_TYPE_AIR_TO_GROUND }))
            UpdateFall();
        // Invisible players stay where the server has placed them.
        var isUnseen = IsOPC && !isRendering && isGroundedNear && !isJumping;
        if (!isUnseen && MathF.Abs(Transform.Position.Y) < maxHeightPosY)
            Move();
        else
            EndSplash();
        forceGround = false;
        if (onJumpRiseMaxFrame)
            moveDirection = moveDirection with { Y = 0 };
        onJumpRiseMaxFrame = false;
    }

    void UpdateFall()
    {
        if (FullStopGravity)
        {
            isJumpRise = false;
            moveDirection = Vector3.Zero;
        }
        else if (isJumping && isJumpRise && frameTime > 0)
            moveDirection = moveDirection with { Y = (GetJumpHeight() - Transform.Position.Y) / WalkTime };
        else
        {
            moveDirection -= new Vector3(0, SceneManager.inst.gravity * frameTime, 0);
            forceGround |= isGroundedNear;
        }
    }

    void Move()
    {
        var before = Transform.Position;
        var way = moveDirection * WalkTime + blowedWay;
        var isBlocked = !blowedEnable && isRendering && teamType != GameConstants.TeamType.Empty && IsStopped(ref way);
        way += CatchUp();
        if (blowedWay != Vector3.Zero)
            moveToPosFinished = false;
        if (forceGround)
            way.Y -= groundNearThreshold;
        isBlocked |= MoveBody(way);
        moveCancelTime = isBlocked ? moveCancelTime + frameTime : 0;
        // On the server, monsters walk through small obstacles. If an obstacle stopped a monster here, players would attack a position
        // where it no longer is.
        _passesWalls = IsMob && !moveToPosFinished && (_passesWalls || moveCancelTime > MostHeldUp);
        StandOnGround(before);
        UpdateShadowPosition(groundPos.Y);
        UpdateWaterEffect(groundPos.Y);
    }

    bool IsStopped(ref Vector3 way)
    {
        if (_isStopped || isCalcGround())
            _isStopped = AdjustVelocity(ref way);
        return _isStopped;
    }

    /// <summary>Moves the body until it hits something. Returns whether it did.</summary>
    bool MoveBody(Vector3 way)
    {
        if (!isEnableMoveTo)
        {
            Transform.Position += way;
            return false;
        }
        Capsule.Move(way);
        return Capsule.IsBlocked;
    }

    void StandOnGround(Vector3 before)
    {
        var position = Transform.Position;
        var isSamePlace = position.X == groundPos.X && position.Z == groundPos.Z && !isJumping && !SceneManager.inst.hasMoveFloor;
        if ((isSamePlace ? groundPos.Y : CommonUtilBase.GetGroundHeight(position, GroundRange)) is { } ground)
        {
            groundPos = position with { Y = ground };
            if (position.Y > ground)
                return;
            Transform.Position = groundPos;
            if (moveDirection.Y < 0)
                moveDirection = moveDirection with { Y = 0 };
        }
        else if (Clock.Now >= _nextGroundSearch)
        {
            // If there is no ground nearby, the next search has to wait, because such a search takes long.
            if (!CommonUtilBase.GetNearGroundPosition(ref before))
                _nextGroundSearch = Clock.Now + GroundSearchInterval;
            Transform.Position = before;
            groundPos = before;
        }
        else
            Transform.Position = before;
    }

    CapsuleController MakeCapsule()
    {
        var capsule = Object.Add(new CapsuleController { Mask = bodyMask, SlopeLimit = IsMob ? 89 : 90 });
        capsule.Touched += TouchObject;
        return capsule;
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.DamageAnnulEnded += () => PlayerController.inst?.RestoreObstacles();

    /// <summary>Restores the collisions with obstacles that the character could pass while it was invincible.</summary>
    public void RestoreObstacles()
    {
        foreach (var monster in SceneManager.mobManager.spownMonsterList)
            if (monster.collisionCtrler?.collisionCollider is { } collider)
                Capsule.Ignore(collider, isIgnored: false);
    }

    // Obstacles do not block their own team, monsters, or invincible characters.
    void TouchObject(Collider collider)
    {
        if (collider.Object.Tag != "CollisionObject" || collider.Object.GetAbove<CollisionObjectController>() is not { } obstacle)
            return;
        Capsule.Ignore(collider, IsMob || !obstacle.includeAllyTeam && obstacle.teamType == teamType || IsOwnPC && NetManager.inst.isDamageAnnul);
    }
}
