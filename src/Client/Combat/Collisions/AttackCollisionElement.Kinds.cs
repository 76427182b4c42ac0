public partial class AttackCollisionElement
{
    /// <summary>
    /// Values for shape_type. They start at 1, so the default 0 matches no shape.
    /// </summary>
    public const byte SHAPE_TYPE_SPHERE = 1;
    public const byte SHAPE_TYPE_CYLINDER = 2;
    public const byte SHAPE_TYPE_CONE = 3;
    public const byte SHAPE_TYPE_CYLINDER_2 = 4;

    /// <summary>
    /// Values for hit_target. Without enemies, the values add up from friend 1, self 2, party 4 and
    /// ExFRIEND 8, so self and party is 2 + 4 = 6. With enemies, the value is the bitwise
    /// complement of the rest: enemy alone is ~0 = -1, friend and enemy ~1 = -2, self and enemy ~2
    /// = -3. A negative value therefore means that enemies are included.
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
    /// A different numbering from the constants above: enemy has bit 1 and the other groups move up
    /// by one bit. The two sets must not be mixed, because 2 means self above but friend here. Self
    /// and party, 6 above, is 4 | 8 = 12 in this form.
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
    /// Stored form of the bool hit_target_vanish, which Fields converts.
    /// </summary>
    public const byte HIT_TARGET_VANISH = 1;
    public const byte HIT_TARGET_NO_VANISH = 2;

    public const byte DAMAGE_MAIN_TYPE_DAMAGE = 1;
    public const byte DAMAGE_MAIN_TYPE_BUFF = 2;
    public const byte DAMAGE_MAIN_TYPE_DEBUFF = 3;

    /// <summary>
    /// Ordinary damage is 0, the default of damage_special_type, so an element that has not been
    /// read yet counts as a damage skill.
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
    /// The last digit is the element and the tens digit its group, so 23 is wind (3) in the third
    /// group. NORMAL has no further groups. A new group has to keep the step of 10 to fit this
    /// pattern.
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
