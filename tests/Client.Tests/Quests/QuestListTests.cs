using GELM.Quest;
using static GELM.Quest.META;
using static StringTable.TableData;

public sealed class QuestListTests : QuestTest
{
    const int Shop = 12;

    static readonly DateTime Now = new(2027, 1, 1, 12, 0, 0);

    readonly NPCElement _keeper = new();

    public QuestListTests()
    {
        _keeper.shopNos.Add(Shop);
        own.playerStatus.level = 5;
        StringTable.TableData[] words = [IntegrateQuestCategory1, IntegrateQuestCategory2, IntegrateQuestCategory3, IntegrateQuestError9, IntegrateQuestError11];
        foreach (var name in words)
            StringTable.SetStringTable(name, $"{name}");
    }

    [Fact]
    public void UnavailableQuestNamesAllMissingConditions()
    {
        var first = Have(Defeat(1, 1), AcceptStatus.NoAccept);
        var element = Defeat(2, 1);
        element.shopNo = Shop + 1;
        element.showLvRange = new(6, 0);
        element.showNoAcceptEndDate = new DateTime(2000, 1, 1);
        element.triggerQuestIds.AddRange([0, 1]);
        var quest = Have(element, AcceptStatus.NoAccept);
        Assert.Equal(QuestCondition.OutOfPeriod | QuestCondition.NotMachShopNo | QuestCondition.NotEnoughLv | QuestCondition.NotClearTriggerQuest,
            CheckValidCondition(quest, _keeper, 0, Now));
        // A quest with a time limit can still be completed after its end if the player accepted it in time.
        quest.QuestAccept();
        Assert.False(CheckValidCondition(quest, _keeper, 0, Now).HasFlag(QuestCondition.OutOfPeriod));
        Assert.True(CheckCanAcceptCondition(quest, _keeper, 0, Now).HasFlag(QuestCondition.NotCanAcceptState));
        Assert.Equal("IntegrateQuestError9\nIntegrateQuestError11",
            GetErrorText(QuestCondition.NotEnoughLv | QuestCondition.OutOfPeriod | QuestCondition.NotCanAcceptState));

        element.shopNo = Shop;
        element.showLvRange = new(5, 5);
        element.showNoAcceptEndDate = null;
        element.showIgnoreTrigger = true;
        Assert.Equal(QuestCondition.None, CheckShowCondition(quest, _keeper));
        Assert.Equal(QuestCondition.NotMachShopNo, CheckShowCondition(quest, null));
        Assert.Equal(QuestCondition.None, CheckShowCondition(quest, new()));
        first.QuestReport();
        Assert.Equal(QuestCondition.None, CheckValidCondition(quest, _keeper, 0, Now));
    }

    [Theory]
    [InlineData(AcceptStatus.NoAccept, 5, 0, true)]
    [InlineData(AcceptStatus.NoAccept, 6, 0, false)]
    [InlineData(AcceptStatus.Accept, 5, 0, false)]
    [InlineData(AcceptStatus.Accept, 5, 1, true)]
    [InlineData(AcceptStatus.Reported, 5, 1, false)]
    public void NpcIsMarkedForAvailableOrCompletedQuests(AcceptStatus status, int level, int kills, bool hasNews)
    {
        var element = Defeat(1, 1);
        element.shopNo = Shop;
        element.showLvRange = new(level, 0);
        element.showNoAcceptList = true;
        Have(element, status).UpdateDefeatDiff(Bell, kills);
        Assert.Equal(hasNews, HasNewsFrom(_keeper));
    }

    [Fact]
    public void NpcIsNotMarkedForQuestAboveOwnLevel()
    {
        var element = Defeat(1, 1);
        element.shopNo = Shop;
        element.showLvRange = new(6, 0);
        Have(element, AcceptStatus.NoAccept).isWaitReport = true;
        Assert.False(HasNewsFrom(_keeper));
        element.showLvRange = new(5, 0);
        Assert.True(HasNewsFrom(_keeper));
    }

    [Fact]
    public void NpcIsNotMarkedForCollectedItemsBeforeQuestIsAccepted()
    {
        var element = Collect(1, 1);
        element.shopNo = Shop;
        var quest = Have(element, AcceptStatus.NoAccept);
        quest.isWaitReport = true;
        Assert.Null(FindNewsFor(_keeper));
        quest.QuestAccept();
        Assert.Same(element, FindNewsFor(_keeper));
    }

    [Fact]
    public void QuestsAreGroupedByStatusAndSortedByPriority()
    {
        QuestInfo Add(int id, AcceptStatus status, string category, int priority, bool isListed = true)
        {
            var element = Defeat(id, 1);
            element.categoryName = category;
            element.sortPriority = priority;
            element.showNoAcceptList = isListed;
            element.shopNo = Shop;
            return Have(element, status);
        }

        Add(1, AcceptStatus.Accept, "Loom", 1);
        Add(2, AcceptStatus.Accept, "Rise", 5);
        Add(3, AcceptStatus.Accept, "Loom", 9);
        Add(4, AcceptStatus.NoAccept, "Loom", 1);
        Add(5, AcceptStatus.NoAccept, "Loom", 1, isListed: false);
        Add(6, AcceptStatus.Reported, "Rise", 1);

        static string Show(IEnumerable<QuestGroup> tree) => string.Join(" | ", tree.Select(group =>
            $"{group.key.name![^1]}: {string.Join(", ", group.categories.Select(category => $"{category.key.name} {Numbers(category.quests)}"))}"));
        static string Numbers(IEnumerable<QuestInfo> quests) => string.Join(' ', quests.Select(quest => quest.element.questId));
        var (tree, shown) = META.Convert(_keeper, Quests.questInfoList);
        Assert.Equal("1: Loom 4 | 2: Loom 3 1, Rise 2 | 3: Rise 6", Show(tree));
        Assert.Equal(6, shown.Count);
        Assert.Equal((1, 1, 0), SearchTargetQuestIndex(tree, Defeat(2, 1)));
        Assert.Equal("2: Loom 3 1, Rise 2 | 3: Rise 6", Show(META.Convert(null, Quests.questInfoList).tree));
    }

    [Fact]
    public void OnlyAcceptedQuestsExpire()
    {
        var now = new DateTime(2027, 1, 1);
        var late = Have(Defeat(1, 1));
        var open = Have(Defeat(2, 1));
        var over = Have(Defeat(3, 1));
        var done = Have(Defeat(4, 1), AcceptStatus.Reported);
        late.endOfTime = now.AddSeconds(-1);
        done.endOfTime = now.AddSeconds(-1);
        open.endOfTime = now.AddSeconds(1);
        over.element.endDate = now.AddDays(-1);
        Assert.Equal([late, over], AutoAbortQuestList(Quests.questInfoList, now));
    }
}
