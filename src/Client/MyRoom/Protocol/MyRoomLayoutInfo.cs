/// <summary>A piece of furniture and its place in a room.</summary>
public struct MyRoomLayoutInfo
{
    public long item_unique_id;

    /// <summary>Direction of the furniture in degrees.</summary>
    public int direction;

    /// <summary>Unique number of the furniture below; values below 1 stand for the room itself.</summary>
    public long parent_item_unique_id;

    /// <summary>Number of the place on the furniture below, from 1 on.</summary>
    public int placement_no;

    public int item_no;

    /// <summary>Cell of the floor. On ceiling and walls, x is the number of the place.</summary>
    public int client_pos_x, client_pos_y;
}
