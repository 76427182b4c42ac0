using System.Collections;
using FurnitureControl;
using GuildRoom;
using static ServerApiResult;

namespace GuildRoomEdit;

/// <summary>Lets the guild's master or a deputy furnish the guild's hall. Only one player can do so at a time.</summary>
public sealed class LayoutMapInTask : GuildRoomInTask
{
    readonly FurnitureWarehouseManager store = new(new GarageFurnitureManager());
    ServerApiResult beginning = GAMEAPIRESULT_FAIL;
    bool isStoreKnown;

    public override IEnumerator Init()
    {
        var before = Hall.is_unpublished ? Hall.plan : null;
        yield return CommonApi.GuildRoomHouseLayoutStart(result => beginning = result, bStart: true);
        yield return base.Init();
        if (beginning == GAMEAPIRESULT_OK && placement is not null)
            yield return store.UpdateFurnitures(_ => isStoreKnown = true);
        if (isStoreKnown && before is not null)
        {
            // Keeps the layout that was not published, in case the connection is lost again before the hall is built.
            Hall.coming = placement = Resume(before, placement!, store);
            Hall.is_unpublished = true;
        }
    }

    public override IEnumerator Execute()
    {
        // If the list of stored furniture is missing, the player is sent back, because furnishing without it could lose the guild's
        // furniture.
        if (!isStoreKnown)
        {
            Show();
            NetManager.inst.StartTask(SendBack());
            yield break;
        }
        GuildEmblem.Create();
        LayoutMapExitButtonManager.Create();
        var editor = EditManager.Create();
        var floor = new FurnitureMoveManager();
        Hall.coming = placement;
        Build(editor, floor, () =>
        {
            Hall.coming = null;
            Defaults.OfferTo(store, editor);
            Array.ForEach(editor.floor_furnitures, floor.AddFloorPlaceInfo);
        });
        floor.edit_manager = editor;
        Hall.edit_manager = editor;
        Hall.is_unpublished = true;
        Hall.warehouse_manager = store;
        Hall.move_manager = floor;
        Hall.converter = floor.converter;
        Hall.furniture_sensor = FurnitureSensor.Create(new GELM.GuildRoomEditData());
        UIManager.inst.mainUI?.RegistEventIcon(EventIconGridType.Room, RoomEditIcon.Create(MenuIconDatas.IconKind.GuildRoomEdit).Object);
    }

    IEnumerator SendBack()
    {
        yield return Explain(beginning == GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE ? StringTable.TableData.GuildRoomUI86 : StringTable.TableData.GuildRoomUI193);
        if (NetManager.inst.isLogin && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomLayoutNo)
            CommonApi.GuildRoomEntry();
    }
}
