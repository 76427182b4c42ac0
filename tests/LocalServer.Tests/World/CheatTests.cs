namespace LocalServer;

/// <summary>
/// Compares how fast characters gain experience with an honest client, and with a client that claims as many hits as the server accepts.
/// </summary>
public sealed class CheatTests() : ServerTest(isGame: true)
{
    const int Slopes = 10102, Kilnwalker = 4;
    const double Minutes = 2;

    readonly Dictionary<int, double> _ready = [];
    int _blows;

    // With either client, all monsters nearby attack the player.
    [Theory]
    [InlineData("Blade")]
    [InlineData("Archer")]
    public void CheatingClientGainsLittleMoreExperienceThanHonestOne(string name)
    {
        var calling = Calling.All.First(calling => calling.Name == name);
        var honest = Earn(calling, "Rowan", HuntHonestly);
        var lying = Earn(calling, "Suli", Cheat);
        Assert.True(lying < 1.8 * honest, $"It learns {lying / honest:0.0} times as fast.");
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
        var character = player.Character;
        character.Job = calling.Jobs[0];
        character.Level = level;
        character.Str += calling.Points.outSTR * points / 2;
        character.Int += calling.Points.outINT * points / 2;
        character.Skills.AddRange(Server.Skills.LevelsOf(character.Job).Where(no => Server.Tables.skillItemData.Find(no, character.Job) is { skill_level: 1 }));
        var weapon = Server.Tables.itemData.values.Where(kind => kind.itemsubKind == calling.Weapon && kind.equipLv < level).MaxBy(kind => kind.equipLv)!;
        player.Bag.Add(weapon, 1);
        character.Worn[EquipListResponsePacket.EquipParts.Right] =
            Server.Items.In((int)InventoryType.BAG, character).Find(item => item.No == weapon.itemNo)!.Uid;
        player.ShowStatus();
    }

    // Returns the monsters, sorted by experience gained per distance walked. Before that, restores the player's health and mana, so that
    // neither player loses time by resting.
    static Monster[] Prey(Fighter fighter)
    {
        var player = fighter.OnServer;
        if (player.Hp < player.MaxHp / 2)
            player.Heal(player.MaxHp);
        player.SetSp(player.Status.inMaxSP);
        return [.. player.Field.Monsters.Where(monster => monster.Kind.monster_no != Kilnwalker && fighter.Sees(monster.Seat))
            .OrderByDescending(monster => monster.Kind.status_exp / (5 + Vector3.Distance(monster.Position, fighter.Position)))];
    }

    // Uses each skill as soon as it is ready, and reports only the monsters that it really hits.
    void HuntHonestly(Fighter fighter)
    {
        var player = fighter.OnServer;
        if (fighter.IsBusy || Prey(fighter) is not [var first, ..] prey)
        {
            fighter.Step();
            return;
        }
        var distance = Vector3.Distance(first.Position, fighter.Position);
        if (distance > fighter.Arms.Range)
        {
            fighter.Walk(first.Position);
            fighter.Step();
            return;
        }
        var attack = Attack.Of(Server, player.Character)
            .Find(attack => fighter.Now >= _ready.GetValueOrDefault(attack.Facts.No) && attack.CanReach(distance));
        var skill = attack?.Facts.No ?? fighter.Arms.Blows[_blows++ % fighter.Arms.Blows.Length].skill;
        var times = Server.Skills.Find(skill)!.Skill;
        _ready[skill] = fighter.Now + times.cool_time;
        // A different skill may follow immediately, but the same skill has a short recovery time.
        var rest = attack is null && times.derivation_skill_id.Length == 0 ? times.stiffen_time : 0;
        fighter.Begin(first.Seat, skill, times.spellcasting_time + times.invoke_time + rest, []);
        fighter.Peer.Ask("GetSrvTime");
        if (player.FindUse(skill, Server.Time) is { } use)
        {
            foreach (var volume in attack?.Volumes ?? [skill])
            {
                foreach (var monster in prey.Where(monster => use.Meets(use.Skill.Find(volume)!, monster.Position, monster.Kind.damage_area[0].damage_radius)))
                    fighter.Peer.Send(new HitAttackRequestPacket(skill, volume, monster.Seat, 0, fighter.Position, default, 0));
            }
        }
        fighter.Step();
    }

    // Attacks as often and runs as fast as the server allows, claims to hit all monsters nearby, and reports no hits against itself. It sends only as
    // much as the server answers at once, because claims that have to wait come too late.
    void Cheat(Fighter fighter)
    {
        const float step = 0.78f, nearby = 15;
        const double late = 0.1;
        var player = fighter.OnServer;
        if (player.Session.Account!.PaidUntil < Server.Time + late && Prey(fighter) is [var first, ..] prey)
        {
            var way = first.Position - player.Position;
            var place = player.Position + (way.Length() > fighter.Arms.Range ? way.Normalised() * step : default);
            var blows = Attack.Of(Server, player.Character).Select(attack => (no: attack.Facts.No, volumes: attack.Volumes))
                .Concat(fighter.Arms.Blows.Select(blow => (no: blow.skill, volumes: new[] { blow.skill }))).ToArray();
            foreach (var (no, _) in blows)
                fighter.Peer.Send(new InvokeSkillRequestPacket(no, first.Position, place, true));
            foreach (var monster in prey.Where(monster => Vector3.Distance(monster.Position, place) < nearby))
            {
                foreach (var (no, volumes) in blows)
                {
                    foreach (var volume in volumes)
                        fighter.Peer.Send(new HitAttackRequestPacket(no, volume, monster.Seat, 0, place, default, 0));
                }
            }
        }
        fighter.Step();
    }
}
