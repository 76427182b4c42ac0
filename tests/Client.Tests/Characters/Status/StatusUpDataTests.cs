/*
 * Checks the calculation behind distributing status points, without a window. Plan creates a
 * character with a given STR, 1 in the other stats and some free points. TryChange then moves
 * points between a stat and the remainder, and PointsToSend gives the amounts for the server.
 */
using StatusType = StatusUpData.StatusType;

public class StatusUpDataTests : GameTest
{
    /// <summary>
    /// Each row holds changes of the status that are made one after the other, with the resulting value and the remaining points after each
    /// change.
    /// </summary>
    [Theory]
    [InlineData(true, new long[] { 1, 1, -1 }, new[] { 6, 7, 6 }, new[] { 2, 1, 2 })]
    [InlineData(true, new long[] { 100, -2 }, new[] { 8, 6 }, new[] { 0, 2 })]
    [InlineData(true, new long[] { -3, 5 }, new[] { 2, 7 }, new[] { 6, 1 })]
    [InlineData(true, new long[] { -100, int.MinValue, int.MaxValue }, new[] { 1, 1, 8 }, new[] { 7, 7, 0 })]
    [InlineData(false, new long[] { 2, -2, -1 }, new[] { 7, 5, 5 }, new[] { 1, 3, 3 })]
    [InlineData(false, new long[] { 2, -3, }, new[] { 7, 7 }, new[] { 1, 1 })]
    public void StatusPointsChangeWithinAvailablePointsAndRules(bool isFree, long[] changes, int[] values, int[] rests)
    {
        // With free reset, changes are cut to what is possible: from 5 with 3 points, +100 gives
        // 8, and -100 gives 1 with 7 points left. Without it, 5 is the lower limit, and -3 from 7
        // is refused outright instead of stopping at 5.
        var plan = Plan(str: 5, points: 3, isFree);
        var bar = plan.barDataDic[StatusType.STR];
        // The query is lazy: the changes happen while Assert.Equal reads it, and reading it twice
        // would apply them twice.
        var seen = changes.Select(change =>
        {
            plan.TryChange(bar, change);
            return (bar.currentPoint, plan.restPoint);
        });
        Assert.Equal(values.Zip(rests), seen);
    }

    [Fact]
    public void StatusButtonsAreEnabledOnlyForPossibleChanges()
    {
        var plan = Plan(str: 5, points: 1, isFree: true);
        var str = plan.barDataDic[StatusType.STR];
        var dex = plan.barDataDic[StatusType.DEX];
        plan.UpdateBars();
        Assert.Equal((true, true, true, false), (str.isPushPlus, str.isPushMinus, dex.isPushPlus, dex.isPushMinus));
        plan.TryChange(dex, 1);
        Assert.Equal((false, true, false, true), (str.isPushPlus, str.isPushMinus, dex.isPushPlus, dex.isPushMinus));
    }

    [Fact]
    public void AllStatusPointsAreSentAfterResetInsteadOfOnlyChanges()
    {
        var plan = Plan(str: 10, points: 0, isFree: true);
        plan.TryChange(plan.barDataDic[StatusType.STR], -3);
        plan.TryChange(plan.barDataDic[StatusType.VIT], 2);
        // Lowering STR requires a reset, after which stats count from 1: STR 7 sends 6 and VIT 3
        // sends 2.
        Assert.Equal([6, 0, 2, 0, 0], plan.statusTypes.Select(plan.PointsToSend));

        plan = Plan(str: 10, points: 3, isFree: true);
        plan.TryChange(plan.barDataDic[StatusType.VIT], 2);
        Assert.Equal([0, 0, 2, 0, 0], plan.statusTypes.Select(plan.PointsToSend));
    }

    static StatusUpData Plan(int str, int points, bool isFree)
    {
        var plan = new StatusUpData();
        plan.SetStatus(new() { inBaseLv = 20, inBaseSTR = str, inBaseINT = 1, inBaseVIT = 1, inBaseMEN = 1, inBaseDEX = 1, inStatPt = points });
        plan.isFreeStatusReset = isFree;
        return plan;
    }
}
