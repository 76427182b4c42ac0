/*
 * Shows the furniture in param.allFurniture for viewing only: both action buttons are hidden, and
 * choosing a row just describes and previews its piece. SetList filters by the category from the
 * dropdown, sorts, and fills the rows anew, then hands the first one on to be chosen.
 */
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists all furniture of a room: first the pieces in use, then those in the storeroom.</summary>
public sealed class RoomEditFurnitureListController : RoomEditFurnitureSelectControllerBase
{
    public override string frameTitle => GetStringTable(GuildRoomUI38);

    public static RoomEditFurnitureListController Create(IRoomEditData param, FrameWindowNavigation? navi) => Create<RoomEditFurnitureListController>(param, navi);

    protected override void SetText()
    {
        contentView.placeButton.Object.Active = false;
        contentView.removeButton.Object.Active = false;
        contentView.hintLabel.Value = WhereToSetDown;
    }

    protected override void SetList()
    {
        // If the dropdown's key is not a category, kAll applies and nothing is filtered out.
        var surface = contentView.categoryDropdown.GetKey() is PlacementCategory chosen ? chosen : PlacementCategory.kAll;
        contentView.ClearBars();
        // Categories are combined as bits, so a piece matches if it shares at least one with the
        // choice. A piece without a furniture_element counts as 0 and appears only under kAll.
        var entries = param.allFurniture.furnitures.Where(entry => surface == PlacementCategory.kAll
            || ((entry.furniture.furniture_element?.placement_category ?? 0) & surface) != 0);
        // The sort is stable and puts true before false, so the order from InOrder survives within
        // both groups: A, B, C with only B in use becomes B, A, C.
        foreach (var entry in InOrder(entries, entry => entry.furniture).OrderByDescending(entry => entry.is_arranged))
            AddBar(entry, NameOf(entry.furniture), entry.furniture, isPlaced: entry.is_arranged);
        contentView.noneLabel.Object.Active = !contentView.barInstanceList.Any();
        OnClickFurnitureBar(contentView.barInstanceList.FirstOrDefault());
    }

    protected override void Show(RoomEditItemBar? bar)
    {
        var piece = (bar?.data as FurniturePlaceInfo)?.furniture;
        Describe(piece);
        if (piece is { id: > 0 })
            Preview(piece);
        else
            contentView.PreviewNothing();
    }
}
