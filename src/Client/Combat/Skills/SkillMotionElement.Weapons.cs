public partial class SkillMotionElement
{
    public const byte DUAL_TYPE_OFFSET = 150;

    public const byte WEAPON_CATEGORY_DAGGER = 1;
    public const byte WEAPON_CATEGORY_ONE_HANDED_SWORD = 2;
    public const byte WEAPON_CATEGORY_TWO_HANDED_SWORD = 3;
    public const byte WEAPON_CATEGORY_BLUNT = 4;
    public const byte WEAPON_CATEGORY_AXE = 5;
    public const byte WEAPON_CATEGORY_ONE_HANDED_GUN = 6;
    public const byte WEAPON_CATEGORY_TWO_HANDED_BOW = 7;
    public const byte WEAPON_CATEGORY_WAND = 8;
    public const byte WEAPON_CATEGORY_ONE_HANDED_BOW = 9;
    public const byte WEAPON_CATEGORY_TWO_HANDED_GUN = 10;
    public const byte WEAPON_CATEGORY_TWO_HANDED_BLUNT = 11;
    public const byte WEAPON_CATEGORY_TWO_HANDED_AXE = 12;
    public const byte WEAPON_CATEGORY_TWO_HANDED_SPEAR = 13;
    public const byte WEAPON_CATEGORY_ONE_HANDED_SPEAR = 14;
    public const byte WEAPON_CATEGORY_ONE_HANDED_KATANA = 15;
    public const byte WEAPON_CATEGORY_TWO_HANDED_KATANA = 16;
    public const byte WEAPON_CATEGORY_MAGIC_ITEM = 17;
    public const byte WEAPON_CATEGORY_KNUCKLE = 18;
    public const byte WEAPON_CATEGORY_ONE_HANDED_CANE = 19;
    public const byte WEAPON_CATEGORY_ALL = 255;
}
