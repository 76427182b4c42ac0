using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Data of the player's house that the player is in or is travelling to.</summary>
public sealed class MyRoomEditManager : RoomTools
{
    static MyRoomEditManager? static_instance;

    /// <summary>ID of the house's map; 0 if the player is not in a house.</summary>
    public int m_field_no { get; private set; }

    public int owner { get; private set; }

    /// <summary>Whether the player has entered the house to furnish it.</summary>
    public bool is_layout_room { get; private set; }

    public MyRoomTypeElement? roomTypeElement { get; private set; }
    public int room_size => roomTypeElement?.room_size_id ?? 0;

    /// <summary>
    /// ID of the character whose house has layout changes that are neither published nor discarded. After a lost connection, the player
    /// continues to furnish the house with these changes.
    /// </summary>
    public int unpublished_of { get; set; }

    public static MyRoomEditManager GetInstance() => static_instance ??= new();

    /// <summary>
    /// Loads the data of a house. Must be called each time before the player travels there, or the house stays empty. If it fails, the
    /// player must not be sent there.
    /// </summary>
    public TaskHandle SetRoomInfo(Action<ServerApiResult> callback, int character_id, bool is_layout_room) => CommonApi.GetMyRoomBaseInfo((result, info) =>
    {
        var type = GlobalResources.instance.myRoomTypeData.Find(info.myroom_type);
        if (result == ServerApiResult.GAMEAPIRESULT_OK && type is null)
            result = ServerApiResult.GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
        {
            owner = character_id;
            this.is_layout_room = is_layout_room;
            roomTypeElement = type;
            m_field_no = is_layout_room ? type!.edit_field_id : type!.field_id;
        }
        callback(result);
    }, character_id);

    public bool IsMyRoom(int field_no) => field_no == m_field_no;
    public void Clear()
    {
        m_field_no = 0;
        owner = 0;
        is_layout_room = false;
        roomTypeElement = null;
    }
}
