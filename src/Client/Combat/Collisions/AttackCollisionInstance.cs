using static AttackCollisionElement;
using static AttackCollisionGroupElement;

/// <summary>A single hitbox. While it is active, it hits all targets inside it.</summary>
public sealed partial class AttackCollisionInstance : IDisposable
{
    /// <summary>
    /// Maximum seconds between two tests for hits. Longer frames need several tests: otherwise projectiles would pass through their targets
    /// between two frames, and a sword's blow could begin and end there.
    /// </summary>
    const double LongestStep = 0.025;

    readonly AttackCollisionGroupInstance group;
    readonly AttackCollisionGroupElement atkColGroup;

    /// <summary>Factors for the size and the duration of the hitbox, from bonuses of the attacker.</summary>
    readonly float adjustColShape = 1, adjustSkillTime = 1;

    readonly double dispStartTime, dispEndTime, judgeStartTime, judgeEndTime;

    /// <summary>Direction and speed of the hitbox, in metres per second.</summary>
    Vector3 moveDirection;

    EffectController? effObj;
    int updatedCount;

    AttackCollisionInstance(AttackCollisionGroupInstance group, AttackCollisionGroupElement row, AttackCollisionElement area, double startTime)
    {
        this.group = group;
        atkColGroup = row;
        atkCol = area;
        if (Owner is { } owner)
        {
            adjustColShape = owner.collisionRate;
            adjustSkillTime = owner.rangeRate;
        }
        dispStartTime = startTime + area.display_effect_start_time / group.currentSpeed;
        dispEndTime = dispStartTime + area.display_effect_exist_time / group.currentSpeed * adjustSkillTime;
        judgeStartTime = startTime + area.judgement_start_time / group.currentSpeed;
        judgeEndTime = judgeStartTime + area.judgement_exist_time / group.currentSpeed * adjustSkillTime;
        lastUpdateTime = Math.Max(startTime, group.creationTime);
    }

    public AttackCollisionElement atkCol { get; }
    public Vector3 position { get; private set; }

    /// <summary>Orientation of the hitbox, in degrees.</summary>
    public Vector3 angles { get; private set; }

    /// <summary>Whether the hitbox can hit at the moment.</summary>
    public bool existJudge { get; private set; }

    /// <summary>Time up to which the hitbox has been moved. In long frames, this is earlier than the frame's time at first.</summary>
    public double lastUpdateTime { get; private set; }

    /// <summary>Whether the hitbox needs another update in this frame, because the frame was long.</summary>
    public bool IsBehind => lastUpdateTime < Clock.Now;

    public float AdjustColShape => adjustColShape;
    public bool IsDestroyed { get; private set; }

    FieldPlayerController? Owner => group.owner_opt.Exists() ? group.owner_opt : null;

    public static AttackCollisionInstance Create(AttackCollisionGroupInstance group, AttackCollisionGroupElement row, AttackCollisionElement area, double startTime)
    {
        var volume = new AttackCollisionInstance(group, row, area, startTime);
        volume.Place();
        volume.MakeEffect();
        if (area.display_sound_id.Length > 0)
            SceneManager.soundManager.AddSound(area.display_sound_id, volume.position, area.display_sound_start_time / group.currentSpeed);
        return volume;
    }

    /// <summary>Updates the hitbox; called once per frame, and more often in long frames.</summary>
    public void Update()
    {
        var before = lastUpdateTime;
        lastUpdateTime = Math.Min(Clock.Now, before + LongestStep);
        if (updatedCount++ > 0 && IsOver)
        {
            Dispose();
            return;
        }
        Move((float)(lastUpdateTime - before));
        UpdateEffect();
        existJudge = judgeStartTime <= lastUpdateTime && lastUpdateTime < judgeEndTime;
    }

    public void Dispose()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        EndEffect();
    }

    // Whether the hitbox has ended. A melee attack ends when the attacker dies, disappears or stops the skill, but not before the end of
    // the frame, because it may still have hit earlier in a long one. Projectiles and areas on the ground continue.
    bool IsOver => lastUpdateTime > Math.Max(dispEndTime, judgeEndTime)
        || !IsBehind && atkCol.occur_type == OCCUR_TYPE_NORMAL && Owner is { } owner && !owner.IsAppersSkill();

    void Place()
    {
        if (atkColGroup.base_position == BASE_POSITION_FIELD)
        {
            position = new(atkColGroup.position_x, atkColGroup.position_y, atkColGroup.position_z);
            angles = atkColGroup.getAngle();
        }
        else
        {
            var from = BasePoint;
            var way = BaseAngles;
            position = from + Vector3.Transform(atkColGroup.getPosition(), Angles.ToRotation(way));
            angles = way + atkColGroup.getAngle();
        }
        moveDirection = CommonUtilBase.EulerAnglesToDirection(angles) * atkColGroup.move_speed;
    }

    Vector3 BasePoint => atkColGroup.base_position switch
    {
        BASE_POSITION_TARGET_CREATEPOS => group.startTargetPlPos,
        BASE_POSITION_TARGET => group.isPosTarget ? group.targetLandPos : group.startTargetPlPos,
        _ => group.startOwnerPos,
    };

    Vector3 BaseAngles
    {
        get
        {
            if (atkColGroup.IsSpecifiedDirectionByUser)
                return group.startDirection;
            var isAimed = group.isPosTarget && (atkColGroup.direction_type == DIRECTION_TYPE_TARGET || atkCol.occur_type == OCCUR_TYPE_BALL);
            var way = (group.targetLandPos - group.startOwnerPos).Normalised();
            // A hitbox that moves forwards does not turn round to a target behind the attacker.
            var isBehind = GoesForward && Vector3.Dot(CommonUtilBase.EulerAnglesToDirection(group.startOwnerAngles), way) < 0;
            return isAimed && !isBehind && way != Vector3.Zero ? Angles.ToDegrees(Angles.Look(way)) : group.startOwnerAngles;
        }
    }

    bool GoesForward => atkColGroup.position_type switch
    {
        POSITION_TYPE_VECTOR_LENGTH => MathF.Abs(atkColGroup.position_x) <= 90 || MathF.Abs(atkColGroup.position_y) <= 90,
        POSITION_TYPE_COORDINATES => atkColGroup.position_z >= 0,
        _ => false,
    };

    void Move(float time)
    {
        switch (atkColGroup.move_type)
        {
            case MOVEMENT_TYPE_STRAIGHT:
                position += moveDirection * time * group.currentSpeed;
                break;
            case MOVEMENT_TYPE_TARGET_HOMING:
                if (group.targetPlayer.Exists() && (group.targetPlayer.GetCenter() - position).Normalised() is var way && way != Vector3.Zero)
                {
                    moveDirection = way * atkColGroup.move_speed;
                    angles = Angles.ToDegrees(Angles.Look(way)) + atkColGroup.getAngle();
                }
                position += moveDirection * time * group.currentSpeed;
                break;
            case MOVEMENT_TYPE_OWN_HOMING:
                Follow(Owner?.Transform);
                break;
            case MOVEMENT_TYPE_BONE_HOMING:
                Follow(Owner?.getBone(atkColGroup.move_type_opt));
                break;
        }
    }

    void Follow(Transform? leader)
    {
        if (leader is null)
            return;
        position = leader.Position + Vector3.Transform(atkColGroup.getPosition(), leader.Rotation);
        angles = leader.WorldAngles + atkColGroup.getAngle();
    }
}
