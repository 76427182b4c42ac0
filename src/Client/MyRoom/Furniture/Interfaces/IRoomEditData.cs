using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;

/// <summary>Everything that windows need to furnish a player's house or a guild hall.</summary>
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

    /// <summary>Model of the piece of furniture that the player has selected in the room.</summary>
    FurnitureObject? selectFurniture { get; set; }

    FurnitureSensor? sensor { get; }

    /// <summary>Updates the list of furniture, and how much furniture the room can contain.</summary>
    System.Collections.IEnumerator Update();

    /// <summary>Number of furniture slots on a surface, such as the ceiling.</summary>
    int NumberPlaced(FurnitureData.PlacementCategory category);
    FurniturePlacementElement? GetPlacedElement(FurnitureData.PlacementCategory category, int placementNo);
}
