using System.Collections;
using FurnitureControl;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Lets the player furnish his room.</summary>
public sealed class LayoutMapInTask : MyRoomInTask
{
    public override IEnumerator Execute()
    {
        var (floor, store, isStoreKnown) = (new FurnitureMoveManager(Room.room_size), new FurnitureWarehouseManager(new GarageFurnitureManager()), false);
        if (IsKnown)
            yield return store.UpdateFurnitures(_ => isStoreKnown = true);
        // Whoever changed what he cannot see would lose what he has.
        if (!isStoreKnown)
        {
            Log.Warning("room", "The furniture could not be read, so the room cannot be furnished.");
            NetManager.inst.StartTask(Explain());
            yield return base.Execute();
            yield break;
        }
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

    static IEnumerator Explain()
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        if (NetManager.inst.isLogin)
            OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.GuildRoomUI90), StringTable.GetStringTable(StringTable.TableData.GuildRoomUI193), DialogBase.BackgroundType.TintButton);
    }
}
