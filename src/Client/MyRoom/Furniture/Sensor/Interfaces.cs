using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

public interface ISelectFurnitureObjectManager
{
    FurnitureObject? furniture_object { get; set; }
}

public interface ISelectAccessoryManager
{
    /// <summary>The place on the other piece.</summary>
    Transform? transform { get; set; }

    /// <summary>What stands there, with the number of the place.</summary>
    Accessory accessory { get; set; }
}

public interface ISelectFurnitureManager
{
    /// <summary>What shall stand there; without a number nothing.</summary>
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
