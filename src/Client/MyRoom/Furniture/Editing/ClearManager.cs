/*
 * Empties a room into the storeroom's working list. Clear swaps the three coverings for default
 * ones, takes back the hung and standing pieces, and then empties the move manager's grid.
 */
using GuildRoom;

namespace GuildRoomEdit;

public sealed class ClearManager(IFurnitureWarehouseManager warehouse_manager, IEditManager edit_manager, IDefaultPatternManager default_pattern_manager,
    IFurnitureMoveManager move_manager) : IClearManager
{
    public void Clear(Action callback)
    {
        if (TakeDefault(edit_manager.ceiling_pattern, default_pattern_manager.ceiling) is { } ceiling)
            edit_manager.ceiling_pattern = ceiling;
        if (TakeDefault(edit_manager.wall_pattern, default_pattern_manager.wall) is { } wall)
            edit_manager.wall_pattern = wall;
        if (TakeDefault(edit_manager.floor_pattern, default_pattern_manager.floor) is { } floor)
            edit_manager.floor_pattern = floor;
        TakeAll(edit_manager.ceiling_furnitures.Select(place => place.furniture), edit_manager.ClearCeilingFurniture);
        TakeAll(edit_manager.wall_furnitures.Select(place => place.furniture), edit_manager.ClearWallFurniture);
        TakeAll(edit_manager.floor_furnitures.Select(place => place.furniture), edit_manager.ClearFloorFurniture);
        // The grid keeps its own blocks; without this, the cells of removed furniture would still
        // count as occupied in later placement checks.
        move_manager.Clear();
        callback();
    }

    // Replaces a covering, such as the wallpaper, by the room's default one from the storeroom. Unlike other furniture, default coverings
    // have the unique ID 0.
    Furniture? TakeDefault(Furniture now, int id)
    {
        // A null result leaves the covering in place: either it has uid 0 already, or the
        // storeroom holds no default with this id.
        if (now.uid == 0 || warehouse_manager.Find(own => own.id == id && own.uid == 0) is not { } usual)
            return null;
        warehouse_manager.Add(now);
        warehouse_manager.Remove(usual);
        return usual;
    }

    void TakeAll(IEnumerable<Furniture> placed, Action clear)
    {
        // The query is lazy, so ToArray has to run before clear empties the lists that it reads.
        var pieces = placed.Where(piece => piece.id > 0).ToArray();
        clear();
        Array.ForEach(pieces, warehouse_manager.TakeBack);
    }
}
