public partial class SkillItemElement
{
    public string FrameNameNullOrEmpty => frame_name.Length > 0 ? frame_name : GameConstants.ICON_FRAME_NORMAL_SKILL;

    public enum SkillTrigger : byte
    {
        NONE,
        ACTIVE,
        PASSIVE,
        HIT,
        BE_SHOT,
        HIT_BONUS,
        COUNTER,
        ATTACK,
        JUMP,
        STEP,
        MANUAL_PASSIVE,
        SKILL_BOOST,
        AVATAR_SET,
        MOUNT,
    }

    /// <summary>Pairs of weapons of the same kind, one in each hand.</summary>
    public enum DualWeaponType : byte
    {
        NONE,
        SHORT_SWORD,
        SWORD,
        AX,
        BLUNT,
        GUN,
        ETC,
        KNUCKLE,
        MAGIC_TOOL,
        SPEAR,
        ONE_HANDED_CANE,
        TYPE_MAX,
        INVALID = 255,
    }
}
