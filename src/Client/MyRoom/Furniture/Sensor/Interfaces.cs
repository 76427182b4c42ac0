using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

public interface ISelectFurnitureObjectManager
{
    FurnitureObject? furniture_object { get; set; }
}

public interface ISelectAccessoryManager
{
    /// <summary>Place on the lower piece of furniture where the accessory stands.</summary>
    Transform? transform { get; set; }

    /// <summary>Accessory that stands there, with the number of the place.</summary>
    Accessory accessory { get; set; }
}

public interface ISelectFurnitureManager
{
    /// <summary>Furniture to put on another piece; without a number, the place is emptied.</summary>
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
