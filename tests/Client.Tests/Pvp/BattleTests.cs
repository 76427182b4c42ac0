/*
 * Runs the battle controller against a simulated server, from waiting in the room to returning to
 * the map. The constructor registers the answers and starts a controller, and each test then
 * changes _room, pushes notices and lets time pass with Play. The answers read _room when a
 * request arrives, so it must be changed before the notice or the waiting time that makes the
 * client ask again. Results are read from the clock label, the controller's state and the commands
 * that were sent.
 */
using static GameConstants;
using static PvController;

public sealed class BattleTests : PlayerTest
{
    const TeamType Red = TeamType.Pc, Blue = (TeamType)2;
    const int Hall = 10004;

    /// <summary>
    /// The empty team takes index 0, so winner index 1 means Red. The second seat is free, and -1
    /// stands for no winner yet.
    /// </summary>
    PvpRoomDetailInfo _room = new()
    {
        roomMode = PvpRoomMode.Pvp, rule = FieldVsRule.Deathmatch, maximum_join = 2, waitTime_sec = 60, duration_sec = 180, winTeamIndex = -1,
        teamInfoS = [new() { team_type = TeamType.Empty }, new() { team_type = Red }, new() { team_type = Blue }],
        playerInfoS = [Player(1, Red, "Ada")], paidInfoS = [new() { character_no = 1 }],
    };

    public BattleTests()
    {
        server.Answer<PvpRoomDetailRequest>(_ => new PvpRoomDetailResponsePacket { info = _room });
        server.Answer<PvpRoomPlayerDetailRequest>(_ => new PvpRoomPlayerDetailResponsePacket { playerInfoS = _room.playerInfoS });
        server.Answer<PvpForceStartRequest>(_ => new PvpForceStartResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK });
        // The controller gets a copy of the room with its own initTime. Later assignments to
        // fields of _room reach it through server answers or RoomInfoUpdate.
        game.StartTask(DungeonControllerSuperClass.Create(_room with { initTime = Clock.Real }));
        Play(0.1);
    }

    /// <summary>
    /// Without a count panel this is an empty text, so a comparison fails with a readable message
    /// instead of a null reference.
    /// </summary>
    static string Time => Scenes.FindComponent<PvpCountPanel>()?._countLabel.Value ?? "";

    static PvpRoomPalyerInfo Player(int no, TeamType side, string name) => new() { character_no = no, team_type = side, name = name };

    void Notify(PvpNotifyType type) => Push(new PvpNotifyResponsePacket { type = type });

    void OpponentComes()
    {
        // At first the opponent has only reserved a seat in the room. Now the opponent arrives.
        _room.playerInfoS = [.. _room.playerInfoS!, Player(2, Blue, "Mira")];
        Play(11);
        // The opponent is listed as a player but not yet in paidInfoS, which is not enough for the
        // start button.
        Assert.Null(StartButton);
        _room.paidInfoS = [.. _room.paidInfoS!, new() { character_no = 2 }];
        Play(11);
    }

    [Fact]
    public void BattleClockIncludesMapLoadingTime()
    {
        // The constructor has already started a controller. It must be deleted, and a moment must
        // pass, before another one is created.
        GameSystem.inst.dungeonController!.Delete();
        Play(0.1);
        game.StartTask(DungeonControllerSuperClass.Create(_room with { initTime = Clock.Real - 20 }));
        Play(5.5);
        // Of the 60 seconds of waiting, 20 passed before the controller started and 5.5 since:
        // 34.5 is shown as 34.
        Assert.Equal("00:34", Time);
    }

    // Running battles have a negative waiting time.
    [Theory]
    [InlineData(-60, 20, "01:39")]
    [InlineData(-100, 0, "01:19")]
    [InlineData(-170, 20, "00:00")]
    public void BattleContinuesForReturningPlayer(int wait, int loading, string time)
    {
        // The time left is the duration minus the time since the start. For -60 and 20 it is 180 -
        // 60 - 20 - 0.5 = 99.5, shown as 01:39. For -170 and 20 the battle is overdue, and the
        // clock stops at zero instead of becoming negative.
        GameSystem.inst.dungeonController!.Delete();
        Play(0.1);
        _room.waitTime_sec = wait;
        game.StartTask(DungeonControllerSuperClass.Create(_room with { initTime = Clock.Real - loading }));
        Play(0.5);
        Assert.Equal((PvState.Playing, time), (CurrentState, Time));
    }

    [Fact]
    public void BattleClockShowsNoWaitingTimeFromJustBeforeStart()
    {
        BattleContinuesForReturningPlayer(wait: -60, loading: 0, time: "01:59");
        // The room still reports 30 seconds of waiting although the battle is running. The clock
        // must then show the full duration less the 0.1 seconds played, not a waiting time.
        GameSystem.inst.dungeonController!.RoomInfoUpdate(_room with { waitTime_sec = 30 });
        Play(0.1);
        Assert.Equal("02:59", Time);
    }

    [Fact]
    public void PlayerStillLoadingWhenLeaderFallsJoinsBattle()
    {
        GameSystem.inst.dungeonController!.Delete();
        Play(0.1);
        // Both notices arrive while no controller exists, so the new one has to learn from the
        // room data that the battle is running.
        Notify(PvpNotifyType.PvpNotifyType_Start);
        Notify(PvpNotifyType.PvpNotifyType_LeaderKilled);
        Play(0.1);
        game.StartTask(DungeonControllerSuperClass.Create(_room with { initTime = Clock.Real }));
        _room.playerInfoS = [.. _room.playerInfoS!, Player(2, Blue, "Mira")];
        _room.waitTime_sec = -20;
        net.DeliverRoomNews();
        Play(1.5);
        // The battle has begun 20 seconds ago.
        Assert.Equal((PvState.Playing, "02:39"), (CurrentState, Time));
    }

    [Fact]
    public void RoomCreatorStartsBattleWhenAllPlayersArrived()
    {
        // This is the map to return to after the battle. The final command must name it.
        net.lastEnteredInfo.lastFieldNo = Hall;
        Assert.Equal("00:59", Time);
        Assert.Null(StartButton);
        OpponentComes();
        // The start button takes the first focus as soon as it appears.
        Assert.Same(StartButton!.Object, UIManager.inst.mainUI!.GetFirstFocusObject());
        Click(StartButton!);
        Settle();
        Answer<YesNoDialog>("yesButton");
        Play(0.2);
        // The room must show the start before the notice arrives, because the server answers from
        // _room.
        _room.waitTime_sec = 0;
        Notify(PvpNotifyType.PvpNotifyType_Start);
        Play(1.5);
        Assert.Equal((PvState.Playing, false), (CurrentState, net.isDamageAnnul));
        Assert.Equal("02:59", Time);

        _room.winTeamIndex = 1;
        Notify(PvpNotifyType.PvpNotifyType_Finish);
        Play(5);
        // The player cannot act after the end of the battle until the result panel is closed.
        Assert.True(SceneManager.invalidGamePlay);
        Click(Part<Button>(Scenes.FindComponent<PvpCountDetailPanel>()!, "closeButton"));
        Play(0.2);
        Assert.False(SceneManager.invalidGamePlay);
        Assert.Equal($"{Hall} -20 0.2 0", Heard<CommandRequestPacket>().Single(command => command.command == "mapchange_rpos").all_args);
    }

    [Fact]
    public void BattleWithoutOpponentSendsPlayerBack()
    {
        // The battle starts while the room holds one player. Either command for changing the map
        // counts as being sent back.
        Notify(PvpNotifyType.PvpNotifyType_Start);
        Play(4);
        Assert.Contains(Heard<CommandRequestPacket>(), command => command.command == "mapchange_rpos" || command.command == "mapchange");
    }

    static Button? StartButton => Scenes.FindComponents<Button>().Find(button => button.Object.Name == "GameStartButton");
}
