/*
 * Presents a character's house as a furnished room, reading its size and rules from the tables by
 * the type of the house.
 */
namespace LocalServer;

/// <summary>A character's house as a room that can be furnished.</summary>
sealed class Home(Server server, Character owner) : IFurnishedRoom
{
    public int Owner => owner.No;
    public InventoryType Layout => InventoryType.MYROOM_LAYOUT;
    public InventoryType Store => InventoryType.MYROOM_FURNITURE;
    /// <summary>
    /// Without a known type or size, the floor has no cells.
    /// </summary>
    public int Columns => Size?.grid_count_x ?? 0;
    public int Rows => Size?.grid_count_y ?? 0;
    /// <summary>
    /// The owner must already have a house here, unlike in the other properties, which allow for
    /// none.
    /// </summary>
    public int MostThings => server.Get<MyRooms>().MostThings(owner.MyRoom!);

    MyRoomTypeElement? Type => server.Tables.myRoomTypeData.Find(owner.MyRoom?.Type ?? 0);
    MyRoomSizeElement? Size => Type?.room_size_element;

    public bool Takes(FurnitureElement kind) => Type is { room_size_element: not null } type && kind.CheckSupportRoomType(type.myroom_type_id);

    public bool HasPlace(FurnitureData.PlacementCategory surface, int place) =>
        server.Tables.myRoomFurniturePlacementData.Find(Size?.id ?? 0, place, surface) is not null;
}
