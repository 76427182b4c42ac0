/*
 * Keeps a working list beside the garage's list, so that furniture can move between room and
 * storeroom during editing. UpdateFurnitures replaces the working list and drops local edits,
 * whereas Renew merges only what changed in the garage.
 */
using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Furniture in the storeroom, including furniture that the player has just taken out of the room.</summary>
public class FurnitureWarehouseManager(IGarageFurnitureManager garage_furniture_manager) : IFurnitureWarehouseManager
{
    readonly List<Furniture> m_furnitures = [];

    public Furniture[] furnitures => [.. m_furnitures];

    public TaskHandle UpdateFurnitures(Action<Furniture[]> callback) => garage_furniture_manager.UpdateFurniture(() =>
    {
        m_furnitures.Clear();
        m_furnitures.AddRange(garage_furniture_manager.furnitures);
        callback(furnitures);
    });

    public TaskHandle Renew()
    {
        var before = garage_furniture_manager.furnitures;
        return garage_furniture_manager.UpdateFurniture(() =>
        {
            var now = garage_furniture_manager.furnitures;
            // Placed pieces are missing from the working list but still in the old garage list, so
            // they are not added again. If the garage goes from uids 1, 2 to 2, 3 while 2 is
            // placed, 3 is added and 1 removed.
            m_furnitures.AddRange([.. now.ExceptBy(before.Concat(m_furnitures).Select(own => own.uid), own => own.uid)]);
            Array.ForEach([.. before.ExceptBy(now.Select(own => own.uid), own => own.uid)], Remove);
        });
    }

    public void Add(Furniture furniture) => m_furnitures.Add(furniture);

    public void Remove(Furniture? furniture)
    {
        // Both ids must match because default coverings share uid 0; null matches nothing.
        var at = m_furnitures.FindIndex(own => own.uid == furniture?.uid && own.id == furniture.id);
        if (at >= 0)
            m_furnitures.RemoveAt(at);
    }

    public Furniture? Find(Predicate<Furniture> match) => m_furnitures.Find(match);
    public Furniture[] FindAll(Predicate<FurnitureElement> match) => [.. m_furnitures.Where(own => own.furniture_element is { } row && match(row))];
}
