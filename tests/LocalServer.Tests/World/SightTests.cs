using System.Runtime.CompilerServices;

namespace LocalServer;

public sealed class SightTests : ServerTest
{
    [Fact]
    public void PlayersSeeEachOtherComeMoveAndGo()
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        first.Enter(first.Create("Rowan"), channel: 1);
        second.Enter(second.Create("Linden"), channel: 1);
        var seat = second.Entry.inSeatNumber;

        Assert.Equal(second.Position, first.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == seat).inPos);
        Assert.Equal("Linden", first.Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(seat), info => info.inSeatNumber == seat).inCharaName);
        Assert.Equal(5, first.Wait<ChrAvatarResponsePacket>(look => look.inSeatNumber == seat).inHair_no);
        var look = first.Ask<CharacterLooksInfoResponsePacket>(new CharacterLooksInfoRequestPacket(second.Entry.inCharacterNumber));
        Assert.Equal((ServerApiResult.GAMEAPIRESULT_OK, 5, TestContent.Sword), (look.result, look.hair_no, look.equip_right_weapon_no));

        var place = second.Position + new Vector3(2, 0, 0);
        second.Send(new MoveDetailRequestPacket(place, new(0, -90, 0)));
        Assert.Equal(270f, first.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == seat && move.inPos == place).inRotY);
        second.Send(new JumpRequestPacket(1, 2, place));
        Assert.Equal((1f, 2f), first.Wait<JumpResponsePacket>(jump => jump.inSeatNumber == seat) is var jumped ? (jumped.inInputH, jumped.inInputV) : default);
        Assert.Null(second.Take<JumpResponsePacket>());
        second.Send(new CommandRequestPacket("PlayVoice", 7193));
        Assert.Equal($"{(int)seat} 7193", first.Wait<CommandPacket>(command => command.command == "PlayVoice").all_args);

        second.Dispose();
        first.Wait<MobfieldOutResponse>(gone => gone.seatId == seat);
    }

    // Otherwise a server that runs for weeks would need more and more memory.
    [Fact]
    public void PlayersWhoHaveLeftAreNotKeptInMemory()
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        first.Enter(first.Create("Rowan"), channel: 1);
        second.Enter(second.Create("Linden"), channel: 1);
        first.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == second.Entry.inSeatNumber);
        var former = Newest();
        first.Dispose();
        running.Wait(() => Server.World.Players.Count() == 1 ? "" : null, "a player away");

        // Each arrival creates a new player object.
        second.Dispose();
        using var again = Peer.SignedIn(running, second.Account);
        again.Enter(channel: 1);
        GC.Collect();
        Assert.False(former.IsAlive);

        // In a method of its own, so that no local variable keeps the player.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Newest() => new(Server.World.Players.Last());
    }

    [Fact]
    public void PlayersAppearWithoutOverlapping()
    {
        Peer[] friends = [Peer.SignedIn(running), Peer.SignedIn(running), Peer.SignedIn(running)];
        foreach (var friend in friends)
            friend.Enter(friend.Create($"Rowan{Array.IndexOf(friends, friend)}"), channel: 1);
        foreach (var friend in friends)
            Assert.All(friends, other => Assert.True(other == friend || Vector3.Distance(other.Position, friend.Position) is > 0.6f and < 3));
        Array.ForEach(friends, friend => friend.Dispose());
    }

    [Fact]
    public void ImpossibleMovementsAreRejected()
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        first.Enter(first.Create("Rowan"), channel: 1);
        second.Enter(second.Create("Linden"), channel: 1);
        first.Wait<MoveLightResponsePacket>();
        (Vector3, Vector3)[] moves =
            [(new(5000, 0, 0), default), (new(float.NaN, 0, 0), default), (new(0, float.PositiveInfinity, 0), default), (second.Position, new(float.NaN))];
        foreach (var (place, rotation) in moves)
        {
            second.Send(new MoveDetailRequestPacket(place, rotation));
            Assert.Equal(second.Position, second.Wait<ForceWarpResponsePacket>(warp => warp.inSeatNumber == second.Entry.inSeatNumber).inPos);
        }
        // Many small movements at the same moment cannot lead further than a single one.
        for (var i = 1; i <= 40; i++)
            second.Send(new MoveDetailRequestPacket(second.Position + new Vector3(15 * i, 0, 0), default));
        Assert.InRange(second.Wait<ForceWarpResponsePacket>().inPos.X, 30, 300);
        Assert.Null(first.Take<MoveLightResponsePacket>(move => move.inPos.X > 300));
    }

    [Fact]
    public void DelayedMovementDoesNotUndoServerTeleport()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        var player = Server.World.Players.Single();
        var place = peer.Position + new Vector3(5, 0, 0);
        Server.Step(10);
        player.Warp(place);
        peer.Send(new MoveDetailRequestPacket(peer.Position, default));
        peer.Ask("GetSrvTime");
        Assert.Equal(place, player.Position);
        // Clients report positions slightly ahead of a player who walks on.
        var next = place + new Vector3(1.5f, 0, 0);
        peer.Send(new MoveDetailRequestPacket(next, default));
        peer.Ask("GetSrvTime");
        Assert.Equal(next, player.Position);
    }

    [Fact]
    public void MonstersStandWhereTheTablesSay()
    {
        using var peer = Peer.SignedIn(running);
        var no = peer.Create("Rowan");
        peer.Enter(no);
        Travel.Send(Server.World.Players.Single(), Places.At(Server, TestContent.Meadow, 0));
        peer.Wait<MobfieldChangeResponsePacket>();
        using var next = Peer.SignedIn(running, peer.Account);
        next.Enter();
        for (var i = 0; i < 3; i++)
        {
            var seat = next.Entry.startMobSeatNo!.Value + i;
            var place = next.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == seat).inPos;
            Assert.InRange(place.X, 10, 20);
            Assert.InRange(place.Z, 10, 20);
            var monster = next.Ask<MobInfoResponsePacket>(new ChrInfoRequestPacket(seat));
            Assert.Equal((TestContent.Monster, 4, 100, GameConstants.TeamType.Mob), (monster.inMonsterNumber, monster.level, monster.hp_rate_100, monster.teamType));
        }
        Assert.Equal(3, next.Ask<MapRadarResponsePacket>(new MapRadarRequest(100, 0)).dataS.Length);
    }
}
