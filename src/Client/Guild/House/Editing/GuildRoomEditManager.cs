namespace GuildRoomEdit;

/// <summary>What the hall of the guild is furnished with while the player is in it.</summary>
public sealed class GuildRoomEditManager : RoomTools
{
    static GuildRoomEditManager? static_instance;

    public static GuildRoomEditManager GetInstance() => static_instance ??= new();

    public void Clear()
    {
        if (furniture_sensor.Exists())
            furniture_sensor.Object.Destroy();
        edit_manager = null;
        warehouse_manager = null;
        move_manager = null;
        furniture_sensor = null;
        converter = null;
    }
}
