using static ServerApiResult;

namespace GuildRoomEdit;

/// <summary>Publishes the current layout of the guild's hall to all members.</summary>
public sealed class PublishManager(IEditManager edit_manager) : PublishManagerBase(edit_manager)
{
    protected override TaskHandle Read(Action<ServerApiResult, MyRoomLayoutInfo[]> callback) =>
        CommonApi.GuildRoomHouseLayoutGet(reply => callback(GAMEAPIRESULT_OK, [.. reply.info!.Select(PlacementFurnitureManager.Describe)]));

    protected override TaskHandle Change(Action<ServerApiResult> callback, LayoutChange change, MyRoomLayoutInfo info) =>
        CommonApi.GuildRoomHouseLayoutChange(callback, info.item_unique_id, (GuildRoomLayoutChangeType)change, 0, 0, 0, info.direction, info.parent_item_unique_id,
            info.placement_no, info.client_pos_x, info.client_pos_y);

    protected override TaskHandle Finish(Action<ServerApiResult> callback) => CommonApi.GuildRoomHouseLayoutStart(callback, bStart: false);
}
