using GuildRoom;

namespace GuildRoomEdit;

/// <summary>What stands where in a room, with its models.</summary>
public interface IEditManager
{
    Grid3DConverter converter { set; }

    /// <summary>Only furniture that fits into this type of room may come in; 0 takes everything.</summary>
    int roomTypeId { get; }

    /// <summary>How many things stand on the floor, with what stands on them.</summary>
    int placement_floor_count { get; }

    Furniture ceiling_pattern { get; set; }
    Furniture wall_pattern { get; set; }
    Furniture floor_pattern { get; set; }

    /// <summary>All places in their order; an empty one holds a piece without a number.</summary>
    CeilingWallPlaceInfo[] ceiling_furnitures { get; }
    CeilingWallPlaceInfo[] wall_furnitures { get; }
    FloorPlaceInfo[] floor_furnitures { get; }

    Furniture? GetCeilingFurniture(int placement_no);
    Furniture? GetWallFurniture(int placement_no);
    FloorPlaceInfo? GetFloorFurniture(long uid);
    FloorPlaceInfo? GetFloorFurniture(SceneObject display_object);
    SceneObject? GetFloorFurnitureObject(long uid);

    /// <summary>The model of a piece, wherever it is.</summary>
    FurnitureObject? GetFurnitureObject(long uid);

    /// <summary>Hangs a piece at a place, or empties it. The callback always comes.</summary>
    void PlacementCeilingFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementWallFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementFloorFurniture(Action callback, FloorPlaceInfo place);

    /// <summary>Takes a model that the player has moved.</summary>
    void PlacementFloorFurniture(FloorPlaceInfo place, SceneObject display_object);

    /// <summary>Sets a piece on a place of another one. The callback always comes.</summary>
    void PlacementAccessory(Action callback, Transform? location, Accessory accessory);

    /// <summary>Places a piece with all that stands on it, as a stored room has it.</summary>
    void PlacementStartCeilingAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartWallAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartFloorAndAccessoryFurniture(FloorPlaceInfo place);

    /// <summary>Models go with those of all that stands on them; the records stay as they are.</summary>
    void RemovalCeilingFurniture(int placement_no);
    void RemovalWallFurniture(int placement_no);
    void RemovalFloorFurniture(long uid);
    void RemovalAccessoryFurniture(long uid);
    void RemovalFurniture(SceneObject display_object);
    void RemovalFurniture(long uid);
    void ClearCeilingFurniture();
    void ClearWallFurniture();
    void ClearFloorFurniture();

    /// <summary>How many more things may stand in the room.</summary>
    int GetRestFloorFurniturePlacementCount(int max);
}
