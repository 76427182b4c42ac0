namespace LocalServer;

public sealed class CorrectionTests : TownTest
{
    const int Arena = 30405;

    [Fact]
    public void EqualStrengthArenaMarksAdjustedStatsAndRemovesSpeedBonus()
    {
        Server.Get<Bonuses>().Add((_, sum) => sum.addMoveSpeedRate += 0.2f);
        Player.Recalculate();
        Assert.Equal((false, false, 0.2f), (Player.Status.field_change_max_hp, Player.Status.hasComplementAtkToPlayer, Player.Bonuses.addMoveSpeedRate));

        Player.Character.Field = Arena;
        Player.Recalculate();
        var status = Player.Status;
        Assert.Equal((600, true), (status.inMaxHP, status.field_change_max_hp));
        Assert.Equal((340, true, false), (status.inAtkToPlayer, status.hasComplementAtkToPlayer, status.hasComplementAtkToMob));
        // Despite its name, hasComplementMltDefToPlayer belongs to the flat defence: the client's status page uses it to choose the text
        // colour of that value.
        Assert.Equal((60, true), (status.inAddPhysicDefToPlayer, status.hasComplementMltDefToPlayer));
        Assert.Equal(0, Player.Bonuses.addMoveSpeedRate);
    }
}
