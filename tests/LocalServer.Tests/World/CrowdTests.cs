namespace LocalServer;

// Random seed with which two monsters of a pack once blocked each other's path forever.
public sealed class CrowdTests() : ServerTest(isGame: true, seed: 29)
{
    const int Players = 49;
    const int Ticks = 50;

    // The number of messages is limited so that a client needs at most half of each frame for them, and has the other half to draw the
    // other fighters.
    [Fact]
    public void CrowdedMapDoesNotOverloadClientsWithMessages()
    {
        var crowd = Enumerable.Range(0, Players).Select(i => new Fighter(running, $"Rowan{i}")).ToArray();
        var monsters = Server.World.At(Fighter.Field, 1).Monsters;
        Assert.InRange(Players + monsters.Count, 75, 100);
        var messages = 0;
        for (var tick = 0; tick < Ticks; tick++)
        {
            for (var i = 0; i < Players; i++)
            {
                // Each player sends as much as a real client: the position twice a second, and a new attack whenever the last one has
                // ended.
                if ((tick + i) % 5 == 0)
                    crowd[i].Walk(crowd[i].Position + new Vector3(i % 5 - 2, 0, 2));
                if ((tick + i) % 8 != 0 || monsters.MinBy(monster => Vector3.Distance(monster.Position, crowd[i].Position)) is not { } monster)
                    continue;
                crowd[i].Invoke(1);
                crowd[i].Hit(1, monster.Seat);
            }
            Server.Step(0.1);
            foreach (var fighter in crowd)
            {
                fighter.Peer.Ask("GetSrvTime");
                messages += fighter.Peer.TakeAll().Length;
            }
        }
        Assert.InRange(messages / (Players * Ticks), 5, 30);
        foreach (var fighter in crowd)
            fighter.Dispose();
    }

    [Fact]
    public void MonstersSurroundTargetWithoutOverlapping()
    {
        const int dewbell = 1;
        using var fighter = new Fighter(running, "Rowan");
        var pack = fighter.OnServer.Field.Monsters.Where(monster => monster.Kind.monster_no == dewbell)
            .OrderBy(monster => Vector3.Distance(monster.Position, fighter.Position)).Take(7).ToArray();
        foreach (var monster in pack)
            monster.Hurt(fighter.OnServer, 1);
        var crowded = 0;
        var hidden = 0;
        for (var tick = 0; tick < 300; tick++)
        {
            Server.Step(0.1);
            if (tick % 50 == 0)
                Array.ForEach(pack, monster => monster.Hurt(fighter.OnServer, 0));
            if (tick >= 100 && pack.Any(monster => pack.Any(other => other != monster && Vector3.Distance(monster.Position, other.Position) < 1.2f)))
                crowded++;
            if (tick >= 100 && pack.Any(monster => IsBehind(monster.Position - fighter.Position)))
                hidden++;
        }
        Assert.All(pack, monster => Assert.InRange(Vector3.Distance(monster.Position, fighter.Position), 0, 6));
        // Two monsters may overlap for a moment, until one of them moves away. Therefore only the total time is limited.
        Assert.InRange(crowded, 0, 50);
        // The camera is behind the player, so monsters must not stand there for long.
        Assert.InRange(hidden, 0, 50);

        bool IsBehind(Vector3 way) => MathF.Abs(Angles.Difference(fighter.OnServer.Rotation.Y + 180, Actor.YawOf(way))) < 30;
    }

    [Fact]
    public void GrazingMonstersStayInTheirAreaWithoutOverlapping()
    {
        using var fighter = new Fighter(running, "Rowan");
        for (var tick = 0; tick < 1200; tick++)
            fighter.Step();
        foreach (var herd in fighter.OnServer.Field.Monsters.GroupBy(monster => monster.Home))
        {
            var from = herd.Key.respawn_begin;
            var to = herd.Key.respawn_end;
            Assert.All(herd, one => Assert.InRange(one.Position.X, Math.Min(from.X, to.X) - 0.1f, Math.Max(from.X, to.X) + 0.1f));
            Assert.All(herd, one => Assert.DoesNotContain(herd, other => other != one && Vector3.Distance(one.Position, other.Position) < 0.8f));
        }
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(false, 100)]
    public void AttackingPlayerWhoReportsNoHitsStillTakesDamage(bool jumps, float height)
    {
        using var fighter = new Fighter(running, "Rowan") { IsSilent = true };
        var monster = fighter.OnServer.Field.Monsters.Where(monster => monster.CanWalk).MinBy(monster => Vector3.Distance(monster.Position, fighter.Position))!;
        while (Vector3.Distance(monster.Position, fighter.Position) > 1)
        {
            fighter.Walk(monster.Position);
            fighter.Step();
        }
        var hp = fighter.OnServer.Hp;
        for (var tick = 0; tick < 600 && fighter.OnServer.Hp == hp; tick++)
        {
            if (tick % 20 == 0)
            {
                fighter.Invoke(1);
                monster.Hurt(fighter.OnServer, 0);
            }
            if (jumps && tick % 8 == 0)
                fighter.Peer.Send(new JumpRequestPacket(0, 0, fighter.Position));
            if (height > 0)
                fighter.Peer.Send(new MoveDetailRequestPacket(fighter.Position + new Vector3(0, height, 0), default));
            fighter.Step();
        }
        Assert.InRange(fighter.OnServer.Hp, 1, hp - 1);
    }

    // While a player is talking to an NPC, the client reports no hits. The monsters must then leave the player alone.
    [Fact]
    public void MonstersStopAttackingPlayerWhoCannotBeHurt()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = fighter.OnServer.Field.Monsters.Where(monster => monster.CanWalk).MinBy(monster => Vector3.Distance(monster.Position, fighter.Position))!;
        monster.Hurt(fighter.OnServer, 1);
        for (var tick = 0; tick < 300; tick++)
            Server.Step(0.1);
        fighter.Peer.Ask("GetSrvTime");
        fighter.Peer.TakeAll();
        for (var tick = 0; tick < 60; tick++)
            Server.Step(0.1);
        fighter.Peer.Ask("GetSrvTime");
        Assert.DoesNotContain(fighter.Peer.TakeAll(), packet => packet is CastSpellResponsePacket cast && cast.inSeatNumber == monster.Seat);
        Assert.Equal(100, monster.HpPercent);
    }
}
