// Requests about the guild's hall, its workshop and its furniture.
public partial class CommonApi
{
    public static TaskHandle GuildRoomHouseCreate(
        Action<ServerApiResult> dst, int slot_index, int category, int use_guild_point,
        int use_key_item, bool use_key_from_bag) =>
        Ask<GuildRoomHouseCreateResponsePacket>(dst, new GuildRoomHouseCreateRequestPacket(slot_index, category, use_guild_point, use_key_item, use_key_from_bag));

    public static TaskHandle GuildRoomHouseSlotInfoGet(Action<GuildRoomHouseSlotInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRoomHouseSlotInfoResponsePacket>(reply => dst(reply.info!), new GuildRoomHouseSlotInfoRequestPacket());

    public static TaskHandle GuildRoomHouseCreateCategoryGet(Action<GuildRoomHouseCreateCategoryGetResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomHouseCreateCategoryGetRequestPacket());

    public static TaskHandle GuildRoomHouseSlotOpen(Action<ServerApiResult> dst, int slot_id) =>
        Ask<GuildRoomHouseSlotOpenResponsePacket>(dst, new GuildRoomHouseSlotOpenRequestPacket(slot_id));

    public static TaskHandle GuildRoomHouseTimeItem(Action<ServerApiResult> dst, int slot_id, long item_unique_id) =>
        Ask<GuildRoomHouseTimeItemResponsePacket>(dst, new GuildRoomHouseTimeItemRequestPacket(slot_id, item_unique_id));

    public static TaskHandle GuildRoomHouseSlotLock(Action<ServerApiResult> dst, int slot_index, bool lock_start) =>
        Ask<GuildRoomHouseSlotLockResponsePacket>(dst, new GuildRoomHouseSlotLockRequestPacket(slot_index, lock_start));

    public static TaskHandle GuildRoomHouseLevelGet(Action<GuildRoomHouseLevelGetResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomHouseLevelGetRequestPacket());

    public static TaskHandle GuildRoomHouseLayoutChange(
        Action<ServerApiResult> dst, long item_no,
        GuildRoomLayoutChangeType change_type, float pos_x, float pos_y, float pos_z,
        int direction, long parent_item_no, int attach_point, int position_1, int position_2) => Ask<GuildRoomHouseLayoutChangeResponsePacket>(dst,
            new GuildRoomHouseLayoutChangeRequestPacket(item_no, change_type, new(pos_x, pos_y, pos_z), direction, parent_item_no, attach_point, position_1, position_2));

    public static TaskHandle GuildRoomHouseGarageGet(Action<GuildRoomHouseGarageGetResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomHouseGarageGetRequestPacket());

    public static TaskHandle GuildRoomHouseLayoutGet(Action<GuildRoomHouseLayoutGetResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomHouseLayoutGetRequestPacket());

    public static TaskHandle GuildRoomHouseLayoutStart(Action<ServerApiResult> dst, bool bStart) =>
        Ask<GuildRoomHouseLayoutStartResponsePacket>(dst, new GuildRoomHouseLayoutStartRequestPacket(bStart));

    public static TaskHandle GuildRoomFirnitureSel(Action<ServerApiResult> dst, long item_no) =>
        Ask<GuildRoomFurnitureSelResponsePacket>(dst, new GuildRoomFirnitureSelRequestPacket(item_no));

    /// <summary>Buys a hall for the guild. The server answers with a command of the same name.</summary>
    public static void GuildRoomOpenStart() => GameCommandApi.RequestCommand("GuildRoomOpen");

    public static void GuildRoomOpenCheck() => GameCommandApi.RequestCommand("GuildRoomOpenCheck");

    /// <summary>
    /// Takes a finished piece of furniture from a workbench. The server does not answer; if the request succeeds, the workbench becomes
    /// free.
    /// </summary>
    public static void GuildRoomTakeFurniture(int slot_no) => GameCommandApi.RequestCommand("GuildRoomTakeFurniture", slot_no);

    /// <summary>Takes the player to the guild's hall.</summary>
    public static void GuildRoomEntry() => MapChange(SceneManager.inst.guildRoomNo);
}
