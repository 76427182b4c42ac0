namespace GuildRoom
{
    /// <summary>Storeroom of a room, as loaded from the server.</summary>
    public interface IGarageFurnitureManager
    {
        int garage_max { get; }
        Furniture[] furnitures { get; }
        TaskHandle UpdateFurniture(Action callback);
    }

    /// <summary>Level of a room, and the number of pieces that can stand in it.</summary>
    public interface IHousingStatusManager
    {
        GuildRoomHouseLevelUpElement status { get; }
        TaskHandle UpdateHousingStatus(Action callback);
    }

    /// <summary>All furniture of an owner, both placed and in the storeroom.</summary>
    public interface IAllFurnitureManager
    {
        FurniturePlaceInfo[] furnitures { get; }
        void UpdateFurniture(Action callback);
    }
}

namespace GuildRoomEdit
{
    /// <summary>Default coverings of a room, by the numbers of their furniture.</summary>
    public interface IDefaultPatternManager
    {
        int ceiling { get; }
        int wall { get; }
        int floor { get; }
    }

    /// <summary>Loads the layout of a room from the server.</summary>
    public interface IPlacementFurnitureManager
    {
        /// <summary>Calls back with the layout, or with null after an error; the room can then be neither shown nor changed.</summary>
        TaskHandle GetPlacementFurniture(Action<PlacementData?> callback);
    }

    /// <summary>Takes a piece back into the storeroom, with everything that stands on it.</summary>
    public interface IRemovalManager
    {
        GuildRoom.Furniture? furniture { get; set; }
        void Removal(Action callback);
    }

    /// <summary>Undoes all changes since the room was last published.</summary>
    public interface IResetManager
    {
        /// <summary>Calls back with whether it worked. A room that cannot be loaded stays as it is.</summary>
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

    /// <summary>Takes the player from the field where a room is furnished to the room itself.</summary>
    public interface IGoGuildRoomManager
    {
        void GoGuildRoom();
    }
}
