using static StringTable.TableData;

/// <summary>All furniture, by the numbers of its items.</summary>
public sealed class FurnitureData : DataParseAllDicAbstract<int, FurnitureElement>
{
    readonly Dictionary<string, List<int>> _grid_paths = [];
    int? _roomTypeReadCount;

    /// <summary>Footprints that are still on their way.</summary>
    public int grid_loading_count { get; set; }

    public bool is_grid_load_finished => grid_loading_count == 0;

    /// <summary>How many room types a row names.</summary>
    public int roomTypeReadCount => _roomTypeReadCount ??= tables.constData.myRoomTypeCount;

    /// <summary>The pictures of footprints that are not known yet, each with the furniture that stands on it.</summary>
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

    /// <summary>Gives their footprint to all that stand on this one, once.</summary>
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

    /// <summary>Where a piece belongs, or which pieces a place takes.</summary>
    [Flags]
    public enum PlacementCategory : byte
    {
        /// <summary>Nowhere.</summary>
        None,
        kCeiling = 1,
        kWall = 2,
        kFloor = 4,
        kAll = 255,
    }

    /// <summary>What a piece is. A pattern covers a whole surface; a pedestal carries accessories.</summary>
    [Flags]
    public enum TypeCategory : short
    {
        /// <summary>No furniture.</summary>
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

    /// <summary>The surfaces by their names, all of them together first.</summary>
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
