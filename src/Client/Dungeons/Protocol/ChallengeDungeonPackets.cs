using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the items that players can get in a dungeon.</summary>
public sealed class CharangeDungeonRewardItemRequestPacket(int dungeonId) : RequestPacket
{
    public int dungeonId = dungeonId;

    public override void Body(Codec c) => c.I32(ref dungeonId);
}

public sealed class CharangeDungeonRewardItemResponsePacket : ResponsePacket
{
    /// <summary>IDs of items that monsters drop, and of items in the treasure chest at the end.</summary>
    public int[]? dropItemIdList = [], tresureItemIdList = [];

    public override void Body(Codec c)
    {
        c.List32(ref dropItemIdList, (c, ref item) => c.I32(ref item));
        c.List32(ref tresureItemIdList, (c, ref item) => c.I32(ref item));
    }
}

/// <summary>Requests the dungeons that the character has cleared.</summary>
public sealed class ChallengeDungeonClearListRequest : EmptyRequestPacket;

public sealed class ChallengeDungeonClearListResponsePacket : ResponsePacket
{
    public DungeonClearInfo[]? infoS = [];

    public override void Body(Codec c) => c.List16(ref infoS, (c, ref info) =>
    {
        c.I32(ref info.mission_no);
        c.I32(ref info.best_clear_time_ms);
    });
}

/// <summary>A cleared dungeon and the character's best time in it.</summary>
public struct DungeonClearInfo
{
    public int mission_no;
    public int best_clear_time_ms;

    public readonly int best_time_score_sec => best_clear_time_ms;
}

/// <summary>Requests to clear a dungeon immediately, without playing it. The character must have cleared it before.</summary>
public sealed class ChallengeDungeeonQuickClearPacket(int dungeonID) : RequestPacket
{
    public int dungeonID = dungeonID;

    public override void Body(Codec c) => c.I32(ref dungeonID);
}

public sealed class ChallengeDungeonQuickClearResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public GetItemInfo[]? get_item_infoS = [];

    public struct GetItemInfo
    {
        public int item_no, item_amount;

        /// <summary>Whether the reward went to the storage because the bag was full.</summary>
        public bool garage_flg;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref get_item_infoS, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            c.I32(ref item.item_amount);
            c.Bool(ref item.garage_flg);
        });
    }
}

static class ChallengeDungeonPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<CharangeDungeonRewardItemRequestPacket, CharangeDungeonRewardItemResponsePacket>(
            PACKET_TYPE_CHARANGE_DUNGEON_REWORD_ITEM_ID);
        PacketRegistry.Add<ChallengeDungeonClearListRequest, ChallengeDungeonClearListResponsePacket>(PACKET_TYPE_CHALLENG_CLEARINFO);
        PacketRegistry.Add<ChallengeDungeeonQuickClearPacket, ChallengeDungeonQuickClearResponsePacket>(PACKET_TYPE_CHALLENGE_DUNGEON_QUICK_CLEAR);
    }
}
