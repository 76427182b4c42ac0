/*
 * Checks how PlayBudget turns a price, a point balance and a bag into a number of runs. The
 * constructor fills the item and constant tables before a budget is built. One test reads the
 * count and the lacking resources from LimitTo, the other reads from RemediesFor the items that
 * make up for missing points.
 */
using GELM.Dungeon;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The game computes how many times a player can pay for a dungeon with adventure points and items.</summary>
public sealed class PlayBudgetTests : GameTest
{
    const int Plum = 1, Thread = 2;

    public PlayBudgetTests()
    {
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = Plum, jpName = "Plum", generalValue1 = 50, maxStack = 99 }, new ItemElement { itemNo = Thread, jpName = "Thread", maxStack = 99 });
        GlobalResources.instance.constData.Fill(["DungeonPointRepairItem", $"{Plum}"]);
    }

    [Theory]
    [InlineData(100, 0, 250, 3, 0, 9, 4, ConditionResult.None)]
    [InlineData(100, 0, 250, 3, 0, 3, 3, ConditionResult.None)]
    [InlineData(100, 0, 40, 1, 0, 9, 0, ConditionResult.NotEnoughDp)]
    [InlineData(0, 2, 0, 0, 5, 9, 2, ConditionResult.None)]
    [InlineData(100, 2, 99, 0, 1, 9, 0, ConditionResult.NotEnoughDp | ConditionResult.NotEnoughItem)]
    [InlineData(0, 0, 0, 0, 0, 9, 9, ConditionResult.None)]
    public void DungeonRunCountIsLimitedByScarcestResource(int price, int threadsEach, int dp, int plums, int threads, int most, int count, ConditionResult lack)
    {
        // The locked pile of 9 threads must not count: 5 loose threads at 2 a run give 2 runs, not
        // 7. In the first case 250 points and 3 plums worth 50 each make 400, enough for 4 runs at
        // 100.
        Bag[] items = [new() { itemNo = Plum, itemCount = plums }, new() { itemNo = Thread, itemCount = threads }, new() { itemNo = Thread, itemCount = 9, locked = true }];
        Assert.Equal((count, lack), new PlayBudget(new() { dp = price, itemInfo = new(threadsEach > 0 ? Thread : 0, threadsEach) }, null, dp, items).LimitTo(most));
    }

    [Fact]
    public void OnlyMissingAdventurePointsAreRestoredWithItems()
    {
        var budget = new PlayBudget(new() { dp = 100 }, null, 120, [new() { itemNo = Plum, itemCount = 9 }]);
        Assert.Empty(budget.RemediesFor(1));
        // Three runs cost 300, so 180 points are missing. At 50 a plum that rounds up to 4, though
        // 9 are in the bag.
        Assert.Equal((Plum, 4), Assert.Single(budget.RemediesFor(3)) is var plums ? (plums.itemNo, plums.count) : default);
    }
}
