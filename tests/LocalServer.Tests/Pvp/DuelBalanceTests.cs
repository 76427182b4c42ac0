namespace LocalServer;

/// <summary>
/// Duels between any two job lines are fair, and last long enough for players to react. The program in bench/Sparring measures this more
/// precisely.
/// </summary>
public sealed class DuelBalanceTests
{
    const int Own = 30400, Equal = 30407, Fights = 40, Breath = 111, BattleRoyal = 2601;

    [Theory]
    [InlineData(Own, "17")]
    [InlineData(Own, "30")]
    [InlineData(Own, "30/7")]
    [InlineData(Equal, "17")]
    [InlineData(Equal, "20")]
    [InlineData(Equal, "30")]
    [InlineData(Equal, "30b")]
    [InlineData(Equal, "30/7")]
    [InlineData(Equal, "30", "30/7")]
    public void NoJobAlwaysWinsDuelsOrWinsTooQuickly(int field, string strength, string? other = null)
    {
        foreach (var (first, second) in new[] { (0, 1), (0, 2), (1, 2) })
        {
            var duels = Duels.Fight(field, Strength.Read(first, strength), Strength.Read(second, other ?? strength), Fights);
            Assert.InRange(duels.Wins, 0.15, 0.85);
            Assert.InRange(duels.Usual, 20, 60);
            Assert.InRange(duels.HardestBlow, 0, 1 / 3.0);
        }
    }

    [Fact]
    public void NobodyHealsWithItemsInArenas()
    {
        using var running = new RunningServer(isGame: true);
        var tables = running.Server.Tables;
        Assert.All([.. tables.pvRuleData.values.Select(rule => rule.mapNo), .. tables.leagueSettingData.values.Select(rule => rule.fieldNo),
            .. tables.officialPvRuleData.values.Select(rule => rule.mapNo), tables.pvPvEBattleRoyalEventData.Find(BattleRoyal)!.fieldNo],
            arena => Assert.Equal((false, true), (tables.fieldData.Find(arena)!.heal_item_use, tables.recoveryInvalidFieldData.Find(arena) is not null)));
    }

    [Fact]
    public void LeagueGivesPlayersOfAllLevelsEqualStrength()
    {
        using var running = new RunningServer(isGame: true);
        var arena = running.Server.Tables.leagueSettingData.Find(LeagueUtilBase.EntryRule.RankMatch)!.fieldNo;
        var room = new Room(running.Server, PvpRoomMode.Pvp, new() { Field = arena, Places = 2, Sides = 2, Wait = 1000, Duration = 1000 });
        using var young = new Duellist(running, new(Line: 0, Level: 17), seed: 1);
        using var old = new Duellist(running, new(Line: 0, Level: 30), seed: 2);
        foreach (var duellist in new[] { young, old })
        {
            room.Take(duellist.Player.Character);
            duellist.Enter(room);
        }
        room.Start();
        Assert.Equal(PowerOf(old.Player), PowerOf(young.Player));

        (long, int, long) PowerOf(Player player) =>
            (player.MaxHp, player.Status.inAtkToPlayer, Damage.Healing(player, running.Server.Tables.attackCollisionData.Find(Breath)!));
    }
}
