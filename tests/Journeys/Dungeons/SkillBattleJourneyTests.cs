using GELM;
using GELM.Dungeon;
using static PvController;

/// <summary>
/// A player goes through a skill battle (a challenge with a score and a ranking), from the NPC who offers it to the result and the way
/// back.
/// </summary>
public sealed class SkillBattleJourneyTests : FieldJourney
{
    const int Underloom = 10003, Tempo = 2301, Kiln = 30360, Ledge = 30365, FullHour = 2301, Scullery = 30366, RaceKiln = 30363, RaceLedge = 30364, RoomNumbers = 2_100_000_000;

    SkillBattleRoom Room => Server.Get<Rooms>().Open.OfType<SkillBattleRoom>().Single();
    static string[] Counts => [.. Scenes.FindComponents<CountPanel>().Select(panel => panel._countLabel.Value)];

    [Fact]
    public void SkillBattleResultIsRankedAndPlayerReturnsAfterwards()
    {
        GoToTempo();
        var before = Own.Transform.Position;
        Enter("Three Minutes", Kiln);
        Until(() => PlayerController.isAutoPlaying, "the fight", seconds: 10);
        Own.autoGuideController.StopNodeForced();
        Strike(times: 12);
        Until(() => Counts.Any(count => count.Trim().StartsWith("12 ")), "how many are down", seconds: 5);

        Wounds.Strike(OnServer!.Field.Monsters[0], OnServer, OnServer.Hp);
        Until(() => Own.isDead, "the fall", seconds: 5);
        Until(() => !Own.isDead, "getting up", seconds: 15);
        var settings = Morvik.AutoGuide.AutoGuidePlayerController.openSettings!();
        Until(() => TechBattleRoomController.instance!.GetState() == PvState.End, "the end of the three minutes", seconds: 200);
        var result = Window<TechBattleResultContentView>();
        Assert.False(settings.Exists(), "a dialog covers the result");
        Assert.Equal(("12 down", "12 down"), (result.scoreText.Value, result.bestScoreText.Value));
        Assert.Contains("1,285", result.rewardText.Value);
        Leave();
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
        Assert.True(Vector3.Distance(before, Own.Transform.Position) < 1.5f);

        // The weekly ranking lists the player, and the prizes for each rank.
        Visit("Tempo", hasMenu: false);
        Choose<FrameCategoryView>("Rankings");
        Choose<RankingListCell>("Three Minutes");
        Choose<PlayerListCellView>(Own.playerName);
        Window<ProfileWindowController>();
        Leave();
        Choose<FrameCategoryView>("Prizes");
        Until(() => Scenes.FindComponents<RewardCell>().Count(row => row.Object.ActiveInHierarchy) == 3, "three prizes", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerReturningAfterEndOfSkillBattleSeesWonItems()
    {
        GoToTempo();
        Enter("Three Minutes", Kiln);
        Until(() => PlayerController.isAutoPlaying, "the fight", seconds: 10);
        Own.autoGuideController.StopNodeForced();
        Strike(times: 12);
        Until(() => TechBattleRoomController.instance!.GetCountTime() < 1, "the last second", seconds: 200);
        // The first time, the battle ends while the player is away.
        for (var absence = 1; absence <= 2; absence++)
        {
            OnServer!.Session.End();
            Until(() => !Net.isLogin, "a broken line", seconds: 30);
            Assert.Equal(absence == 2, Room.IsOver);
            Assert.EndsWith("Honeyed dew tea x 1", Window<TechBattleResultContentView>().rewardText.Value.Replace('\u00a0', ' '));
            Until(() => IsPlaying, "another one", seconds: 60);
        }
    }

    [Fact]
    public void AlliedGuildsPlaySkillBattleTogetherAndBothAreRanked()
    {
        const int scullery = 30362;
        GoToTempo();
        var suli = Invite("Suli");
        var guild = Found(OnServer!);
        GrowTo(30);
        guild.Points = 100;
        CommonApi.SiegeMakeAlliance(_ => { });
        Until(() => Own.alliNo > 0, "an alliance", seconds: 5);
        var kites = Found(Server.World.Find(suli.No)!, "Kites");
        Server.Get<Alliances>().Of(guild)!.Guilds.Add(new() { No = kites.Id, Joined = Server.Now });
        Server.Characters.Find(suli.No)!.Level = 30;
        Visit("Tempo", hasMenu: false);
        ChooseBattle("The Oldest Pot in the House");
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == scullery && IsPlaying, "the scullery");
        Assert.Equal(0, guild.Points);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(Room.Copy.No)).result);
        suli.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Room.Copy.No));
        suli.ComeBack();
        Choose<Button>("Start");
        Choose<Button>("Yes");
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "the pot", seconds: 20);
        Wounds.Strike(OnServer!, OnServer!.Field.Monsters[0], 500);
        Wounds.Strike(Server.World.Find(suli.No)!, OnServer.Field.Monsters[0], 300);
        Until(() =>
        {
            if (Clock.Frame % 300 == 0)
                suli.Send(new CommandRequestPacket("GetSrvTime"));
            return TechBattleRoomController.instance?.GetState() == PvState.End;
        }, "the end", seconds: 200);
        Window<TechBattleResultContentView>();
        Leave();
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");

        Visit("Tempo", hasMenu: false);
        Choose<FrameCategoryView>("Rankings");
        Choose<RankingListCell>("The Oldest Pot in the House");
        Until(() => Scenes.FindComponents<PlayerListCellView>().Count(cell => UIUtil.IsVisible(cell)) == 2, "both fighters", seconds: 10);
        Assert.Contains(Scenes.FindComponents<Text>(), text => UIUtil.IsVisible(text) && text.Value.Contains(guild.Name, StringComparison.Ordinal));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void FirstPlayerAtGoalWinsSkillBattleRace()
    {
        GoToTempo();
        var suli = Invite("Suli");
        // Rooms that are open to everybody require the recommended character power.
        var runner = Server.Characters.Find(suli.No)!;
        (runner.Level, runner.Str, runner.Vit, runner.Dex) = (30, 100, 100, 100);
        Visit("Tempo", hasMenu: false);
        ChooseBattle("Last One Washes Up");
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == Ledge && IsPlaying, "the Ledge");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(Room.Copy.No)).result);
        suli.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Room.Copy.No));
        suli.ComeBack();
        // The start button works only after the client has been told about the second player.
        Until(() => Scenes.FindComponents<Button>().Exists(button => button.Interactable && button.Object.GetBelow<Text>()?.Value == "Start"), "a start button", seconds: 20);
        Choose<Button>("Start");
        Choose<Button>("Yes");
        Until(() => Scenes.FindComponent<PvpCountPanel>() is { _captionText.Value: "Your time" }, "who is ahead", seconds: 15);

        var goal = Server.Tables.fieldPortalData.FindFieldIDList(Ledge)[0].position;
        OnServer!.Warp(goal + new Vector3(0, 0, -6));
        Pass(1);
        Own.goal = goal;
        Until(() => Scenes.FindComponent<BattleWayResultContentView>() is { winImage.ActiveInHierarchy: true }, "the victory", seconds: 20);
        Until(() => Scenes.FindComponent<BattleWayResultContentView>()!.rewardText.Value.Contains("6,000"), "the prize", seconds: 5);
        Click(Window<BattleWayResultContentView>().closeButton);
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // The server leaves out the time for loading the next map.
    [Fact]
    public void ClockOfRaceIsRightAfterLoadingNextMap()
    {
        GoToTempo();
        Enter("Run, Spoon, Run", RaceKiln);
        Pass(12);
        var goal = Server.Tables.fieldPortalData.FindFieldIDList(RaceKiln)[0].position;
        OnServer!.Warp(goal + new Vector3(0, 0, -6));
        Pass(1);
        Own.goal = goal;
        Until(() => Net.channelFieldNo == RaceLedge && IsPlaying, "the Ledge");
        Pass(1);
        var time = TechBattleRoomController.instance!.GetPlayCountTime();
        Pass(12);
        Assert.Equal(time + 12, TechBattleRoomController.instance.GetPlayCountTime(), 1.0);
    }

    [Fact]
    public void ScheduledSkillBattleIsListedAmongJoinableRooms()
    {
        GoToTempo();
        var battle = Server.Tables.technicalBattleData.Find(FullHour)!;
        _ = new SkillBattleRoom(Server, battle, new() { Field = Scullery, Duration = 300, Places = 8, Wait = 60 }) { AutoRoom = 1 };
        Visit("Tempo", hasMenu: false);
        Choose<FrameCategoryView>("Join others");
        Choose<RoomListCell>("The Full Hour");
        Choose<Button>("Join");
        AnswerYes();
        Until(() => Net.channelFieldNo == Scullery && IsPlaying, "the scullery");
        Until(() => TechBattleRoomController.instance!.GetState() == PvState.Waiting, "the wait", seconds: 10);
        Pass(1);
        Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value == "Start" && text.Object.ActiveInHierarchy);
        Until(() => TechBattleRoomController.instance!.GetState() == PvState.Playing, "the start", seconds: 60);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // Scrolls, because the battle may be below the visible part of the list.
    void ChooseBattle(string name)
    {
        RoomListCell? battle = null;
        Until(() => (battle = Scenes.FindComponents<RoomListCell>().Find(cell => cell.Object.GetAllBelow<Text>().Exists(text => text.Value == name))) is not null, name);
        battle!.Object.GetAbove<ScrollView>()!.VerticalNormalizedPosition = 0;
        Settle();
        Click(battle);
    }

    void Strike(int times)
    {
        for (var i = 0; i < times; i++)
        {
            Until(() => OnServer is { Field.Monsters.Count: > 0 }, "monsters", seconds: 10);
            var monster = OnServer!.Field.Monsters[0];
            Wounds.Strike(OnServer, monster, monster.Hp);
            Step();
        }
    }

    void Enter(string battle, int field)
    {
        Visit("Tempo", hasMenu: false);
        Choose<RoomListCell>(battle);
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == field && IsPlaying, "the battle");
    }

    void GoToTempo()
    {
        EnterField();
        GrowTo(20);
        var tempo = Server.Tables.npcData.Find(Tempo)!;
        Travel.Send(OnServer!, new Place(Underloom, 0, tempo.position + new Vector3(2, 0, 1), 0));
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
    }
}
