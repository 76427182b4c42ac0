using GuildRoomEdit;
using MyRoomEdit;
using static ServerApiResult;

/// <summary>A player furnishes their house, and a friend sees the result.</summary>
public sealed class FurnishingJourneyTests : FieldJourney
{
    const int Cabin = 1, Room = 30101, Workshop = 30102;
    const int Walls = 200021, Picture = 220011, Rug = 310011, Table = 320011, Pot = 330021, Stool = 350011, Sit = 6;

    static MyRoomEditManager Home => MyRoomEditManager.GetInstance();

    public FurnishingJourneyTests() => Input.AttachPad(0);

    [Fact]
    public void PublishedHomeFurnitureIsVisibleToFriend()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        foreach (var no in (int[])[Walls, Picture, Rug, Table, Pot])
            Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(no)!, 1));
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Stool, Spot = new(-3, 2) });
        var friend = Befriend(owner);
        GoHome();
        SitDown();
        GoToWork();

        // The owner chooses a wallpaper and hangs up a picture.
        OpenMenu();
        Choose<RoomEditCategoryBar>("Walls");
        Exchange("Covering: Striped linen walls", Walls);
        Exchange("Place 2: Nothing", Picture);
        Leave();

        // A rug is moved and put down with the gamepad. A table is rotated and moved, first with keys, then with the on-screen stick.
        Choose<RoomEditCategoryBar>("Floor");
        SetDown(Rug, () => PushByPad(0.33));
        SetDown(Table, () =>
        {
            Choose<Button>("Turn");
            Press(KeyCode.D, 0.5);
            var stick = PlaceOf(Scenes.FindComponent<RoomEditFurnitureMovementUI>()!.Object.FindDeep("glowRectTrans")!.Get<Image>()!);
            Input.MoveMouse(stick);
            Step();
            Input.SetKey(KeyCode.Mouse0, true);
            Step();
            Input.MoveMouse(stick + new Vector2(0, 120));
            for (var frame = 0; frame < 20; frame++)
                Step();
            Input.SetKey(KeyCode.Mouse0, false);
            Choose<Button>("OK");
        });
        Leave();
        Leave();

        // The owner taps the table to put a pot on it.
        var table = Home.edit_manager!.floor_furnitures.Single(place => place.furniture.id == Table);
        Tap(table.furniture.uid);
        Choose<Button>("Things on it");
        Exchange("Place 2: Nothing", Pot);
        Choose<Button>("Turn");
        Leave();
        Choose<Button>("Close");
        Until(() => IsFree, "the room");

        // The key for talking to NPCs also opens the room's menu.
        Press(KeyCode.F, 0.1);
        Choose<Button>("Close");
        Until(() => IsFree, "the room");
        Assert.Equal(Stool, friend.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(owner.No)).Infos!.Single().item_no);

        OpenMenu();
        Choose<FrameCategoryViewAbstract>("Publish");
        Choose<Button>("Publish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the room", seconds: 30);
        Assert.Contains(StringTable.GetStringTable(StringTable.TableData.MyRoomEditUI3), Messages);
        friend.Wait<CommandPacket>(news => news.all_args.Contains("notify_myroom_layout_change"));
        var seen = friend.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(owner.No)).Infos!;
        Assert.Equal([Walls, Picture, Rug, Table, Pot, Stool], seen.Select(info => info.item_no).Order());
        var onTable = seen.Single(info => info.item_no == Pot);
        var standing = seen.Single(info => info.item_no == Table);
        Assert.Equal((table.furniture.uid, 2, 90, 90), (onTable.parent_item_unique_id, onTable.placement_no, onTable.direction, standing.direction));
        Assert.InRange(standing.client_pos_x, 1, 3);
        Assert.NotEqual(-1, seen.Single(info => info.item_no == Rug).client_pos_x);
        Until(() => Scenes.FindComponents<FurnitureObject>().Select(piece => piece.furniture.id).Intersect([Walls, Picture, Rug, Table, Pot])
            .Count() == 5, "all furniture", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Warning && line.Subject == "room");
    }

    [Fact]
    public void UnpublishedHomeChangesSurviveLostConnection()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        foreach (var (no, spot) in new[] { (Table, new FurnitureSpot(0, 0)), (Stool, new(-3, 2)) })
            Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = no, Spot = spot });
        foreach (var no in (int[])[Picture, Rug])
            Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(no)!, 1));
        GoToEdit();
        var room = new GELM.MyRoomEditData();
        room.removeManater.furniture = room.editManager.floor_furnitures.Single(place => place.furniture.id == Stool).furniture;
        room.removeManater.Removal(() => { });
        var picture = room.warehouseManager.Find(piece => piece.id == Picture)!;
        room.warehouseManager.Remove(picture);
        room.editManager.PlacementWallFurniture(() => { }, 2, picture);
        var rug = room.warehouseManager.Find(piece => piece.id == Rug)!;
        room.warehouseManager.Remove(rug);
        room.editManager.PlacementFloorFurniture(() => { }, new(rug, 2, 2, 0));

        LoseLine();
        // The owner gives a piece of furniture away before continuing. It must be missing afterwards.
        OnServer.Bag.Take(Server.Items.Find(owner, rug.uid)!, 1);
        GoToEdit();
        room = new();
        Assert.Equal((Table, Picture, Stool),
            (room.editManager.floor_furnitures.Single().furniture.id, room.editManager.GetWallFurniture(2)?.id, room.warehouseManager.furnitures.Single().id));

        // The owner restores the published room, and then clears the room.
        OpenMenu();
        Choose<FrameCategoryViewAbstract>("Start over");
        Choose<Button>("Undo changes");
        AnswerYes();
        Until(() => room.editManager.floor_furnitures.Length == 2, "the published room", seconds: 5);
        Assert.Equal(Picture, Assert.Single(room.warehouseManager.furnitures).id);
        Settle();
        Choose<Button>("Clear the room");
        AnswerYes();
        Until(() => room.editManager.floor_furnitures.Length == 0, "an empty room", seconds: 5);
        Assert.Equal([Picture, Table, Stool], room.warehouseManager.furnitures.Select(piece => piece.id).Order());
        Leave();

        // If the owner leaves without publishing, the changes are lost.
        room.gotoRoomManager.GoGuildRoom();
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the room", seconds: 30);
        GoToEdit();
        Assert.Equal(2, Home.edit_manager!.floor_furnitures.Length);
    }

    [Fact]
    public void FurnitureIsNotLostIfConnectionBreaksWhileHomeLoads()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Stool, Spot = new(-3, 2) });
        // The footprint picture of one kind of furniture cannot be loaded, and no furniture appears until it is.
        ((Dictionary<string, List<int>>)GlobalResources.instance.furnitureData.grid_paths).Add("nowhere.png", []);
        GoToEdit();
        Assert.Empty(Home.edit_manager!.floor_furnitures);
        LoseLine();
        GoToEdit();
        Until(() => Home.edit_manager.floor_furnitures.Length == 1, "the stool", seconds: 30);
    }

    [Fact]
    public void FurnitureGainedOrLostWhileFurnishingCountsWhenHomeIsPublished()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Stool, Spot = new(-3, 2) });
        Assert.True(OnServer.Bag.Add(Server.Tables.itemData.Find(Picture)!, 1));
        GoToEdit();
        OpenMenu();
        Choose<RoomEditCategoryBar>("Walls");
        Exchange("Place 2: Nothing", Picture);
        Leave();
        Leave();

        // The owner gives the picture away, and receives a table.
        OnServer.Bag.Take(Server.Items.In((int)InventoryType.MYROOM_FURNITURE, owner).Single(), 1);
        Assert.True(OnServer.Bag.Add(Server.Tables.itemData.Find(Table)!, 1));
        OpenMenu();
        Choose<RoomEditCategoryBar>("Floor");
        SetDown(Table, () => Choose<Button>("OK"));
        Leave();
        Choose<FrameCategoryViewAbstract>("Publish");
        Choose<Button>("Publish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the room", seconds: 30);
        Assert.Equal([Table, Stool], Server.Items.In((int)InventoryType.MYROOM_LAYOUT, owner).Select(piece => piece.No).Order());
    }

    [Fact]
    public void PublishingHomeStoresFurnitureThatStoodOnGivenAwayTable()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Pot, Spot = new(0, 0) });
        foreach (var no in (int[])[Table, Stool])
            Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(no)!, 1));
        GoToEdit();
        var room = new GELM.MyRoomEditData();
        var pot = Home.edit_manager!.floor_furnitures.Single().furniture;
        room.removeManater.furniture = pot;
        room.removeManater.Removal(() => { });
        OpenMenu();
        Choose<RoomEditCategoryBar>("Floor");
        SetDown(Table, () => PushByPad(0.8));
        SetDown(Stool, () => Choose<Button>("OK"));
        Leave();
        Leave();
        Tap(Home.edit_manager.floor_furnitures.Single(place => place.furniture.id == Table).furniture.uid);
        Choose<Button>("Things on it");
        Exchange("Place 2: Nothing", Pot);
        Leave();
        Choose<Button>("Close");

        OnServer.Bag.Take(Server.Items.In((int)InventoryType.MYROOM_FURNITURE, owner).Single(piece => piece.No == Table), 1);
        OpenMenu();
        Choose<FrameCategoryViewAbstract>("Publish");
        Choose<Button>("Publish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the room", seconds: 30);
        Assert.Equal(Stool, Server.Items.In((int)InventoryType.MYROOM_LAYOUT, owner).Single().No);
        Assert.Equal(Pot, Server.Items.In((int)InventoryType.MYROOM_FURNITURE, owner).Single().No);
    }

    [Fact]
    public void InterruptedFurnitureMovementReturnsControlToPlayer()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Stool, Spot = new(-3, 2) });
        Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(Rug)!, 1));
        GoToEdit();
        var stool = Home.edit_manager!.floor_furnitures.Single().furniture.uid;
        TapANotice(() => Tap(stool));
        TapANotice(() =>
        {
            Tap(stool);
            Push();
        });
        TapANotice(() =>
        {
            OpenMenu();
            Choose<RoomEditCategoryBar>("Floor");
            Choose<RoomEditItemBar>("Set something down");
            Choose<RoomEditItemBar>(Name(Rug));
            Choose<Button>("Take this");
            Dialog<RoomEditFurnitureMovementUI>();
        });

        Tap(stool);
        Push();
        // The gamepad stick that selects an answer in a dialog must not move the furniture.
        var piece = Home.edit_manager.GetFurnitureObject(stool)!.Transform;
        var place = piece.Position;
        Tap(PadButton.East);
        var question = Dialog<YesNoDialog>();
        Input.SetPad(0, PadAxis.LeftX, 1);
        Pass(0.5);
        Input.SetPad(0, PadAxis.LeftX, 0);
        Click(question.noButton);
        Assert.Equal(place, piece.Position);
        Travel.Send(OnServer, Places.At(Server, 10001, 0));
        Until(() => Net.channelFieldNo == 10001 && IsPlaying, "the town");
        Assert.Equal((false, false), (Own.is_camera_man, Scenes.FindComponent<RoomEditFurnitureMovementUI>() is not null));

        void Push()
        {
            Choose<Button>("Move");
            Dialog<RoomEditFurnitureMovementUI>();
        }

        void TapANotice(Action during)
        {
            during();
            Settle();
            Assert.Equal((true, false), (Own.is_camera_man, IsFree));
            UIManager.inst.AllUIDelete();
            Settle();
            Assert.Equal((false, true, true), (Own.is_camera_man, IsFree, UIManager.touchScreenActive));
        }
    }

    [Fact]
    public void GamepadStaysOnTurnWhenFurnitureBeginsToFit()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Table, Spot = new(0, 0) });
        Assert.True(Bag.Add(Server, owner, InventoryType.MYROOM_FURNITURE, Server.Tables.itemData.Find(Stool)!, 1));
        GoToEdit();
        OpenMenu();
        Choose<RoomEditCategoryBar>("Floor");
        SetDown(Stool, () =>
        {
            var ok = Scenes.FindComponent<RoomEditFurnitureMovementUI>()!.Object.FindDeep("placeButton")!.Get<Button>()!;
            Assert.False(ok.Interactable);
            Input.SetPad(0, PadAxis.CrossY, 1);
            Pass(0.1);
            Input.SetPad(0, PadAxis.CrossY, 0);
            Pass(0.1);
            Assert.Equal("rotateButton", EventSystem.Current!.Selected!.Name);
            Input.SetPad(0, PadAxis.LeftX, 1);
            Until(() => ok.Interactable, "a place beside the table", seconds: 5);
            Input.SetPad(0, PadAxis.LeftX, 0);
            Step();
            Assert.Equal("rotateButton", EventSystem.Current.Selected?.Name);
            Choose<Button>("OK");
        });
    }

    [Fact]
    public void AnswerDoesNotOpenMenuOfFurnitureBehindButton()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Items.Add(new() { Owner = owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = Stool, Spot = new(-3, 2) });
        GoToEdit();
        var piece = Home.edit_manager!.floor_furnitures.Single().furniture.uid;
        Choose<Button>(StringTable.BackToTown);
        var no = Dialog<YesNoDialog>().noButton;
        var (eye, way) = Camera.Main!.ScreenToRay(PlaceOf(no));
        Home.edit_manager.GetFurnitureObject(piece)!.Transform.Position = eye + way * 5 - new Vector3(0, 0.25f, 0);
        Click(no);
        Pass(1);
        Assert.True(IsFree);
    }

    [Fact]
    public void UnreadableHomeLayoutPreventsFurnishingWithMessage()
    {
        EnterField();
        OnServer!.Character.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Server.Requests.Swallows = (session, request) =>
        {
            if (request is not MyRoomGetLayoutInfoRequestPacket)
                return false;
            session.Send(new MyRoomGetLayoutInfoResponsePacket { result = GAMEAPIRESULT_FAIL, Infos = [] });
            return true;
        };
        SetOut(toEdit: true);
        Until(() => Messages.Contains(StringTable.GetStringTable(StringTable.TableData.GuildRoomUI193)), "an explanation", seconds: 30);
        Assert.Null(Scenes.FindComponent<RoomEditIcon>());
    }

    void SetOut(bool toEdit)
    {
        var task = Home.SetRoomInfo(_ => { }, Own.playerNo, toEdit);
        Until(() => task.IsDone, "the kind of the room", seconds: 5);
        if (toEdit)
            CommonApi.MapChangeCharactorEditRoom();
        else
            CommonApi.MapChangeCharactorRoom(Own.playerNo);
    }

    void GoToEdit()
    {
        SetOut(toEdit: true);
        Until(() => Net.channelFieldNo == Workshop && IsPlaying, "the place where he furnishes", seconds: 30);
    }

    void GoHome()
    {
        SetOut(toEdit: false);
        Until(() => Net.channelFieldNo == Room && IsPlaying, "the home", seconds: 30);
    }

    void SitDown()
    {
        var stool = Scenes.FindComponents<FurnitureObject>().Single(piece => piece.furniture.id == Stool).Transform;
        Until(() =>
        {
            Own.goal = stool.Position;
            return Vector3.Distance(Own.Transform.Position, stool.Position) < 1.5f;
        }, "a stool", seconds: 10);
        Own.goal = null;
        Step();
        Own.RequestEmotion(GlobalResources.instance.emotionData.Find(Sit)!);
        Until(() => Own.isEmotioning && Vector3.Distance(Own.Transform.Position, stool.Position + new Vector3(0, 0.5f, 0)) < 0.2f, "a seat", seconds: 5);
        Until(() =>
        {
            Press(KeyCode.W, 0.2);
            return !Own.isAnyAction && Own.Transform.Position.Y < 0.2f;
        }, "the floor", seconds: 1);
    }

    void GoToWork()
    {
        Visit("Bobbin", hasMenu: false);
        Choose<Button>("Furnish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Workshop && IsPlaying, "the place where he furnishes", seconds: 30);
        Assert.Equal(5, Home.warehouse_manager!.furnitures.Length);
        Until(() => FurnitureControl.FurnitureSensor.Current?.active_furniture?.furniture.id == Stool, "the mark on the stool, and not on the floor", seconds: 5);
    }

    void Tap(long uid)
    {
        var piece = Home.edit_manager!.GetFurnitureObject(uid)!;
        Until(() => IsFree, "a free moment");
        Own.goal = piece.Transform.Position;
        Until(() => Home.furniture_sensor!.active_furniture == piece, "a mark on the piece", seconds: 10);
        Own.goal = null;
        // Taps do not count right after a window has closed.
        Pass(0.5);
        var point = Camera.Main!.WorldToScreen(piece.Transform.Position + new Vector3(0, 0.5f, 0));
        Input.MoveMouse(new(point.X, point.Y));
        Press(KeyCode.Mouse0, 0.03);
    }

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
}
