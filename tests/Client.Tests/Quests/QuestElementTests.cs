public sealed class QuestElementTests : GameTest
{
    static readonly global::QuestData Table = new();

    [Fact]
    public void QuestTableRecordIsReadCompletely()
    {
        using var w = new BinaryStreamWriter();
        void Text(string text, bool isLong = false) => w.WriteString(text, isLong);
        void Ints(params int[] values) => Array.ForEach(values, w.WriteInt);
        void Rewards(params (int item, int count, float rate)[] rewards)
        {
            foreach (var (item, count, rate) in rewards)
            {
                Ints(item, count);
                w.WriteFloat(rate);
            }
        }

        Ints(100);
        w.WriteByte((byte)QuestElement.Type.Event);
        Text("Name");
        Text("Description", isLong: true);
        Ints(0, 12, -1, 3);
        w.WriteByte((byte)QuestElement.RepeatType.Weekly);
        Text("2024/01/01 00:00:00");
        Ints(7);
        w.WriteByte((byte)Week.Friday);
        Ints(10101);
        w.WriteByte((byte)QuestElement.TargetType.Achieve);
        Ints(5001, 1, 0, 0, 0, 0, /* items */ 21, 2, 0, 0, 0, 0, /* exp, jexp, money */ 1, 2, 0, 0, 5, 0);
        Rewards((31, 1, 25.5f), (32, 2, 100), default);
        Ints(20001);
        w.WriteVector3(new(1, 2, 3));
        Ints(1, 2, 3, 4, 5, 6, 7, 8, 9, /* ranking */ 10, 33, 1);
        Text("Category");
        Ints(4);
        Text("06:00:00");
        Ints(20, 31);
        Text("unused");
        Ints(600, 10, 20, 8, 101);
        w.WriteVector3(new(4, 5, 6));
        Ints(41, 2, 42, 1, 2, 3);
        w.WriteByte(9);
        Ints(9, 11, 12, 9, 9);
        w.WriteBool(true);
        Text("");
        Text("2024/02/01");
        w.WriteBool(true);
        Ints(9, 9, 102);
        Text("en,,ja");
        Ints(30);
        Text("3+");
        Text("0,x");
        w.WriteBool(true);
        w.WriteBool(true);
        Text("");
        Text("never");
        w.WriteByte((byte)QuestElement.ShowRewardType.Item);
        Ints(1, 7, 9, 0, (int)QuestElement.TotallyType.Daily);
        Text("13,,x", isLong: true);
        w.WriteBool(true);
        Ints(3);
        w.WriteBool(true);
        Ints(10102);

        Assert.True(Table.Create(TableFile.Write([w.ToBytes()])));
        var quest = Table.Find(100)!;
        Assert.Equal(("Name", "Description", "Category", "3+"), (quest.name, quest.description, quest.categoryName, quest.recommendLevel));
        Assert.Equal([12, 13, 0], quest.triggerQuestIds);
        Assert.Equal((3, 30, int.MaxValue - 100), (quest.showLvRange.minValue, quest.showLvRange.maxValue, quest.sortPriority));
        Assert.Equal((new DateTime(2024, 1, 1, 6, 0, 0), new DateTime(2024, 1, 8, 6, 0, 0)), (quest.startDate, quest.endDate));
        Assert.Equal((null, new DateTime(2024, 2, 1)), (quest.showNoAcceptStartDate, quest.showNoAcceptEndDate));
        Assert.Equal((5001, 0, 21, 2), (quest.targetAchieves[0].achieveNo, quest.targetMobs[0].monsterNo, quest.targetItems[0].itemNo, quest.targetItems[0].count));
        Assert.Equal((2L, 5L, 25.5f, 32),
            (quest.rewardExpRange.maxValue, quest.rewardMoneyRange.minValue, quest.rewardItems[0].rate, quest.rewardItems[1].itemInfo.itemNo));
        Assert.Equal((20001, 9, 20, 31, 8, 101),
            (quest.specialDefeatFieldNo, quest.worldCollectRateRewardInfos[2].money, quest.transferDP, quest.shopNo, quest.raidJoinCapacity, quest.nextRaidQuestId));
        Assert.Equal((41, 2, 42, 3, 11, 12, 102), (quest.keyItemInfo.itemNo, quest.keyItemInfo.count, quest.openItemInfo.itemNo, quest.openItemInfo.count,
            quest.rewardGachaTicket, quest.rewardShopCoin, quest.nextAutoAcceptQuestID));
        Assert.Equal(["en", "ja"], quest.permitLangs);
        Assert.True(quest is
        {
            needFeatureCheck: false, isWorldType: true, enableTrackProgress: false, isShowRewardMoney: true, isShowRewardExp: false,
            showIgnoreTrigger: true, autoTargetFieldNo: 10102,
        });
        Assert.True(quest.isDuringWeek(new(2024, 1, 6, 3, 59, 0)) && !quest.isDuringWeek(new(2024, 1, 6, 4, 0, 0)));
    }
}
