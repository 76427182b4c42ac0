/*
 * Hangs a chosen piece on a numbered spot of the ceiling or a wall. Place holds the steps for
 * both: clear the spot, take the new piece out of the storeroom, hang it and play the sound. The
 * wall class changes just the category and the calls in Find and Hang that reach the room.
 */
using System.Collections;
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

/// <summary>Lets the player choose a piece of furniture for a spot on the ceiling.</summary>
public class RoomEditCeilFurniturePlacementController : RoomEditPlacementControllerBase
{
    /// <summary>
    /// Set by the generic Create after the window is made; Find and Hang both use it to address the
    /// spot.
    /// </summary>
    protected int placement_no { get; private set; }

    protected override PlacementCategory category => PlacementCategory.kCeiling;
    protected override bool canBeEmpty => true;

    public static RoomEditCeilFurniturePlacementController Create(IRoomEditData param, CeilingWallPlaceInfo placeInfo, FrameWindowNavigation? navi) =>
        Create<RoomEditCeilFurniturePlacementController>(param, placeInfo, navi);

    protected static T Create<T>(IRoomEditData param, CeilingWallPlaceInfo placeInfo, FrameWindowNavigation? navi)
        where T : RoomEditCeilFurniturePlacementController, new()
    {
        var window = Create<T>(param, navi);
        window.placement_no = placeInfo.placement_no;
        return window;
    }

    protected virtual Furniture? Find() => param.editManager.GetCeilingFurniture(placement_no);
    protected virtual void Hang(Action callback, Furniture chosen) => param.editManager.PlacementCeilingFurniture(callback, placement_no, chosen);

    protected override IEnumerator Place(Furniture chosen)
    {
        // A spot that is already taken is cleared first, and the wait lets that removal finish
        // before the new piece is hung.
        if (Find() is { } before)
        {
            param.removeManater.furniture = before;
            yield return Wait(param.removeManater.Removal);
        }
        param.warehouseManager.Remove(chosen);
        // Hang gets the callback that ends the wait, so an override must pass it on or the window
        // would wait forever.
        yield return Wait(callback => Hang(callback, chosen));
        PlaySound(chosen);
    }
}

/// <summary>Lets the player choose a piece of furniture for a spot on the walls.</summary>
public sealed class RoomEditWallFurniturePlacementController : RoomEditCeilFurniturePlacementController
{
    protected override PlacementCategory category => PlacementCategory.kWall;

    public static new RoomEditWallFurniturePlacementController Create(IRoomEditData param, CeilingWallPlaceInfo placeInfo, FrameWindowNavigation? navi) =>
        Create<RoomEditWallFurniturePlacementController>(param, placeInfo, navi);

    protected override Furniture? Find() => param.editManager.GetWallFurniture(placement_no);
    protected override void Hang(Action callback, Furniture chosen) => param.editManager.PlacementWallFurniture(callback, placement_no, chosen);
}
