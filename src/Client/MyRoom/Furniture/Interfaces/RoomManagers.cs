namespace GuildRoom
{
    /// <summary>Loads the furniture in a room's storeroom from the server.</summary>
    public interface IGarageFurnitureManager
    {
        int garage_max { get; }
        Furniture[] furnitures { get; }
        TaskHandle UpdateFurniture(Action callback);
    }

    /// <summary>Level of a house or guild hall, and the number of pieces of furniture that can stand in it.</summary>
    public interface IHousingStatusManager
    {
        GuildRoomHouseLevelUpElement status { get; }
        TaskHandle UpdateHousingStatus(Action callback);
    }

    /// <summary>All furniture of a room's owner, both placed and in the storeroom.</summary>
    public interface IAllFurnitureManager
    {
        FurniturePlaceInfo[] furnitures { get; }
        void UpdateFurniture(Action callback);
    }
}

namespace GuildRoomEdit
{
    /// <summary>IDs of a room's default coverings: ceiling, wallpaper and flooring.</summary>
    public interface IDefaultPatternManager
    {
        int ceiling { get; }
        int wall { get; }
        int floor { get; }
    }

    /// <summary>Loads the layout of a room from the server.</summary>
    public interface IPlacementFurnitureManager
    {
        /// <summary>
        /// Calls back with the layout, or with null after an error. Without a layout the room can be neither shown nor changed.
        /// </summary>
        TaskHandle GetPlacementFurniture(Action<PlacementData?> callback);
    }

    /// <summary>Puts a piece of furniture back into the storeroom, together with everything that stands on it.</summary>
    public interface IRemovalManager
    {
        GuildRoom.Furniture? furniture { get; set; }
        void Removal(Action callback);
    }

    /// <summary>Undoes all changes since the room was last published.</summary>
    public interface IResetManager
    {
        /// <summary>Calls back with whether the changes were undone. If the layout cannot be loaded, the room stays as it is.</summary>
        TaskHandle Reset(Action<bool> callback);
    }

    /// <summary>Removes all furniture from the room.</summary>
    public interface IClearManager
    {
        void Clear(Action callback);
    }

    /// <summary>Publishes the current layout, so that all visitors see it.</summary>
    public interface IPublishManager
    {
        TaskHandle Publish(Action<ServerApiResult> callback);
    }

    /// <summary>Takes the player from the map on which a room is furnished to the room itself.</summary>
    public interface IGoGuildRoomManager
    {
        void GoGuildRoom();
    }
}
