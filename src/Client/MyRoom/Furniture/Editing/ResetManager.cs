using System.Collections;

namespace GuildRoomEdit;

public sealed class ResetManager(IPlacementFurnitureManager placement_manager, IEditManager edit_manager, IFurnitureWarehouseManager warehouse_manager,
    IDefaultPatternManager default_pattern_manager, IFurnitureMoveManager move_manager) : IResetManager
{
    public TaskHandle Reset(Action<bool> callback) => CoroutineManager.Shared.StartTask(Run(callback));

    IEnumerator Run(Action<bool> callback)
    {
        var placement = (PlacementData?)null;
        var isStoreKnown = false;
        yield return placement_manager.GetPlacementFurniture(read => placement = read);
        if (placement is not null)
            yield return warehouse_manager.UpdateFurnitures(_ => isStoreKnown = true);
        // If the layout or the list of stored furniture cannot be loaded, the room stays as it is.
        if (placement is null || !isStoreKnown)
        {
            callback(false);
            yield break;
        }
        edit_manager.ClearCeilingFurniture();
        edit_manager.ClearWallFurniture();
        edit_manager.ClearFloorFurniture();
        move_manager.Clear();
        PlacementFurniture.PlacementStart(placement, edit_manager);
        Array.ForEach(edit_manager.floor_furnitures, move_manager.AddFloorPlaceInfo);
        default_pattern_manager.OfferTo(warehouse_manager, edit_manager);
        callback(true);
    }
}

public static class DefaultPatternExtension
{
    /// <summary>
    /// Adds default coverings, such as the default wallpaper, to the storeroom if the room currently has other coverings.
    /// </summary>
    public static void OfferTo(this IDefaultPatternManager defaults, IFurnitureWarehouseManager warehouse, IEditManager room)
    {
        foreach (var (pattern, id) in new[] { (room.ceiling_pattern, defaults.ceiling), (room.wall_pattern, defaults.wall), (room.floor_pattern, defaults.floor) })
        {
            if (pattern.uid != 0)
                warehouse.Add(new() { id = id });
        }
    }
}
