using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

public interface ISelectFurnitureObjectManager
{
    FurnitureObject? furniture_object { get; set; }
}

public interface ISelectAccessoryManager
{
    /// <summary>Slot on the lower piece of furniture where the accessory stands.</summary>
    Transform? transform { get; set; }

    /// <summary>Piece of furniture in that slot, with the number of the slot.</summary>
    Accessory accessory { get; set; }
}

public interface ISelectFurnitureManager
{
    /// <summary>Furniture to put on another piece of furniture. If its ID is 0, the slot is emptied.</summary>
    Furniture furniture { get; set; }
}

public interface IPlacementAccessoryManager
{
    Furniture pedestal { set; }
    void PlacementAccessory(Action callback);
}

public interface IRotateAccessoryManager
{
    IEditManager edit_manager { set; }
    Accessory? accessory { set; }
    int angle { set; }
    void RotateAccessory();
}
