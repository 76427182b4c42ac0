using GELM;
using GELM.OfficialTournament;
using static PvController;

// Tasks of the simulated player (errands) with opponents: duels, tournaments and watching fights.
public sealed partial class EverydayLife
{
    (string name, Action run)[] WithRivals =>
    [
        ("watches the league", WatchLeague),
        ("sees how a battle against time ends", FightToTheEnd),
        ("takes part in a friend's duel", JoinDuel),
        ("asks Curfew when it opens", AskForTimes),
        ("takes a friend into a cup team", TakeIntoTeam),
        ("asks for a place in a cup team", AskForTeam),
    ];

    void WatchLeague()
    {
        BeReady();
        Call("Laurel");
        Choose<FrameCategoryView>("Rewards");
        Window<LeagueRewardContentView>();
        var friend = MeetRival();
        LeaveFight(Server.Characters.Find(friend.No)!);
        var other = Invite(CharacterDesk.NameLike("Bram", Server));
        Server.Characters.Find(other.No)!.Level = Mine.Level;
        Guest[] fighters = [friend, other];
        foreach (var fighter in fighters)
            fighter.Ask<LeagueEntryResponse>(new LeagueEntryRequest(LeagueUtilBase.EntryRule.RankPracticeMatch));
        foreach (var fighter in fighters)
        {
            fighter.Wait<MobfieldChangeResponsePacket>();
            fighter.ComeBack();
        }
        Choose<FrameCategoryView>("Watch");
        Window<LeagueWatchingContentView>().dropdownWrapper.Call(LeagueUtilBase.EntryRule.RankPracticeMatch);
        // Finds the fight by the name of a fighter, because the list may also contain an earlier fight from which somebody has fled.
        var name = Server.Characters.Find(other.No)!.Name;
        LeagueWatchingBar? fight = null;
        Until(() => (fight = Scenes.FindComponents<LeagueWatchingBar>().Find(bar => bar.Object.GetAllBelow<Text>().Exists(text => text.Value.Contains(name, StringComparison.Ordinal))))
            is not null, "the fight", seconds: 10);
        Settle();
        Click(fight!.Object.Get<Button>()!);
        Click(Dialog<LeagueWatchingConfirmDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        // Waits, because the fight begins some seconds later to give the fighters time to arrive.
        var loser = Server.World.Find(Pick(fighters).No)!;
        Until(() =>
        {
            Array.ForEach(fighters, fighter => fighter.StayOn());
            return CurrentState == PvState.Playing && IsPlaying && loser.Field.Room is { IsPlaying: true };
        }, "the fight of others", seconds: 60);
        Pass(_chance.Next(10));
        Wounds.Strike(loser, loser, loser.Hp);
        Until(() => Scenes.FindComponent<LeagueBattleResultDetail>() is not null, "the result", seconds: 30);
        Settle();
        Choose<Button>("Back to Crosswind");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
        other.Leave();
    }

    void FightToTheEnd()
    {
        Delve("Tempo");
        // Stops if the fight has not begun: races need two players, and some rooms are not open to everybody.
        if (TechBattleRoomController.instance?.GetState() != PvState.Playing)
            return;
        // There is no result if the player has not reached the goal in time.
        Until(() => Scenes.FindComponent<TechBattleResultContentView>() is not null || Net.channelFieldNo < Home, "the end", seconds: 400);
        if (Net.channelFieldNo > Home)
        {
            PressAnything(4);
            Leave();
        }
        Until(() => Net.channelFieldNo < Home && IsPlaying, "the way back");
    }

    void JoinDuel()
    {
        const int duel = 2401, arena = 30400;
        BeReady();
        GoTo(Crosswind);
        var friend = MeetRival();
        LeaveFight(Server.Characters.Find(friend.No)!);
        // Stops if the friend still fights in the league, because the game then leads back there instead of opening a new room.
        if (Server.Get<Rooms>().Of(Server.Characters.Find(friend.No)!) is not null)
            return;
        friend.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = duel, map_no = arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Of(Server.Characters.Find(friend.No)!)!;
        Call("Toggle");
        // If the player has already reserved a seat in a room, the NPC shows that room instead of the list of rooms.
        if (Scenes.FindComponent<PvRoomDetailWindowController>() is not null)
            Choose<Button>("Go in");
        else
        {
            PvRoomCell? cell = null;
            Until(() => (cell = Scenes.FindComponents<PvRoomCell>().Find(cell => cell.Info.roomInfo.room_uid == room.Copy.No)) is not null, "the friend's room", seconds: 10);
            Settle();
            Click(cell!);
            Window<PvRoomDetailContentView>();
            Choose<Button>("Take part");
            GiveUpPlace();
            AnswerYes();
        }
        Until(() => CurrentState == PvState.Waiting && IsPlaying, "the arena");
        if (Me.Field.Room != room)
            return;
        FightFriend(friend, room);
    }

    void FightFriend(Guest friend, Room room)
    {
        Server.Get<Rooms>().Bring(Server.World.Find(friend.No)!, room);
        friend.ComeBack();
        room.Start();
        Until(() => CurrentState == PvState.Playing, "the fight", seconds: 60);
        LetOneFall(friend);
        Pass(10);
    }

    void AskForTimes()
    {
        BeReady();
        Call("Curfew");
        Choose<FrameCategoryView>("Schedule");
        Window<PvRoomScheduleContentView>();
        PressAnything(4);
        Leave();
    }

    /// <summary>Opens the window of this week's tournament, if there is one.</summary>
    OfficialPvElement? OpenCup()
    {
        BeReady();
        Greet("Fanfare");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<MainWindow>() is not null;
        }, "the cups", seconds: 30);
        if (GlobalResources.instance.officialPvData.FindInSessionTournament(Server.EventTime.Now, [0]).MaxBy(cup => cup.tournament_start_date) is not { } cup)
            return null;
        Choose<Button>(cup.tournament_name);
        Window<RuleContentView>();
        Pass(1);
        return cup;
    }

    /// <summary>Registers the player with a new team for the open tournament, if that is still possible.</summary>
    void Enter()
    {
        var told = Messages.Count;
        if (Window<RuleContentView>().entryButton is not { Object.ActiveInHierarchy: true, Interactable: true } entry)
            return;
        Click(entry);
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Settle();
    }

    /// <summary>
    /// Opens the page of the player's team in this week's tournament. Returns null if the team already has other members, or if there is no
    /// team tournament now.
    /// </summary>
    (OfficialPvElement cup, TeamContentView page)? OpenTeam()
    {
        if (OpenCup() is not { isPvP: true } cup)
            return null;
        Enter();
        if (Server.Get<Tournaments>().TeamOf(Mine, cup.tournament_no) is not { Members.Count: 1 })
            return null;
        Choose<FrameCategoryView>("Team");
        var page = Window<TeamContentView>();
        Pass(1);
        return page.joinRequestButton.Object.ActiveInHierarchy ? (cup, page) : null;
    }

    /// <summary>Registers the friend for the same tournament, with a separate team.</summary>
    Guest EnterFriend(OfficialPvElement cup)
    {
        var friend = MeetRival();
        friend.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket(FriendsName, cup.tournament_no));
        return friend;
    }

    void TakeIntoTeam()
    {
        if (OpenTeam() is not var (cup, page))
            return;
        var team = Server.Get<Tournaments>().TeamOf(Mine, cup.tournament_no)!;
        if (!team.IsRecruiting)
            Click(page.recruitButton);
        Until(() => team.IsRecruiting, "the search for members", seconds: 10);
        EnterFriend(cup).Ask<OPvPAppResponse>(new OPvPAppRequest(team.Id, cup.tournament_no));
        Choose<Button>("Requests");
        PlayerListCommandCellView? card = null;
        Until(() => (card = Window<TeamJoinRequestContentView>().Object.GetBelow<PlayerListCommandCellView>()) is not null, "the request", seconds: 10);
        Settle();
        Click(card!);
        var told = Messages.Count;
        Choose<Button>(Pick(["Accept", "Decline"]));
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Leave();
        Leave();
    }

    void AskForTeam()
    {
        if (OpenTeam() is not var (cup, page))
            return;
        var friend = EnterFriend(cup);
        var team = Server.Get<Tournaments>().TeamOf(Server.Characters.Find(friend.No)!, cup.tournament_no)!;
        if (!team.IsRecruiting)
            friend.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup.tournament_no));
        Click(page.searchButton);
        var teams = Window<TeamSearchContentView>();
        Until(() => teams.requestButton is { Object.ActiveInHierarchy: true, Interactable: true } && teams.Object.GetBelow<TeamCell>() is not null, "teams", seconds: 10);
        Settle();
        var told = Messages.Count;
        Click(teams.requestButton);
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        friend.Ask<OPvPAppResSendResponse>(new OPvPAnsAppResultSendRequest(Mine.No, Pick([1, -1]), cup.tournament_no));
        Leave();
        Leave();
    }
}
