namespace LocalServer;

public sealed class CorrectionTests : TownTest
{
    const int Arena = 30405;

    [Fact]
    public void EqualStrengthArenaMarksAdjustedStatsAndRemovesAllBonuses()
    {
        Player.Character.Level = 30;
        Player.Recalculate();
        var sp = Player.Status.inMaxSP;
        Player.Character.Men = 20;
        Server.Get<Bonuses>().Add((_, sum) =>
            (sum.addMoveSpeedRate, sum.addMen, sum.addMSP, sum.highElementResistStatusS) = (0.2f, 10, 100, [new() { attribute = 5, value = 0.4f }]));
        // Like a guild's skill that only runs for some minutes.
        Server.Get<Bonuses>().Add((_, sum) => sum.addPlayerAtkRate = 0.2f, passes: true);
        Player.Recalculate();
        Assert.Equal((false, false, 0.2f), (Player.Status.field_change_max_hp, Player.Status.hasComplementAtkToPlayer, Player.Bonuses.addMoveSpeedRate));

        Player.Character.Field = Arena;
        Player.Recalculate();
        var status = Player.Status;
        Assert.Equal((600, true), (status.inMaxHP, status.field_change_max_hp));
        Assert.Equal((sp, true), (status.inMaxSP, status.field_change_max_sp));
        // The client's status page shows the mean of the attacks against players and monsters.
        Assert.Equal((340, true, 340, true), (status.inAtkToPlayer, status.hasComplementAtkToPlayer, status.inAtkToMob, status.hasComplementAtkToMob));
        Assert.Equal((16, true), (status.inHIT, status.isLevelSyncHit));
        // Despite its name, hasComplementMltDefToPlayer belongs to the flat defence: the client's status page uses it to choose the text
        // colour of that value.
        Assert.Equal((60, true), (status.inAddPhysicDefToPlayer, status.hasComplementMltDefToPlayer));
        Assert.Equal((0, 0), (Player.Bonuses.addMoveSpeedRate, Player.Bonuses.addPlayerAtkRate));
        Assert.Empty(Player.Bonuses.highElementResistStatusS!);
    }
}
