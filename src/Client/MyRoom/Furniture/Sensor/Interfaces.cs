using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

public interface ISelectFurnitureObjectManager
{
    FurnitureObject? furniture_object { get; set; }
}

public interface ISelectAccessoryManager
{
    /// <summary>Position of the selected slot, in which a small piece of furniture can stand on a larger one.</summary>
    Transform? transform { get; set; }

    /// <summary>Number of the selected slot, and the small piece of furniture that stands in it.</summary>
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
