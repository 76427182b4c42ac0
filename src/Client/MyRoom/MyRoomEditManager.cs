/// <summary>Knows in whose room the player is. Nobody has a room yet.</summary>
public sealed class MyRoomEditManager
{
    static readonly MyRoomEditManager Instance = new();

    /// <summary>0 outside of rooms.</summary>
    public int m_field_no { get; private set; }
    public int m_owner { get; private set; }

    /// <summary>The player furnishes it.</summary>
    public bool m_is_layout_room { get; private set; }

    public static MyRoomEditManager GetInstance() => Instance;

    public bool IsMyRoom(int field_no) => field_no == m_field_no;
    public void Clear() => (m_field_no, m_owner, m_is_layout_room) = (0, 0, false);
}
