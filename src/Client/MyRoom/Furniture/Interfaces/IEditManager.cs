using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Positions and models of all furniture in a room.</summary>
public interface IEditManager
{
    Grid3DConverter converter { set; }

    /// <summary>ID of the house type, which limits the furniture that can be placed; 0 for no limit.</summary>
    int roomTypeId { get; }

    /// <summary>Number of pieces of furniture on the floor, including those that stand on others.</summary>
    int placement_floor_count { get; }

    Furniture ceiling_pattern { get; set; }
    Furniture wall_pattern { get; set; }
    Furniture floor_pattern { get; set; }

    /// <summary>All furniture slots on the ceiling, in order. An empty slot contains furniture with the ID 0.</summary>
    CeilingWallPlaceInfo[] ceiling_furnitures { get; }
    CeilingWallPlaceInfo[] wall_furnitures { get; }
    FloorPlaceInfo[] floor_furnitures { get; }

    Furniture? GetCeilingFurniture(int placement_no);
    Furniture? GetWallFurniture(int placement_no);
    FloorPlaceInfo? GetFloorFurniture(long uid);
    FloorPlaceInfo? GetFloorFurniture(SceneObject display_object);
    SceneObject? GetFloorFurnitureObject(long uid);

    /// <summary>Returns the model of a piece of furniture anywhere in the room.</summary>
    FurnitureObject? GetFurnitureObject(long uid);

    /// <summary>Puts a piece of furniture into a slot on the ceiling, or empties the slot. The callback is always called.</summary>
    void PlacementCeilingFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementWallFurniture(Action callback, int placement_no, Furniture furniture);
    void PlacementFloorFurniture(Action callback, FloorPlaceInfo place);

    /// <summary>Places a piece of furniture whose model the player has just moved to its position.</summary>
    void PlacementFloorFurniture(FloorPlaceInfo place, SceneObject display_object);

    /// <summary>Puts a piece of furniture on top of another one. The callback is always called.</summary>
    void PlacementAccessory(Action callback, Transform? location, Accessory accessory);

    /// <summary>Places a piece of furniture together with everything that stands on it. Used when a saved room is built.</summary>
    void PlacementStartCeilingAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartWallAndAccessoryFurniture(int placement_no, Furniture furniture);
    void PlacementStartFloorAndAccessoryFurniture(FloorPlaceInfo place);

    /// <summary>Removes the model of a piece of furniture, and of everything that stands on it. The layout data does not change.</summary>
    void RemovalCeilingFurniture(int placement_no);
    void RemovalWallFurniture(int placement_no);
    void RemovalFloorFurniture(long uid);
    void RemovalAccessoryFurniture(long uid);
    void RemovalFurniture(SceneObject display_object);
    void RemovalFurniture(long uid);
    void ClearCeilingFurniture();
    void ClearWallFurniture();
    void ClearFloorFurniture();

    /// <summary>Number of pieces of furniture that can still be added to the floor.</summary>
    int GetRestFloorFurniturePlacementCount(int max);
}
