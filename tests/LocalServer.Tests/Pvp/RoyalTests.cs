using static ServerApiResult;

namespace LocalServer;

/// <summary>Battles of all against all: when one may go up, and who walks down.</summary>
public sealed class RoyalTests : IDisposable
{
    const int Crosswind = 10004, Tumble = 2602, Lid = 6026201;

    readonly RunningServer running = new(isGame: true);

    Server Server => running.Server;
    RoyalRoom Room => Server.Get<Rooms>().Open.OfType<RoyalRoom>().Last();

    public void Dispose() => running.Dispose();

    [Fact]
    public void TheLastOneWithinTheCircleWinsAndTheOthersAreBroughtBack()
    {
        // A Tuesday, before anybody may go up.
        running.Now += TimeSpan.FromDays(4) + new TimeSpan(18, 0, 0) - Server.EventTime.Now.TimeOfDay;
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        Pass(61, rowan, suli, torvan);
        Assert.Equal(GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM, Ask(rowan).result);
        running.Now += TimeSpan.FromMinutes(31);
        Pass(61, rowan, suli, torvan);
        foreach (var fighter in new[] { rowan, suli, torvan })
        {
            Assert.Equal(GAMEAPIRESULT_OK, Ask(fighter).result);
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        }
        var room = Room;
        Pass(300, rowan, suli, torvan);
        Assert.True(room.IsPlaying);

        // One falls to another, one to the wind.
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.Hp);
        Assert.Equal((3, 2), (room.RankOf(suli.OnServer.Character), Detail(rowan).alivePlayerNum));
        Pass(6, rowan, suli, torvan);
        suli.Arrive();
        Assert.Equal(Crosswind, suli.OnServer.Field.No);
        for (var time = 0; time < 400 && room.IsPlaying; time++)
        {
            rowan.OnServer.Heal(rowan.OnServer.MaxHp);
            rowan.OnServer.Warp(room.Circle.Center);
            Pass(1, rowan, suli, torvan);
        }
        Assert.True(room.IsOver);
        Assert.Equal((1, 2), (room.RankOf(rowan.OnServer.Character), room.RankOf(torvan.OnServer.Character)));
        Assert.Equal(1, Server.Database.List("SELECT json_extract(record, '$.ItemNo') FROM letters WHERE receiver = $1", row => row.IsDBNull(0) ? 0 : row.GetInt64(0),
            rowan.OnServer.Character.No).Count(no => no == Lid));
    }

    static PvPvEBattleRoyalEventGetSearchRoomInfoResponse Ask(Fighter fighter) =>
        fighter.Peer.Ask<PvPvEBattleRoyalEventGetSearchRoomInfoResponse>(new PvPvEBattleRoyalEventGetSearchRoomInfoRequest());

    static PvpRoomDetailInfo Detail(Fighter fighter) => fighter.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest()).info!.Value;

    Fighter Arrive(string name)
    {
        var fighter = new Fighter(running, name, Crosswind);
        fighter.OnServer.Character.Level = 29;
        fighter.Appear(Server.Tables.npcData.Find(Tumble)!.position);
        return fighter;
    }

    // Whoever says nothing for long loses his line.
    void Pass(int seconds, params Fighter[] fighters)
    {
        for (var i = 0; i < 10 * seconds; i++)
        {
            Server.Step(0.1);
            if (i % 50 == 0)
                Array.ForEach(fighters, fighter => fighter.Peer.Send(new CommandRequestPacket("GetSrvTime")));
        }
    }
}
