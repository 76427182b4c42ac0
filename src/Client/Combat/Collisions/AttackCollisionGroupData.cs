/// <summary>Groups of hitboxes that belong to one attack, with the time and position of each hitbox.</summary>
public sealed class AttackCollisionGroupData : DataParseRecordListAbstract<long, AttackCollisionGroupElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => AttackCollisionData.ReadNumber(tables, reader), ReadElement, volume => volume.hit_group_no);

    public List<AttackCollisionGroupElement> Find(long hit_group_no) => FindInternal(hit_group_no);
}

public sealed class AttackCollisionGroupElement : ITableRecord
{
    /// <summary>
    /// The first row of a group also decides when its start is fixed: the CREATEPOS values record
    /// it when the group is created, the others when the first hitbox appears, unless the caller
    /// supplies a start.
    /// </summary>
    public const byte BASE_POSITION_OWN = 1, BASE_POSITION_TARGET = 2, BASE_POSITION_OWN_CREATEPOS = 3, BASE_POSITION_TARGET_CREATEPOS = 4,
        BASE_POSITION_FIELD = 5;

    public const byte POSITION_TYPE_COORDINATES = 1, POSITION_TYPE_VECTOR_LENGTH = 2;
    public const byte DIRECTION_TYPE_SPECIFIED = 1, DIRECTION_TYPE_TARGET = 2, DIRECTION_TYPE_CAMERA = 3;

    public const byte MOVEMENT_TYPE_STOP = 1, MOVEMENT_TYPE_STRAIGHT = 2, MOVEMENT_TYPE_TARGET_HOMING = 3, MOVEMENT_TYPE_OWN_HOMING = 4,
        MOVEMENT_TYPE_BONE_HOMING = 5;

    public const byte HIT_STOP_ON = 1;

    public long hit_group_no, hit_area_no;
    /// <summary>
    /// Seconds after the start of the skill, divided by its speed: 0.5 at speed 2 makes the hitbox
    /// appear after 0.25 seconds.
    /// </summary>
    public float hit_start_time;
    public byte base_position, position_type;

    /// <summary>Offset of the hitbox: either a position, or two angles and a distance.</summary>
    public float position_x, position_y, position_z;
    public byte direction_type;
    public float direction_vertical, direction_horizontal;
    public byte move_type;
    public float move_speed;
    /// <summary>
    /// Tenths of a second for which the target freezes, so 3 means 0.3 seconds; the group takes the
    /// value from its first row.
    /// </summary>
    public byte hit_stop_enable;

    /// <summary>Name of the bone to which the hitbox flies.</summary>
    public string move_type_opt = "";

    public bool IsSpecifiedDirectionByUser => direction_type == DIRECTION_TYPE_CAMERA;

    /// <summary>
    /// Offset before rotation: callers turn it by the base or leader rotation. For
    /// POSITION_TYPE_VECTOR_LENGTH, position_z is the distance and the other two are angles in
    /// degrees.
    /// </summary>
    public Vector3 getPosition() => position_type switch
    {
        POSITION_TYPE_COORDINATES => new(position_x, position_y, position_z),
        POSITION_TYPE_VECTOR_LENGTH => AttackTest.polarCoord2cartesianCoord(
            position_z, float.DegreesToRadians(position_y), float.DegreesToRadians(position_x)),
        _ => default,
    };

    /// <summary>
    /// Degrees added to the base angles: a base of 90 and a direction_horizontal of 30 give 120.
    /// Other direction types add nothing.
    /// </summary>
    public Vector3 getAngle() => direction_type == DIRECTION_TYPE_SPECIFIED ? new(direction_vertical, direction_horizontal, 0) : default;

    /// <summary>
    /// The order of these calls is the field order of the record, so moving one shifts all that
    /// follow.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        AttackCollisionData.Number(c, ref hit_group_no, nameof(hit_group_no));
        AttackCollisionData.Number(c, ref hit_area_no, nameof(hit_area_no), "AttackCollisions");
        c.F32(ref hit_start_time);
        c.U8(ref base_position);
        c.U8(ref position_type);
        c.F32(ref position_x);
        c.F32(ref position_y);
        c.F32(ref position_z);
        c.U8(ref direction_type);
        c.F32(ref direction_vertical);
        c.F32(ref direction_horizontal);
        c.U8(ref move_type);
        c.F32(ref move_speed);
        c.U8(ref hit_stop_enable);
        c.Str8(ref move_type_opt);
    }
}
