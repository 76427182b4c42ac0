/// <summary>A piece of furniture and its place in the hall of a guild.</summary>
public struct GuildRoomLayoutInfo
{
    public long item_unique_id;
    public int item_no;
    public Vector3 position;

    /// <summary>Direction in degrees.</summary>
    public int direction;

    /// <summary>Number of the piece on which this one stands; 0 if it stands in the hall itself.</summary>
    public long parent_item_id;

    /// <summary>Index of the place on the piece below, from 1.</summary>
    public int attach_point;

    /// <summary>Cell on the floor. Pieces on the ceiling or a wall only use the first number, for their place there.</summary>
    public int client_position_1, client_position_2;

    public override readonly string ToString() => $"item_unique_id{item_unique_id} item_no:{item_no} position:{position}, direction:{direction}, "
        + $"parent_item_id:{parent_item_id}, attach_point:{attach_point} client_position_1:{client_position_1} client_position_2:{client_position_2}";
}

public enum GuildRoomLayoutChangeType { MoveToGarage, MoveToRoom, RoomToRoom }
