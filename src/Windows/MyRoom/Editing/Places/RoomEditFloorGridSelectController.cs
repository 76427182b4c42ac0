/*
 * Lists the floor's covering, a row for adding furniture, and one row per piece on the floor. The
 * first two carry no data and open a window of their own through Lead. The others are chosen first
 * and then handled with the buttons, where PlaceTask moves the piece and RemoveTask removes it.
 * After each such change SetList makes the rows anew and Choose finds the right one by the uid of
 * its piece, since the old rows can no longer be relied on.
 */
using System.Collections;
using GuildRoomEdit;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the covering of the floor, and the furniture on it.</summary>
public sealed class RoomEditFloorGridSelectController : RoomEditFurnitureSelectControllerBase
{
    public override string frameTitle => GetPlacementInfo(PlacementCategory.kFloor)?.name ?? "";

    public static RoomEditFloorGridSelectController Create(IRoomEditData param, FrameWindowNavigation? navi) => Create<RoomEditFloorGridSelectController>(param, navi);

    protected override void SetText()
    {
        contentView.placeButtonLabel.Value = GetStringTable(GuildRoomUI116);
        contentView.removeButtonLabel.Value = GetStringTable(GuildRoomUI117);
        contentView.noneLabel.Object.Active = false;
        contentView.ShowChoices(ofCategory: false, ofOrder: false);
    }

    protected override void SetList()
    {
        var pattern = param.editManager.floor_pattern;
        contentView.ClearBars();
        Lead(AddBar(null, GetStringTable(GuildRoomUI111, NameOf(pattern)), pattern), () => RoomEditFloorPatternPlacementController.Create(param, frameWindowNavigation));
        var more = AddBar(null, GetStringTable(GuildRoomUI112), remain: NeedText.Mark(GetStringTable(GuildRoomUI245, rest), rest > 0));
        more.ShowPlus();
        Lead(more, () => RoomEditFloorFurniturePlacementController.Create(param, frameWindowNavigation));
        foreach (var place in param.editManager.floor_furnitures)
            AddBar(place, GetStringTable(GuildRoomUI113, NameOf(place.furniture)), place.furniture);
        // Starts without a chosen row, a state for which Show previews the covering and disables
        // both buttons.
        OnClickFurnitureBar(null);
    }

    protected override void Show(RoomEditItemBar? bar)
    {
        var place = bar?.data as FloorPlaceInfo;
        // Only rows of furniture have a FloorPlaceInfo. Without one there is nothing to move or
        // remove, and the covering is described and previewed instead.
        contentView.placeButton.Interactable = place is not null;
        contentView.removeButton.Interactable = place is not null;
        Describe(place?.furniture ?? param.editManager.floor_pattern);
        param.sensor?.active_furniture = place is null ? null : param.editManager.GetFurnitureObject(place.furniture.uid);
        if (place is null)
            PreviewPattern(param.editManager.floor_pattern);
        else
            contentView.Preview(viewer => viewer.PreviewStart(place.furniture.furniture_element, place.GetPosition(param.moveManager.converter)));
    }

    protected override IEnumerator PlaceTask()
    {
        if (selectedBar?.data is not FloorPlaceInfo { furniture: var piece })
            yield break;
        // Hides the list while the piece is moved in the room, and shows it again only after the
        // rows are up to date. The callback stays empty because the list is built again whether
        // the piece was set down or put back.
        UIUtil.Visible(frameWindow, false);
        param.sensor?.active_furniture = null;
        yield return Until.Gone(RoomEditFurnitureMovementUI.Create(_ => { }, param, piece));
        SetList();
        Choose(piece.uid);
        UIUtil.Visible(frameWindow, true);
    }

    protected override IEnumerator RemoveTask()
    {
        if (selectedBar?.data is not FloorPlaceInfo { furniture: var piece })
            yield break;
        // Remembers the row above before the list changes, so that the choice can move there: with
        // A, B and C, removing C leads to B. Above the first piece is the row for adding, which
        // has no data, so Choose is then asked for uid 0.
        var before = contentView.barInstanceList.TakeWhile(bar => bar != selectedBar).LastOrDefault()?.data as FloorPlaceInfo;
        yield return FurnitureRemoval.Ask(param, piece, () =>
        {
            SetList();
            Choose(before?.furniture.uid ?? 0);
        });
    }

    // Makes a row open another window. If the player sets down furniture there, the new piece is then chosen in the list.
    void Lead(RoomEditItemBar bar, Func<FrameWindowControllerAbstract> open)
    {
        // Drops the handlers that the row already has, so that a click opens the window and does
        // nothing else.
        bar.onClick.Clear();
        bar.onClick.Add(_ => Run(Open));
        // Focus alone must not press this row, or passing over it with keys or a gamepad would
        // open the window.
        bar.button.Get<PressedByFocus>()!.Enabled = false;

        IEnumerator Open()
        {
            // Takes the uids before the window opens and later looks for one that is not among
            // them: 4 and 7 before, then 4, 7 and 9, gives 9. If several were added, the first in
            // the list is chosen; if none was, the search gives 0.
            var known = param.editManager.floor_furnitures.Select(place => place.furniture.uid).ToHashSet();
            yield return Until.Gone(open());
            SetList();
            Choose(param.editManager.floor_furnitures.Select(place => place.furniture.uid).FirstOrDefault(uid => !known.Contains(uid)));
        }
    }

    // Chooses a piece and scrolls to it: new ones are at the end of the list. For keys and gamepad, the list stays where it is. Otherwise, they
    // would continue at another piece, and not where the next one can be set down.
    void Choose(long uid)
    {
        // If no row has this uid, null is passed on, no row is chosen and there is nothing to
        // scroll to.
        OnClickFurnitureBar(contentView.barInstanceList.FirstOrDefault(bar => bar.data is FloorPlaceInfo place && place.furniture.uid == uid));
        if (selectedBar is null || CanvasManager.instance.isButtonMode)
            return;
        // Runs the layout at once, because rows filled in this same step may not have their final
        // positions yet, and Reveal needs those to scroll to the right place.
        LayoutPass.RunNow(contentView.scrollRect.Content!);
        SelectCursor.Reveal(selectedBar.Object);
    }
}
