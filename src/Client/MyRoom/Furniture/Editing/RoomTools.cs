using FurnitureControl;

namespace GuildRoomEdit;

/// <summary>What a room is furnished with. Store, floor and sensor are only there while the player furnishes it.</summary>
public abstract class RoomTools
{
    public IEditManager? edit_manager { get; set; }

    /// <summary>What will stand in the room once the footprints are there; none after that.</summary>
    public PlacementData? coming { get; set; }

    /// <summary>How the player means the room to be.</summary>
    public PlacementData? plan => coming ?? (edit_manager is { } room ? PlacementData.Of(room) : null);

    public IFurnitureWarehouseManager? warehouse_manager { get; set; }
    public IFurnitureMoveManager? move_manager { get; set; }
    public FurnitureSensor? furniture_sensor { get; set; }
    public Grid3DConverter? converter { get; set; }
}
