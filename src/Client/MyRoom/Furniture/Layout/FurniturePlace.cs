using GuildRoom;

namespace GuildRoomEdit;

/// <summary>
/// A slot for one piece of furniture, and the model as soon as it is loaded. If furniture is put into the slot several times, the last
/// piece stays.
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
