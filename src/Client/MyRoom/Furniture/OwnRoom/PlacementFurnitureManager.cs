using System.Collections;
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

namespace MyRoomEdit;

/// <summary>Loads the furniture layout of a character's house.</summary>
public sealed class PlacementFurnitureManager(IDefaultPatternManager default_pattern_manager, int character_no) : IPlacementFurnitureManager
{
    public TaskHandle GetPlacementFurniture(Action<PlacementData?> callback) => NetManager.inst.StartTask(Read(callback));

    /// <summary>
    /// Converts the server's list of furniture into a layout. Unknown furniture is left out, with everything that stands on it.
    /// </summary>
    public static PlacementData Arrange(MyRoomLayoutInfo[] infos, IDefaultPatternManager defaults)
    {
        var room = new PlacementData
        {
            ceiling_pattern = new() { id = defaults.ceiling }, wall_pattern = new() { id = defaults.wall },
            floor_pattern = new() { id = defaults.floor },
        };
        var all = new List<Furniture>();
        var ceilings = new List<CeilingWallPlaceInfo>();
        var walls = new List<CeilingWallPlaceInfo>();
        var floors = new List<FloorPlaceInfo>();
        var accessories = new List<Accessory>();
        foreach (var info in infos)
        {
            if (GlobalResources.instance.furnitureData.Find(info.item_no) is not { } row)
                continue;
            var furniture = new Furniture { id = info.item_no, uid = info.item_unique_id };
            all.Add(furniture);
            if (row.type_category == TypeCategory.kFloorPattern)
                room.floor_pattern = furniture;
            else if (row.type_category == TypeCategory.kWallPattern)
                room.wall_pattern = furniture;
            else if (row.type_category == TypeCategory.kCeilingPattern)
                room.ceiling_pattern = furniture;
            else if (info.parent_item_unique_id >= 1)
                accessories.Add(new() { furniture = furniture, placement_no = info.placement_no, parent_uid = info.parent_item_unique_id, angle = info.direction });
            else if (row.placement_category == PlacementCategory.kFloor)
                floors.Add(new(furniture, info.client_pos_x, info.client_pos_y, info.direction));
            else if (row.placement_category == PlacementCategory.kWall)
                walls.Add(new(furniture, info.client_pos_x));
            else if (row.placement_category == PlacementCategory.kCeiling)
                ceilings.Add(new(furniture, info.client_pos_x));
        }
        foreach (var accessory in accessories)
            all.Find(furniture => furniture.uid == accessory.parent_uid)?.accessorys.Add(accessory);
        room.ceilings = [.. ceilings];
        room.walls = [.. walls];
        room.floors = [.. floors];
        return room;
    }

    IEnumerator Read(Action<PlacementData?> callback)
    {
        PlacementData? room = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetMyRoomLayoutInfos((result, infos) =>
            room = result == ServerApiResult.GAMEAPIRESULT_OK ? Arrange(infos, default_pattern_manager) : null, character_no));
        callback(room);
    }
}
