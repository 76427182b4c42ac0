using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

/// <summary>Puts a piece of furniture into a slot on another piece, or removes the one that stands there.</summary>
public sealed class PlacementAccessoryManager(IEditManager edit, IFurnitureWarehouseManager warehouse)
    : IPlacementAccessoryManager, ISelectAccessoryManager, ISelectFurnitureManager
{
    public Transform? transform { get; set; }
    public Accessory accessory { get; set; } = new();
    public Furniture furniture { get; set; } = new();
    public Furniture pedestal { private get; set; } = new();

    public void PlacementAccessory(Action callback)
    {
        var there = pedestal.accessorys.Find(other => other.placement_no == accessory.placement_no);
        if (there is { furniture: { id: > 0 } before })
        {
            edit.RemovalAccessoryFurniture(before.uid);
            warehouse.TakeBack(before);
        }
        warehouse.Remove(furniture);
        if (furniture.id < 1)
        {
            pedestal.accessorys.RemoveAll(other => other == there);
            callback();
            return;
        }
        if (there is null)
        {
            there = new() { placement_no = accessory.placement_no };
            pedestal.accessorys.Add(there);
        }
        there.furniture = furniture;
        there.parent_uid = pedestal.uid;
        edit.PlacementAccessory(callback, transform, there);
    }
}
