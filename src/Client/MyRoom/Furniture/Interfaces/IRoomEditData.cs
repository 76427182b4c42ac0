using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;

/// <summary>All that windows need to furnish a room, of a player or a guild.</summary>
public interface IRoomEditData
{
    IEditManager editManager { get; }
    IFurnitureMoveManager moveManager { get; }
    IFurnitureWarehouseManager warehouseManager { get; }
    IDefaultPatternManager defaultParttern { get; }
    IPlacementFurnitureManager placementFurniture { get; }
    IPublishManager publishManager { get; }
    IAllFurnitureManager allFurniture { get; }
    IRemovalManager removeManater { get; }
    IResetManager resetManager { get; }
    IClearManager clearManager { get; }
    IHousingStatusManager statusManager { get; }
    IGoGuildRoomManager gotoRoomManager { get; }

    /// <summary>The piece that the player has chosen in the room.</summary>
    FurnitureObject? selectFurniture { get; set; }

    FurnitureSensor? sensor { get; }

    /// <summary>Brings list and limits up to date.</summary>
    System.Collections.IEnumerator Update();

    /// <summary>How many places a surface has.</summary>
    int NumberPlaced(FurnitureData.PlacementCategory category);
    FurniturePlacementElement? GetPlacedElement(FurnitureData.PlacementCategory category, int placementNo);
}
