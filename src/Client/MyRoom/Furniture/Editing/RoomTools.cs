using FurnitureControl;

namespace GuildRoomEdit;

/// <summary>Tools for the furniture of a room. Storeroom, floor and sensor exist only while the player furnishes it.</summary>
public abstract class RoomTools
{
    public IEditManager? edit_manager { get; set; }

    /// <summary>Furniture that waits for its footprints to be loaded; null after that.</summary>
    public PlacementData? coming { get; set; }

    /// <summary>Layout of the room as the player has planned it.</summary>
    public PlacementData? plan => coming ?? (edit_manager is { } room ? PlacementData.Of(room) : null);

    public IFurnitureWarehouseManager? warehouse_manager { get; set; }
    public IFurnitureMoveManager? move_manager { get; set; }
    public FurnitureSensor? furniture_sensor { get; set; }
    public Grid3DConverter? converter { get; set; }
}
