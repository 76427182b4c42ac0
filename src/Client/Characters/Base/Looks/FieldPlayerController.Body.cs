using System.Runtime.CompilerServices;

// The body in the world: it falls, is stopped and stands on the ground.
public partial class FieldPlayerController
{
    const float maxHeightPosY = 2000, GroundRange = 1000;
    const double GroundSearchInterval = 1;

    /// <summary>Seconds after which a monster no longer waits before a wall.</summary>
    const float MostHeldUp = 0.5f;

    /// <summary>Standing characters are held a little above the ground, so that less would not count as near it.</summary>
    const float groundNearThresholdBase = 0.2f, LeastGroundNearThreshold = 0.15f;

    protected static readonly int bodyMask = Layers.Mask("Ground", "MoveFloor", "Background");
    static bool st_calc_ground;

    CapsuleController? charCtrl;
    Vector3 forceVelocity;
    Vector3 groundPos = new(float.NaN);
    double _nextGroundSearch;
    bool forceGround, b_is_last_ground, _isStopped, _passesWalls;

    /// <summary>Neither falls nor goes on by itself.</summary>
    public bool FullStopGravity { get; set; }

    /// <summary>For how many seconds something has stood in its way.</summary>
    public float moveCancelTime { get; private set; }

    public bool isGroundedNear { get; private set; }

    /// <summary>Only who really uses its capsule knows by it.</summary>
    public bool IsCapsuleGrounded => isEnableMoveTo && charCtrl is { IsGrounded: true };

    protected bool isAtWall => charCtrl is { IsBlocked: true };

    static float groundNearThreshold => Math.Max(groundNearThresholdBase * 30 / Clock.FrameRate, LeastGroundNearThreshold);

    // Others have walked around the walls on their own clients; but who jumps, rolls or rushes into one, or off the island, does not tell where it stops him.
    bool isEnableMoveTo => IsOwnPC || blowedEnable || IsOPC && (isJumping || isStepping || skillContoroler.isAttacking()) || IsMob && skillContoroler.isCarried
        || (SceneManager.inst.isDualFloorField || SceneManager.inst.hasMoveFloor || IsInPvpRoom) && !_passesWalls;

    static bool IsInPvpRoom => PvController.CurrentState is not null;

    CapsuleController Capsule => charCtrl.Exists() ? charCtrl : charCtrl = MakeCapsule();

    /// <summary>Whether to look in this frame who stands in the way. Most do so in every second one, half of them at a time.</summary>
    protected bool isCalcGround()
    {
        if (IsOwnPC || isJumping || IsInPvpRoom)
            return true;
        b_is_last_ground = !b_is_last_ground;
        return b_is_last_ground;
    }

    /// <summary>Looks whether it stands; runs before it decides what to do.</summary>
    protected void CheckGroundedNear()
    {
        var position = Transform.Position;
        isGroundedNear = position.X == groundPos.X && position.Z == groundPos.Z
            ? MathF.Abs(position.Y - groundPos.Y) <= groundNearThreshold
            : CommonUtilBase.IsGrounded(position, groundNearThreshold);
    }

    /// <summary>Lets it look again for the ground below it, although it has not moved.</summary>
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
        // Characters that are not seen are placed by the server.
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
            moveDirection = moveDirection with { Y = (GetJumpHeight() - Transform.Position.Y) / frameTime };
        else
        {
            moveDirection -= new Vector3(0, SceneManager.inst.gravity * frameTime, 0);
            forceGround |= isGroundedNear;
        }
    }

    void Move()
    {
        var before = Transform.Position;
        var way = (moveDirection + forceVelocity) * frameTime;
        var isBlocked = !blowedEnable && isRendering && teamType != GameConstants.TeamType.Empty && IsStopped(ref way);
        way += CatchUp();
        if (forceVelocity.LengthSquared() >= 1e-10f)
            moveToPosFinished = false;
        forceVelocity = Vector3.Zero;
        if (forceGround)
            way.Y -= groundNearThreshold;
        isBlocked |= MoveBody(way);
        moveCancelTime = isBlocked ? moveCancelTime + frameTime : 0;
        // On the server monsters walk through small things. Whoever is held up by one would be struck in vain where it no longer is.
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

    /// <summary>Moves it as far as it gets and tells whether something stood in the way.</summary>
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
            // Where there is no ground far and wide, the search is long.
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

    /// <summary>Obstacles through which it could walk while nothing could hurt it stop it again.</summary>
    public void RestoreObstacles()
    {
        foreach (var monster in SceneManager.mobManager.spownMonsterList)
            if (monster.collisionCtrler?.collisionCollider is { } collider)
                Capsule.Ignore(collider, isIgnored: false);
    }

    // Obstacles let their own side through, all monsters, and characters that cannot be hurt.
    void TouchObject(Collider collider)
    {
        if (collider.Object.Tag != "CollisionObject" || collider.Object.GetAbove<CollisionObjectController>() is not { } obstacle)
            return;
        Capsule.Ignore(collider, IsMob || !obstacle.includeAllyTeam && obstacle.teamType == teamType || IsOwnPC && NetManager.inst.isDamageAnnul);
    }
}
