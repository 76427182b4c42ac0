namespace LocalServer;

public sealed class AfflictionTests : ServerTest
{
    const int Dewbell = 1, Cloudram = 2, Kilnwalker = 4;

    readonly Fighter _fighter;

    public AfflictionTests() : base(isGame: true) => _fighter = new(running, "Rowan");

    [Theory]
    [InlineData("poison 100 3.5", Cloudram, 30)]
    [InlineData("poison 0 3.5", Cloudram, 0)]
    [InlineData("poison 100 3.5", Kilnwalker, 30)]
    [InlineData("poison 100 30", Dewbell, 54)]
    public void PoisonDealsDamageEachSecondUntilExpired(string script, int kind, int lost)
    {
        var monster = Afflict(kind, script, strength: 10);
        Wait(8);
        Assert.Equal(lost, monster.MaxHp - monster.Hp);
    }

    [Theory]
    [InlineData("stun 100 4", Cloudram, true)]
    [InlineData("sleep 100 4", Cloudram, true)]
    [InlineData("stun 100 4", Kilnwalker, false)]
    public void StunAndSleepStopMonstersThatAreNotImmune(string script, int kind, bool isHelpless)
    {
        var monster = Afflict(kind, script, strength: 0);
        Assert.Equal(isHelpless, monster.Afflictions.IsHelpless);
        if (!isHelpless)
            return;
        var place = monster.Position;
        monster.Hurt(_fighter.OnServer, 1);
        Wait(3);
        Assert.Equal(place, monster.Position);
        Wait(3);
        Assert.NotEqual(place, monster.Position);
    }

    [Fact]
    public void AttackWakesSleepingMonster()
    {
        var monster = Afflict(Cloudram, "sleep 100 30", strength: 0);
        Wounds.Strike(_fighter.OnServer, monster, 1);
        Assert.False(monster.Afflictions.IsHelpless);
    }

    [Theory]
    [InlineData(30, 10, 20, 10, 30, 30)]
    [InlineData(30, 2, 20, 10, 30, 20)]
    [InlineData(20, 10, 30, 2, 30, 20)]
    [InlineData(20, 10, -30, 2, -30, 20)]
    public void WeakerBuffDoesNotReplaceStrongerOne(int first, int firstTime, int second, int secondTime, int now, int later)
    {
        var player = _fighter.OnServer;
        player.Afflictions.Take(new("upMagDefRate", [first, firstTime]), player, 0, Server.Time);
        player.Afflictions.Take(new("upMagDefRate", [second, secondTime]), player, 0, Server.Time);
        Assert.Equal(now / 100f, player.Afflictions.Share("upMagDefRate"), 3);
        Wait(3);
        Assert.Equal(later / 100f, player.Afflictions.Share("upMagDefRate"), 3);
        Wait(8);
        Assert.False(player.Afflictions.Has("upMagDefRate"));
    }

    [Fact]
    public void AttackingEndsAllHidingEffects()
    {
        var player = _fighter.OnServer;
        Befall(player, "hide -20 8; hide -20 5");
        Assert.True(player.Invoke(Server.Skills.Find(1)!, Server.Time));
        Assert.False(player.Afflictions.Has(Change.Hiding));
    }

    [Fact]
    public void StatusBuffExpiresAfterItsDuration()
    {
        var player = _fighter.OnServer;
        player.Afflictions.Take(new("upAtkRate", [30, 2]), player, 0, Server.Time);
        Assert.Equal(0.3f, player.Afflictions.Share("upAtkRate"), 3);
        Wait(3);
        Assert.Equal(0, player.Afflictions.Share("upAtkRate"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void FullSleepResistancePreventsSleep(float resistance, bool isHelpless)
    {
        var player = _fighter.OnServer;
        Server.Get<Bonuses>().Add((_, sum) => sum.addSleepResistRate += resistance);
        player.Recalculate();
        player.Afflictions.Take(new("sleep", [100, 5]), player, 0, Server.Time);
        Assert.Equal(isHelpless, player.Afflictions.IsHelpless);
    }

    [Theory]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_FIRE, true)]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_FIRE2, true)]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_WATER, false)]
    public void ElementResistanceProtectsOnlyAgainstItsElement(sbyte element, bool holds)
    {
        var player = _fighter.OnServer;
        Server.Get<Bonuses>().Add((_, sum) => sum.highElementResistStatusS = [new() { attribute = (int)ElementType.Fire1, value = 1 }]);
        player.Recalculate();
        var monster = player.Field.Monsters.First(monster => monster.Kind.monster_no == Kilnwalker);
        var blow = new AttackCollisionElement { damage_element = element, damage_player_coefficient = 10, periphery_damage_coefficient = 1 };
        Assert.Equal(holds, Damage.OnPlayer(monster, player, blow, rate: 0) == 1);
    }

    [Theory]
    [InlineData("silence", false, true)]
    [InlineData("fear", false, true)]
    [InlineData("detention", false, true)]
    [InlineData("restrict_skill", false, true)]
    [InlineData("petrification", false, false)]
    [InlineData("sick", true, true)]
    public void StatusEffectsBlockSkillsAndSomeAlsoPlainAttacks(string condition, bool usesSkills, bool strikes)
    {
        var player = _fighter.OnServer;
        var skills = Server.Skills;
        var sweep = Fighter.Sweep;
        var blow = 1;
        Assert.True(player.Invoke(skills.Find(sweep)!, Server.Time));
        Wait(20);
        Befall(player, $"{condition} 100 9");
        Assert.Equal(strikes, player.Invoke(skills.Find(blow)!, Server.Time));
        Wait(3);
        Assert.Equal(usesSkills, player.Invoke(skills.Find(sweep)!, Server.Time));
        Wait(7);
        Assert.True(player.Invoke(skills.Find(sweep)!, Server.Time));
    }

    [Theory]
    [InlineData("silence", true)]
    [InlineData("fear", true)]
    [InlineData("stop", false)]
    [InlineData("restrict_dash", false)]
    public void DashIsOnlyBlockedByEffectsThatHoldPlayerInPlace(string condition, bool dashes)
    {
        var player = _fighter.OnServer;
        var skill = Server.Tables.skillItemData.Find(Server.Skills.OnBar(player.Character, Fighter.Sweep))!;
        Befall(player, $"{condition} 100 9");
        skill.IsDashSkill = true;
        var isUsed = player.Invoke(Server.Skills.Find(Fighter.Sweep)!, Server.Time);
        skill.IsDashSkill = false;
        Assert.Equal(dashes, isUsed);
    }

    [Theory]
    [InlineData("electricshock 100 3.5", false, 30)]
    [InlineData("frostbite 100 3.5", false, 15)]
    [InlineData("bleeding 100 3.5", false, 0)]
    [InlineData("bleeding 100 3.5", true, 30)]
    [InlineData("curse 100 3.5", false, 50)]
    [InlineData("curse 100 3.5; heal_condition", false, 0)]
    [InlineData("resist_condition 100 9; electricshock 100 3.5", false, 0)]
    public void StatusEffectsDealTheirSpecificDamage(string script, bool walks, int lost)
    {
        var player = _fighter.OnServer;
        var monster = player.Field.Monsters.First(monster => monster.Kind.monster_no == Dewbell);
        foreach (var command in ScriptCommand.Read(script))
            player.Afflictions.Take(command, monster, 10, Server.Time);
        for (var second = 0; second < 5; second++)
        {
            if (walks)
                player.Warp(player.Position + Vector3.UnitX);
            Wait(1);
        }
        Assert.Equal(lost, player.MaxHp - player.Hp);
    }

    [Fact]
    public void GutsEffectSurvivesOneDeadlyAttack()
    {
        var player = _fighter.OnServer;
        var monster = player.Field.Monsters[0];
        Befall(player, "guts 100 9");
        Wounds.Strike(monster, player, 9999);
        Assert.Equal(1, player.Hp);
        Wounds.Strike(monster, player, 9999);
        Assert.False(player.IsAlive);
    }

    [Fact]
    public void RemedyIsConsumedOnlyIfStatusEffectIsCured()
    {
        const int plaster = 6038004;
        var player = _fighter.OnServer;
        player.Bag.Add(Server.Tables.itemData.Find(plaster)!, 2);
        Befall(player, "silence 100 30");
        Assert.Equal((InventoryUseResponsePacket.Result.NG, 2), Use());
        Befall(player, "bleeding 100 30");
        Assert.Equal((InventoryUseResponsePacket.Result.OK, 1), Use());
        Assert.Equal((false, true), (player.Afflictions.Has("bleeding"), player.Afflictions.Has("silence")));

        (InventoryUseResponsePacket.Result, int) Use()
        {
            var result = _fighter.Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(player.Bag.Free(plaster)[0].Uid, true, 0)).inResult;
            return (result, player.Bag.Free(plaster).Sum(pile => pile.Count));
        }
    }

    [Theory]
    [InlineData("fear 100 5", true)]
    [InlineData("", false)]
    public void FrightenedMonsterRunsAway(string script, bool flees)
    {
        var monster = Afflict(Cloudram, script, strength: 0);
        _fighter.Appear(monster.Position + new Vector3(2, 0, 0));
        monster.Hurt(_fighter.OnServer, 1);
        Wait(3);
        Assert.Equal(flees, Vector3.Distance(monster.Position, _fighter.Position) > 5);
    }

    [Fact]
    public void MonstersIgnoreInvisiblePlayerUntilPlayerAttacks()
    {
        var player = _fighter.OnServer;
        var monster = Afflict(Cloudram, "", strength: 0);
        _fighter.Appear(monster.Position + new Vector3(2, 0, 0));
        Befall(player, "hide -20 20");
        monster.Hurt(player, 1);
        Wait(5);
        Assert.Null(_fighter.Hunter);
        _fighter.Invoke(1);
        _fighter.Hear();
        monster.Hurt(player, 1);
        Wait(5);
        Assert.NotNull(_fighter.Hunter);
    }

    /// <summary>For each harmful effect of monsters that lasts long enough to react, the shops sell a potion against it.</summary>
    [Fact]
    public void ShopsSellRemediesAgainstMonsterStatusEffects()
    {
        var tables = Server.Tables;
        var remedies = tables.shopItemData.values.SelectMany(offer => ScriptCommand.Read(tables.itemData.Find(offer.shopItemNo)?.script ?? ""))
            .Where(command => command.Word == Afflictions.Remedy).SelectMany(command => command.Text.Split(' ')).ToHashSet();
        Assert.Empty(
            from skill in tables.aiSkillSetData.values.Select(set => set.skill_id).Distinct()
            from command in Server.Skills.Facts(skill)?.Script ?? []
            where Condition.All.TryGetValue(command.Word, out var condition) && condition.Holds != Hold.Everything && command.Number(1) >= 3
                && !remedies.Contains(command.Word)
            select $"{command.Word} by {skill}");
    }

    void Befall(Player player, string script)
    {
        foreach (var command in ScriptCommand.Read(script))
            player.Afflictions.Take(command, player, 0, Server.Time);
    }

    Monster Afflict(int kind, string script, long strength)
    {
        var monster = _fighter.OnServer.Field.Monsters.First(monster => monster.Kind.monster_no == kind);
        foreach (var command in ScriptCommand.Read(script))
            monster.Afflictions.Take(command, _fighter.OnServer, strength, Server.Time);
        return monster;
    }

    void Wait(double seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
            _fighter.Step();
    }
}
