/*
 * Drives a client and its server through what a guild can do with its hall: crafting, selling,
 * renting a farm, furnishing, publishing and leaving. Tests begin with BuyHall, which founds the
 * guild, makes the player a deputy, buys the hall and ends with the player standing inside.
 * Further guests act as master and ordinary member by sending requests directly, while the
 * player's own steps go mostly through windows and buttons. Results are checked on both sides:
 * Looms and House read the server's state, Room reads the client's scene. As the client reacts
 * with a delay, nearly every step waits with Until before the next one relies on it.
 */
using GELM;
using GuildRoomEdit;
using static StringTable;
using static StringTable.TableData;

/// <summary>A deputy buys the guild hall, has furniture made there, and furnishes the hall for all members.</summary>
public sealed class GuildHallJourneyTests : FieldJourney
{
    /// <summary>
    /// Field numbers, compared with Net.channelFieldNo to tell where the client is. Furnishing is a
    /// field of its own, so going there and publishing both change the field.
    /// </summary>
    const int Hall = 30201, Furnishing = 30202, Farm = 30221, Town = 10001;
    const int Stone = 4610001, Wood = 4610002, Thimble = 1030101, Walls = 200021, Picture = 220011, Rug = 310011, Table = 320041;

    /// <summary>
    /// Looked up again at each use, so it follows the server's current state. It must not be read
    /// while the player has no guild, and House needs a hall that has been bought.
    /// </summary>
    Guild Looms => Server.Get<Guilds>().Of(Own.playerNo)!;
    GuildHouse House => Looms.House!;

    static GuildRoomEditManager Room => GuildRoomEditManager.GetInstance();

    [Fact]
    public void GuildFurnitureCanBeCraftedSpedUpAndSold()
    {
        BuyHall(out _, out var member);
        GoIn(member);
        // Materials go into the guild's stock, but the thimbles go into the player's own bag. Both
        // must be there before the recipe is chosen.
        House.Stock[Stone] = 50;
        House.Stock[Wood] = 50;
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Thimble)!, 20);

        Visit("Hob", hasMenu: false);
        Choose<Button>(GetStringTable(GuildRoomUI28));
        Choose<GuildChoiceBar>("Tables and seats");
        Choose<Button>(GetStringTable(GuildRoomUI275));
        Choose<MyRoomGarageToggleBar>("Chair with a cushion");
        Leave();
        Choose<Button>(GetStringTable(GuildRoomUI51));
        AnswerYes();
        // The work starts on the server after the dialog is answered, so the lines below may read
        // Crafts only after this wait.
        Until(() => House.Crafts.Count == 1, "the work", seconds: 5);

        // Ordinary members can see which furniture is being made, but cannot decide anything.
        Assert.Equal(House.Crafts[1].Recipe, member.Ask<GuildRoomHouseSlotInfoResponsePacket>(new GuildRoomHouseSlotInfoRequestPacket()).info![0].recipe_no);
        // Slot 2 is free, so the refusal can only come from the member's rank and not from a slot
        // that is in use.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR,
            member.Ask<GuildRoomHouseSlotLockResponsePacket>(new GuildRoomHouseSlotLockRequestPacket(2, true)).result);

        // The bar shows the remaining time only once the client knows of the work. Clicking it
        // earlier would not open the dialog that shortens the time.
        Until(() => Scenes.FindComponents<GuildRoomFarmBar>().Exists(bar => bar.subTitleText.Value.Contains("min left")), "the time that is left", seconds: 5);
        Settle();
        Click(Scenes.FindComponents<GuildRoomFarmBar>()[0].button);
        Click(Dialog<MyRoomTimeShorteningDialog>().Object.FindDeep("useButton")!.Get<Button>()!);
        // The server's clock decides first: the end must have moved to now or earlier. The wait
        // after it then checks that the client's bar has changed as well.
        Until(() => House.Crafts[1].End <= Server.Now, "the end of the work", seconds: 5);
        Until(() => Scenes.FindComponents<GuildRoomFarmBar>().Exists(bar => bar.subTitleText.Value.Contains(GetStringTable(MyRoomUI36))),
            "a piece that is ready", seconds: 5);
        Settle();
        // The same bar that opened the dialog for shortening now collects the finished piece,
        // which empties the bench.
        Click(Scenes.FindComponents<GuildRoomFarmBar>()[0].button);
        Until(() => House.Crafts.Count == 0, "an empty bench", seconds: 5);

        // The piece is looked up under the guild's owner key, not the player's. Single also proves
        // that exactly one piece was made.
        var piece = Server.Items.In((int)InventoryType.GUILD_FURNITURE, Looms.Owner).Single();
        // Read before the sale, so that the wait below notices a gain without knowing the price.
        var points = Looms.Points;
        Settle();
        Choose<Button>(GetStringTable(GuildRoomUI29));
        var page = Window<ItemSellContentView>();
        Choose<ItemCell>(Name(piece.No));
        Choose<Button>("Add");
        Click(page.buyButton);
        Click(Dialog<YesNoDialogMultiBlock>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Looms.Points > points, "points for the chair", seconds: 5);
        Leave();

        // The deputy rents a farm for two days, and goes there.
        Choose<GuildRoomFarmBar>("Nothing rented");
        // One click on the up button gives the two days, and the server must list the rental
        // before the bar can lead to the farm.
        var rental = Window<GuildRoomFarmRentalContentView>();
        Click(rental.upButton);
        Click(rental.okButton);
        AnswerYes();
        Until(() => Looms.Rentals.Count == 1, "a farm", seconds: 5);
        Settle();
        Choose<GuildRoomFarmBar>("Larkfoot Terraces");
        AnswerYes();
        Until(() => Net.channelFieldNo == Farm && IsPlaying, "the farm", seconds: 30);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PublishedGuildHallFurnitureIsVisibleToAllMembers()
    {
        // The pad must be attached before the rug is set down, because PushByPad moves it with the
        // stick.
        Input.AttachPad(0);
        BuyHall(out var master, out var member);
        // The four pieces are put straight into the guild's furniture store, before the furnishing
        // field is entered and its lists are filled.
        foreach (var no in (int[])[Walls, Picture, Rug, Table])
            Server.Items.Add(new() { Owner = Looms.Owner, Place = (int)InventoryType.GUILD_FURNITURE, No = no, Count = 1 });
        GoIn(member);
        Visit("Hob", hasMenu: false);
        Choose<Button>(GetStringTable(GuildRoomUI30));
        AnswerYes();
        Until(() => Net.channelFieldNo == Furnishing && IsPlaying, "the place where he furnishes", seconds: 30);
        // Arriving does not mean that the room is built. The hall has more than ten pieces of its
        // own, so a longer list shows that they are loaded and can be counted.
        Until(() => Room.edit_manager!.floor_furnitures.Length > 10, "the furniture", seconds: 10);

        // The master cannot furnish the hall as long as the deputy does.
        master.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Furnishing));
        master.ComeBack(isLogin: false);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE,
            master.Ask<GuildRoomHouseLayoutStartResponsePacket>(new GuildRoomHouseLayoutStartRequestPacket(true)).result);

        // The starting point for the later counts: the rug and the table raise it by two, and
        // taking the rug away leaves one more than before.
        var before = Room.edit_manager!.floor_furnitures.Length;
        OpenMenu();
        Choose<RoomEditCategoryBar>("Walls");
        Exchange("Covering: Striped linen walls", Walls);
        Exchange("Place 2: Nothing", Picture);
        Leave();
        Choose<RoomEditCategoryBar>("Floor");
        SetDown(Rug, () => PushByPad(0.66));
        // The table is turned once before it is moved and confirmed. The layout that the member
        // receives must show this as direction 90.
        SetDown(Table, () =>
        {
            Choose<Button>("Turn");
            Press(KeyCode.D, 0.5);
            Choose<Button>("OK");
        });
        Leave();
        Choose<FrameCategoryViewAbstract>("Publish");
        Choose<Button>("Publish");
        AnswerYes();
        // Publishing takes the deputy back to the hall, and only then are the message and the
        // published layout checked.
        Until(() => Net.channelFieldNo == Hall && IsPlaying, "the hall", seconds: 30);
        Assert.Contains(GetStringTable(GuildRoomUI187), Messages);
        Until(() => member.Heard<CommandPacket>().Exists(news => news.all_args.Contains("notify_guild_layout_change")), "news", seconds: 5);
        var seen = member.Ask<GuildRoomHouseLayoutGetResponsePacket>(new GuildRoomHouseLayoutGetRequestPacket()).info!;
        // Intersect drops the furniture that the hall had already and keeps each number once.
        // Order sorts the rest, so the expected numbers must stand in ascending order: 200021,
        // 220011, 310011, 320041.
        Assert.Equal([Walls, Picture, Rug, Table], seen.Select(piece => piece.item_no).Intersect([Walls, Picture, Rug, Table]).Order());
        Assert.Equal(90, seen.Single(piece => piece.item_no == Table).direction);
        // Only the rug and the table count as floor furniture. The wall covering and the picture
        // do not change this number, hence two and not four.
        Until(() => Room.edit_manager!.floor_furnitures.Length == before + 2, "all furniture", seconds: 10);

        // The master changes the furniture of the hall, and the deputy sees the change as soon as no window is open.
        Settle();
        // An open window is what should hold back the rebuilding of the hall, so it must be open
        // before the master begins.
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.MAIL);
        var letters = Window<MailWindowController>();
        // The same request was refused while the deputy was furnishing. It succeeds now because
        // publishing has given the room free.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, master.Ask<GuildRoomHouseLayoutStartResponsePacket>(new GuildRoomHouseLayoutStartRequestPacket(true)).result);
        master.Ask<GuildRoomHouseLayoutChangeResponsePacket>(new GuildRoomHouseLayoutChangeRequestPacket(seen.Single(piece => piece.item_no == Rug).item_unique_id,
            GuildRoomLayoutChangeType.MoveToGarage, default, 0, 0, 0, 0, 0));
        // Ending the layout work is what makes the removal of the rug take effect for others, so
        // it has to follow the change.
        master.Send(new GuildRoomHouseLayoutStartRequestPacket(false));
        // Time for a wrong reaction: if the change closed windows or rebuilt the hall at once, the
        // mail window would be gone after this.
        Pass(3);
        Assert.True(letters.Exists());
        Leave();
        // The edit manager can be missing while the hall is built again, so the pattern tests for
        // null before it counts.
        Until(() => IsPlaying && Room.edit_manager is { } hall && hall.floor_furnitures.Length == before + 1, "the changed hall", seconds: 60);

        Click(((Component)UIManager.inst.mainUI!).Object.FindDeep("exitButton")!.Get<Button>()!);
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the town", seconds: 30);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Warning && line.Subject == "room");
    }

    /// <summary>
    /// A bench is locked for whoever has its recipe window open. The master's request for the same
    /// slot serves as a probe before and after the deputy's line is lost.
    /// </summary>
    [Fact]
    public void GuildWorkbenchIsFreedWhenItsUserLosesConnection()
    {
        BuyHall(out var master, out _);
        GoIn(master);
        Visit("Hob", hasMenu: false);
        Choose<Button>(GetStringTable(GuildRoomUI28));
        // The window must be open before the master asks, because the lock is taken on the way to
        // it.
        Window<GuildRoomRecipeSelectContentView>();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Choose());
        LoseLine();
        // Success shows that the lost line released the lock. From here on the master holds slot
        // 1.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Choose());

        Visit("Hob", hasMenu: false);
        // The deputy's window has to show the free land first. Only then does the next wait prove
        // that an open window follows what the master rents.
        Until(() => Scenes.FindComponents<GuildRoomFarmBar>().Exists(bar => bar.titleText.Value == GetStringTable(GuildRoomUI5)), "land to rent", seconds: 5);
        master.Ask<GuildRoomFacilityRentalResponsePacket>(new GuildRoomFacilityRentalRequestPacket(1, 1, 2, true));
        Until(() => Scenes.FindComponents<GuildRoomFarmBar>().Exists(bar => bar.titleText.Value == "Larkfoot Terraces"), "what the master rents", seconds: 5);

        // Without a type argument, Choose means this local function. Choose<Button> still means
        // the inherited method that clicks something on the screen.
        ServerApiResult Choose() => master.Ask<GuildRoomHouseSlotLockResponsePacket>(new GuildRoomHouseSlotLockRequestPacket(1, true)).result;
    }

    /// <summary>
    /// Unlike a workbench, the furnishing room stays reserved for its user when the line is lost,
    /// and the unpublished changes are kept.
    /// </summary>
    [Fact]
    public void GuildHallFurnishingContinuesAfterReconnection()
    {
        BuyHall(out var master, out _);
        CommonApi.MapChange(Furnishing);
        Until(() => Net.channelFieldNo == Furnishing && IsPlaying && Room.edit_manager?.floor_furnitures.Length > 10, "the place where he furnishes", seconds: 30);
        // Logging out and returning home are two separate ways out, and each must warn about the
        // unpublished hall. Answering no keeps the deputy in the room, so the second way can be
        // tried after the first.
        foreach (var leave in (Action[])[CommonApi.LogoutTask, () => MenuIconExec.IconClickAction(MenuIconDatas.IconKind.HomeReturn, forceExec: true)])
        {
            leave();
            Assert.Contains(HallIsNotPublished, Dialog<YesNoDialog>().messageText.Value);
            Click(Dialog<YesNoDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
            Settle();
        }
        var before = Room.edit_manager!.floor_furnitures.Length;
        // Removes the last floor piece through the edit classes, without the menu. This is the
        // unpublished change that must survive, so the count is taken just before it.
        var room = new GuildRoomEditData();
        room.removeManater.furniture = room.editManager.floor_furnitures[^1].furniture;
        room.removeManater.Removal(() => { });
        OnServer!.Session.End();
        master.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Furnishing));
        master.ComeBack(isLogin: false);
        // The deputy's session has ended, yet the master is still refused.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE,
            master.Ask<GuildRoomHouseLayoutStartResponsePacket>(new GuildRoomHouseLayoutStartRequestPacket(true)).result);
        // One piece fewer than before shows that the client came back to the changed layout and
        // not to the published one.
        Until(() => Net.isLogin && IsPlaying && Room.edit_manager?.floor_furnitures.Length == before - 1, "what he had done", seconds: 60);
    }

    /// <summary>
    /// A hall is open to the guild's members only, so whoever leaves the guild while inside has to
    /// be moved out. Guild number 0 means that the player has no guild.
    /// </summary>
    [Fact]
    public void LeavingGuildInsideItsHallMovesPlayerToTown()
    {
        BuyHall(out _, out _);
        Settle();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Window<GuildWholeContentView>();
        Settle();
        Choose<Button>("Actions");
        Act("Leave the guild");
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying && IsFree, "the town", seconds: 30);
        Assert.Contains("You have left Looms.", Messages);
        Assert.Equal(0, Own.guildNo);
    }

    [Fact]
    public void PlayerRemovedFromGuildWhileEnteringHallReturnsToTown()
    {
        BuyHall(out var master, out _);
        // The player must be outside first, so that the test can catch the next entry halfway.
        CommonApi.MapChange(Town);
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the town", seconds: 30);
        CommonApi.GuildRoomEntry();
        // Waits for the short time in which the server has already placed the player in the hall
        // while the client is still logging in there. The removal must arrive exactly then.
        Until(() => Net.isLoginProgress && OnServer is { Field.No: Hall }, "the way in", seconds: 30);
        master.Ask<GuildMemberRemoveRespons>(new GuildMemberRemoveRequest(0, Own.playerNo, ""));
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the way back", seconds: 30);
        Settle();
        Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value == RoomWentOn);
    }

    [Fact]
    public void ChangedFaceIsVisibleAfterReconnectionInGuildHall()
    {
        BuyHall(out _, out _);
        var own = OnServer!.Character;
        // Picks a face that differs from the present one but fits the character's sex. First
        // throws if the tables have no such face.
        own.Face = Server.Tables.hairSalonFaceTypeData.elements.Select(face => face.ID)
            .First(face => face != own.Face && Server.Tables.charaFaceTypeList.Find(face)?.sex == own.Sex);
        OnServer.Session.End();
        // The loss must be seen first. Otherwise IsPlaying would still be true from before, and
        // the next wait would end at once without any reconnection.
        Until(() => !IsPlaying, "a lost line", seconds: 30);
        Until(() => IsPlaying, "the street", seconds: 60);
        Assert.Equal(own.Face, Own.avatarDisplay.face_id_org);
    }

    /// <summary>
    /// Founds the guild with Suli as master, the player as deputy and Bram as ordinary member.
    /// Level and points are set on the server and saved before the purchase, which depends on them.
    /// The purchase is confirmed by a message, and the client must be free again before it can
    /// enter. On return the player is in the hall, but both guests are still outside.
    /// </summary>
    void BuyHall(out Guest master, out Guest member)
    {
        EnterField();
        master = Invite("Suli");
        member = Invite("Bram");
        var guild = Found(Server.World.Find(master.No)!);
        guild.Members.Add(new() { No = Own.playerNo, Rank = GuildRank.Deputy });
        guild.Members.Add(new() { No = member.No });
        guild.Level = 2;
        guild.Points = 3000;
        Server.Get<Guilds>().Save(guild);
        CommonApi.GuildRoomOpenStart();
        Until(() => Messages.Exists(message => message.Contains("has a hall now")), "a hall", seconds: 5);
        Until(() => IsFree, "the field", seconds: 5);
        CommonApi.GuildRoomEntry();
        Until(() => Net.channelFieldNo == Hall && IsPlaying, "the hall", seconds: 30);
    }

    /// <summary>
    /// Takes a guest into the hall in two steps: the server answers the request for the map change,
    /// and then the guest connects again without a new login. The last line makes a refused entry
    /// fail here and not later in the test.
    /// </summary>
    static void GoIn(Guest guest)
    {
        guest.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Hall));
        guest.ComeBack(isLogin: false);
        Assert.Equal(Hall, guest.Entry.inFieldNumber);
    }
}
