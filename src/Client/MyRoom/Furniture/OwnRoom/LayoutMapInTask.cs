using System.Collections;
using FurnitureControl;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Prepares the player's house for furnishing when the player enters it.</summary>
public sealed class LayoutMapInTask : MyRoomInTask
{
    readonly FurnitureWarehouseManager store = new(new GarageFurnitureManager());
    bool isStoreKnown;

    public override IEnumerator Init()
    {
        yield return base.Init();
        if (placement is null)
            yield break;
        yield return store.UpdateFurnitures(_ => isStoreKnown = true);
        var isSameRoom = Room.unpublished_of == Room.owner && Room.edit_manager?.roomTypeId == Room.roomTypeElement?.myroom_type_id;
        if (isStoreKnown && isSameRoom && Room.plan is { } before)
            placement = Resume(before, placement, store);
    }

    public override IEnumerator Execute()
    {
        // If the list of stored furniture is unknown, the house cannot be furnished, because the player could lose furniture.
        if (!isStoreKnown)
        {
            Log.Warning("room", "The furniture could not be read, so the room cannot be furnished.");
            NetManager.inst.StartTask(Explain(StringTable.TableData.GuildRoomUI193));
            yield return base.Execute();
            yield break;
        }
        var floor = new FurnitureMoveManager(Room.room_size);
        var editor = CreateEditor();
        Room.coming = placement;
        Build(editor, floor, () =>
        {
            Room.coming = null;
            Defaults.OfferTo(store, editor);
            Array.ForEach(editor.floor_furnitures, floor.AddFloorPlaceInfo);
        });
        floor.edit_manager = editor;
        Room.edit_manager = editor;
        Room.warehouse_manager = store;
        Room.move_manager = floor;
        Room.converter = floor.converter;
        Room.unpublished_of = Room.owner;
        Room.furniture_sensor = FurnitureSensor.Create(new GELM.MyRoomEditData());
        UIManager.inst.mainUI?.RegistEventIcon(EventIconGridType.Room, RoomEditIcon.Create(MenuIconDatas.IconKind.MyRoomEdit).Object);
    }
}
