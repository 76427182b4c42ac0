using System.Collections;
using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;
using MyRoomEdit;
using static FurnitureData;

namespace GELM;

/// <summary>What windows need to furnish the player's own room.</summary>
public sealed class MyRoomEditData : IRoomEditData
{
    static MyRoomEditManager roomManager => MyRoomEditManager.GetInstance();

    public MyRoomEditData()
    {
        placementFurniture = new MyRoomEdit.PlacementFurnitureManager(defaultParttern, roomManager.owner);
        allFurniture = new AllFurnitureManager(editManager, warehouseManager);
        removeManater = new RemovalManager(editManager, moveManager, warehouseManager);
        publishManager = new MyRoomEdit.PublishManager(editManager);
        resetManager = new ResetManager(placementFurniture, editManager, warehouseManager, defaultParttern, moveManager);
        clearManager = new ClearManager(warehouseManager, editManager, defaultParttern, moveManager);
    }

    /// <summary>There as long as the player is where the room is furnished.</summary>
    public IEditManager editManager => roomManager.edit_manager!;
    public IFurnitureMoveManager moveManager => roomManager.move_manager!;
    public IFurnitureWarehouseManager warehouseManager => roomManager.warehouse_manager!;
    public FurnitureSensor? sensor => roomManager.furniture_sensor;

    public IHousingStatusManager statusManager { get; } = new MyRoomEdit.HousingStatusManager();
    public IDefaultPatternManager defaultParttern { get; } = new MyRoomEdit.DefaultPatternManager();
    public IPlacementFurnitureManager placementFurniture { get; }
    public IAllFurnitureManager allFurniture { get; }
    public IRemovalManager removeManater { get; }
    public IPublishManager publishManager { get; }
    public IResetManager resetManager { get; }
    public IClearManager clearManager { get; }
    public IGoGuildRoomManager gotoRoomManager { get; } = new GoMyRoomManager();
    public FurnitureObject? selectFurniture { get; set; }

    public IEnumerator Update()
    {
        allFurniture.UpdateFurniture(() => { });
        yield return statusManager.UpdateHousingStatus(() => { });
    }

    public int NumberPlaced(PlacementCategory category) => GlobalResources.instance.myRoomFurniturePlacementData.GetNumberPlaced(roomManager.room_size, category);

    public FurniturePlacementElement? GetPlacedElement(PlacementCategory category, int placementNo) =>
        GlobalResources.instance.myRoomFurniturePlacementData.Find(roomManager.room_size, placementNo, category);
}
