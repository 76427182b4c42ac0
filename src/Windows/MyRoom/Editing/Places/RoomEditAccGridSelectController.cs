/*
 * Shows one row per spot on the selected piece of furniture, and lets the player fill a spot or
 * turn what stands there. SetList pairs each location with the accessory of the same number and
 * stores both in a BarData, which Show and the two tasks read back from the chosen row. PlaceTask
 * builds the list again once its window is gone, because the rows keep the accessories that were
 * found when they were made.
 */
using System.Collections;
using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the spots on top of a piece of furniture that the player has chosen in the room.</summary>
public sealed class RoomEditAccGridSelectController : RoomEditFurnitureSelectControllerBase
{
    const int Quarter = 90;

    /// <summary>Spot on a piece of furniture, with the object that stands there. If the spot is free, the object is an empty one.</summary>
    public sealed record BarData(Accessory accessory, Transform transform);

    public override string frameTitle => GetStringTable(GuildRoomUI236);

    /// <summary>
    /// The "!" only quiets the compiler: param.selectFurniture must be set before SetList runs, or
    /// reading its locations fails.
    /// </summary>
    FurnitureObject pedestal => param.selectFurniture!;

    public static RoomEditAccGridSelectController Create(IRoomEditData param, FrameWindowNavigation? navi) => Create<RoomEditAccGridSelectController>(param, navi);

    protected override void SetText()
    {
        contentView.placeButtonLabel.Value = GetStringTable(GuildRoomUI115);
        contentView.removeButtonLabel.Value = GetStringTable(GuildRoomUI272);
        contentView.noneLabel.Object.Active = false;
        contentView.ShowChoices(ofCategory: false, ofOrder: false);
    }

    protected override void SetList()
    {
        contentView.ClearBars();
        foreach (var (index, place) in pedestal.locations.Index())
        {
            // Spots are numbered from 1 but indexed from 0, so index 0 looks for placement_no 1. A
            // spot without a match gets a new Accessory that carries just the number, which keeps
            // its row selectable.
            var no = index + 1;
            var accessory = pedestal.furniture.accessorys.Find(accessory => accessory.placement_no == no) ?? new() { placement_no = no };
            AddBar(new BarData(accessory, place), GetStringTable(GuildRoomUI237, no, NameOf(accessory.furniture)), accessory.furniture);
        }
        OnClickFurnitureBar(contentView.barInstanceList.FirstOrDefault());
    }

    protected override void Show(RoomEditItemBar? bar)
    {
        var piece = (bar?.data as BarData)?.accessory.furniture;
        contentView.Preview(viewer => viewer.PreviewStart(pedestal));
        Describe(piece);
        ShowRest();
        // An occupied spot can be opened even when rest is 0, but a free one needs rest above 0.
        // Turning depends on the piece alone.
        contentView.placeButton.Interactable = piece is { id: > 0 } || rest > 0;
        contentView.removeButton.Interactable = piece is { id: > 0 };
    }

    protected override IEnumerator PlaceTask()
    {
        if (selectedBar?.data is not BarData place)
            yield break;
        yield return Until.Gone(RoomEditAccFurniturePlacementController.Create(param, place, frameWindowNavigation));
        SetList();
        // Reverses the numbering from SetList: placement_no 3 is the row at index 2. If the new
        // list is shorter, this gives null instead of throwing.
        OnClickFurnitureBar(contentView.barInstanceList.ElementAtOrDefault(place.accessory.placement_no - 1));
    }

    /// <summary>
    /// The shared remove button is labelled for turning in SetText, so this task rotates the
    /// accessory by a quarter and takes nothing away.
    /// </summary>
    protected override IEnumerator RemoveTask()
    {
        if (selectedBar?.data is BarData place)
            new RotateAccessoryManager { edit_manager = param.editManager, accessory = place.accessory, angle = Quarter }.RotateAccessory();
        yield break;
    }
}
