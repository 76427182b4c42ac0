using static LeagueUtilBase;

/// <summary>The league matches two players who do not know each other, and they fight.</summary>
public sealed class LeagueJourneyTests : FieldJourney
{
    const int Crosswind = 10004, Arena = 30420;

    public LeagueJourneyTests()
    {
        EnterField();
        GrowTo(20);
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
    }

    [Fact]
    public void LeagueFightShowsPointChangesAndReturnsPlayerAfterwards()
    {
        var guest = Meet();
        guest.ComeBack();
        Until(() => Scenes.FindComponent<VsPlayerInfoPanel>() is not null, "the opponent's record", seconds: 10);
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 30);
        Assert.True(Seen(guest).IsFoeOf(Own));

        Wounds.Strike(Server.World.Find(guest.No)!, OnServer!, 100000);
        // The fight is over, so no messages about being revived may appear.
        var isBothered = false;
        Until(() =>
        {
            isBothered |= Scenes.FindComponents<Text>().Exists(text => text.Value.StartsWith("You get up again") || text.Value.StartsWith("Nothing can hurt you"));
            return Scenes.FindComponent<LeagueBattleResultDetail>() is not null;
        }, "the result", seconds: 10);
        Assert.False(isBothered);
        Assert.EndsWith("You have lost.", Scenes.FindComponent<LeagueBattleResultDetail>()!.Object.FindDeep("title")!.Get<Text>()!.Value);
        Assert.Equal(["Points: 980 (-20)", "Points: 1,020 (+20)"], Scenes.FindComponents<LeagueResultView>().Select(side => side.Object.FindDeep("resultPoint")!.Get<Text>()!.Value));
        Settle();
        Choose<Button>("Back to Crosswind");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
        Assert.False(Own.isDead);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void ReconnectedPlayerReturnsToLeagueFightOrSeesResult()
    {
        var guest = Meet();
        guest.ComeBack();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 50);
        Settle();
        Choose<Button>("Leave");
        Assert.Equal(StringTable.LeaveDuel, Dialog<YesNoDialog>().messageText.Value);
        Leave();
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.HomeReturn, forceExec: true);
        Assert.EndsWith(StringTable.DuelIsLost, Dialog<YesNoDialog>().messageText.Value);
        Leave();
        OnServer!.Session.End();
        Until(() => !IsPlaying, "the lost line");
        Until(() => IsPlaying && PvController.CurrentState == PvController.PvState.Playing, "the fight again");
        Assert.Equal((Arena, true), (Net.channelFieldNo, Seen(guest).IsFoeOf(Own)));

        OnServer!.Session.End();
        Until(() => !IsPlaying, "another lost line");
        var other = Server.World.Find(guest.No)!;
        Wounds.Strike(other, other, other.Hp);
        Until(() => Scenes.FindComponent<LeagueBattleResultDetail>() is not null, "the result");
        Assert.Equal("Points: 1,020 (+20)", Scenes.FindComponents<LeagueResultView>()[0].Object.FindDeep("resultPoint")!.Get<Text>()!.Value);
        Settle();
        Choose<Button>("Back to Crosswind");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
    }

    // The opponent's connection still exists, but no data arrives.
    [Fact]
    public void DisconnectedLeagueOpponentInLeadCanStillBeDefeated()
    {
        var guest = Meet();
        guest.ComeBack();
        Until(() =>
        {
            guest.StayOn();
            return PvController.CurrentState == PvController.PvState.Playing;
        }, "the fight", seconds: 50);
        var victim = Server.World.Find(guest.No)!;
        Wounds.Strike(victim, OnServer!, 10);
        victim.Hurt(victim.Hp - 300, Server.Time);
        victim.Warp(OnServer!.Position + 2 * Vector3.UnitZ);
        var opponent = Seen(guest);
        Until(() => Vector3.Distance(opponent.Transform.Position, Own.Transform.Position) < 3, "the opponent", seconds: 5);
        Tap(opponent);
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value.StartsWith("Suli has lost the connection")), "the news", seconds: 15);
        Until(() => Scenes.FindComponent<LeagueBattleResultDetail>() is not null, "the result", seconds: 30);
        Assert.EndsWith(StringTable.DuelWon, Scenes.FindComponent<LeagueBattleResultDetail>()!.Object.FindDeep("title")!.Get<Text>()!.Value);
    }

    [Fact]
    public void LeagueSearchWarnsOfLosingReservedDungeonSeat()
    {
        const int underloom = 10003, cellar = 30300;
        Travel.Send(OnServer!, new Place(underloom, 0, Server.Tables.npcData.Find(2101)!.position - 3 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == underloom && IsPlaying, "the Underloom");
        Visit("Delve", hasMenu: false);
        Choose<GELM.Dungeon.RoomListCell>("The Button Cellar");
        Click(Window<GELM.Dungeon.RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == cellar && IsPlaying, "the dungeon");
        var dungeon = Server.Get<Rooms>().Open.Single();
        dungeon.Start();
        Wounds.Strike(OnServer!, dungeon.Copy.Field.Monsters[0], 1);
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind again");

        Visit("Laurel", hasMenu: false);
        Choose<Button>("Practise");
        Assert.StartsWith("You have a place in The Button Cellar.", Dialog<YesNoDialog>().messageText.Value);
        Leave();
        Assert.Null(Scenes.FindComponent<LeagueMatchDialog>());
        Choose<Button>("Practise");
        AnswerYes();
        Dialog<LeagueMatchDialog>();
    }

    [Theory]
    [InlineData(typeof(ChrInfoRequestPacket))]
    [InlineData(typeof(PvpRoomDetailRequest))]
    [InlineData(typeof(FortInfoListRequest))]
    [InlineData(typeof(LeagueStatusGetRequest))]
    public void PlayerReconnectingToClosedLeagueFightLeavesImmediately(Type step)
    {
        Meet().ComeBack();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 50);
        var room = OnServer!.Field.Room!;
        OnServer.Session.End();
        Until(() => !IsPlaying, "the lost line");
        Messages.Clear();
        Server.Requests.Swallows = (session, request) =>
        {
            if (request.GetType() == step && session.Player is { } player && player == OnServer && !room.IsOver)
                room.Stop(timeToLeave: 0);
            return false;
        };
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind", seconds: 25);
        Assert.True(room.IsOver);
        Assert.Empty(Messages);
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == StringTable.RoomWentOn), "the reason", seconds: 10);
    }

    [Fact]
    public void LeagueSearchReportsMissingOpponentAndFightsCanBeWatched()
    {
        Visit("Laurel", hasMenu: false);
        Choose<Button>("Practise");
        Until(() => LeagueMatchDialog.instance.Exists(), "the search");
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Nobody came"), "the end of the search", seconds: 130);
        Settle();
        Choose<Button>("Close");
        Until(() => !LeagueMatchDialog.instance.Exists(), "the league", seconds: 5);

        var guests = new[] { Invite("Suli"), Invite("Bram") };
        foreach (var guest in guests)
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<LeagueEntryResponse>(new LeagueEntryRequest(EntryRule.RankPracticeMatch)).result);
        foreach (var guest in guests)
        {
            guest.Wait<MobfieldChangeResponsePacket>();
            guest.ComeBack();
        }
        Choose<FrameCategoryView>("Watch");
        Settle();
        Assert.Contains(Scenes.FindComponents<Text>(), text => UIUtil.IsVisible(text) && text.Value.StartsWith("Nobody is fighting just now"));
        var choice = Scenes.FindComponent<LeagueWatchingContentView>()!.dropdownWrapper;
        choice.Call(EntryRule.RankPracticeMatch);
        LeagueWatchingBar? fight = null;
        Until(() => (fight = Scenes.FindComponent<LeagueWatchingBar>()) is not null, "the fight", seconds: 5);
        Settle();
        Click(fight!.Object.Get<Button>()!);
        Click(Dialog<LeagueWatchingConfirmDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        Assert.Equal((true, GameConstants.TeamType.Empty), (GameSystem.inst.dungeonController!.isWatching, Own.teamType));

        // The two guests fight until the time is up.
        Until(() =>
        {
            Array.ForEach(guests, guest => guest.StayOn());
            return Scenes.FindComponent<LeagueBattleResultDetail>() is not null;
        }, "the result", seconds: 400);
        Settle();
        Choose<Button>("Back to Crosswind");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // Lets the player and a guest search for opponents, until both are in the same arena.
    Guest Meet()
    {
        var guest = Invite("Suli");
        Server.Characters.Find(guest.No)!.Level = 20;
        Visit("Laurel", hasMenu: false);
        Choose<Button>("Fight for points");
        Until(() => LeagueMatchDialog.instance.Exists(), "the search");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<LeagueEntryResponse>(new LeagueEntryRequest(EntryRule.RankMatch)).result);
        guest.Wait<MobfieldChangeResponsePacket>();
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        Assert.False(LeagueMatchDialog.instance.Exists());
        return guest;
    }
}
