/// <summary>Storages that can contain items.</summary>
public enum InventoryType
{
    INVALID = 0,
    BAG = 1,
    GARAGE = 2,
    GUILD_GARAGE = 3,
    AUCTION = 4,
    SUBBAG = 5,
    SHOPBOX = 6,
    CRYSTALCASE = 7,
    GUILD_FURNITURE = 8,
    GUILD_ROOM_LAYOUT = 9,
    MYROOM_FURNITURE = 10,
    MYROOM_LAYOUT = 11,
    AVATAR_GARAGE = 12,
    ELEMENTCASE = 13,
    ITEM_SELL_HISTORY = 14,
    COMMON_CASE = 15,
    COMMON_CASE_CRY = 16,
    COMMON_CASE_ELE = 17,
    COMMON_CASE_BADST_RES = 18,

    /// <summary>
    /// Cases for beads (soul orbs), which the server treats as storages. Clients receive the beads in them together with the equipped
    /// items.
    /// </summary>
    SOULORB_CASE = 19,
    EXTRA_SOULORB_CASE = 20,
}
