using GuildRoom;

namespace GuildRoomEdit;

/// <summary>Furniture in the storeroom of a house or guild hall.</summary>
public interface IFurnitureWarehouseManager
{
    Furniture[] furnitures { get; }

    /// <summary>Loads the stored furniture from the server. Changes that were not published are lost.</summary>
    TaskHandle UpdateFurnitures(Action<Furniture[]> callback);

    /// <summary>
    /// Adds and removes furniture that has changed on the server since the last request. Changes that were not published are kept.
    /// </summary>
    TaskHandle Renew();

    void Add(Furniture furniture);
    void Remove(Furniture? furniture);
    Furniture? Find(Predicate<Furniture> match);
    Furniture[] FindAll(Predicate<FurnitureElement> match);
}
