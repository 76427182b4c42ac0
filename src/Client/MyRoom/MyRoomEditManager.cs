using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Knows the home that the player is in, or is on the way to.</summary>
public sealed class MyRoomEditManager : RoomTools
{
    static MyRoomEditManager? static_instance;

    /// <summary>Field of the home; 0 elsewhere.</summary>
    public int m_field_no { get; private set; }

    public int owner { get; private set; }

    /// <summary>Whether the player is there to furnish the home.</summary>
    public bool is_layout_room { get; private set; }

    public MyRoomTypeElement? roomTypeElement { get; private set; }
    public int room_size => roomTypeElement?.room_size_id ?? 0;

    /// <summary>
    /// Character whose changed home was neither published nor given up. After a lost connection, furnishing continues with these changes.
    /// </summary>
    public int unpublished_of { get; set; }

    public static MyRoomEditManager GetInstance() => static_instance ??= new();

    /// <summary>
    /// Loads the data of a home. Must be called before each journey there, or the home stays empty. If it fails, the player must not set
    /// out.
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
