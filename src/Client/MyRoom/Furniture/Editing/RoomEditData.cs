/*
 * Wires together the managers for furnishing one room. The helpers for listing, removing,
 * resetting and clearing are built on the same edit, move and warehouse managers from RoomTools,
 * so they act on shared state, while callers and subclasses supply the rest. Update is a coroutine
 * that refreshes the storeroom, the furniture list and the housing status in turn.
 */
using System.Collections;
using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

namespace GELM;

/// <summary>
/// Everything that windows need while the player furnishes a room. Players' houses and guild halls differ only in the requests to the
/// server.
/// </summary>
public abstract class RoomEditData : IRoomEditData
{
    readonly RoomTools tools;

    protected RoomEditData(RoomTools tools, IDefaultPatternManager defaults, IPlacementFurnitureManager placement, IPublishManager publishing)
    {
        // Has to come first, because the manager properties used below read this field.
        this.tools = tools;
        defaultParttern = defaults;
        placementFurniture = placement;
        publishManager = publishing;
        // The helpers keep the instances they receive here, while the properties look them up in
        // tools on each access. The edit, warehouse and move managers must therefore be set before
        // construction, and replacing them later does not reach these helpers.
        allFurniture = new AllFurnitureManager(editManager, warehouseManager);
        removeManater = new RemovalManager(editManager, moveManager, warehouseManager);
        resetManager = new ResetManager(placement, editManager, warehouseManager, defaults, moveManager);
        clearManager = new ClearManager(warehouseManager, editManager, defaults, moveManager);
    }

    public IEditManager editManager => tools.edit_manager!;
    public IFurnitureMoveManager moveManager => tools.move_manager!;
    public IFurnitureWarehouseManager warehouseManager => tools.warehouse_manager!;
    public FurnitureSensor? sensor => tools.furniture_sensor;

    public IDefaultPatternManager defaultParttern { get; }
    public IPlacementFurnitureManager placementFurniture { get; }
    public IPublishManager publishManager { get; }
    public IAllFurnitureManager allFurniture { get; }
    public IRemovalManager removeManater { get; }
    public IResetManager resetManager { get; }
    public IClearManager clearManager { get; }
    public FurnitureObject? selectFurniture { get; set; }

    public abstract IHousingStatusManager statusManager { get; }
    public abstract IGoGuildRoomManager gotoRoomManager { get; }

    public IEnumerator Update()
    {
        // The storeroom is merged first, since the furniture list is built from it.
        yield return warehouseManager.Renew();
        allFurniture.UpdateFurniture(() => { });
        yield return statusManager.UpdateHousingStatus(() => { });
    }

    public abstract int NumberPlaced(PlacementCategory category);
    public abstract FurniturePlacementElement? GetPlacedElement(PlacementCategory category, int placementNo);
}
