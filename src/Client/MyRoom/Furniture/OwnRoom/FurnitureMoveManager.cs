namespace MyRoomEdit;

/// <summary>Lets the player move furniture over the floor of a player's house.</summary>
public sealed class FurnitureMoveManager : GuildRoomEdit.FurnitureMoveManager
{
    public FurnitureMoveManager(int room_size_id) : this(GlobalResources.instance.myRoomSizeData.Find(room_size_id) ?? new())
    {
    }

    FurnitureMoveManager(MyRoomSizeElement size) : base(size.grid_count_x, size.grid_count_y, size.grid_size, size.first_grid_position)
    {
    }
}
