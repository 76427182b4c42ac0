namespace GuildRoomEdit;

/// <summary>What the hall of the guild is furnished with while the player is in it.</summary>
public sealed class GuildRoomEditManager : RoomTools
{
    static GuildRoomEditManager? static_instance;

    public static GuildRoomEditManager GetInstance() => static_instance ??= new();

    /// <summary>The hall was changed, and that was neither published nor given up. After a broken connection the player goes on there.</summary>
    public bool is_unpublished { get; set; }

    /// <summary>Whether that is lost to whoever leaves now. The hall may be another one before he is back.</summary>
    public bool IsLostByLeaving => is_unpublished && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomLayoutNo;

    /// <summary>A question or message before leaving, with what is lost by it.</summary>
    public string WithLoss(string text) => IsLostByLeaving ? $"{text}\n{StringTable.HallIsNotPublished}" : text;

    public void Clear()
    {
        is_unpublished = false;
        if (furniture_sensor.Exists())
            furniture_sensor.Object.Destroy();
        edit_manager = null;
        coming = null;
        warehouse_manager = null;
        move_manager = null;
        furniture_sensor = null;
        converter = null;
    }
}
