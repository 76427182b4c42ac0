/// <summary>A piece of furniture and its position in the guild's hall.</summary>
public struct GuildRoomLayoutInfo
{
    public long item_unique_id;
    public int item_no;
    public Vector3 position;

    /// <summary>Direction that the piece faces, in degrees.</summary>
    public int direction;

    /// <summary>
    /// Unique ID of the piece of furniture on which this piece stands; 0 if it stands on the floor or hangs in the hall itself.
    /// </summary>
    public long parent_item_id;

    /// <summary>Index of the attachment point on the piece of furniture below, from 1.</summary>
    public int attach_point;

    /// <summary>
    /// Column and row of the floor cell. Pieces on the ceiling or a wall only use the first value, as the index of their position there.
    /// </summary>
    public int client_position_1, client_position_2;

    public override readonly string ToString() => $"item_unique_id{item_unique_id} item_no:{item_no} position:{position}, direction:{direction}, "
        + $"parent_item_id:{parent_item_id}, attach_point:{attach_point} client_position_1:{client_position_1} client_position_2:{client_position_2}";
}

public enum GuildRoomLayoutChangeType { MoveToGarage, MoveToRoom, RoomToRoom }
