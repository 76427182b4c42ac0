using GELM;
using static ServerApiResult;

/// <summary>A player buys a house, uses its storeroom, and invites a friend.</summary>
public sealed class HomeJourneyTests : FieldJourney
{
    const int Town = 10001, Home = 30101, Banner = 220031, Thimble = 1030101;
    const int StatusPoints = 5;

    Character Owner => OnServer!.Character;

    [Fact]
    public void PlayerCanBuyHomeAndFurnitureAndAdmitFriends()
    {
        EnterField();
        Owner.Level = 10;
        Owner.Money = 5000;
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Thimble)!, 1);
        Server.Get<Purse>().Give(Owner, 10);
        OnServer.ShowStatus();
        Tap(Approach("Hazel"));
        ReadOn(() => Scenes.FindComponent<MyRoomOpenWindow>() is not null);
        Choose<Button>("Buy it");
        // Pressing the Enter key once too often must not confirm the purchase.
        Dialog<YesNoDialog>();
        Press(KeyCode.Return, 0.05);
        Dialog<MyRoomOpenWindow>();
        Assert.Equal(5000, Owner.Money);
        Choose<Button>("Buy it");
        AnswerYes();
        Until(() => Owner.MyRoom is not null, "a home", seconds: 5);
        Assert.Equal(2500, Owner.Money);

        GoHome();
        Visit("Bobbin", hasMenu: false);
        Choose<Button>("Buy furniture");
        Choose<TextSubtitleToggleBar>("Kite lantern");
        Choose<Button>("Buy");
        AnswerYes();
        Until(() => Store.Count == 1, "a lantern", seconds: 5);
        var price = Server.Tables.myRoomShopItemData.Find(Store[0].No)!.purchase_price;
        Assert.Equal(2500 - price, Owner.Money);
        Leave();

        Choose<Button>("Sell furniture");
        Choose<ItemCell>("Kite lantern");
        Choose<Button>(StringTable.GetStringTable(StringTable.TableData.QuestDetailUI10));
        Choose<Button>(StringTable.GetStringTable(StringTable.TableData.ShopSellCountInputUI8));
        Click(Dialog<YesNoDialogMultiBlock>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Store.Count == 0, "a sale", seconds: 5);
        Assert.Equal(2500 - price + Server.Tables.itemData.Find(110011)!.sellPrice, Owner.Money);
        Leave();

        // A piece of furniture is being made. Thimbles finish it sooner, missing thimbles can be bought, and the finished piece can be
        // collected.
        Owner.MyRoom!.Crafts[0] = new() { Recipe = 1, End = Server.Now.AddMinutes(20) };
        Leave();
        Visit("Bobbin", hasMenu: false);
        Choose<Button>("Ready sooner");
        Choose<Button>("Use");
        Choose<Button>("Buy");
        Until(() => Messages.Exists(text => text.Contains("Used: 1\nIn your parcels: 0")), "what was bought", seconds: 10);
        Choose<Button>("Fetch it");
        Until(() => Store.Exists(item => item.No == Banner), "a banner", seconds: 5);
        Assert.Equal(8, Server.Accounts.Of(Owner).GivenCoins);
        Assert.DoesNotContain(Server.Items.In((int)InventoryType.BAG, Owner), item => item.No == Thimble);
        Leave();

        HaveGuests();
        LeaveHome();
    }

    [Fact]
    public void VisitorLeavesHomeWhenOwnerLeaves()
    {
        EnterField();
        var host = Invite("Suli", inTown: true);
        var owner = Server.Characters.Find(host.No)!;
        owner.MyRoom = new() { Type = 1, Types = [1], Guests = [Owner.No] };
        owner.Friends.Add(Owner.No);
        Owner.Friends.Add(host.No);
        Owner.MyRoom = new() { Type = 1, Types = [1] };
        Visit("Hazel");
        Choose<Button>("Visit a friend");
        Choose<Button>("Visit");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home && IsPlaying, "a friend's home", seconds: 60);
        Assert.Null(SceneManager.npcManager.Find(person => person.playerName == "Bobbin"));
        host.Send(new MobfieldOutRequest());
        Until(() => Net.channelFieldNo == Town && IsPlaying, "town", seconds: 60);
    }

    [Fact]
    public void VisitorReadingMailSeesChangedFurnitureAfterwards()
    {
        const int stool = 350011;
        EnterField();
        var host = Invite("Suli", inTown: true);
        Befriend(host);
        Server.Characters.Find(host.No)!.MyRoom = new() { Type = 1, Types = [1], IsOpenToFriends = true };
        Server.Items.Add(new() { Owner = host.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = stool, Spot = new(-3, 2) });
        CoroutineManager.Shared.StartTask(MyRoomEnterControl.RoomEnterTask(_ => { }, host.No));
        Until(() => Net.channelFieldNo == Home && IsPlaying, "a friend's home", seconds: 60);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.MAIL);
        Settle();

        host.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Home + 1, 0, 0, 0, 0, host.No));
        host.ComeBack(isLogin: false);
        var piece = new MyRoomLayoutInfo { item_unique_id = Server.Items.In((int)InventoryType.MYROOM_LAYOUT, host.No).Single().Uid, client_pos_x = 2 };
        host.Ask<MyRoomChangeLayoutResponsePacket>(new MyRoomChangeLayoutRequestPacket(LayoutChange.Move, piece));
        Assert.Equal(GAMEAPIRESULT_OK, host.Ask<MyRoomFinishLayoutChangeResponsePacket>(new MyRoomFinishLayoutChangeRequestPacket()).result);
        Pass(10);
        Assert.NotNull(Scenes.FindComponent<MailWindowController>());
        var before = Scenes.FindComponents<GuildRoomEdit.FurnitureObject>().Single(thing => thing.furniture.id == stool);
        Leave();
        Until(() => Scenes.FindComponents<GuildRoomEdit.FurnitureObject>().Find(thing => thing.furniture.id == stool) is { } after && after != before, "the new room", seconds: 60);
    }

    [Fact]
    public void VisitorIsToldIfOwnerLeavesHomeBeforeArrival()
    {
        EnterField();
        var host = Invite("Suli", inTown: true);
        Befriend(host);
        Server.Characters.Find(host.No)!.MyRoom = new() { Type = 1, Types = [1], IsOpenToFriends = true };
        CoroutineManager.Shared.StartTask(MyRoomEnterControl.RoomEnterTask(_ => { }, host.No));
        Until(() => OnServer is null, "the way there", seconds: 10);
        host.Send(new MobfieldOutRequest());
        Until(() => IsPlaying, "the town", seconds: 60);
        Assert.Equal(Town, Net.channelFieldNo);
        var reason = StringTable.GetStringTable(StringTable.TableData.MyRoomUI94);
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Value == reason), "the reason", seconds: 5);
        Pass(5);
        Assert.True(IsPlaying);
    }

    [Fact]
    public void TutorialsWaitUntilPlayerLeavesHome()
    {
        Server.Characters.Find(Chosen.PlayerNo)!.Lessons.Remove(StatusPoints);
        EnterField();
        Owner.MyRoom = new() { Type = 1, Types = [1] };
        Owner.StatusPoints = 3;
        OnServer!.ShowStatus();
        GoHome();
        var lessons = GameSystem.inst.tutorialFlowManager;
        lessons.StartTutorial(GlobalResources.instance.tutorialActionData.elements.First(lesson => lesson.id == StatusPoints));
        Pass(12);
        Assert.False(lessons.isHeld);
        LeaveHome();
        Until(() => lessons.HasThePlayer, "the lesson", seconds: 20);
    }

    List<Item> Store => Server.Items.In((int)InventoryType.MYROOM_FURNITURE, Owner);

    void GoHome()
    {
        Visit("Hazel");
        Choose<Button>("Visit my home");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home && IsPlaying, "home", seconds: 60);
    }

    void HaveGuests()
    {
        var friend = Invite("Suli", inTown: true);
        var stranger = Invite("Bram", inTown: true);
        Owner.Friends.Add(friend.No);
        Server.Characters.Find(friend.No)!.Friends.Add(Owner.No);
        Owner.MyRoom!.Guests.Add(friend.No);
        Assert.Equal(GAMEAPIRESULT_MYROOM_FRIEND_EMPTY, stranger.Ask<MyRoomCheckEnterResponsePacket>(new MyRoomCheckEnterRequestPacket(Owner.No)).result);
        Assert.Equal(GAMEAPIRESULT_OK, friend.Ask<MyRoomCheckEnterResponsePacket>(new MyRoomCheckEnterRequestPacket(Owner.No)).result);
        friend.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Home, 0, 0, 0, 0, Owner.No));
        friend.ComeBack(isLogin: false);
        Seen(friend);
    }

    void LeaveHome()
    {
        Click(Scenes.FindComponents<Button>().Single(button => button.Object.Name == "exitButton" && button.Object.ActiveInHierarchy));
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying, "town", seconds: 60);
    }
}
