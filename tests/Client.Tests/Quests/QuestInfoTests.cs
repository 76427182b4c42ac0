using GELM.Quest;

public sealed class QuestInfoTests : QuestTest
{
    [Theory]
    [InlineData(0, 10, 0)]
    [InlineData(4, 10, 0.4)]
    [InlineData(1, 200, 0.01)]
    [InlineData(199, 200, 0.99)]
    [InlineData(15, 10, 1)]
    public void QuestProgressIsNotShownCompleteTooEarly(int done, int needed, double percent)
    {
        var quest = new QuestInfo { element = Defeat(1, needed), acceptStatus = AcceptStatus.Accept };
        Assert.Equal(done > 0, quest.UpdateDefeatCount(Bell, done));
        Assert.Equal((percent, percent >= 1), (quest.progressPercent, quest.isWaitReport));
        quest.QuestReport();
        Assert.Equal((0, false), (quest.progressPercent, quest.isWaitReport));
    }

    [Fact]
    public void QuestKillsStopAtTargetButItemCountContinues()
    {
        var element = Defeat(1, 10);
        element.targetType = QuestElement.TargetType.DefeatCollect;
        element.targetItems[0] = new(Dew, 5);
        var quest = new QuestInfo { element = element };
        Assert.False(quest.UpdateDefeatDiff(Ram, 1));
        Assert.True(quest.UpdateDefeatCount([15, 3, 0]));
        Assert.False(quest.UpdateDefeatCount([7, 0, 0]));
        Assert.True(quest.UpdateCollectCount(new InventoryListResponsePacket.Bag[] { new() { itemNo = Dew, itemCount = 4 }, new() { itemNo = Dew, itemCount = 3 } }));
        Assert.Equal((10, 7, 15), (quest.defeatProgresses[0], quest.collectProgresses[0], quest.progressTotalCount));
        Assert.Equal("Dew (<color=white>5</color>/5)\nBell (10/10)", quest.progressText);
        quest.UpdateCollectDiff(Dew, -8);
        Assert.Equal("Dew (<color=red>-1</color>/5)\nBell (10/10)", quest.progressText);

        quest.QuestAbort();
        Assert.Equal(("Dew (<color=red>-1</color>/5)\nBell (0/10)", false), (quest.progressText, quest.isWaitReport));
    }
}
