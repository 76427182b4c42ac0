namespace MyRoomEdit;

/// <summary>Knows in whose room the player is, or into whose he is about to go.</summary>
public sealed class MyRoomEditManager
{
    static readonly MyRoomEditManager static_instance = new();

    /// <summary>0 outside of rooms.</summary>
    public int m_field_no { get; private set; }

    public int owner { get; private set; }

    /// <summary>The player furnishes it.</summary>
    public bool is_layout_room { get; private set; }

    public MyRoomTypeElement? roomTypeElement { get; private set; }
    public int room_size => roomTypeElement?.room_size_id ?? 0;

    public static MyRoomEditManager GetInstance() => static_instance;

    public bool IsMyRoom(int field_no) => field_no == m_field_no;
    public void Clear() => (m_field_no, owner, is_layout_room, roomTypeElement) = (0, 0, false, null);
}
