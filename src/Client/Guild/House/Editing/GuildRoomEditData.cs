using System.Collections;
using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

namespace GELM;

/// <summary>What windows need to furnish the hall of the guild.</summary>
public sealed class GuildRoomEditData : IRoomEditData
{
    static GuildRoomEditManager hall => GuildRoomEditManager.GetInstance();

    public GuildRoomEditData()
    {
        placementFurniture = new PlacementFurnitureManager(defaultParttern);
        allFurniture = new AllFurnitureManager(editManager, warehouseManager);
        removeManater = new RemovalManager(editManager, moveManager, warehouseManager);
        publishManager = new PublishManager(editManager);
        resetManager = new ResetManager(placementFurniture, editManager, warehouseManager, defaultParttern, moveManager);
        clearManager = new ClearManager(warehouseManager, editManager, defaultParttern, moveManager);
    }

    /// <summary>There as long as the player is where the hall is furnished.</summary>
    public IEditManager editManager => hall.edit_manager!;
    public IFurnitureMoveManager moveManager => hall.move_manager!;
    public IFurnitureWarehouseManager warehouseManager => hall.warehouse_manager!;
    public FurnitureSensor? sensor => hall.furniture_sensor;

    public IHousingStatusManager statusManager { get; } = new HousingStatusManager();
    public IDefaultPatternManager defaultParttern { get; } = new DefaultPatternManager();
    public IPlacementFurnitureManager placementFurniture { get; }
    public IAllFurnitureManager allFurniture { get; }
    public IRemovalManager removeManater { get; }
    public IPublishManager publishManager { get; }
    public IResetManager resetManager { get; }
    public IClearManager clearManager { get; }
    public IGoGuildRoomManager gotoRoomManager { get; } = new GoGuildRoomManager();
    public FurnitureObject? selectFurniture { get; set; }

    public IEnumerator Update()
    {
        allFurniture.UpdateFurniture(() => { });
        yield return statusManager.UpdateHousingStatus(() => { });
    }

    public int NumberPlaced(PlacementCategory category) => GlobalResources.instance.furniturePlacementData.GetNumberPlaced(category);
    public FurniturePlacementElement? GetPlacedElement(PlacementCategory category, int placementNo) => GlobalResources.instance.furniturePlacementData.Find(placementNo, category);
}
