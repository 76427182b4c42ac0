namespace GuildRoomEdit;

/// <summary>Builds a room from its saved layout.</summary>
public static class PlacementFurniture
{
    /// <summary>
    /// Starts to place all furniture, then calls back with true. Calls back with false if the layout could not be loaded; the room then
    /// stays as it is.
    /// </summary>
    public static TaskHandle PlacementStart(Action<bool> callback, IPlacementFurnitureManager placementManager, IEditManager editManager) =>
        placementManager.GetPlacementFurniture(placement =>
        {
            if (placement is not null)
                PlacementStart(placement, editManager);
            callback(placement is not null);
        });

    public static void PlacementStart(PlacementData placementData, IEditManager editManager)
    {
        editManager.ceiling_pattern = placementData.ceiling_pattern;
        editManager.wall_pattern = placementData.wall_pattern;
        editManager.floor_pattern = placementData.floor_pattern;
        foreach (var (furniture, no) in placementData.ceilings)
            editManager.PlacementStartCeilingAndAccessoryFurniture(no, furniture);
        foreach (var (furniture, no) in placementData.walls)
            editManager.PlacementStartWallAndAccessoryFurniture(no, furniture);
        foreach (var floor in placementData.floors)
            editManager.PlacementStartFloorAndAccessoryFurniture(floor);
    }
}
