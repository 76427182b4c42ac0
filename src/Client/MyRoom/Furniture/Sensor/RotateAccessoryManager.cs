/*
 * Turns the current accessory by a set angle, in its data and on its scene object; accessory,
 * angle and edit_manager must be set before RotateAccessory runs.
 */
using GuildRoom;
using GuildRoomEdit;

namespace FurnitureControl;

public sealed class RotateAccessoryManager : IRotateAccessoryManager
{
    const int FullTurn = 360;

    public IEditManager edit_manager { private get; set; } = null!;
    public Accessory? accessory { private get; set; }
    public int angle { private get; set; }

    public void RotateAccessory()
    {
        if (accessory is null)
            return;
        // The remainder drops full turns: 270 + 90 gives 0, while 0 - 90 stays -90.
        accessory.angle = (accessory.angle + angle) % FullTurn;
        edit_manager.GetFurnitureObject(accessory.furniture.uid)?.Transform.LocalRotation = Angles.Yaw(accessory.angle);
    }
}

public sealed class SelectFurnitureObjectManager : ISelectFurnitureObjectManager
{
    public FurnitureObject? furniture_object { get; set; }
}
