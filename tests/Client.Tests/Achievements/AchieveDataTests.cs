using GELM.Achievement;

public sealed class AchieveDataTests : AchievementTest
{
    [Fact]
    public void SecretOrLockedAchievementsAreHiddenFromList()
    {
        clears.AddRange([new() { achive_no = 1 }, new() { achive_no = 3, gained = true }]);
        Fetch(Deed(1, "done"), Deed(2, "secret", hide: AchievementElement.ListedOnceCleared), Deed(3, "secret no more", hide: AchievementElement.ListedOnceCleared),
            Deed(4, "part of another", hide: AchievementElement.NeverListed), Deed(5, "after the first"), Deed(6, "after the second"));
        Deeds.FindAchieveInfo(5)!.element.showConditionAchieveIds = [1];
        Deeds.FindAchieveInfo(6)!.element.showConditionAchieveIds = [1, 2];
        Assert.Equal(["done", "secret no more", "after the first"], Deeds.showAchieveInfoList.Select(info => info.element.name));
        Assert.Equal([1], Deeds.GainWaitAchievementInfos().Select(info => info.element.achive_no));
        Assert.True(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Achieve));
    }

    [Fact]
    public void CompletedAchievementIsMarkedNewUntilRewardIsCollected()
    {
        var told = new List<int>();
        Deeds.onAddNewClearAchieve.Add(told.Add);
        Deeds.onRemoveNewClearAchieve.Add(no => told.Add(-no));
        Deeds.AchieveClear(1);
        Assert.False(Deeds.CheckAchieveClear(1));

        Fetch(Deed(1, "one"), Deed(2, "two", money: 0));
        Deeds.AchieveClear(1);
        Deeds.AchieveClear(1);
        Deeds.AchieveClear(2);
        var one = Deeds.FindAchieveInfo(1)!;
        var two = Deeds.FindAchieveInfo(2)!;
        Assert.Equal((true, false, 2), (one.isShowNew, two.isShowNew, Deeds.newAchieveList.Count));
        Assert.Equal((true, true), (two.isComplete, MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Achieve)));
        Deeds.ReceiptReward(one);
        Assert.Equal((true, false), (one.isComplete, MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Achieve)));
        Assert.Equal([1, 1, 2, -1], told);
    }

    [Fact]
    public void FailedReloadKeepsCompletedAchievements()
    {
        clears.Add(new() { achive_no = 1 });
        Fetch(Deed(1, "one"));
        server.Answer<AchieveClearListRequest>(_ => null);
        Deeds.StartTask(Deeds.AchieveInfoList(isForce: true));
        Settle();
        server.Hang();
        Settle();
        Assert.True(Deeds.CheckAchieveClear(1));
    }

    [Theory]
    [InlineData(0, false, "0/1,000", "")]
    [InlineData(1, false, "1/1,000", "\u00A0(1%)")]
    [InlineData(999, false, "999/1,000", "\u00A0(99%)")]
    [InlineData(1200, false, "1,000/1,000", "\u00A0(100%)")]
    [InlineData(3, true, "1,000/1,000", "")]
    public void AchievementProgressIsNotRoundedToZeroOrFull(long value, bool isClear, string text, string percent)
    {
        var info = new AchievementInfo(new() { denominatorValue = 1000 }) { status = new() { value_a = value }, clearInfo = isClear ? new() : null };
        Assert.Equal((text, percent), (info.progressText, info.progressPercentText));
    }

    [Fact]
    public void UnfinishedAchievementsAreListedBeforeFinishedOnes()
    {
        AchievementInfo Info(int no, string category, int order = 0, bool isClear = false, bool isGained = false)
        {
            var deed = Deed(no, $"{no}", category);
            deed.sortPriority = no;
            deed.clearOrder = order;
            return new(deed) { clearInfo = isClear ? new() { gained = isGained } : null };
        }

        var group = Assert.Single(META.Convert([
            Info(9, "done", isClear: true, isGained: true), Info(1, "left"), Info(2, "left", isClear: true), Info(3, "left", isClear: true, isGained: true),
            Info(4, "left", order: 2), Info(5, "left", order: 3), Info(6, "left", order: 1, isClear: true, isGained: true),
        ], isGuildAchieve: false));
        Assert.Equal(["left", "done"], group.categories.Select(category => category.key.name));
        var left = group.categories[0].achievements;
        Assert.Equal("2 6 4 1 5 3", string.Join(' ', left.Select(info => info.element.name)));
        Assert.Equal("5", Assert.Single(left, info => !info.isValidClearOrder).element.name);
    }

    [Theory]
    [InlineData(AchieveType.SpecificSubjugate, "7", "3", "Defeated: 3\nBell")]
    [InlineData(AchieveType.SpecificSubjugateMulti, "7|8|99", "3", "Defeated in all: 3\nBell\nRam")]
    [InlineData(AchieveType.SpecificSubjugate, "", "3", "")]
    [InlineData(AchieveType.LevelArrival, "12", "", "Reach level 12.")]
    [InlineData(AchieveType.SystemFlag, "12", "", "")]
    public void AchievementWithoutDescriptionShowsItsCondition(AchieveType kind, string first, string second, string text)
    {
        Tables.monsterData.Fill(new MonsterElement { monster_no = 7, monster_jname = "Bell" }, new MonsterElement { monster_no = 8, monster_jname = "Ram" });
        Tables.achievementData.Fill(new AchievementElement { achive_no = 1, kind = kind, value = { [0] = first, [1] = second } });
        Assert.Equal(text, Tables.achievementData.Find(1)!.description);
    }

    void Fetch(params AchievementElement[] deeds)
    {
        Tables.achievementData.Fill(deeds);
        Deeds.UpdateAchieveInfoAsync();
        Settle();
        Assert.NotNull(Deeds.achieveInfoList);
    }
}
