namespace LocalServer;

/// <summary>How much faster somebody learns whose client claims whatever the server believes.</summary>
public sealed class CheatTests : IDisposable
{
    const int Slopes = 10102, Kilnwalker = 4;
    const double Minutes = 2;

    readonly RunningServer running = new(isGame: true);

    public void Dispose() => running.Dispose();

    // Whoever has all of them angry at once and strikes in their middle learns faster than whoever takes one after the other, honest or not.
    [Theory]
    [InlineData("Archer")]
    [InlineData("Mage")]
    public void ALyingClientLearnsLittleFaster(string name)
    {
        var calling = Calling.All.First(calling => calling.Name == name);
        var honest = Earn(calling, "Rowan", HuntHonestly);
        var lying = Earn(calling, "Suli", Cheat);
        Assert.True(lying < 2.8 * honest, $"It learns {lying / honest:0.0} times as fast.");
    }

    double Earn(Calling calling, string name, Action<Fighter> hunt)
    {
        using var fighter = new Fighter(running, name, Slopes) { Arms = calling.Arms, Nimbleness = 0.5, Clumsiness = 0.05 };
        Grow(fighter.OnServer, calling);
        for (var end = fighter.Now + 60 * Minutes; fighter.Now < end;)
            hunt(fighter);
        return fighter.Gains.Sum(gain => gain.inGotExp);
    }

    void Grow(Player player, Calling calling)
    {
        const int level = 15, points = 42;
        var server = running.Server;
        var character = player.Character;
        character.Job = calling.Jobs[0];
        character.Level = level;
        character.Str += calling.Points.outSTR * points / 2;
        character.Int += calling.Points.outINT * points / 2;
        character.Skills.AddRange(server.Skills.LevelsOf(character.Job).Where(no => server.Tables.skillItemData.Find(no, character.Job) is { skill_level: 1 }));
        var weapon = server.Tables.itemData.values.Where(kind => kind.itemsubKind == calling.Weapon && kind.equipLv < level).MaxBy(kind => kind.equipLv)!;
        player.Bag.Add(weapon, 1);
        character.Worn[EquipListResponsePacket.EquipParts.Right] =
            server.Items.In((int)InventoryType.BAG, character).Find(item => item.No == weapon.itemNo)!.Uid;
        player.ShowStatus();
    }

    // What is worth most on the way there. Nobody lacks anything meanwhile.
    static Monster[] Prey(Fighter fighter)
    {
        var player = fighter.OnServer;
        if (player.Hp < player.MaxHp / 2)
            player.Heal(player.MaxHp);
        player.SetSp(player.Status.inMaxSP);
        return [.. player.Field.Monsters.Where(monster => monster.Kind.monster_no != Kilnwalker && fighter.Sees(monster.Seat))
            .OrderByDescending(monster => monster.Kind.status_exp / (5 + Vector3.Distance(monster.Position, fighter.Position)))];
    }

    // Goes from one to the next without a rest, and uses each skill as soon as it is ready.
    void HuntHonestly(Fighter fighter)
    {
        var ready = new Dictionary<Attack, double>();
        var attacks = Attack.Of(running.Server, fighter.OnServer.Character);
        if (Prey(fighter) is not [var prey, ..])
            fighter.Step();
        else
        {
            for (; fighter.Sees(prey.Seat); Prey(fighter))
            {
                var distance = Vector3.Distance(prey.Position, fighter.Position);
                if (fighter.IsBusy)
                    fighter.Step();
                else if (distance <= fighter.Arms.Range && attacks.Find(attack => fighter.Now >= ready.GetValueOrDefault(attack) && attack.CanReach(distance)) is { } attack)
                {
                    ready[attack] = fighter.Now + attack.Facts.Skill.cool_time;
                    fighter.Use(prey.Seat, attack.Facts.No, attack.Time, attack.Volumes);
                }
                else
                    fighter.Strike(prey.Seat);
            }
        }
    }

    // Strikes as soon as it may, claims to hit all that are anywhere near, and owns up to no blow.
    void Cheat(Fighter fighter)
    {
        var player = fighter.OnServer;
        if (Prey(fighter) is [var first, ..] prey)
        {
            if (Vector3.Distance(first.Position, player.Position) > fighter.Arms.Range)
                fighter.Walk(first.Position);
            var blows = Attack.Of(running.Server, player.Character).Select(attack => (no: attack.Facts.No, volumes: attack.Volumes))
                .Concat(fighter.Arms.Blows.Select(blow => (no: blow.skill, volumes: new[] { blow.skill }))).ToArray();
            foreach (var (no, _) in blows)
                fighter.Invoke(no, first.Position);
            foreach (var monster in prey)
            {
                foreach (var (no, volumes) in blows)
                {
                    foreach (var volume in volumes)
                        fighter.Peer.Send(new HitAttackRequestPacket(no, volume, monster.Seat, 0, player.Position, default, 0));
                }
            }
        }
        fighter.Step();
    }
}
