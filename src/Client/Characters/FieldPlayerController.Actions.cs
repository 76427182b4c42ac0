/*
 * Turns the server's reports about a character into movement and stored state. Each reported
 * action ends in SetMoveTo, which walks the character to the reported place and turns it to the
 * given angles on arrival; where a report holds a direction or a target instead of angles, Facing
 * works the angles out. Reports about condition, buf and long skills start no movement and replace
 * what was stored before.
 */
using FieldPlayerControllerInfo;

// So far others are only seen to go where they act, and to face their target.
public partial class FieldPlayerController
{
    /// <summary>Its hits are reported from wherever it is, so that it must be there.</summary>
    public bool force_send_collision;

    public ConditionInfo condition { get; private set; }
    public ServerBufInfo buf { get; private set; }
    public LongTimeSkillInfo[] usingLongTimeSkillS { get; private set; } = [];

    /// <summary>
    /// The way is measured from the reported position, not from where the character stands now, so
    /// the angles are right once it has arrived.
    /// </summary>
    public void SetAdjustMove(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) => SetMoveTo(position, Facing(target - position));
    public void SetCastSpell(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) => SetMoveTo(position, Facing(target - position));

    /// <summary>
    /// A zero direction counts as none given, and the character then faces the target.
    /// </summary>
    public void SetInvokeSkill(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected, Vector3 direction) =>
        SetMoveTo(position, Facing(direction != Vector3.Zero ? direction : target - position));

    public void SetJumpFrom(Vector3 position, float directionX, float directionZ) => SetMoveTo(position, Facing(new(directionX, 0, directionZ)));
    public void SetRollingFrom(Vector3 position, Vector3 rotation) => SetMoveTo(position, rotation);

    public virtual void SetCondition(CharConditionPacket packet) => condition = packet.info;
    public virtual void SetBuf(CharBufPacket packet) => buf = packet.info;

    /// <summary>The short form says nothing about cool-down, charging and reach.</summary>
    public virtual void SetBuf(CharBufMinimumPacket packet)
    {
        // A short report replaces buf as a whole, so these eight values are first carried over
        // from the old state; without that, each short report would wipe them.
        var (old, info) = (buf, packet.info);
        (info.coolSpeed_restTime, info.coolSpeed_val) = (old.coolSpeed_restTime, old.coolSpeed_val);
        (info.chargeSpeed_restTime, info.chargeSpeed_val) = (old.chargeSpeed_restTime, old.chargeSpeed_val);
        (info.rangeRate_restTime, info.rangeRate_val) = (old.rangeRate_restTime, old.rangeRate_val);
        (info.collisionRate_restTime, info.collisionRate_val) = (old.collisionRate_restTime, old.collisionRate_val);
        buf = info;
    }

    public void SetLogTimeSkill(LongTimeSkillInfoPacket packet) => usingLongTimeSkillS = packet.dataS!;

    /// <summary>
    /// Degrees about the vertical axis, with +Z as 0: a way of (1, 0, 0) gives 90 and (0, 0, -1)
    /// gives 180. Height is ignored. Without a horizontal part there is no direction, and the
    /// present angles stay; Atan2 would give 0 and turn the character to +Z.
    /// </summary>
    Vector3 Facing(Vector3 way) => way is { X: 0, Z: 0 } ? Transform.WorldAngles : new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
}
