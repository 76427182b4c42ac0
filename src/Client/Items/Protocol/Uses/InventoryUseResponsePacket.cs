public sealed class InventoryUseResponsePacket : ResponsePacket
{
    public Result inResult;

    /// <summary>IDs of items that a random box can contain, but for which the stacks in the bag have no space.</summary>
    public int[]? itemNoS = [];

    /// <summary>Unique ID of the used item; 0 if the server did not send it.</summary>
    public long itemUniqueNo;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        if (inResult == Result.NG_RANDOMBOX_MYBE_CANNOT_STACK)
            c.List32(ref itemNoS, (c, ref itemNo) => c.I32(ref itemNo));
        if (c.More())
            c.I64(ref itemUniqueNo);
    }

    /// <summary>Whether this may be the response for the item with this unique ID.</summary>
    public bool CheckUseItemUniqueNo(long targetNo) => itemUniqueNo == 0 || itemUniqueNo == targetNo;

    public enum Result : byte
    {
        NG = 0,
        NG_NON = 1,
        NG_INVENTRY_OVER = 2,
        NG_BUFFEX_LIMIT_SAME_COUNT = 3,
        NG_BUFFEX_LIMIT_VALUE = 4,
        NG_BUFFEX_SLOT_NOFREE = 5,
        NG_USER_RAID_MAX = 7,
        NG_USER_RAID_NOT_FOUND = 8,
        NG_USER_RAID_NEAR_PORTAL = 9,
        OK = 16,
        NG_USER_RAID_NOT_FOUND_RECEPTION = 17,
        NG_USER_RAID_NOT_TABLE = 18,
        NG_USER_RAID_NOT_USE = 19,
        NG_MAX_EXPAND = 20,
        NG_MAX_LEAGUE_STAMINA = 21,
        NG_BEYOND_LIMIT_LEVEL = 22,
        NG_MAX_LEAGUE_ITEM_USE = 23,
        NG_RANDOMBOX_MYBE_CANNOT_STACK = 24,
        NG_MAX_DEFENSE_ITEM_USE = 25,
        NG_MAX_DEFENSE_STAMINA = 32,
        NG_MAX_TOTAL_POINT_RANKING_EVENT_STAMINA = 33,
        NG_MAX_TOTAL_POINT_RANKING_EVENT_ITEM_USE = 34,
        NG_MAX_PETBOX = 35,
        NG_NOT_FULL_SUBSCRIPTION = 36,
        NG_ITEM_SKILL_LEARNING_MAX = 37,
        NG_ITEM_SKILL_REST_TIME_STILL_REMAIN = 38,
    }
}
