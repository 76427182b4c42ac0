namespace GuildRoomEdit;

/// <summary>Tools for furnishing the guild's hall. They exist while the player is in the hall.</summary>
public sealed class GuildRoomEditManager : RoomTools
{
    static GuildRoomEditManager? static_instance;

    public static GuildRoomEditManager GetInstance() => static_instance ??= new();

    /// <summary>Whether the hall has changes that are neither published nor discarded. These changes survive a lost connection.</summary>
    public bool is_unpublished { get; set; }

    /// <summary>
    /// Whether unpublished changes to the hall are lost if the player leaves now. They cannot be kept, because another member may furnish
    /// the hall in the meantime.
    /// </summary>
    public bool IsLostByLeaving => is_unpublished && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomLayoutNo;

    /// <summary>Adds a warning to a dialog text if leaving the guild's hall would lose unpublished changes.</summary>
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
