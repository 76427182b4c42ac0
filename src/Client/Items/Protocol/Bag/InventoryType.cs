/// <summary>Where an item lies.</summary>
public enum InventoryType
{
    INVALID,
    BAG,
    GARAGE,
    GUILD_GARAGE,
    AUCTION,
    SUBBAG,
    SHOPBOX,
    CRYSTALCASE,
    GUILD_FURNITURE,
    GUILD_ROOM_LAYOUT,
    MYROOM_FURNITURE,
    MYROOM_LAYOUT,
    AVATAR_GARAGE,
    ELEMENTCASE,
    ITEM_SELL_HISTORY,
    COMMON_CASE,
    COMMON_CASE_CRY,
    COMMON_CASE_ELE,
    COMMON_CASE_BADST_RES,

    /// <summary>Only the server speaks of these: what lies there is told with what is worn.</summary>
    SOULORB_CASE,
    EXTRA_SOULORB_CASE,
}
