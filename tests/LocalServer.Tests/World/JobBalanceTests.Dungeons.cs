namespace LocalServer;

// Whoever waits on the last floor of a dungeon, for one player or for four.
public sealed partial class JobBalanceTests
{
    const int Cellar = 30303, BigButtonhole = 2110;
    const int Wash = 30323, Mangle = 2120;
    const int Stair = 30334, Mistake = 2130;

    [Theory]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 0)]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 1)]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 2)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 0)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 1)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 2)]
    [InlineData(Wash, Mangle, HoneyedTea, 18, 0, 2)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 0)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 1)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 2)]
    public void TheRulerOfADungeonIsBeatenByWhoeverHeedsItsSigns(int floor, int kind, int meal, int level, params int[] lines)
    {
        var (isBeaten, seconds) = Face(floor, kind, meal, level, nimbleness: 0.85, lines);
        Assert.True(isBeaten);
        Assert.InRange(seconds, 45, 360);
    }

    [Theory]
    [InlineData(Cellar, BigButtonhole, 12)]
    [InlineData(Wash, Mangle, 20)]
    [InlineData(Stair, Mistake, 30)]
    public void WhoeverStandsStillBeforeTheRulerOfADungeonFalls(int floor, int kind, int level) =>
        Assert.False(Face(floor, kind, Tea, level, nimbleness: 0, 0).isBeaten);
}
