using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Layout of a room: its coverings, such as wallpaper, and all furniture with its positions.</summary>
public sealed class PlacementData
{
    public Furniture ceiling_pattern = new(), wall_pattern = new(), floor_pattern = new();
    public CeilingWallPlaceInfo[] ceilings = [], walls = [];
    public FloorPlaceInfo[] floors = [];

    /// <summary>All furniture in the room, including furniture that stands on other furniture.</summary>
    public IEnumerable<Furniture> furnitures => ceilings.Concat(walls).Select(place => place.furniture).Concat(floors.Select(place => place.furniture))
        .SelectMany(piece => piece.accessorys.Select(accessory => accessory.furniture).Prepend(piece))
        .Concat([ceiling_pattern, wall_pattern, floor_pattern]).Where(piece => piece.id > 0);

    /// <summary>Returns the current layout of a room.</summary>
    public static PlacementData Of(IEditManager room) => new()
    {
        ceiling_pattern = room.ceiling_pattern, wall_pattern = room.wall_pattern, floor_pattern = room.floor_pattern,
        ceilings = room.ceiling_furnitures, walls = room.wall_furnitures, floors = room.floor_furnitures,
    };

    /// <summary>
    /// Returns a copy of the layout without furniture that no longer exists, and without everything that stood on it. Missing coverings are
    /// taken from the other layout.
    /// </summary>
    public PlacementData Keep(Func<Furniture, bool> isThere, PlacementData other)
    {
        foreach (var piece in furnitures)
            piece.accessorys.RemoveAll(accessory => !isThere(accessory.furniture));
        return new()
        {
            ceiling_pattern = isThere(ceiling_pattern) ? ceiling_pattern : other.ceiling_pattern,
            wall_pattern = isThere(wall_pattern) ? wall_pattern : other.wall_pattern,
            floor_pattern = isThere(floor_pattern) ? floor_pattern : other.floor_pattern,
            ceilings = [.. ceilings.Where(place => isThere(place.furniture))],
            walls = [.. walls.Where(place => isThere(place.furniture))],
            floors = [.. floors.Where(place => isThere(place.furniture))],
        };
    }

    /// <summary>Returns the paths of the models for ceiling, wallpaper and flooring.</summary>
    public string[] GetPatternResourcePaths() =>
        [.. new[] { ceiling_pattern, wall_pattern, floor_pattern }.Select(pattern => pattern.furniture_element?.resource_path ?? "")];
}

/// <summary>A piece of furniture in a slot on the ceiling or a wall.</summary>
public sealed record CeilingWallPlaceInfo(Furniture furniture, int placement_no);

/// <summary>A piece of furniture on the floor, with its upper left cell and its direction in steps of 90 degrees.</summary>
public sealed record FloorPlaceInfo(Furniture furniture, int placement_x, int placement_z, int angle)
{
    const int Quarter = 90;

    /// <summary>Position of the furniture's model in the room.</summary>
    public Vector3 GetPosition(Grid3DConverter converter)
    {
        var (width, height) = furniture.furniture_element is { } row ? (Math.Max(1, row.grid_width), Math.Max(1, row.grid_height)) : (1, 1);
        if (angle / Quarter % 2 != 0)
            (width, height) = (height, width);
        return converter.GetPosition(placement_x, placement_z) + Grid3DConverter.GetCenterLocalPosition(width, height);
    }
}
