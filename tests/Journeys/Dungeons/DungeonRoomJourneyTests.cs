/*
 * Checks who may see, join, leave and re-enter a dungeon room, with the client as one player and
 * guests as the others. A test starts with GoToDelve, which logs in, raises the level and stands
 * the player beside the NPCs. Rooms are then opened through the windows by GoDown, or by a guest's
 * own requests in MakeRoom and Open. ComeBack leads through death and return, and is shared by the
 * tests that check what a second entry demands. The guests must be invited and raised in level
 * before they ask for anything.
 */
using GELM;
using GELM.Dungeon;
using static Morvik.AutoGuide.AutoGuidePlayerController;

/// <summary>Players enter a dungeon with their party, or join a friend who waits there.</summary>
public sealed class DungeonRoomJourneyTests : FieldJourney
{
    /// <summary>
    /// Cellar and Yard are the fields of first floors, whereas Wash is the number of a dungeon.
    /// RoomNumbers is added to the number of a room's copy when a guest asks to move there.
    /// </summary>
    const int Underloom = 10003, Delve = 2101, Cellar = 30300, Wash = 2102, Yard = 30320, RoomNumbers = 2_100_000_000, Plum = 1010060;

    // Starts on a Thursday, because dungeons cost only half as many adventure points on Mondays.
    protected override DateTime Beginning => new(2027, 1, 7, 12, 0, 0);

    /// <summary>
    /// Throws when two dungeon rooms are open. Tests that open several keep the first in a variable
    /// or read the room from the player's field.
    /// </summary>
    DungeonRoom Room => Server.Get<Rooms>().Open.OfType<DungeonRoom>().Single();

    [Fact]
    public void PartyDungeonAdmitsOnlyPartyMembers()
    {
        GoToDelve();
        var suli = Invite("Suli");
        var bram = Invite("Bram");
        // Both guests get the level, so that Bram is turned away for lacking the party and not for
        // being too weak.
        GrowUp(suli, bram);
        FormParty(suli);

        Visit("A damp door", hasMenu: false);
        Choose<RoomListCell>("The Great Wash");
        var page = Window<RoomDetailContentView>();
        Assert.False(page.notifyArea.ActiveInHierarchy);
        page.recruitStyleDropdown.Value = page.recruitStyleDropdown.Options.ToList().IndexOf("Party");
        // The notice belongs to the party style: hidden before the choice, shown after it.
        Assert.True(page.notifyArea.ActiveInHierarchy);
        Click(page.firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == Yard && IsPlaying, "the first floor");
        Assert.Contains(suli.Heard<ChatResponsePacket>(), line => line.inMessage!.Contains("The Great Wash"));

        // Players outside the party neither see the room nor get in.
        Assert.Empty(RoomsFor(bram));
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Reserve(bram));
        // The counterpart to Bram: the same requests must succeed for a companion, or the refusals
        // above would prove nothing.
        Assert.Single(RoomsFor(suli));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(suli));
        Enter(suli);
        PagedMessageWindow.DestroyWindow();
        // Here the fight is started through the button and its question. Other tests call Start on
        // the room instead.
        Choose<Button>("Start");
        Choose<Button>("Yes");
        Until(() => OnServer!.Field.Monsters.Count > 0, "monsters", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// isJoining is the answer to the offer, or null if no offer may come. players counts the
    /// members at the end: 2 if the player joined Suli, 1 in a room of his own.
    /// </summary>
    [Theory]
    [InlineData("Everybody", true, 2)]
    [InlineData("Everybody", false, 1)]
    [InlineData("Nobody, I go alone", null, 1)]
    public void NewDungeonRoomOffersWaitingPartyRoomUnlessPlayingAlone(string style, bool? isJoining, int players)
    {
        GoToDelve();
        var bram = Invite("Bram");
        var suli = Invite("Suli");
        GrowUp(suli, bram);
        FormParty(suli);
        Visit("A damp door", hasMenu: false);
        Choose<RoomListCell>("The Great Wash");
        var page = Window<RoomDetailContentView>();
        page.recruitStyleDropdown.Value = page.recruitStyleDropdown.Options.ToList().IndexOf(style);
        Click(page.firstControl!);
        // Kept so that the offer, a dialog of the same type, can be told from this one.
        var question = Dialog<YesNoDialog>();
        // A stranger and a companion set out while the player still reads the question.
        MakeRoom(bram, RecruitStyle.AnyOne);
        // The guests make their rooms but do not enter them yet.
        MakeRoom(suli, RecruitStyle.AnyOne);
        Click(question.yesButton);
        if (isJoining is { } answer)
        {
            // The text must name Suli alone. Bram's room is open to everybody as well, but he is
            // not in the party.
            Until(() => Scenes.FindComponent<YesNoDialog>() is { } next && next != question && next.messageText.Value == "Waiting there already: Suli\n\nJoin them?", "the offer", seconds: 5);
            Settle();
            Click(answer ? Dialog<YesNoDialog>().yesButton : Dialog<YesNoDialog>().noButton);
        }
        // If an offer came up in the case without one, nobody would answer it and this wait would
        // fail.
        Until(() => Net.channelFieldNo == Yard && IsPlaying, "the first floor");
        // Read from the player's field, because the rooms of Bram and Suli may be open beside it.
        Assert.Equal(players, OnServer!.Field.Room!.Members.Count());
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerCanRestoreAdventurePointsToJoinDungeonOfFriend()
    {
        GoToDelve();
        var suli = Invite("Suli");
        GrowUp(suli);
        var own = OnServer!.Character;
        var friend = Server.Characters.Find(suli.No)!;
        Open(suli, RecruitStyle.Friend);
        // Takes points away so that joining first leads to the window for restoring them; the
        // plums below are the means to do so.
        AdventurePoints.Take(own, 100, Server);
        OnServer.Bag.Add(Server.Tables.itemData.Find(Plum)!, 2);

        Visit("A damp door", hasMenu: false);
        Choose<FrameCategoryView>("Join others");
        // Suli's room is already open, but for friends, and the two are not friends yet.
        Until(() => Scenes.FindComponent<RoomListContentView>() is { } list && Shows(list, "Nothing here yet"), "an empty list", seconds: 5);
        own.Friends.Add(suli.No);
        friend.Friends.Add(own.No);
        // The friendship was entered on the server behind the client's back, so the client must
        // forget its old list before it refreshes.
        GameSystem.inst.friendDatas.ClearFriendList();
        Pass(1);
        Choose<Button>("Refresh");
        Choose<RoomListCell>("The Great Wash");
        // The name inside the room's entry leads to the profile. Leaving that must bring back the
        // list with its Join button.
        Choose<PlayerListCellView>("Suli");
        Window<ProfileContentView>();
        Leave();
        Choose<Button>("Join");
        Window<DpRecoverMultiSelectController>();
        Choose<Button>("OK");
        Choose<Button>("Close");
        AnswerYes();
        Until(() => Net.channelFieldNo == Yard && IsPlaying, "the first floor");
        Assert.Equal((10, 2), (AdventurePoints.Of(own, Server).points, Room.Members.Count()));
        ComeBack("A damp door", Yard);
        // Still 10 points after dying and coming back: the second entry is free.
        Assert.Equal(10, AdventurePoints.Of(own, Server).points);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void DungeonCreatorCanReturnDespiteInsufficientCombatPower()
    {
        GoToDelve();
        GoDown("A damp door", "The Great Wash", Yard);
        // Makes sure that the character really is too weak for the room's terms. Otherwise the
        // return below would succeed without any exception for the creator.
        Assert.True(OnServer!.Status.inspection < Room.Terms.Wishes.PowerOfStrangers);
        ComeBack("A damp door", Yard);
    }

    [Fact]
    public void PlayerWhoLeftDungeonOfFriendCanOpenOwnDungeon()
    {
        GoToDelve();
        var suli = Invite("Suli");
        GrowUp(suli);
        Befriend(suli);
        Open(suli, RecruitStyle.Friend);
        // Kept now, because Room throws as soon as the player's own room is open beside this one.
        var first = Room;
        // Puts the player into the room on the server, without the windows, since joining is not
        // what is tested here.
        Server.Get<Rooms>().Bring(OnServer!, first);
        Until(() => Net.channelFieldNo == Yard && IsPlaying, "the first floor");
        first.Start();
        // The player strikes once, so that he leaves a fight in which he has taken part.
        Wounds.Strike(OnServer!, first.Copy.Field.Monsters[0], 1);
        Travel.SendBack(OnServer!);
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the way out");
        Visit("A damp door", hasMenu: false);
        Assert.Equal("Your room for The Great Wash is open. Go in?", Dialog<YesNoDialog>().messageText.Value);
        // Declines the offer to go back in. The list of dungeons remains for opening another room.
        Leave();
        Choose<RoomListCell>("The Great Wash");
        Click(Window<RoomDetailContentView>().firstControl!);
        // The dialog warns that the player will lose the reserved seat in the other room, which has already been paid for.
        Assert.EndsWith("If you go on, it is free again.", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Net.channelFieldNo == Yard && IsPlaying, "another first floor");
        Assert.NotSame(first, OnServer!.Field.Room);
    }

    [Fact]
    public void ReturningToClosedDungeonShowsReasonAndOffersNewOne()
    {
        GoToDelve();
        GoDown("Delve", "The Button Cellar", Cellar);
        Room.Start();
        Wounds.Strike(OnServer!, OnServer!.Field.Monsters[0], 1);
        Travel.SendBack(OnServer!);
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the way out");
        Visit("Delve", hasMenu: false);
        Dialog<YesNoDialog>();
        // The room closes between the question and the answer, so the client agrees to something
        // that no longer exists and the server must explain.
        Room.Stop();
        AnswerYes();
        Until(() => Messages.Contains("Your room for The Button Cellar has closed meanwhile."), "the reason", seconds: 10);
        // After the refusal the list must still work, so that a new room can be opened.
        Choose<RoomListCell>("The Button Cellar");
        Window<RoomDetailContentView>();
    }

    [Fact]
    public void GivingUpPaidDungeonSeatAlwaysRequiresConfirmation()
    {
        GoToDelve();
        GoDown("Delve", "The Button Cellar", Cellar);
        // Kept so that KeepThePlace asks this very room whether the seat is still held.
        var room = Room;
        room.Start();
        PagedMessageWindow.DestroyWindow();
        Wounds.Strike(OnServer!, OnServer!.Field.Monsters[0], 1);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.HomeReturn, forceExec: true);
        Assert.EndsWith("What you are in goes on without you.", Dialog<YesNoDialog>().messageText.Value);
        // Declines. The warning was all that mattered, and SendBack then takes the player out
        // without asking.
        Leave();
        Travel.SendBack(OnServer!);
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the way out");

        // Three other ways to give up the seat follow: making a room at Tombola, joining one at
        // Toggle and making one there. Each must ask first.
        GoTo(3201, "Tombola");
        Choose<FrameCategoryView>("Rooms");
        Click(Window<TotalPointRankingCreateContentView>().okButton);
        KeepThePlace();
        var suli = Invite("Suli");
        // Suli opens a room by her own request, so that there is one to take part in.
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = 2401, map_no = 30400, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, roomName = "Windy", inspection_ok = true,
        });
        GoTo(2401, "Toggle");
        Choose<PvRoomCell>("Windy");
        Choose<Button>("Take part");
        KeepThePlace();
        // Declining has ended the visit, so the NPC is visited afresh for the next attempt.
        GoTo(2401, "Toggle");
        Choose<FrameCategoryView>("Make a room");
        Choose<Button>("Make the room");
        KeepThePlace();

        void GoTo(int no, string name)
        {
            var person = Server.Tables.npcData.Find(no)!;
            Travel.Send(OnServer!, new Place(person.fieldNo, 0, person.position - 3 * Vector3.UnitZ, 0));
            Until(() => Net.channelFieldNo == person.fieldNo && IsPlaying, name);
            Visit(name, hasMenu: false);
        }

        void KeepThePlace()
        {
            Assert.StartsWith("You have a place in The Button Cellar.", Dialog<YesNoDialog>().messageText.Value);
            Leave();
            // The seat is checked on the server, since the closed dialog alone would not show that
            // it was kept.
            Assert.True(room.Has(OnServer!.Character));
        }
    }

    [Fact]
    public void DungeonCanBeEnteredWithGamepadAndIsPaidOnlyOnce()
    {
        GoToDelve();
        Visit("Delve", hasMenu: false);
        // The list must be there before the first press, or the pad would have nothing to select.
        Window<RoomListCell>();
        // This test uses only the gamepad. The first button press only highlights what is selected: the only dungeon, then its only button,
        // then "Yes".
        Input.AttachPad(0);
        Tap(PadAxis.CrossY, -1);
        Tap(PadButton.South);
        Window<RoomDetailContentView>();
        Tap(PadButton.South);
        Dialog<YesNoDialog>();
        Tap(PadButton.South);
        Until(() => Net.channelFieldNo == Cellar && IsPlaying, "the first floor");
        // Read after the first payment, so that an equal number after the return means that
        // nothing more was taken.
        var before = AdventurePoints.Of(OnServer!.Character, Server).points;
        ComeBack("Delve", Cellar);
        Assert.Equal(before, AdventurePoints.Of(OnServer!.Character, Server).points);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>Opens a dungeon room at the NPC who offers the dungeon, pays, and enters.</summary>
    void GoDown(string keeper, string dungeon, int floor)
    {
        // The player must already stand near the NPC. Afterwards Room is the room opened here,
        // provided that no other is open.
        Visit(keeper, hasMenu: false);
        Choose<RoomListCell>(dungeon);
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == floor && IsPlaying, "the first floor");
    }

    /// <summary>
    /// The character dies at the beginning of the fight and is revived outside the dungeon. Auto-play must not continue to hunt there. The
    /// NPC then lets the character back into the dungeon.
    /// </summary>
    void ComeBack(string keeper, int floor)
    {
        // Starting brings the monsters, and the strike below needs the first of them.
        Room.Start();
        PagedMessageWindow.DestroyWindow();
        Wounds.Strike(OnServer!, OnServer!.Field.Monsters[0], 1);
        // Switched on right before the fall, so that there is something that could wrongly go on
        // outside.
        Own.autoGuideController.Begin(AutoType.Hunt);
        Fall();
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "where everybody sets out");
        // One second in which auto-play could start again, before the check that it has not.
        Pass(1);
        Assert.False(Own.autoGuideController.IsRunning);
        Visit(keeper, hasMenu: false);
        // The NPC first asks whether to go back into the open room, so Yes is enough and no
        // dungeon has to be chosen.
        AnswerYes();
        Until(() => Net.channelFieldNo == floor && IsPlaying, "the first floor again");
    }

    /// <summary>
    /// Matches the whole text of a label, and only of labels that are active, so hidden hints do
    /// not count.
    /// </summary>
    static bool Shows(Component part, string text) => part.Object.GetAllBelow<Text>(withInactive: false).Exists(label => label.Value == text);

    void Open(Guest guest, RecruitStyle style)
    {
        MakeRoom(guest, style);
        Enter(guest);
    }

    static void MakeRoom(Guest guest, RecruitStyle style)
    {
        // The style travels inside the comment of the request, packed by MakeRoomComment, and not
        // in a field of its own.
        var wish = new PvpMakeRoomRequest { mode = PvpRoomMode.Challenge, mission_no = Wash, comment = META.MakeRoomComment(style, false, 0, false), waitTime_sec = 120 };
        Assert.Equal(MapApiResult.PACKET_RES_OK, guest.Ask<PvpMakeRoomResponsePacket>(wish).result_as_mapapi);
    }

    /// <summary>
    /// Asks as the guest, so the answer contains what the server lets this one player see.
    /// </summary>
    static PvpRoomInfo[] RoomsFor(Guest guest) => guest.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.Challenge }).infoS!;

    ServerApiResult Reserve(Guest guest) => guest.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(Room.Copy.No)).result;

    void Enter(Guest guest)
    {
        // Copy 7, for example, becomes 2,100,000,007. An int ends at 2,147,483,647, which leaves
        // room for copy numbers up to 47,483,647.
        guest.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Room.Copy.No));
        guest.ComeBack();
        // Checked after ComeBack, whose entry must name the dungeon's field and not the one the
        // guest came from.
        Assert.Equal(Yard, guest.Entry.inFieldNumber);
    }

    void GrowUp(params Guest[] guests)
    {
        foreach (var guest in guests)
            Server.Characters.Find(guest.No)!.Level = 20;
    }

    void GoToDelve()
    {
        EnterField();
        // Raises the player's own character; guests are raised separately by GrowUp once they have
        // been invited.
        GrowTo(20);
        var delve = Server.Tables.npcData.Find(Delve)!;
        Travel.Send(OnServer!, new Place(Underloom, 0, delve.position - 3 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
    }
}
