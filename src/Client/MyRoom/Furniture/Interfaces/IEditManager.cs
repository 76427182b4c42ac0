using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Places of all furniture in a room, with the models.</summary>
public interface IEditManager
{
    Grid3DConverter converter { set; }

    /// <summary>Type of the room, which limits the furniture that fits into it; 0 for no limit.</summary>
    int roomTypeId { get; }

    /// <summary>Number of pieces on the floor, including those that stand on others.</summary>
    int placement_floor_count { get; }

    Furniture ceiling_pattern { get; set; }
    Furniture wall_pattern { get; set; }
    Furniture floor_pattern { get; set; }

    /// <summary>All places in order. Empty ones hold a piece without a number.</summary>
    CeilingWallPlaceInfo[] ceiling_furnitures { get; }
    CeilingWallPlaceInfo[] wall_furnitures { get; }
    FloorPlaceInfo[] floor_furnitures { get; }

    Furniture? GetCeilingFurniture(int placement_no);
    Furniture? GetWallFurniture(int placement_no);
    FloorPlaceInfo? GetFloorFurniture(long uid);
    FloorPlaceInfo? GetFloorFurniture(SceneObject display_object);
    SceneObject? GetFloorFurnitureObject(long uid);

    /// <summary>Finds the model of a piece anywhere in the room.</summary>
    FurnitureObject? GetFurnitureObject(long uid);

    /// <summary>Puts a piece at a place, or empties the place. The callback is always called.</summary>
    void PlacementCeilingFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementWallFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementFloorFurniture(Action callback, FloorPlaceInfo place);

    /// <summary>Places a piece whose model the player has just moved.</summary>
    void PlacementFloorFurniture(FloorPlaceInfo place, SceneObject display_object);

    /// <summary>Puts a piece on another one. The callback is always called.</summary>
    void PlacementAccessory(Action callback, Transform? location, Accessory accessory);

    /// <summary>Places a piece together with everything that stands on it, when a saved room is built.</summary>
    void PlacementStartCeilingAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartWallAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartFloorAndAccessoryFurniture(FloorPlaceInfo place);

    /// <summary>Removes the model of a piece and of everything on it. The records of the furniture do not change.</summary>
    void RemovalCeilingFurniture(int placement_no);
    void RemovalWallFurniture(int placement_no);
    void RemovalFloorFurniture(long uid);
    void RemovalAccessoryFurniture(long uid);
    void RemovalFurniture(SceneObject display_object);
    void RemovalFurniture(long uid);
    void ClearCeilingFurniture();
    void ClearWallFurniture();
    void ClearFloorFurniture();

    /// <summary>Number of further pieces that can stand in the room.</summary>
    int GetRestFloorFurniturePlacementCount(int max);
}
