using GuildRoom;

namespace GuildRoomEdit;

/// <summary>A place that one piece takes, with its model as soon as that is there. What was put there last counts.</summary>
public class FurniturePlace
{
    public Furniture furniture = new();
    public FurnitureObject? model;
}

/// <summary>A piece on the floor.</summary>
public sealed class FloorObject(FloorPlaceInfo place_info) : FurniturePlace
{
    public FloorPlaceInfo place_info = place_info;
}
