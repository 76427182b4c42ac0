/// <summary>A piece of furniture and its place in the hall of a guild.</summary>
public struct GuildRoomLayoutInfo
{
    public long item_unique_id;
    public int item_no;
    public Vector3 position;

    /// <summary>In degrees.</summary>
    public int direction;

    /// <summary>On what it stands; 0 for the hall itself.</summary>
    public long parent_item_id;

    /// <summary>The place on what carries it, from 1.</summary>
    public int attach_point;

    /// <summary>The cell of the floor, or the place on ceiling or wall in the first one alone.</summary>
    public int client_position_1, client_position_2;

    public override readonly string ToString() => $"item_unique_id{item_unique_id} item_no:{item_no} position:{position}, direction:{direction}, "
        + $"parent_item_id:{parent_item_id}, attach_point:{attach_point} client_position_1:{client_position_1} client_position_2:{client_position_2}";
}

public enum GuildRoomLayoutChangeType { MoveToGarage, MoveToRoom, RoomToRoom }
