using static StringTable.TableData;

public sealed partial class FurnitureData
{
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
