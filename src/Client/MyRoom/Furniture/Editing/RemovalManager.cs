using GuildRoom;

namespace GuildRoomEdit;

public sealed class RemovalManager(IEditManager edit_manager, IFurnitureMoveManager move_manager, IFurnitureWarehouseManager warehouse_manager) : IRemovalManager
{
    public Furniture? furniture { get; set; }

    public void Removal(Action callback)
    {
        if (furniture is { id: > 0 } piece)
        {
            // Removes the piece of furniture from the list of things that stand on the piece below it.
            for (var above = edit_manager.GetFurnitureObject(piece.uid)?.Object.Parent; above is not null; above = above.Parent)
                above.Get<FurnitureObject>()?.furniture.accessorys.RemoveAll(accessory => accessory.furniture.uid == piece.uid);
            edit_manager.RemovalFurniture(piece.uid);
            move_manager.Remove(piece.uid);
            warehouse_manager.TakeBack(piece);
        }
        callback();
    }
}

public static class WarehouseExtension
{
    /// <summary>Puts a piece of furniture into the storeroom. Everything that stood on it is stored there as separate pieces.</summary>
    public static void TakeBack(this IFurnitureWarehouseManager warehouse, Furniture furniture)
    {
        warehouse.Add(furniture);
        foreach (var accessory in furniture.accessorys)
        {
            if (accessory.furniture.id > 0)
                warehouse.TakeBack(accessory.furniture);
        }
        furniture.accessorys.Clear();
    }
}
