/// <summary>Animations that all characters have, by sex and weapon.</summary>
public sealed class SysmotionData : DataParseImmediateListAbstract<int, SysmotionElement>
{
    public const int PRIMARYKEY_SEXNO_OFFSET = 1000;

    /// <summary>Added to the ID of a fighting style with two weapons, so that it differs from the IDs of single weapon types.</summary>
    public const int DUAL_TYPE_OFFSET = 150;
    public const byte ALL_WEAPON_CATEGORY = 255;

    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, motion => Key(motion.sex_no, motion.weapon_category));

    /// <summary>
    /// Finds the animation for a pair of weapons. If there is none, uses that for the single weapon, and otherwise that for all weapons.
    /// </summary>
    public SysmotionElement? Find(byte sex_no, byte weapon_category, byte dual_type, string motion_type)
    {
        return (dual_type == 0 ? null : Of(DUAL_TYPE_OFFSET + dual_type)) ?? Of(weapon_category) ?? Of(ALL_WEAPON_CATEGORY);

        SysmotionElement? Of(int weapon) => FindInternal(Key(sex_no, weapon)).Find(motion => motion.motion_type == motion_type);
    }

    public List<SysmotionElement> FindAll(Predicate<SysmotionElement> match) => FindAllInternal(match);

    static int Key(int sex, int weapon) => sex * PRIMARYKEY_SEXNO_OFFSET + weapon;
}
