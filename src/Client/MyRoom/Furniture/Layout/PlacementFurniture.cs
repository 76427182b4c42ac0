namespace GuildRoomEdit;

/// <summary>Builds a stored room.</summary>
public static class PlacementFurniture
{
    /// <summary>Calls back when everything is on its way to its place, and with false when the room could not be read: then it stays as it is.</summary>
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
