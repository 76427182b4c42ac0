using static InventoryListResponsePacket.RandomStatusType;

public partial class InventoryListResponsePacket
{
    public enum RandomStatusType
    {
        STATUS_TYPE_MIN_ATK = 0,
        STATUS_TYPE_MAX_ATK = 1,
        STATUS_TYPE_MIN_MATK = 2,
        STATUS_TYPE_MAX_MATK = 3,
        STATUS_TYPE_DEF = 4,
        STATUS_TYPE_MDEF = 5,
        STATUS_TYPE_STR = 6,
        STATUS_TYPE_VIT = 7,
        STATUS_TYPE_INT = 8,
        STATUS_TYPE_MEN = 9,
        STATUS_TYPE_DEX = 10,
        STATUS_TYPE_HP = 11,
        STATUS_TYPE_SP = 12,
        STATUS_TYPE_ADD_DEF = 13,
        STATUS_TYPE_ADD_MDEF = 14,
        STATUS_TYPE_MVSPD_DOWN_RESIST = 15,
        STATUS_TYPE_CASTSPD_DOWN_RESIST = 16,
        STATUS_TYPE_ATKSPD_DOWN_RESIST = 17,
        STATUS_TYPE_CT_DOWN_RESIST = 18,
        STATUS_TYPE_ATK_DOWN_RESIST = 19,
        STATUS_TYPE_MATK_DOWN_RESIST = 20,
        STATUS_TYPE_DEF_DOWN_RESIST = 21,
        STATUS_TYPE_MDEF_DOWN_RESIST = 22,
        STATUS_TYPE_STR_DOWN_RESIST = 23,
        STATUS_TYPE_INT_DOWN_RESIST = 24,
        STATUS_TYPE_VIT_DOWN_RESIST = 25,
        STATUS_TYPE_MEN_DOWN_RESIST = 26,
        STATUS_TYPE_DEX_DOWN_RESIST = 27,
        STATUS_TYPE_WEAPON_BREAK_RESIST = 28,
        STATUS_TYPE_ARMOR_BREAK_RESIST = 29,
        STATUS_TYPE_DAGGER_RESIST = 30,
        STATUS_TYPE_TH_SWORD_RESIST = 31,
        STATUS_TYPE_BLUNT_RESIST = 32,
        STATUS_TYPE_GUN_RESIST = 33,
        STATUS_TYPE_TH_BOW_RESIST = 34,
        STATUS_TYPE_KNUCKLE_RESIST = 35,
        STATUS_TYPE_WAND_RESIST = 36,
        STATUS_TYPE_SPEAR_RESIST = 37,
    }

    /// <summary>Order in which random bonuses are shown. Bonuses that were added later follow the bonus to which they belong.</summary>
    static readonly RandomStatusType[] randomStatusOrder =
    [
        STATUS_TYPE_MIN_ATK, STATUS_TYPE_MAX_ATK, STATUS_TYPE_MIN_MATK, STATUS_TYPE_MAX_MATK, STATUS_TYPE_DEF, STATUS_TYPE_ADD_DEF,
        STATUS_TYPE_MDEF, STATUS_TYPE_ADD_MDEF, STATUS_TYPE_STR, STATUS_TYPE_INT, STATUS_TYPE_VIT, STATUS_TYPE_MEN, STATUS_TYPE_DEX,
        STATUS_TYPE_HP, STATUS_TYPE_SP, .. Enum.GetValues<RandomStatusType>().Where(type => type >= STATUS_TYPE_MVSPD_DOWN_RESIST),
    ];
}
