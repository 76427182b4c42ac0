/*
 * Plays a tournament through the client's windows, while the test drives the server, its clock and
 * the other fighters directly. The constructor brings a level 30 character to Crosswind, and the
 * tests then enter teams, set the clock where they need a later day, and open the tournament
 * window. A guest's way into a fight has a fixed order: the room has to exist on the server, a
 * guest who did not make it reserves a place, and GoIn moves the guest there. Win then defeats the
 * guest and waits until the player is back at Crosswind.
 */
using GELM.OfficialTournament;

/// <summary>Single players fight in a tournament, from its first evening to the final.</summary>
public sealed class CupDuelJourneyTests : FieldJourney
{
    /// <summary>
    /// Numbers is added to a room's number to form the target of a "mapchange" command, so room 7
    /// is reached as 2100000007.
    /// </summary>
    const int LowLoom = 10001, Crosswind = 10004, Arena = 30450, Cup = 45, Numbers = 2_100_000_000;

    public CupDuelJourneyTests()
    {
        EnterField();
        GrowTo(30);
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
    }

    /// <summary>
    /// A Monday evening. The later dates count from here: four days on is Friday 8 January 19:00,
    /// six days and two hours on is Sunday 10 January 21:00.
    /// </summary>
    protected override DateTime Beginning => new(2027, 1, 4, 19, 0, 0);

    [Fact]
    public void TournamentDuelVictoryGivesPointsInRanking()
    {
        var guest = Enter("Suli");
        EnterCup();
        Open();
        Choose<FrameCategoryView>("Duels");
        Choose<Button>("Find an opponent");
        Choose<Button>("Go ahead");
        Until(() => Rooms.Any(), "a room");
        var room = Rooms.Single();
        // Waits eleven seconds before the opponent appears, so that the search is nearly over by then.
        Pass(11);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        // The guest goes in only after the player has arrived, so the own client is in the arena
        // when the opponent appears.
        GoIn(guest, room);
        Assert.True(Seen(guest).IsFoeOf(Own));
        Assert.False(UIManager.existExitButton);
        Assert.Null(Scenes.FindComponent<MatchingWindow>());
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 30);

        Win(guest);

        Open();
        Choose<FrameCategoryView>("Points");
        // Bars on hidden pages exist too, so only a visible bar with the own name counts. One
        // victory has to show as 4 BP.
        Until(() => Scenes.FindComponents<RankingBar>().Exists(bar => bar.Object.ActiveInHierarchy && bar.nameText.Value == Chosen.CharaName && bar.pointText.Value == "4 BP"), "the own place");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void TournamentFinalIsAnnouncedAndWinnerIsShownAsChampion()
    {
        var guest = Enter("Suli");
        EnterCup();
        // Jumps to Friday 19:00. The server needs some time after the jump to fill the final's
        // ranking, and the login below has to come after that.
        Clock.SetLocalTime(Beginning.AddDays(4));
        Until(() => Server.Get<TournamentStages>().Ranking(Cup, isFinal: true).infoS!.Length > 0, "the bracket");
        // Players who log in on Friday are told when their final begins.
        OnServer!.IsBeginning = true;
        // Repeats the arrival of a player who is already online. The flag has to be set before,
        // because Arrive is what runs the login again.
        Server.Presence.Arrive(OnServer);
        UntilTold("Bobbin Cup: your next duel is on 10 January 21:00. Fanfare at Crosswind lets you in.");
        Clock.SetLocalTime(Beginning.AddDays(6).AddHours(2));
        // The client keeps its own copy of the server's time, which has to be renewed after the
        // clock has jumped.
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        // The guest logs in again some days later, for the final.
        guest = new(Server, Server.World.Find(guest.No)!, (condition, what) => Until(condition, what));
        // The final is a BracketRoom, so the Rooms property, which picks out qualifying rooms, is
        // not used here.
        Until(() => Server.Get<LocalServer.Rooms>().Open.OfType<BracketRoom>().Any(), "the final");
        var room = Server.Get<LocalServer.Rooms>().Open.OfType<BracketRoom>().Single();
        UntilTold("Bobbin Cup: your duel with Suli is open! Fanfare at Crosswind lets you in until 21:10. Choose \"Duels\" there. "
            + "It begins at most a minute after somebody of each team has come.");
        // The player opens the tournament's duels from the message about the final.
        Open();
        Choose<Button>("Take part");
        AnswerYes();
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        guest.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
        GoIn(guest, room);
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 30);
        Win(guest);

        Open();
        Choose<FrameCategoryView>("Bracket");
        // Waits for exactly eight visible entries, because the highlighted one is looked up only
        // once and Single throws if there is none yet.
        Until(() => Scenes.FindComponents<TournamentGraphEntry>().Count(team => team.Object.ActiveInHierarchy) == 8, "the bracket");
        var champion = Scenes.FindComponents<TournamentGraphEntry>().Single(team => team.Object.ActiveInHierarchy && team.highLightImage.Enabled);
        // Comparing both values as one pair shows the name and the colour together when the test
        // fails.
        Assert.Equal((Chosen.CharaName, 1), (champion.entryName.Value, champion.frameImage.Color.R));

        // The winner gets the medal after the end of the tournament, without having to log in again.
        Clock.SetLocalTime(Beginning.AddDays(7));
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        Travel.Send(OnServer!, Places.At(Server, LowLoom, 0));
        Until(() => Net.channelFieldNo == LowLoom && IsPlaying, "Low Loom");
        // The first group of the cup's ranking must hold exactly one player, the winner. Single
        // fails on an empty group as well as on a shared first place.
        Assert.Equal(Own.playerNo, GameSystem.inst.officialPvRankingDatas.pvpRanking[Cup][0].Single().char_no);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void SpectatorOfTournamentsSecondHalfCanUseFlyingCamera()
    {
        // Puts the start of the final selection at midnight of the first day, 19 hours before the
        // test begins. This has to happen before the room is made.
        GlobalResources.instance.officialPvData.Find(Cup)!.finalselection_start_date = Beginning.Date;
        var suli = Enter("Suli");
        var bram = Enter("Bram");
        // Suli makes the room, so only Bram has to reserve a place. The player never enters the
        // cup, and can therefore only watch.
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.Officialpvp, mission_no = Cup });
        var room = Rooms.Single();
        bram.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
        GoIn(suli, room);
        GoIn(bram, room);
        // Calls StayOn for both guests in each round of this long wait. The room's waiting time
        // counts on below zero: -100 is not enough yet, -101 is. A missing detail counts as not
        // yet.
        Until(() =>
        {
            suli.StayOn();
            bram.StayOn();
            return room.DetailFor(OnServer!.Character) is { waitTime_sec: < -100 };
        }, "the second half", seconds: 150);

        Open();
        Choose<FrameCategoryView>("Duels");
        Choose<Button>("Watch");
        AnswerYes();
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        // Checked without waiting, because the fight is already going on when the spectator
        // arrives.
        Assert.Equal(PvController.PvState.Playing, PvController.CurrentState);
        Choose<Button>("Fly");
        var pad = Window<DroneControlPad>();
        var drone = Scenes.Find("Drone")!.Transform;
        var start = Scenes.Find("Drone")!.Transform.Position;
        Press(KeyCode.Space, 0.5);
        Assert.True(drone.Position.Y > start.Y + 3);
        Press(KeyCode.W, 0.5);
        // Both heights are set to zero, so that the climb before does not count: a drone that only
        // rose would have a distance of 0.
        Assert.True(Vector3.Distance(drone.Position with { Y = 0 }, start with { Y = 0 }) > 3);
        Press(KeyCode.KeypadPlus, 0.1);
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value is "Suli" or "Bram" && text.Object.Name == "playerNameLabel");
        Press(KeyCode.Q, 0.1);
        Until(() => !pad.Exists() && UIManager.MainUIVisible, "the landing", seconds: 5);
        // A spectator has an exit button in the arena, unlike the fighter in the first test.
        Assert.True(UIManager.existExitButton);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    void UntilTold(string news) => Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == news), news, seconds: 10);

    /// <summary>
    /// The answer arrives through a callback, so the flag is polled until it is set. The callback
    /// ignores its argument: this shows that an answer came, not what it said.
    /// </summary>
    void EnterCup()
    {
        var isIn = false;
        CommonApi.MakeOfficialPvPTeam(_ => isIn = true, "", Cup);
        Until(() => isIn, "the way into the cup");
    }

    // Defeats the guest, and reads the result.
    void Win(Guest guest)
    {
        // Strikes once and then only waits. The long limit leaves it to the server when the fight
        // ends.
        Wounds.Strike(OnServer!, Server.World.Find(guest.No)!, 100000);
        Until(() => Scenes.FindComponent<PvpCountDetailPanel>() is not null, "the result", seconds: 200);
        Pass(1);
        Choose<Button>("Close");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
    }

    /// <summary>
    /// The level is set on the server before the guest asks for a team. The team gets the guest's
    /// own name, and the answer is not checked here.
    /// </summary>
    Guest Enter(string name)
    {
        var guest = Invite(name);
        Server.Characters.Find(guest.No)!.Level = 30;
        guest.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket(name, Cup));
        return guest;
    }

    static void GoIn(Guest guest, Room room)
    {
        // ComeBack may only follow once the server has answered the change of field.
        guest.Send(new CommandRequestPacket("mapchange", Numbers + room.Copy.No));
        guest.Wait<MobfieldChangeResponsePacket>();
        guest.ComeBack();
    }

    /// <summary>
    /// Evaluated anew at each use, so polling it notices rooms that open later.
    /// </summary>
    IEnumerable<QualifyingRoom> Rooms => Server.Get<Rooms>().Open.OfType<QualifyingRoom>();

    static void Open() => TournamenWindowController.Create(null, GlobalResources.instance.officialPvData.Find(Cup)!, []);
}
