/// <summary>A hitbox of a skill: its shape, timing, targets and effects.</summary>
public sealed class AttackCollisionElement : TableSetMember, ITableRecord
{
    /// <summary>
    /// Lowest buildVersion whose records contain ranteType.
    /// </summary>
    const int RangeVersion = 8;

    /// <summary>
    /// Key of the record in AttackCollisionData. It is a long in memory, but a game constant
    /// decides whether 32 or 64 bits are stored.
    /// </summary>
    public long hit_area_no;
    public string display_effect_id = "", display_sound_id = "";
    public float display_effect_start_time, display_effect_exist_time, display_sound_start_time;

    /// <summary>Delay in seconds before the hitbox can hit, and seconds for which it can then hit.</summary>
    public float judgement_start_time, judgement_exist_time;
    /// <summary>
    /// One of the SHAPE_TYPE constants. Shape reads it together with the dimensions that follow.
    /// </summary>
    public byte shape_type;
    public float shape_radius, shape_vertical_angle, shape_horizontal_angle, shape_length, shape_center_angle;

    /// <summary>Bit mask of the targets that the hitbox can hit.</summary>
    public short hit_target;
    public byte occur_type;
    /// <summary>
    /// Stored as a byte rather than a bool: 1 means true and 2 means false.
    /// </summary>
    public bool hit_target_vanish;

    /// <summary>Number of times that the hitbox can hit the same character, and seconds between these hits.</summary>
    public byte multistage_damage_count;
    public float multistage_damage_interval;
    public float periphery_damage_coefficient;
    public byte damage_special_type;
    public byte hit_attribute_type;
    /// <summary>
    /// Not negative after reading, because Damage raises lower values to 0.
    /// </summary>
    public sbyte damage_element;
    public float damage_player_coefficient, damage_monster_coefficient;
    public string damage_effect_id = "", damage_sound_id = "";
    public float damage_effect_start_time, damage_effect_exist_time, damage_sound_start_time;
    public bool invalid_hit_on_dodge;

    /// <summary>Whether the visual effect ends when the attacker dies.</summary>
    public bool dead_end_effect;

    /// <summary>Whether the attacker's client reports all hits of this hitbox, even those on other players.</summary>
    public bool isOwnerJudge;
    /// <summary>
    /// Stays 0 for records with a buildVersion below 8, which do not contain it.
    /// </summary>
    public byte ranteType;
    public string script = "";

    /// <summary>
    /// Also true before the record is read, because the constant is 0.
    /// </summary>
    public bool isDamageSkill => damage_special_type == DAMAGE_SPECIAL_TYPE_DAMAGE;
    public bool isHealSkill => damage_special_type == DAMAGE_SPECIAL_TYPE_HP_HEAL;
    /// <summary>
    /// Looked up on first use and then kept, so a later change of display_effect_id has no effect
    /// once an effect was found. A null result is not kept, so a missing effect is searched for
    /// again on each access. Needs tables to be set.
    /// </summary>
    public EffectElement? dispEffectElement => field ??= tables.effectData.Find(display_effect_id);
    public EffectElement? hitEffectElement => field ??= tables.effectData.Find(damage_effect_id);

    /// <summary>
    /// The vertical angle goes into x and the horizontal one into y, the reverse of what the names
    /// might suggest. Both are passed on unchanged, and z is always 0.
    /// </summary>
    public Vector3 getAngle() => new(shape_vertical_angle, shape_horizontal_angle, 0);

    /// <summary>
    /// Describes the record in storage order, with Shape and Damage covering two runs of fields in
    /// the middle. The skips stand for stored data that has no field here; removing one would shift
    /// all fields behind it.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        // The width of the ID depends on constData.isCollisionLongId, so the constants must be
        // loaded before this table. With the wrong width, all later fields would be read from the
        // wrong position.
        AttackCollisionData.Number(c, ref hit_area_no, nameof(hit_area_no));
        c.Str8(ref display_effect_id, "Effects");
        c.F32(ref display_effect_start_time);
        c.F32(ref display_effect_exist_time);
        c.Str8(ref display_sound_id, "sounds");
        c.F32(ref display_sound_start_time);
        c.F32(ref judgement_start_time);
        c.F32(ref judgement_exist_time);
        Shape(c);
        c.Skip(1);
        c.U8(ref occur_type);
        // Turns the current bool into its stored form, so that the codec starts from a valid
        // value, and turns the result back afterwards. Only 1 gives true; 2 and any other value,
        // including 0, give false.
        var vanish = hit_target_vanish ? HIT_TARGET_VANISH : HIT_TARGET_NO_VANISH;
        c.U8(ref vanish, name: nameof(hit_target_vanish));
        hit_target_vanish = vanish == HIT_TARGET_VANISH;
        c.U8(ref multistage_damage_count);
        c.F32(ref multistage_damage_interval);
        Damage(c);
        c.Bool(ref invalid_hit_on_dodge);
        // Stored as text, not as a flag. Any text that is not empty means true, even "0" or
        // "false".
        dead_end_effect = c.Str8(nameof(dead_end_effect)).Length > 0;
        // Must stay signed, because targets that include enemies are negative, such as -1 for
        // enemies alone.
        c.I16(ref hit_target);
        SkipTexts(c, 4);
        c.Bool(ref isOwnerJudge);
        c.Skip(8);
        c.SkipStr16();
        c.Skip(4);
        // Older records end before this byte, so reading it without the check would run past their
        // data.
        if (c.buildVersion >= RangeVersion)
            c.U8(ref ranteType);
    }

    /// <summary>
    /// Reads all dimensions whatever the shape type is, so every record has the same layout here,
    /// even if a shape does not need them all.
    /// </summary>
    void Shape(RecordCodec c)
    {
        c.U8(ref shape_type);
        c.F32(ref shape_radius);
        c.F32(ref shape_vertical_angle);
        c.F32(ref shape_horizontal_angle);
        c.F32(ref shape_length);
        c.F32(ref shape_center_angle);
    }

    /// <summary>
    /// Covers the damage values and then the effect and sound of a hit. Fields calls it between the
    /// multistage values and invalid_hit_on_dodge, and it must use up exactly its part of the
    /// record.
    /// </summary>
    void Damage(RecordCodec c)
    {
        c.F32(ref periphery_damage_coefficient);
        c.Skip(1);
        c.U8(ref damage_special_type);
        c.U8(ref hit_attribute_type);
        c.U8(ref damage_element);
        // Treats negative elements as DAMAGE_ELEMENT_NORMAL: -1 becomes 0, while 11 stays 11.
        damage_element = Math.Max(damage_element, (sbyte)0);
        c.Skip(6);
        c.F32(ref damage_player_coefficient);
        c.F32(ref damage_monster_coefficient);
        c.Skip(4);
        c.Str8(ref damage_effect_id, "Effects");
        c.F32(ref damage_effect_start_time);
        c.F32(ref damage_effect_exist_time);
        c.Str8(ref damage_sound_id, "sounds");
        c.F32(ref damage_sound_start_time);
        // These texts close the damage part. If they were not passed over, invalid_hit_on_dodge
        // would be read from the first of them.
        SkipTexts(c, 3);
    }

    /// <summary>
    /// Texts vary in length, so they have to be passed over one at a time instead of with a single
    /// Skip of a fixed size.
    /// </summary>
    static void SkipTexts(RecordCodec c, int count)
    {
        for (var i = 0; i < count; i++)
            c.SkipStr8();
    }

    public const byte SHAPE_TYPE_SPHERE = 1;
    public const byte SHAPE_TYPE_CYLINDER = 2;
    public const byte SHAPE_TYPE_CONE = 3;
    public const byte SHAPE_TYPE_CYLINDER_2 = 4;

    /// <summary>
    /// The sign tells whether enemies are hit. In the positive values each group has its own bit,
    /// so SELF_ExFRIEND is 2 + 8 = 10.
    /// </summary>
    public const short HIT_TARGET_ENEMY = -1;
    public const short HIT_TARGET_FRIEND = 1;
    public const short HIT_TARGET_FRIEND_ENEMY = -2;
    public const short HIT_TARGET_SELF = 2;
    public const short HIT_TARGET_SELF_ENEMY = -3;
    public const short HIT_TARGET_SELF_FRIEND = 3;
    public const short HIT_TARGET_PT = 4;
    public const short HIT_TARGET_SELF_PT = 6;
    public const short HIT_TARGET_ExFRIEND = 8;
    public const short HIT_TARGET__SELF_ExFRIEND = 10;

    /// <summary>
    /// One bit per group, enemies included, so these can be combined freely: enemy and party is 1 |
    /// 8 = 9. They do not match the bits of hit_target, where party is 4.
    /// </summary>
    public const byte HIT_TARGET_MASK_ENEMY = 1;
    public const byte HIT_TARGET_MASK_FRIEND = 2;
    public const byte HIT_TARGET_MASK_SELF = 4;
    public const byte HIT_TARGET_MASK_PT = 8;
    public const byte HIT_TARGET_MASK_ExFRIEND = 16;

    public const byte OCCUR_TYPE_NORMAL = 1;
    public const byte OCCUR_TYPE_BALL = 2;
    public const byte OCCUR_TYPE_LAND = 3;

    /// <summary>
    /// Fields writes and compares these two values when it converts hit_target_vanish.
    /// </summary>
    public const byte HIT_TARGET_VANISH = 1;
    public const byte HIT_TARGET_NO_VANISH = 2;

    public const byte DAMAGE_MAIN_TYPE_DAMAGE = 1;
    public const byte DAMAGE_MAIN_TYPE_BUFF = 2;
    public const byte DAMAGE_MAIN_TYPE_DEBUFF = 3;

    /// <summary>
    /// Values for damage_special_type. isDamageSkill tests for 0 and isHealSkill for 9; for all
    /// other kinds both are false.
    /// </summary>
    public const byte DAMAGE_SPECIAL_TYPE_DAMAGE = 0;
    public const byte DAMAGE_SPECIAL_TYPE_PROVOKE = 1;
    public const byte DAMAGE_SPECIAL_TYPE_INSANE = 2;
    public const byte DAMAGE_SPECIAL_TYPE_DEFENSE = 3;
    public const byte DAMAGE_SPECIAL_TYPE_STUN = 4;
    public const byte DAMAGE_SPECIAL_TYPE_TEMPTATION = 5;
    public const byte DAMAGE_SPECIAL_TYPE_DESTRUCTION = 6;
    public const byte DAMAGE_SPECIAL_TYPE_SILENCE = 7;
    public const byte DAMAGE_SPECIAL_TYPE_RECOVERY_BAD_STATUS = 8;
    public const byte DAMAGE_SPECIAL_TYPE_HP_HEAL = 9;
    public const byte DAMAGE_SPECIAL_TYPE_DIVINE_PROTECTION = 10;
    public const byte DAMAGE_SPECIAL_TYPE_BLESSING = 11;
    public const byte DAMAGE_SPECIAL_TYPE_CANCEL_BUFF = 12;
    public const byte DAMAGE_SPECIAL_TYPE_HIDE = 13;

    public const byte DAMAGE_CHARACTERISTIC_PHYSICAL = 1;
    public const byte DAMAGE_CHARACTERISTIC_MAGIC = 2;

    /// <summary>
    /// The values jump by 10 from group to group, leaving 7 to 10, 17 to 20 and so on unassigned.
    /// Code that loops over elements must not expect consecutive numbers.
    /// </summary>
    public const sbyte DAMAGE_ELEMENT_NORMAL = 0;
    public const sbyte DAMAGE_ELEMENT_FIRE = 1;
    public const sbyte DAMAGE_ELEMENT_WATER = 2;
    public const sbyte DAMAGE_ELEMENT_WIND = 3;
    public const sbyte DAMAGE_ELEMENT_EARTH = 4;
    public const sbyte DAMAGE_ELEMENT_LIGHT = 5;
    public const sbyte DAMAGE_ELEMENT_DARK = 6;
    public const sbyte DAMAGE_ELEMENT_FIRE2 = 11;
    public const sbyte DAMAGE_ELEMENT_WATER2 = 12;
    public const sbyte DAMAGE_ELEMENT_WIND2 = 13;
    public const sbyte DAMAGE_ELEMENT_EARTH2 = 14;
    public const sbyte DAMAGE_ELEMENT_LIGHT2 = 15;
    public const sbyte DAMAGE_ELEMENT_DARK2 = 16;
    public const sbyte DAMAGE_ELEMENT_FIRE3 = 21;
    public const sbyte DAMAGE_ELEMENT_WATER3 = 22;
    public const sbyte DAMAGE_ELEMENT_WIND3 = 23;
    public const sbyte DAMAGE_ELEMENT_EARTH3 = 24;
    public const sbyte DAMAGE_ELEMENT_LIGHT3 = 25;
    public const sbyte DAMAGE_ELEMENT_DARK3 = 26;
    public const sbyte DAMAGE_ELEMENT_FIRE4 = 31;
    public const sbyte DAMAGE_ELEMENT_WATER4 = 32;
    public const sbyte DAMAGE_ELEMENT_WIND4 = 33;
    public const sbyte DAMAGE_ELEMENT_EARTH4 = 34;
    public const sbyte DAMAGE_ELEMENT_LIGHT4 = 35;
    public const sbyte DAMAGE_ELEMENT_DARK4 = 36;
    public const sbyte DAMAGE_ELEMENT_FIRE5 = 41;
    public const sbyte DAMAGE_ELEMENT_WATER5 = 42;
    public const sbyte DAMAGE_ELEMENT_WIND5 = 43;
    public const sbyte DAMAGE_ELEMENT_EARTH5 = 44;
    public const sbyte DAMAGE_ELEMENT_LIGHT5 = 45;
    public const sbyte DAMAGE_ELEMENT_DARK5 = 46;
}
