/*
 * Puts a chosen piece on the pedestal that is selected in the room. Create stores the spot in
 * placeInfo, the base class lists what CanTake accepts, and Place hands pedestal, spot and piece
 * to a PlacementAccessoryManager. The window waits for its callback before the sound is played.
 */
using System.Collections;
using FurnitureControl;
using GuildRoom;
using static FurnitureData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lets the player choose a piece of furniture to put on another one.</summary>
public sealed class RoomEditAccFurniturePlacementController : RoomEditPlacementControllerBase
{
    RoomEditAccGridSelectController.BarData placeInfo = null!;

    public override string frameTitle => GetStringTable(GuildRoomUI238);

    protected override PlacementCategory category => PlacementCategory.kFloor;
    /// <summary>
    /// Adds an entry with an empty Furniture to the list, which reaches Place like any other
    /// choice.
    /// </summary>
    protected override bool canBeEmpty => true;

    public static RoomEditAccFurniturePlacementController Create(IRoomEditData param, RoomEditAccGridSelectController.BarData placeInfo, FrameWindowNavigation? navi)
    {
        var window = Create<RoomEditAccFurniturePlacementController>(param, navi);
        window.placeInfo = placeInfo;
        return window;
    }

    /// <summary>
    /// Replaces the base test, so the placement category plays no part here.
    /// </summary>
    protected override bool CanTake(FurnitureElement kind) => kind.on_pedestal;

    protected override IEnumerator Place(Furniture chosen)
    {
        yield return Wait(new PlacementAccessoryManager(param.editManager, param.warehouseManager)
        {
            pedestal = param.selectFurniture!.furniture, accessory = placeInfo.accessory, transform = placeInfo.transform, furniture = chosen,
        }.PlacementAccessory);
        PlaySound(chosen);
    }
}
