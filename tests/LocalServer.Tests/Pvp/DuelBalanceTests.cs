namespace LocalServer;

/// <summary>Fights between players are fair and last long enough to answer. bench/Sparring tells it more exactly.</summary>
public sealed class DuelBalanceTests
{
    const int Own = 30400, Equal = 30407, Fights = 40;

    [Theory]
    [InlineData(Own, 17, 17)]
    [InlineData(Own, 30, 30)]
    [InlineData(Equal, 20, 20)]
    [InlineData(Equal, 30, 30)]
    public void NoLineAlwaysWinsAndNobodyFallsBeforeHeCanAnswer(int field, int level, int other)
    {
        foreach (var (first, second) in new[] { (0, 1), (0, 2), (1, 2) })
        {
            var duels = Duels.Fight(field, (first, second), (level, other), Fights);
            Assert.InRange(duels.Wins, 0.15, 0.85);
            Assert.InRange(duels.Usual, 20, 60);
            Assert.InRange(duels.HardestBlow, 0, 1 / 3.0);
        }
    }
}
