public static partial class AvatarWarehouseConstants
{
    /// <summary>By what the costume store can be narrowed down.</summary>
    public enum ItemCategory
    {
        ALL,
        WEAPON_ALL,
        ARMOR_ALL,
        SHORT_SWORD,
        SWORD,
        TWO_HAND_SWORD,
        BLUNT,
        AX,
        GUN,
        TWO_HAND_BOW,
        CANE,
        BOW,
        TWO_HAND_GUN,
        TWO_HAND_SPEAR,
        SPEAR,
        MAGIC_TOOL,
        KNUCKLE,
        ONE_HAND_CANE,
        SHIELD,
        HEAD,
        TOP_BODY,
        UNDER_BODY,
        ACCESSORY,
        COMPOSITE_HEAD_TOP_UNDER,
        COMPOSITE_HEAD_TOP,
        COMPOSITE_TOP_UNDER,
        COMPOSITE_ALL,
    }
}
