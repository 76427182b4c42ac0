namespace LocalServer;

public sealed class LootTests() : ServerTest(isGame: true)
{
    const int Selvage = 77, Tamed = 116, LastKnot = 4010078;

    [Fact]
    public void EveryPlayerWithQuestGetsQuestItemFromBoss()
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        using var passerBy = new Fighter(running, "Alder");
        Fighter[] all = [first, second, passerBy];
        foreach (var friend in (Fighter[])[first, second])
            friend.OnServer.Character.Quests[Tamed] = new int[3];
        var monster = first.OnServer.Field.Summon(Server.Tables.monsterData.Find(Selvage)!, first.Position, 0)!;
        Array.ForEach(all, fighter => Wounds.Strike(fighter.OnServer, monster, 1));
        Wounds.Strike(passerBy.OnServer, monster, monster.Hp);
        Assert.Equal([1, 1, 0], all.Select(fighter => fighter.OnServer.Bag.Free(LastKnot).Sum(pile => pile.Count)));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    public void DisconnectedPlayerKeepsShareOfExperienceUnlikeOneWhoLeft(bool isLost, bool isInParty, bool hasShare)
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        if (isInParty)
            first.Peer.FormParty(second.Peer);
        var away = first.OnServer;
        var monster = away.Field.Summon(Server.Tables.monsterData.Find(Selvage)!, first.Position, 0)!;
        Wounds.Strike(away, monster, monster.Hp / 2);
        if (isLost)
            first.Peer.Dispose();
        else
            first.Peer.Send(new ChannelChangeRequest());
        running.Wait(() => away.HasLeft ? "" : null, "an empty seat");
        Wounds.Strike(second.OnServer, monster, monster.Hp);
        Assert.Equal((hasShare, true), (HasGrown(away.Character), HasGrown(second.OnServer.Character)));

        static bool HasGrown(Character character) => character is { Exp: > 0 } or { Level: > 1 };
    }

    [Fact]
    public void QuestCountsMonsterOnceAfterPartyMemberDied()
    {
        const int bells = 1, dewbell = 1;
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        first.Peer.FormParty(second.Peer);
        first.OnServer.Character.Quests[bells] = new int[3];
        var monster = first.OnServer.Field.Summon(Server.Tables.monsterData.Find(dewbell)!, first.Position, 0)!;
        Wounds.Strike(first.OnServer, monster, 1);
        Wounds.Strike(second.OnServer, monster, 1);
        Wounds.Strike(monster, second.OnServer, second.OnServer.MaxHp);
        Wounds.Strike(first.OnServer, monster, monster.Hp);
        Assert.Equal(1, first.OnServer.Character.Quests[bells][0]);
    }

    [Fact]
    public void MonsterDefeatedOnFullDiskStillDisappears()
    {
        using var fighter = new Fighter(running, "Rowan");
        var monster = fighter.OnServer.Field.Summon(Server.Tables.monsterData.Find(Selvage)!, fighter.Position, 0)!;
        running.FillDisk(true);
        Assert.ThrowsAny<Exception>(() => Wounds.Strike(fighter.OnServer, monster, monster.Hp));
        Assert.DoesNotContain(monster, fighter.OnServer.Field.Monsters);
    }
}
