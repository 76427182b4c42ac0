/*
 * Follows a room from furnishing to the eyes of a visitor. The owner gets furniture on the server,
 * edits the room in the workshop map through the game's own managers, publishes it and walks into
 * the finished room. A friend waits there from the start, and his requests show the layout as
 * empty before publishing and filled afterwards. Pieces move from the store to the room by way of
 * Take and PutDown, so each must be in the store before it is placed.
 */
using FurnitureControl;
using GuildRoom;
using GuildRoomEdit;
using MyRoomEdit;
using static ServerApiResult;

/// <summary>Somebody furnishes his home, and a friend sees it.</summary>
public sealed class FurnishingJourneyTests : FieldJourney
{
    const int Cabin = 1, Room = 30101, Workshop = 30102;
    const int Walls = 200021, Picture = 220011, Rug = 310011, Table = 320011, Pot = 330021, Stool = 350011;

    static MyRoomEditManager Home => MyRoomEditManager.GetInstance();

    [Fact]
    public void WhatTheOwnerPublishesHisFriendSees()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        foreach (var no in (int[])[Walls, Picture, Rug, Table, Pot, Stool])
            Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(no)!, 1));
        // The friend enters the room before the owner edits it, so that he is there to receive the
        // news of the publishing.
        var friend = Befriend(owner);

        GoHome(isLayoutRoom: true, Workshop);
        var room = new GELM.MyRoomEditData();
        var (editor, store) = (room.editManager, room.warehouseManager);
        Assert.Equal(6, store.furnitures.Length);

        // He papers the walls, hangs a picture, and sets a pot onto the table that he has turned and pushed aside.
        store.Add(editor.wall_pattern);
        // The previous pattern went back to the store just before, because this assignment
        // replaces it in the editor.
        editor.wall_pattern = Take(store, Walls);
        var isHung = false;
        editor.PlacementWallFurniture(() => isHung = true, 2, Take(store, Picture));
        Until(() => isHung, "a picture on the wall", seconds: 5);
        PutDown(room, Take(store, Rug));
        var table = Take(store, Table);
        // One quarter turn gives the table the direction 90 that is checked at the end, and the
        // key D pushes it aside.
        PutDown(room, table, move => move.Rotate90(), KeyCode.D);
        // Needs the table to stand already, because its placed object supplies the location. The
        // number 2 must be the same in placement_no and GetLocation.
        var pot = new PlacementAccessoryManager(editor, store)
        {
            pedestal = table, accessory = new() { placement_no = 2 }, furniture = Take(store, Pot), transform = editor.GetFurnitureObject(table.uid)!.GetLocation(2),
        };
        var isStanding = false;
        pot.PlacementAccessory(() => isStanding = true);
        Until(() => isStanding, "a pot on the table", seconds: 5);
        // The table lists the pot as its accessory only after the placement above, so this turn
        // has to come after the wait.
        new RotateAccessoryManager { edit_manager = editor, accessory = table.accessorys[0], angle = 90 }.RotateAccessory();
        Until(() => room.sensor!.active_furniture is { on_pedestal: false }, "a mark on what is near", seconds: 5);
        // Edits stay invisible to others until they are published, so the friend still gets an
        // empty layout.
        Assert.Empty(friend.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(owner.No)).Infos!);

        Publish(room);
        room.gotoRoomManager.GoGuildRoom();
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the room", seconds: 30);
        friend.Wait<CommandPacket>(news => news.all_args.Contains("notify_myroom_layout_change"));
        var seen = friend.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(owner.No)).Infos!;
        var (onTable, standing) = (seen.Single(info => info.item_no == Pot), seen.Single(info => info.item_no == Table));
        // The pot names the table as its parent, stands at place 2 and is turned by 90; the last
        // 90 is the table's own quarter turn.
        Assert.Equal((table.uid, 2, 90, 90), (onTable.parent_item_unique_id, onTable.placement_no, onTable.direction, standing.direction));
        Assert.NotEqual(-1, standing.client_pos_x);
        // Counts distinct kinds, five in all. The stool is missing here because it was never taken
        // out of the store.
        Until(() => Scenes.FindComponents<FurnitureObject>().Select(piece => piece.furniture.id).Intersect([Walls, Picture, Rug, Table, Pot]).Count() == 5, "all furniture", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Warning && line.Subject == "room");
    }

    /// <summary>
    /// Makes the friendship on both sides and opens the room before the friend asks to enter. The
    /// owner's MyRoom must be set by then.
    /// </summary>
    Guest Befriend(Character owner)
    {
        var friend = Invite("Suli");
        owner.Friends.Add(friend.No);
        Server.Characters.Find(friend.No)!.Friends.Add(owner.No);
        owner.MyRoom!.IsOpenToFriends = true;
        friend.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Room, 0, 0, 0, 0, owner.No));
        friend.ComeBack(isLogin: false);
        Assert.Equal(Room, friend.Entry.inFieldNumber);
        return friend;
    }

    void GoHome(bool isLayoutRoom, int field)
    {
        // Starts as a failure, so a task that ends without an answer fails the check below.
        var result = GAMEAPIRESULT_FAIL;
        var task = Home.SetRoomInfo(answer => result = answer, Own.playerNo, isLayoutRoom);
        Until(() => task.IsDone, "the kind of the room", seconds: 5);
        Assert.Equal(GAMEAPIRESULT_OK, result);
        CommonApi.MapChangeCharactorEditRoom();
        Until(() => Net.channelFieldNo == field && IsPlaying, "the home", seconds: 30);
    }

    /// <summary>
    /// Removes the piece from the store as the editor would, so the same piece cannot be taken
    /// twice. The store must hold one with this id.
    /// </summary>
    static Furniture Take(IFurnitureWarehouseManager store, int id)
    {
        var piece = store.Find(own => own.id == id)!;
        store.Remove(piece);
        return piece;
    }

    void PutDown(IRoomEditData room, Furniture piece, Action<IFurnitureMoveManager>? turn = null, KeyCode way = KeyCode.None)
    {
        SceneObject? model = null;
        // The piece is moved as a clone, which leaves the loaded asset itself untouched.
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => model = ((SceneObject)asset!).Clone(), piece.furniture_element!.resource_path);
        Until(() => model is not null, "a model", seconds: 5);
        var move = room.moveManager;
        move.MovementSrart(piece, model!);
        // Turning comes after the start of the movement, when the manager has a piece to turn.
        turn?.Invoke(move);
        Input.SetKey(way, way != KeyCode.None);
        for (var frame = 0; frame < 30; frame++)
        {
            // The test drives the move manager itself, once after each frame, so that it sees the
            // key held for 30 frames. Without a key the piece stays where the manager put it.
            Step();
            move.Update();
        }
        Input.SetKey(way, false);
        Assert.True(move.CanPlacement());
        move.PlacementFurniture();
    }

    void Publish(IRoomEditData room)
    {
        var result = GAMEAPIRESULT_FAIL;
        var task = room.publishManager.Publish(answer => result = answer);
        Until(() => task.IsDone, "the end of publishing", seconds: 10);
        Assert.Equal(GAMEAPIRESULT_OK, result);
    }
}
