using static ServerApiResult;

namespace LocalServer;

/// <summary>The NPC Nod goes through a dungeon while the player is away (idle run), and brings back experience and items.</summary>
public sealed class IdleRunTests : TownTest
{
    const int Underloom = 10003, Nod = 2201, Winks = 2201, Nap = 2202, Night = 2203, LieIn = 2204, Sleepwalking = 2205, Errand = 2201;
    const int TheWayDown = 2211, Lantern = 6022003, WayThread = 6021021, DawnCrystal = 4030031;

    public IdleRunTests()
    {
        var character = Player.Character;
        character.Level = 13;
        new Place(Underloom, 0, Server.Tables.npcData.Find(Nod)!.position, 0).Put(character);
        Server.Characters.Save(character);
        Crash();
    }

    [Fact]
    public void FinishedIdleRunGivesRewardOnce()
    {
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Start(Night));
        Player.Character.Achievements = [TheWayDown];
        Player.Save();
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Start(Night));
        Give(Lantern, 1);
        Assert.Equal(GAMEAPIRESULT_OK, Start(Night));
        Assert.Equal((0, 70), (Count(Lantern), AdventurePoints.Of(Player.Character, Server).points));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Start(Night));

        Crash();
        running.Now += TimeSpan.FromHours(9);
        running.Run();
        Peer.Wait<CommandPacket>(news => news.all_args.StartsWith("notify_idle_run_back", StringComparison.Ordinal));
        var run = Assert.Single(Peer.Ask<LeavingDungeonInfoResponsePacket>(new LeavingDungeonInfoRequestPacket()).dungeons!, run => run.exec_dungeon_flg);
        Assert.Equal((Night, 0), (run.release_dungeon_id, run.leaving_time));
        var exp = Player.Character.Exp;
        var found = Finish(Night);
        Assert.Equal((GAMEAPIRESULT_OK, 3, 12000), (found.result, Count(WayThread), found.reward_exp));
        Assert.Equal(exp + found.reward_exp, Player.Character.Exp);
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, 3), (Finish(Night).result, Count(WayThread)));
    }

    [Fact]
    public void EarlyEndOfIdleRunGivesPartialRewardOnceBagHasRoom()
    {
        Player.Character.DoneQuests[Errand] = Server.EventTime.Today;
        Assert.Equal(GAMEAPIRESULT_OK, Start(Nap));
        running.Now += TimeSpan.FromMinutes(30);
        FillBag();
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 0), (Finish(Nap).result, Count(DawnCrystal)));
        running.EmptyBag(Player);
        Assert.Equal((1000, 2), (Finish(Nap).reward_exp, Count(DawnCrystal)));
    }

    // The test begins on a Friday. One of the dungeons ("A weekend lie-in") is open only at weekends, the other requires a strong
    // character.
    [Theory]
    [InlineData(LieIn, 10, 100, false)]
    [InlineData(LieIn, 34, 13, true)]
    [InlineData(Sleepwalking, 10, 13, false)]
    [InlineData(Sleepwalking, 10, 100, true)]
    public void IdleRunOpensOnlyOnScheduledDaysForStrongEnoughCharacter(int run, int hoursLater, int level, bool isOpen)
    {
        Player.Character.DoneQuests[Errand] = Server.EventTime.Today;
        Player.Character.Level = level;
        Player.ShowStatus();
        running.Now += TimeSpan.FromHours(hoursLater);
        Assert.Equal(isOpen, Peer.Ask<LeavingDungeonInfoResponsePacket>(new LeavingDungeonInfoRequestPacket()).dungeons!.Any(open => open.release_dungeon_id == run));
        Assert.Equal(isOpen ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE, Start(run));
    }

    [Fact]
    public void IdleRunGivesNoRewardAfterSystemClockIsSetBack()
    {
        Player.Character.DoneQuests[Errand] = Server.EventTime.Today;
        Start(Nap);
        var exp = Player.Character.Exp;
        running.Now -= TimeSpan.FromDays(1);
        Assert.Equal((GAMEAPIRESULT_OK, 0, exp), (Finish(Nap).result, Count(DawnCrystal), Player.Character.Exp));
    }

    [Fact]
    public void IdleRunNeedsNearbyNpcEnoughPointsAndValidDuration()
    {
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Peer.Ask<LeavingDungeonStartResponsePacket>(new LeavingDungeonStartRequestPacket(Winks, 1)).result);
        AdventurePoints.Take(Player.Character, 96, Server);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Start(Winks));
        running.Now += TimeSpan.FromHours(1);
        Player.Warp(new(0, 0, -12));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Start(Winks));
    }

    ServerApiResult Start(int run) =>
        Peer.Ask<LeavingDungeonStartResponsePacket>(new LeavingDungeonStartRequestPacket(run, Server.Tables.leavingSystemData.Find(run)!.leavingTime)).result;

    LeavingDungeonFinishResponsePacket Finish(int run) => Peer.Ask<LeavingDungeonFinishResponsePacket>(new LeavingDungeonFinishRequestPacket(run));
}
