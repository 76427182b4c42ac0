/*
 * Exchanges the covering of ceiling, walls or floor for one from the storeroom. The ceiling class
 * holds the whole procedure, and the other two redirect category and pattern to their own surface.
 * The base class offers no empty entry here, so a surface is given another covering and not left
 * bare.
 */
using System.Collections;
using GuildRoom;
using static FurnitureData;

/// <summary>Lets the player choose the covering of the ceiling.</summary>
public class RoomEditCeilPatternPlacementController : RoomEditPlacementControllerBase
{
    protected override PlacementCategory category => PlacementCategory.kCeiling;

    /// <summary>
    /// Reads and writes the covering in the room's edit manager; Place works through it and needs
    /// no override for walls or floor.
    /// </summary>
    protected virtual Furniture pattern { get => param.editManager.ceiling_pattern; set => param.editManager.ceiling_pattern = value; }

    public static RoomEditCeilPatternPlacementController Create(IRoomEditData param, FrameWindowNavigation? navi) =>
        Create<RoomEditCeilPatternPlacementController>(param, navi);

    /// <summary>
    /// Takes patterns, which the base test excludes. The categories are flags, so one shared bit is
    /// enough.
    /// </summary>
    protected override bool CanTake(FurnitureElement kind) => kind.is_pattern && (kind.placement_category & category) != 0;

    protected override IEnumerator Place(Furniture chosen)
    {
        // The old covering must be put back before the last assignment overwrites it.
        param.warehouseManager.Add(pattern);
        param.warehouseManager.Remove(chosen);
        pattern = chosen;
        SoundManager.AddWorkSound("Sound/313_WALLPAPER");
        yield break;
    }
}

/// <summary>Lets the player choose the covering of the walls.</summary>
public sealed class RoomEditWallPatternPlacementController : RoomEditCeilPatternPlacementController
{
    protected override PlacementCategory category => PlacementCategory.kWall;

    protected override Furniture pattern { get => param.editManager.wall_pattern; set => param.editManager.wall_pattern = value; }

    public static new RoomEditWallPatternPlacementController Create(IRoomEditData param, FrameWindowNavigation? navi) =>
        Create<RoomEditWallPatternPlacementController>(param, navi);
}

/// <summary>Lets the player choose the covering of the floor.</summary>
public sealed class RoomEditFloorPatternPlacementController : RoomEditCeilPatternPlacementController
{
    protected override PlacementCategory category => PlacementCategory.kFloor;

    protected override Furniture pattern { get => param.editManager.floor_pattern; set => param.editManager.floor_pattern = value; }

    public static new RoomEditFloorPatternPlacementController Create(IRoomEditData param, FrameWindowNavigation? navi) =>
        Create<RoomEditFloorPatternPlacementController>(param, navi);
}
