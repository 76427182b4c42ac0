namespace GuildRoom
{
    /// <summary>The store of a room, as the server has it.</summary>
    public interface IGarageFurnitureManager
    {
        int garage_max { get; }
        Furniture[] furnitures { get; }
        TaskHandle UpdateFurniture(Action callback);
    }

    /// <summary>The level of a room, and how much may stand in it.</summary>
    public interface IHousingStatusManager
    {
        GuildRoomHouseLevelUpElement status { get; }
        TaskHandle UpdateHousingStatus(Action callback);
    }

    /// <summary>Everything that somebody has, whether it stands in the room or not.</summary>
    public interface IAllFurnitureManager
    {
        FurniturePlaceInfo[] furnitures { get; }
        void UpdateFurniture(Action callback);
    }
}

namespace GuildRoomEdit
{
    /// <summary>The coverings that a room shows when it has none of its own, by the numbers of their furniture.</summary>
    public interface IDefaultPatternManager
    {
        int ceiling { get; }
        int wall { get; }
        int floor { get; }
    }

    /// <summary>Reads the room as the server has it.</summary>
    public interface IPlacementFurnitureManager
    {
        /// <summary>Without an answer that can be trusted there is no room to show or to change.</summary>
        TaskHandle GetPlacementFurniture(Action<PlacementData?> callback);
    }

    /// <summary>Takes a piece back into the store, with all that stands on it.</summary>
    public interface IRemovalManager
    {
        GuildRoom.Furniture? furniture { get; set; }
        void Removal(Action callback);
    }

    /// <summary>Forgets all changes since the last time that the room was published.</summary>
    public interface IResetManager
    {
        /// <summary>Tells whether it did. A room that cannot be read stays as it is.</summary>
        TaskHandle Reset(Action<bool> callback);
    }

    /// <summary>Empties the room.</summary>
    public interface IClearManager
    {
        void Clear(Action callback);
    }

    /// <summary>Lets everybody see the room as it stands now.</summary>
    public interface IPublishManager
    {
        TaskHandle Publish(Action<ServerApiResult> callback);
    }

    /// <summary>Leads out of the room in which one furnishes into the one in which one lives.</summary>
    public interface IGoGuildRoomManager
    {
        void GoGuildRoom();
    }
}
