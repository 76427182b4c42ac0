using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Knows in whose room the player is, or into whose he is about to go.</summary>
public sealed class MyRoomEditManager : RoomTools
{
    static MyRoomEditManager? static_instance;

    /// <summary>0 outside of rooms.</summary>
    public int m_field_no { get; private set; }

    public int owner { get; private set; }

    /// <summary>The player furnishes it.</summary>
    public bool is_layout_room { get; private set; }

    public MyRoomTypeElement? roomTypeElement { get; private set; }
    public int room_size => roomTypeElement?.room_size_id ?? 0;

    /// <summary>The player whose changed room was neither published nor given up. After a broken connection the player goes on there.</summary>
    public int unpublished_of { get; set; }

    public static MyRoomEditManager GetInstance() => static_instance ??= new();

    /// <summary>Has to come before each journey into a room, or its map stays bare. Where it fails nobody may set out.</summary>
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
