/// <summary>A piece of furniture and its position in a room.</summary>
public struct MyRoomLayoutInfo
{
    public long item_unique_id;

    /// <summary>Direction that the furniture faces, in degrees.</summary>
    public int direction;

    /// <summary>Unique ID of the piece of furniture below. Values below 1 mean that the furniture is placed directly in the room.</summary>
    public long parent_item_unique_id;

    /// <summary>Number of the slot on the piece of furniture below, starting at 1.</summary>
    public int placement_no;

    public int item_no;

    /// <summary>Column and row of the floor cell. On ceiling and walls, x is the number of the slot.</summary>
    public int client_pos_x, client_pos_y;
}
