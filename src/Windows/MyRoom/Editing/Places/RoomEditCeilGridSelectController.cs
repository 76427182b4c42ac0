/*
 * Lists one surface as a row for its covering followed by a row per spot, and opens the matching
 * chooser for the picked row. Each row carries a CeilingWallPlaceInfo in which placement_no 0
 * marks the covering, and both Show and PlaceTask branch on that number. Once a chooser is gone,
 * PlaceTask builds the list again and returns to the same number. The wall class replaces the
 * category, texts, data and choosers, and inherits the logic for list, preview and task.
 */
using System.Collections;
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the covering of the ceiling, and the spots where furniture can hang from it.</summary>
public class RoomEditCeilGridSelectController : RoomEditFurnitureSelectControllerBase
{
    public override string frameTitle => GetPlacementInfo(category)?.name ?? "";

    /// <summary>
    /// These virtual members, together with ChoosePattern and ChoosePiece, are where the surfaces
    /// differ. The furniture is read from param at each access and not stored, so a list built
    /// again picks up what the edit manager holds by then.
    /// </summary>
    protected virtual PlacementCategory category => PlacementCategory.kCeiling;
    protected virtual (TableData pattern, TableData place) texts => (GuildRoomUI107, GuildRoomUI108);
    protected virtual Furniture pattern => param.editManager.ceiling_pattern;
    protected virtual CeilingWallPlaceInfo[] furnitureData => param.editManager.ceiling_furnitures;

    public static RoomEditCeilGridSelectController Create(IRoomEditData param, FrameWindowNavigation? navi) => Create<RoomEditCeilGridSelectController>(param, navi);

    protected virtual FrameWindowControllerAbstract ChoosePattern() => RoomEditCeilPatternPlacementController.Create(param, frameWindowNavigation);
    protected virtual FrameWindowControllerAbstract ChoosePiece(CeilingWallPlaceInfo place) =>
        RoomEditCeilFurniturePlacementController.Create(param, place, frameWindowNavigation);

    protected override void SetText()
    {
        contentView.placeButtonLabel.Value = GetStringTable(GuildRoomUI115);
        contentView.removeButton.Object.Active = false;
        contentView.noneLabel.Object.Active = false;
        contentView.ShowChoices(ofCategory: false, ofOrder: false);
    }

    protected override void SetList()
    {
        contentView.ClearBars();
        // Wraps the covering in a place numbered 0, so that it fits the same row type as the
        // spots. This relies on spots being numbered from 1 up: one with 0 would be handled as a
        // covering.
        AddBar(new CeilingWallPlaceInfo(pattern, 0), GetStringTable(texts.pattern, NameOf(pattern)), pattern);
        foreach (var place in furnitureData)
            AddBar(place, GetStringTable(texts.place, place.placement_no, NameOf(place.furniture)), place.furniture);
        // First finds a row even if there are no spots, because the covering was added above.
        OnClickFurnitureBar(contentView.barInstanceList.First());
    }

    protected override void Show(RoomEditItemBar? bar)
    {
        if (bar?.data is not CeilingWallPlaceInfo place)
            return;
        Describe(place.furniture);
        // Only a spot with a piece in it, both numbers above 0, sets the active furniture. The
        // covering or a free spot sets null, which also clears the piece of the row chosen before.
        // Without a sensor, nothing is assigned.
        param.sensor?.active_furniture = place is { placement_no: > 0, furniture.id: > 0 } ? param.editManager.GetFurnitureObject(place.furniture.uid) : null;
        // There are three cases: the covering gets its own preview, a spot with a placed element
        // is shown in the room, and a spot without one empties the preview.
        if (place.placement_no == 0)
            PreviewPattern(place.furniture);
        else if (param.GetPlacedElement(category, place.placement_no) is { } seen)
            contentView.Preview(viewer => viewer.PreviewStart(seen));
        else
            contentView.PreviewNothing();
    }

    protected override IEnumerator PlaceTask()
    {
        if (selectedBar?.data is not CeilingWallPlaceInfo place)
            yield break;
        yield return Until.Gone(place.placement_no == 0 ? ChoosePattern() : ChoosePiece(place));
        SetList();
        // Searches by number because SetList has just filled the rows anew: a choice made for spot
        // 2 ends on spot 2 again. The cast holds as long as SetList gives each row a
        // CeilingWallPlaceInfo.
        OnClickFurnitureBar(contentView.barInstanceList.First(bar => ((CeilingWallPlaceInfo)bar.data!).placement_no == place.placement_no));
    }
}

/// <summary>Lists the covering of the walls, and the spots where furniture can hang on them.</summary>
public sealed class RoomEditWallGridSelectController : RoomEditCeilGridSelectController
{
    protected override PlacementCategory category => PlacementCategory.kWall;
    protected override (TableData pattern, TableData place) texts => (GuildRoomUI109, GuildRoomUI110);
    protected override Furniture pattern => param.editManager.wall_pattern;
    protected override CeilingWallPlaceInfo[] furnitureData => param.editManager.wall_furnitures;

    /// <summary>
    /// Hides the base method, so that a call through this class creates the wall version and not
    /// the ceiling one.
    /// </summary>
    public static new RoomEditWallGridSelectController Create(IRoomEditData param, FrameWindowNavigation? navi) => Create<RoomEditWallGridSelectController>(param, navi);

    protected override FrameWindowControllerAbstract ChoosePattern() => RoomEditWallPatternPlacementController.Create(param, frameWindowNavigation);
    protected override FrameWindowControllerAbstract ChoosePiece(CeilingWallPlaceInfo place) =>
        RoomEditWallFurniturePlacementController.Create(param, place, frameWindowNavigation);
}
