/*
 * Rebuilds one flat list from the edit manager's current layout and the storeroom's working list,
 * flagging each entry as arranged or not. The list is a snapshot, so UpdateFurniture has to run
 * again after furniture is placed or stored.
 */
using GuildRoom;

namespace GuildRoomEdit;

/// <summary>
/// Lists all furniture of the player or guild that owns a room: first the placed furniture, then the furniture in the storeroom.
/// </summary>
public sealed class AllFurnitureManager(IEditManager edit_manager, IFurnitureWarehouseManager warehouse_manager) : IAllFurnitureManager
{
    readonly List<FurniturePlaceInfo> m_furnitures = [];

    public FurniturePlaceInfo[] furnitures => [.. m_furnitures];

    public void UpdateFurniture(Action callback)
    {
        m_furnitures.Clear();
        // Coverings bypass the id check in Add, so these three entries come first whatever their
        // ids are.
        foreach (var pattern in new[] { edit_manager.ceiling_pattern, edit_manager.wall_pattern, edit_manager.floor_pattern })
            m_furnitures.Add(new(pattern, true));
        var placed = edit_manager.ceiling_furnitures.Concat(edit_manager.wall_furnitures).Select(place => place.furniture)
            .Concat(edit_manager.floor_furnitures.Select(place => place.furniture));
        // Prepend puts each piece directly before its accessories: a table with a lamp and an
        // accessory of id 0 yields table, lamp.
        foreach (var furniture in placed.SelectMany(piece => piece.accessorys.Select(accessory => accessory.furniture).Prepend(piece)))
            Add(furniture, isArranged: true);
        foreach (var furniture in warehouse_manager.furnitures)
            Add(furniture, isArranged: false);
        callback();
    }

    void Add(Furniture furniture, bool isArranged)
    {
        if (furniture.id >= 1)
            m_furnitures.Add(new(furniture, isArranged));
    }
}
