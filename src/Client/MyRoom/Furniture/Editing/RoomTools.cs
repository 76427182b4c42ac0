using FurnitureControl;

namespace GuildRoomEdit;

/// <summary>
/// Objects for furnishing a room. The storeroom, the floor, and the sensor that finds the nearest piece of furniture exist only while the
/// player furnishes the room.
/// </summary>
public abstract class RoomTools
{
    public IEditManager? edit_manager { get; set; }

    /// <summary>Furniture that will be placed as soon as its footprints are loaded; null after that.</summary>
    public PlacementData? coming { get; set; }

    /// <summary>Current layout of the room, including changes that are not published yet.</summary>
    public PlacementData? plan => coming ?? (edit_manager is { } room ? PlacementData.Of(room) : null);

    public IFurnitureWarehouseManager? warehouse_manager { get; set; }
    public IFurnitureMoveManager? move_manager { get; set; }
    public FurnitureSensor? furniture_sensor { get; set; }
    public Grid3DConverter? converter { get; set; }
}
