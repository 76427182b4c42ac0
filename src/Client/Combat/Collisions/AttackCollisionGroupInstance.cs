/// <summary>
/// The hitboxes of one use of a skill. They appear one after the other and share a list of the characters that were hit.
/// </summary>
public sealed partial class AttackCollisionGroupInstance : IDisposable
{
    AttackCollisionGroupElement[] atkColGroups = [];
    AttackCollisionElement?[] atkCols = [];
    AttackCollisionInstance?[] atkColInsts = [];
    bool[] isInvokedAtkCols = [];

    double startTime;
    bool reserverDestroy, initedOwnerPos, initedTargetPos;

    public SkillElement skill { get; private set; } = null!;
    public GameConstants.TeamType owner_teamType { get; private set; }
    public SeatNo owner_seatId { get; private set; }

    /// <summary>Character who uses the skill; null for traps.</summary>
    public FieldPlayerController? owner_opt { get; private set; }
    public FieldPlayerController? targetPlayer { get; private set; }

    /// <summary>Position at which the skill was aimed, if there is one.</summary>
    public Vector3 targetLandPos { get; private set; }
    public bool isPosTarget { get; private set; }

    // Positions and directions of the attacker and the target when the first hitbox appeared.
    public Vector3 startOwnerPos { get; private set; }
    public Vector3 startOwnerAngles { get; private set; }
    public Vector3 startTargetPlPos { get; private set; }
    public Vector3 startDirection { get; private set; }

    /// <summary>Time from which on the hitboxes can hit. The skill itself may have begun before the player arrived on the map.</summary>
    public double creationTime { get; } = Clock.Now;

    public float currentSpeed { get; private set; }
    public bool IsDestroyed { get; private set; }

    /// <summary>Prepares a group of hitboxes. Angles and the direction are in degrees.</summary>
    public static AttackCollisionGroupInstance Create(SkillElement skill, AttackCollisionGroupElement[] atkColGroups, AttackCollisionElement?[] atkCols,
        GameConstants.TeamType owner_teamType, SeatNo owner_seatId, FieldPlayerController? owner, FieldPlayerController? target,
        double invokeStartTime, Vector3 targetPoint, float speed, bool isPosTarget,
        Vector3? startOwnerPos = null, Vector3? startOwnerAngles = null, Vector3? direction = null)
    {
        var group = new AttackCollisionGroupInstance
        {
            skill = skill, atkColGroups = atkColGroups, atkCols = atkCols,
            atkColInsts = new AttackCollisionInstance?[atkColGroups.Length], isInvokedAtkCols = new bool[atkColGroups.Length],
            owner_teamType = owner_teamType, owner_seatId = owner_seatId, owner_opt = owner, targetPlayer = target,
            startTime = invokeStartTime, targetLandPos = targetPoint, currentSpeed = speed, isPosTarget = isPosTarget,
            startDirection = direction ?? default,
        };
        group.TakeRules();
        if (startOwnerPos is { } start)
            group.StartFrom(start, startOwnerAngles ?? default);
        group.StartFromBase();
        return group;
    }

    /// <summary>Creates the hitboxes that are due, moves all of them, and checks which characters they hit.</summary>
    public void Update(AttackCollisionManager manager)
    {
        if (reserverDestroy)
        {
            Dispose();
            return;
        }
        var isAlive = false;
        for (var i = 0; i < atkColGroups.Length; i++)
        {
            var begin = startTime + atkColGroups[i].hit_start_time / currentSpeed;
            if (!isInvokedAtkCols[i] && Clock.Now >= begin)
                Begin(i, begin);
            do
            {
                if (atkColInsts[i] is { } volume && Move(i, volume) && CanHit(volume))
                    ProcessHits(volume, manager);
                if (IsDestroyed)
                    return;
                if (isAfterVanish && hitHistry.Count > 0)
                {
                    reserverDestroy = true;
                    return;
                }
            }
            while (atkColInsts[i] is { IsBehind: true });
            isAlive |= !isInvokedAtkCols[i] || atkColInsts[i] is not null;
        }
        reserverDestroy = !isAlive;
    }

    /// <summary>Moves the hitboxes without checking for hits.</summary>
    public void UpdateOnly()
    {
        for (var i = 0; i < atkColInsts.Length; i++)
        {
            if (atkColInsts[i] is { } volume)
                Move(i, volume);
        }
    }

    public void Dispose()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        foreach (var volume in atkColInsts)
            volume?.Dispose();
        atkColInsts = [];
    }

    bool Move(int row, AttackCollisionInstance volume)
    {
        volume.Update();
        if (volume.IsDestroyed)
            atkColInsts[row] = null;
        return !volume.IsDestroyed;
    }

    void Begin(int row, double begin)
    {
        isInvokedAtkCols[row] = true;
        if (atkCols[row] is not { } area)
            return;
        CapturePlaces();
        atkColInsts[row] = AttackCollisionInstance.Create(this, atkColGroups[row], area, begin);
    }

    void StartFrom(Vector3 position, Vector3 angles)
    {
        startOwnerPos = position;
        startOwnerAngles = angles;
        initedOwnerPos = true;
    }

    // Hitboxes normally follow the attacker. Some groups instead stay at the position where the skill took effect.
    void StartFromBase()
    {
        switch (atkColGroups.FirstOrDefault()?.base_position)
        {
            case AttackCollisionGroupElement.BASE_POSITION_TARGET_CREATEPOS:
                StartFrom(targetLandPos, startOwnerAngles);
                break;
            case AttackCollisionGroupElement.BASE_POSITION_OWN_CREATEPOS:
                StartFromOwner();
                break;
        }
    }

    void StartFromOwner()
    {
        if (owner_opt.Exists())
            StartFrom(owner_opt.Transform.Position, owner_opt.Transform.WorldAngles);
        else
            StartFrom(targetLandPos, startOwnerAngles);
    }

    void CapturePlaces()
    {
        if (!initedOwnerPos)
            StartFromOwner();
        if (!initedTargetPos)
            startTargetPlPos = targetPlayer.Exists() ? targetPlayer.Transform.Position : targetLandPos;
        initedTargetPos = true;
    }
}
