using GuildRoom;

namespace GuildRoomEdit;

/// <summary>
/// A place for one piece of furniture, with its model once that is loaded. If several were put there, the last one counts.
/// </summary>
public class FurniturePlace
{
    public Furniture furniture = new();
    public FurnitureObject? model;
}

/// <summary>A piece of furniture on the floor.</summary>
public sealed class FloorObject(FloorPlaceInfo place_info) : FurniturePlace
{
    public FloorPlaceInfo place_info = place_info;
}
