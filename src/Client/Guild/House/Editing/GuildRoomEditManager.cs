namespace GuildRoomEdit;

/// <summary>What the hall of the guild is furnished with while the player is in it. Only where it is furnished there are store, floor and sensor.</summary>
public sealed class GuildRoomEditManager
{
    static GuildRoomEditManager? static_instance;

    public IEditManager? edit_manager { get; set; }
    public IFurnitureWarehouseManager? warehouse_manager { get; set; }
    public IFurnitureMoveManager? move_manager { get; set; }
    public FurnitureControl.FurnitureSensor? furniture_sensor { get; set; }
    public Grid3DConverter? converter { get; set; }

    public static GuildRoomEditManager GetInstance() => static_instance ??= new();

    public void Clear()
    {
        if (furniture_sensor.Exists())
            furniture_sensor.Object.Destroy();
        (edit_manager, warehouse_manager, move_manager, furniture_sensor, converter) = (null, null, null, null, null);
    }
}
