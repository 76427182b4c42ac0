using GuildRoom;

namespace GuildRoomEdit;

/// <summary>The furniture that stands nowhere.</summary>
public interface IFurnitureWarehouseManager
{
    Furniture[] furnitures { get; }

    /// <summary>Asks the server for it. Whatever was moved here since then is forgotten.</summary>
    TaskHandle UpdateFurnitures(Action<Furniture[]> callback);

    /// <summary>Learns what has come and gone elsewhere since it was last asked for. Whatever was moved here stays so.</summary>
    TaskHandle Renew();

    void Add(Furniture furniture);
    void Remove(Furniture? furniture);
    Furniture? Find(Predicate<Furniture> match);
    Furniture[] FindAll(Predicate<FurnitureElement> match);
}
