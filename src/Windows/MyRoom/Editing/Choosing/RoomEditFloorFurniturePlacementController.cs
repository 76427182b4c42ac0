using System.Collections;
using GuildRoom;
using static FurnitureData;

/// <summary>Chooses what to set down on the floor, and lets the player do it.</summary>
public sealed class RoomEditFloorFurniturePlacementController : RoomEditPlacementControllerBase
{
    protected override PlacementCategory category => PlacementCategory.kFloor;

    public static RoomEditFloorFurniturePlacementController Create(IRoomEditData param, FrameWindowNavigation? navi) =>
        Create<RoomEditFloorFurniturePlacementController>(param, navi);

    protected override void Show(RoomEditItemBar? bar)
    {
        base.Show(bar);
        ShowRest();
        contentView.placeButton.Interactable &= rest > 0;
    }

    protected override IEnumerator Place(Furniture chosen)
    {
        UIUtil.Visible(frameWindow, false);
        yield return Until.Gone(RoomEditFurnitureMovementUI.Create(isPlaced =>
        {
            if (isPlaced)
                param.warehouseManager.Remove(chosen);
        }, param, chosen));
    }
}
