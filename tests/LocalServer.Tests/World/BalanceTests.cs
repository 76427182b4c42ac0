namespace LocalServer;

/// <summary>The monsters on the first map are neither too easy nor too hard for new characters.</summary>
public sealed class BalanceTests() : ServerTest(isGame: true)
{
    const int Dewbell = 1, Cloudram = 2, Kilnwalker = 4;
    const int Tea = 1010027;

    [Fact]
    public void NewCharacterLevelsUpAfterThreeWeakMonsters()
    {
        using var fighter = new Fighter(running, "Rowan");
        var strikes = new List<int>();
        while (fighter.Status.inBaseLv < 2)
        {
            fighter.Fight(Nearest(fighter, Dewbell));
            Assert.True(fighter.Hp > 0);
            strikes.Add(fighter.Strikes);
        }
        Assert.Equal(3, strikes.Count);
        Assert.InRange(strikes.Average(), 3, 4);
        Assert.Equal(3, fighter.Status.inStatPt);
    }

    /// <summary>The damage of a skill matches the percentage in its description, which is stored in another table.</summary>
    [Fact]
    public void SkillDamageMatchesItsDescription()
    {
        var tables = Server.Tables;
        var wrong = tables.skillItemData.values.Where(skill => skill.hitDamValue + skill.hitHealValue > 0).Where(skill =>
        {
            var group = tables.skillData.Find(skill.charge0_normal_skill_id)!.hit_group_no[0];
            var area = tables.attackCollisionData.Find(tables.attackCollisionGroupData.Find(group)[0].hit_area_no)!;
            var (told, factor) = area.isHealSkill ? (skill.hitHealValue, area.damage_player_coefficient) : (skill.hitDamValue, area.damage_monster_coefficient);
            return MathF.Abs(factor * 100 - told) > 0.5f;
        });
        Assert.Empty(wrong.Select(skill => $"{skill.fullName} ({skill.skill_item_no})"));
    }

    // The areas of normal attacks end as soon as the attacker moves on. If they flew, they would disappear before they reach a distant target.
    [Fact]
    public void EverythingThatFliesOutlastsItsSkill()
    {
        var tables = Server.Tables;
        var flying = tables.skillData.values.SelectMany(skill => skill.hit_group_no.SelectMany(tables.attackCollisionGroupData.Find)
            .Where(volume => volume.move_speed > 0).Select(volume => (skill.skill_id, area: tables.attackCollisionData.Find(volume.hit_area_no)!)));
        Assert.NotEmpty(flying);
        Assert.Empty(flying.Where(shot => shot.area.occur_type == AttackCollisionElement.OCCUR_TYPE_NORMAL).Select(shot => shot.skill_id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NewCharacterBeatsMediumMonsterOnlyWithPotions(bool hasTea)
    {
        var won = 0;
        for (var round = 0; round < 5; round++)
        {
            using var fighter = new Fighter(running, $"Rowan{round}");
            if (!hasTea)
                running.EmptyBag(fighter.OnServer);
            fighter.Fight(Nearest(fighter, Cloudram), () =>
            {
                if (fighter.Hp < 100 && Server.Items.In((int)InventoryType.BAG, fighter.OnServer.Character).Find(item => item.No == Tea) is { } tea)
                    fighter.Peer.Send(new InventoryUseRequestPacket(tea.Uid, false, 0));
            });
            won += fighter.Hp > 0 ? 1 : 0;
        }
        Assert.InRange(won, hasTea ? 4 : 0, hasTea ? 5 : 2);
    }

    [Fact]
    public void PeacefulMonstersDoNotAttackIdlePlayer()
    {
        using var fighter = new Fighter(running, "Rowan");
        var grazing = Nearest(fighter, Cloudram);
        for (var i = 0; i < 400; i++)
        {
            if (Vector3.Distance(fighter.Position, fighter.PlaceOf(grazing)) > 2)
                fighter.Walk(fighter.PlaceOf(grazing));
            fighter.Step();
        }
        Assert.Null(fighter.Hunter);
    }

    [Fact]
    public void NewCharacterCanOnlyFleeFromStrongMonster()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = Nearest(fighter, Kilnwalker);
        while (fighter.Hp == fighter.Status.inMaxHP)
        {
            fighter.Walk(fighter.PlaceOf(monster));
            fighter.Step();
        }
        for (var i = 0; i < 100; i++)
        {
            fighter.Walk(fighter.Peer.Position);
            fighter.Step();
        }
        Assert.True(fighter.Hp > 0);
        fighter.Fight(Nearest(fighter, Kilnwalker));
        Assert.Equal(0, fighter.Hp);
    }

    // Walks towards the area of a kind of monster until one of them is visible.
    static SeatNo Nearest(Fighter fighter, int kind)
    {
        var home = new Vector3(2, 0, 60);
        for (var i = 0; i < 600; i++)
        {
            if (fighter.Find(kind) is { } monster)
                return monster;
            fighter.Walk(home);
            fighter.Step();
        }
        throw new TimeoutException("There is no such monster.");
    }
}
