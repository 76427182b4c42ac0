/// <summary>A piece of furniture and its place in a room.</summary>
public struct MyRoomLayoutInfo
{
    public long item_unique_id;

    /// <summary>In degrees.</summary>
    public int direction;

    /// <summary>On what it stands; below 1 for the room itself.</summary>
    public long parent_item_unique_id;

    /// <summary>The place on what carries it, from 1.</summary>
    public int placement_no;

    public int item_no;

    /// <summary>The cell of the floor, or the place on ceiling or wall in x alone.</summary>
    public int client_pos_x, client_pos_y;
}
