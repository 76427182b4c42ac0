using System.Collections;
using FurnitureControl;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Lets the player furnish his room.</summary>
public sealed class LayoutMapInTask : MyRoomInTask
{
    public override IEnumerator Execute()
    {
        // Whoever changed what he cannot see would lose what he has.
        if (!IsKnown)
        {
            Log.Warning("room", "The room could not be read, so it cannot be furnished.");
            yield return base.Execute();
            yield break;
        }
        var (floor, store) = (new FurnitureMoveManager(Room.room_size), new FurnitureWarehouseManager(new GarageFurnitureManager()));
        yield return store.UpdateFurnitures(_ => { });
        var editor = Build(floor, room =>
        {
            Defaults.OfferTo(store, room);
            Array.ForEach(room.floor_furnitures, floor.AddFloorPlaceInfo);
        });
        floor.edit_manager = editor;
        (Room.edit_manager, Room.warehouse_manager, Room.move_manager, Room.converter) = (editor, store, floor, floor.converter);
        Room.furniture_sensor = FurnitureSensor.Create(new GELM.MyRoomEditData());
        UIManager.inst.mainUI?.RegistEventIcon(EventIconGridType.Room, RoomEditIcon.Create(MenuIconDatas.IconKind.MyRoomEdit).Object);
    }
}
