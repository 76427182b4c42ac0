using static StringTable.TableData;

/// <summary>Table of all furniture, by the ID of its item.</summary>
public sealed class FurnitureData : DataParseAllDicAbstract<int, FurnitureElement>
{
    readonly Dictionary<string, List<int>> _grid_paths = [];
    int? _roomTypeReadCount;

    /// <summary>Number of footprint pictures that are still loading.</summary>
    public int grid_loading_count { get; set; }

    public bool is_grid_load_finished => grid_loading_count == 0;

    /// <summary>Number of house types that each row of the file contains.</summary>
    public int roomTypeReadCount => _roomTypeReadCount ??= tables.constData.myRoomTypeCount;

    /// <summary>Paths of the footprint pictures that are not loaded yet, each with the IDs of the furniture that uses it.</summary>
    public IReadOnlyDictionary<string, List<int>> grid_paths
    {
        get
        {
            ReadAllElement();
            return _grid_paths;
        }
    }

    public override bool Create(byte[]? bytes) => Create("Furnitures", bytes, reader => reader.ReadInt(), ReadElement, furniture => furniture.id);

    public FurnitureElement? Find(int id) => FindInternal(id);
    public List<FurnitureElement> FindAll(Predicate<FurnitureElement> match) => FindAllInternal(match);

    /// <summary>
    /// Sets the footprint of all furniture that uses this picture. Has no effect if it was already called for the picture.
    /// </summary>
    public void SetGridFromTexture2D(string path, Texture texture)
    {
        if (!grid_paths.TryGetValue(path, out var ids))
            return;
        foreach (var id in ids)
            Find(id)?.SetGridFromTexture2D(texture);
        _grid_paths.Remove(path);
    }

    protected override void ClearStore()
    {
        base.ClearStore();
        _grid_paths.Clear();
        _roomTypeReadCount = null;
        grid_loading_count = 0;
    }

    internal void WaitForGrid(string path, int id)
    {
        if (path.Length == 0)
            return;
        if (!_grid_paths.TryGetValue(path, out var ids))
        {
            ids = [];
            _grid_paths.Add(path, ids);
        }
        ids.Add(id);
    }

    /// <summary>Surfaces of a room on which furniture can be placed.</summary>
    [Flags]
    public enum PlacementCategory : byte
    {
        /// <summary>The furniture cannot be placed in a room.</summary>
        None,
        kCeiling = 1,
        kWall = 2,
        kFloor = 4,
        kAll = 255,
    }

    /// <summary>Kinds of furniture. A pattern covers a whole surface, such as wallpaper. Accessories can be placed on a pedestal.</summary>
    [Flags]
    public enum TypeCategory : short
    {
        /// <summary>The item is not furniture.</summary>
        None,
        kCeilingPattern = 1,
        kSuspended = 2,
        kWallPattern = 4,
        kWallPedestal = 8,
        kTapestry = 16,
        kFloorPattern = 32,
        kCarpet = 64,
        kFloorPedestal = 128,
        kAccessory = 256,
        kDecoration = 512,
        kChair = 1024,
        kPillar = 2048,
    }

    public readonly record struct PlacementInfo(PlacementCategory category, string name);

    /// <summary>Surfaces on which furniture can be placed, with their names. The first entry means all surfaces.</summary>
    public static PlacementInfo[] placements =>
    [
        new(PlacementCategory.kAll, StringTable.GetStringTable(GuildRoomUI34)),
        new(PlacementCategory.kCeiling, StringTable.GetStringTable(GuildRoomUI31)),
        new(PlacementCategory.kWall, StringTable.GetStringTable(GuildRoomUI32)),
        new(PlacementCategory.kFloor, StringTable.GetStringTable(GuildRoomUI33)),
    ];

    public static PlacementInfo? GetPlacementInfo(PlacementCategory category)
    {
        foreach (var placement in placements)
        {
            if (placement.category == category)
                return placement;
        }
        return null;
    }
}
