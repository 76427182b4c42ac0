using System.Collections;

namespace GuildRoomEdit;

/// <summary>Loads the layout of the guild's hall.</summary>
public sealed class PlacementFurnitureManager(IDefaultPatternManager default_pattern_manager) : IPlacementFurnitureManager
{
    public TaskHandle GetPlacementFurniture(Action<PlacementData?> callback) => NetManager.inst.StartTask(Read(callback));

    /// <summary>
    /// Converts a piece of furniture from the guild's hall into the form for players' houses, because the same classes furnish both.
    /// </summary>
    public static MyRoomLayoutInfo Describe(GuildRoomLayoutInfo info) => new()
    {
        item_unique_id = info.item_unique_id,
        item_no = info.item_no,
        direction = info.direction,
        parent_item_unique_id = info.parent_item_id,
        placement_no = info.attach_point,
        client_pos_x = info.client_position_1,
        client_pos_y = info.client_position_2,
    };

    IEnumerator Read(Action<PlacementData?> callback)
    {
        PlacementData? room = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildRoomHouseLayoutGet(reply =>
            room = MyRoomEdit.PlacementFurnitureManager.Arrange([.. reply.info!.Select(Describe)], default_pattern_manager)));
        callback(room);
    }
}
