/*
 * Lets the player carry a chosen piece to its place in the room. Place hides this window and waits
 * until the movement interface is gone.
 */
using System.Collections;
using GuildRoom;
using static FurnitureData;

/// <summary>Lets the player choose a piece of furniture and set it down on the floor.</summary>
public sealed class RoomEditFloorFurniturePlacementController : RoomEditPlacementControllerBase
{
    protected override PlacementCategory category => PlacementCategory.kFloor;

    public static RoomEditFloorFurniturePlacementController Create(IRoomEditData param, FrameWindowNavigation? navi) =>
        Create<RoomEditFloorFurniturePlacementController>(param, navi);

    protected override void Show(RoomEditItemBar? bar)
    {
        base.Show(bar);
        ShowRest();
        // Keeps the button off if the base class found no piece, and also turns it off when rest
        // is 0.
        contentView.placeButton.Interactable &= rest > 0;
    }

    protected override IEnumerator Place(Furniture chosen)
    {
        UIUtil.Visible(frameWindow, false);
        yield return Until.Gone(RoomEditFurnitureMovementUI.Create(isPlaced =>
        {
            // A cancelled movement leaves the piece in the storeroom.
            if (isPlaced)
                param.warehouseManager.Remove(chosen);
        }, param, chosen));
    }
}
