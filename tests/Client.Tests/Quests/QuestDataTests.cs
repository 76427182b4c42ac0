using GELM.Quest;
using static ServerApiResult;

public sealed class QuestDataTests : QuestTest
{
    readonly List<string> _events = [];

    public QuestDataTests()
    {
        Quests.onQuestProgress.Add(quest => _events.Add($"progress {quest}"));
        Quests.onUpdateTrackingQuest.Add(quest => _events.Add($"tracked {quest}"));
        Quests.onChangeTrackingQuest.Add((before, now) => _events.Add($"from {before} to {now}"));
        Quests.onQuestAccept.Add(quest => _events.Add($"accept {quest}"));
        Quests.onQuestReport.Add(quest => _events.Add($"report {quest}"));
        StringTable.SetStringTable(StringTable.TableData.QuestDetailUI48, "Done: {0}");
    }

    [Fact]
    public void QuestListCombinesServerStatusWithItemsInBagAndStorage()
    {
        Tables.questData.Fill(Defeat(1, 3), Collect(2, 5), Collect(3, 5), Defeat(4, 1));
        server.Answer<QuestAcceptListRequest>(_ => new QuestAcceptListResponse { acceptInfos = [new() { questId = 1, defeatCount1 = 7 }, new() { questId = 9 }] })
            .Answer<QuestClearListRequest>(_ => new QuestClearListResponse { infoS = [new() { questId = 4 }] })
            .Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket
            {
                dataS =
                [new() { itemUniqueNo = 1, itemNo = Dew, itemCount = 3 }, new() { itemUniqueNo = 2, itemNo = Dew, itemCount = 9, locked = true },
                    new() { itemUniqueNo = 3, itemNo = Wool, itemCount = 1 }],
            })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [new() { itemUniqueNo = 4, itemNo = Dew, itemCount = 4 }] });

        List<QuestInfo>? first = null, second = null;
        Quests.StartTask(Quests.QuestInfoList(list => first = list));
        Run(Quests.QuestInfoList(list => second = list));
        Assert.Same(first, second);
        Assert.Single(server.Received.OfType<QuestAcceptListRequest>());
        Assert.Equal([(1, AcceptStatus.Accept, 1), (2, AcceptStatus.NoAccept, 1), (3, AcceptStatus.NoAccept, 1), (4, AcceptStatus.Reported, 0)],
            first!.Select(quest => (quest.element.questId, quest.acceptStatus, quest.progressPercent)));
        Assert.Equal((3, 7), (first![0].defeatProgresses[0], first![1].collectProgresses[0]));
        Assert.True(Quests.CheckInventoryInfo(Dew, 7) && !Quests.CheckInventoryInfo(Wool, 1));

        own.playerNo = 2;
        server.Answer<QuestAcceptListRequest>(_ => new QuestAcceptListResponse());
        Run(Quests.QuestInfoList());
        Assert.True(Quests.CheckQuestNoAccept(1));

        // Daily quests can be done again after midnight.
        server.Answer<QuestClearListRequest>(_ => new QuestClearListResponse());
        server.AnswerCommand("GetSrvTime", Clock.LocalTime.AddHours(1).ToUnixTimeSeconds());
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        for (var i = 0; i < 10; i++)
            GameLoop.Step();
        Assert.True(Quests.CheckQuestNoAccept(4));
    }

    [Fact]
    public void QuestUpdatesDuringListReloadAreKept()
    {
        Tables.questData.Fill(Defeat(1, 3), Defeat(2, 3));
        server.Answer<QuestAcceptListRequest>(_ => new QuestAcceptListResponse { acceptInfos = [new() { questId = 1, defeatCount1 = 2 }] })
            .Answer<QuestClearListRequest>(_ => new QuestClearListResponse())
            .Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket())
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket());
        Run(Quests.QuestInfoList());
        server.Answer<QuestClearListRequest>(_ =>
        {
            Quests.UpdateDefeatCount(1, [3, 0, 0]);
            Quests.OnQuestAccept(2);
            return new QuestClearListResponse();
        });
        Run(Quests.QuestInfoList(isForce: true));
        Assert.True(Quests.FindQuestInfo(1)!.isWaitReport);
        Assert.True(Quests.CheckQuestAccept(2));
    }

    [Fact]
    public void LockedQuestItemsAreNamedAsMissing()
    {
        StringTable.QuestItemsAreLocked = "{0}: {1} locked";
        var quest = Have(Collect(2, 5));
        Assert.True(Quests.SetTrackingQuest(2));
        InventoryListResponsePacket.Bag free = new() { itemUniqueNo = 1, itemNo = Dew, itemCount = 1 }, locked = new() { itemUniqueNo = 2, itemNo = Dew, itemCount = 3, locked = true };
        Quests.UpdateCollectCount([free, locked]);
        Assert.Equal((1, false), (quest.collectProgresses[0], quest.isWithheld));
        Assert.Equal(["Dew: 3 locked"], quest.LockedTexts);

        // Another item is collected. It is not locked, so it counts.
        Quests.UpdateCollectDiff(Dew, 1);
        Assert.Equal((2, true), (quest.collectProgresses[0], quest.isWithheld));

        Quests.UpdateCollectCount([locked with { itemCount = 5 }]);
        Assert.Equal(0, quest.collectProgresses[0]);
        Quests.UpdateCollectCount([locked with { itemCount = 5, locked = false }]);
        Assert.True(quest.isWaitReport);
        Assert.Empty(quest.LockedTexts);
    }

    [Fact]
    public void CompletionIsAnnouncedWhileNoticeIsVisible()
    {
        TweenMessageManager.Instance.AddBannerQueue(() => new("Notice"));
        GameLoop.Step();
        Assert.True(TweenMessageManager.IsShowing);
        Tables.questData.Fill(Defeat(1, 3));
        Have(Defeat(1, 3));
        Quests.UpdateDefeatCount(Bell, 3);
        GameLoop.Step(2);
        Assert.Empty(Quests.notifyReportReserveQuestList);
    }

    [Fact]
    public void QuestKillsCountAndCompletionIsAnnouncedOnce()
    {
        Tables.questData.Fill(Defeat(1, 3));
        Have(Defeat(1, 3));
        Assert.True(Quests.SetTrackingQuest(1));
        net.DoCommand("syschatlog", ["notify_que_def", "1", "2", "x", "0"]);
        net.DoCommand("syschatlog", ["notify_que_def", "1", "2"]);
        net.DoCommand("syschatlog", ["notify_que_def", "7", "2", "0", "0"]);
        Assert.Equal(["from 0 to 1", "progress 1", "tracked 1"], _events);

        UIManager.MainUIVisible = false;
        Quests.UpdateDefeatDiff(Bell, 1);
        GameLoop.Step(2);
        Assert.Single(Quests.notifyReportReserveQuestList);
        UIManager.MainUIVisible = true;
        GameLoop.Step(2);
        GameLoop.Step();
        Assert.Empty(Quests.notifyReportReserveQuestList);
        Assert.Equal(["Done: Quest 1"],
            InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children
                .Where(line => line.Active).Select(line => line.GetBelow<Text>()!.Value));

        Quests.UpdateDefeatCount(Bell, 2);
        Quests.UpdateDefeatCount(Bell, 3);
        Assert.Empty(Quests.notifyReportReserveQuestList);
        Quests.OnQuestAccept(1);
        Assert.Single(Quests.notifyReportReserveQuestList);
    }

    [Fact]
    public void ReportingQuestConsumesItemsAndGivesReward()
    {
        var quest = Collect(1, 5);
        quest.rewardItems[1].itemInfo = new(Wool, 2);
        var done = Have(quest);
        var other = Have(Collect(2, 9));
        var wool = Have(Collect(3, 3, Wool), AcceptStatus.NoAccept);
        Quests.UpdateCollectDiff(Dew, 7);
        Assert.True(Quests.SetTrackingQuest(done));
        _events.Clear();
        var result = GAMEAPIRESULT_NOT_CLEAR_TRIGGER;
        server.Answer<QuestFinishRequest>(_ => new QuestFinishResponse { result = result, rewardInfo = new() { item2_get = true } });

        Run(Quests.QuestReport(reply => Assert.Equal(result, reply.result), 1, false, 0));
        Assert.Empty(_events);
        result = GAMEAPIRESULT_OK;
        Run(Quests.QuestReport(reply => Assert.Equal(result, reply.result), 1, false, 0));
        Assert.Equal((AcceptStatus.Reported, 2, 2), (done.acceptStatus, other.collectProgresses[0], wool.collectProgresses[0]));
        Assert.Equal(["progress 1", "tracked 1", "progress 2", "progress 3", "from 1 to 0", "from 0 to 2", "report 1"], _events);
        Assert.Same(other, Quests.trackingQuestInfo);
    }

    [Fact]
    public void QuestStatusChangesOnlyAfterServerAccepts()
    {
        var quest = Have(Defeat(1, 3), AcceptStatus.NoAccept);
        server.AnswerCommand("QuestOrderAccept", "?");
        Run(Quests.QuestAccept(result => Assert.Equal(GAMEAPIRESULT_FAIL, result), 1, true));
        Assert.Equal(AcceptStatus.NoAccept, quest.acceptStatus);
        server.AnswerCommand("QuestOrderAccept", 16).AnswerCommand("QuestOrderStop", 16);
        Run(Quests.QuestAccept(result => Assert.Equal(GAMEAPIRESULT_OK, result), 1, true));
        Assert.Equal((AcceptStatus.Accept, "from 0 to 1 accept 1"), (quest.acceptStatus, string.Join(' ', _events)));
        Quests.UpdateDefeatDiff(Bell, 3);
        Run(Quests.QuestAbort(null, 1, true));
        Assert.Equal((AcceptStatus.NoAccept, 0, 0), (quest.acceptStatus, quest.defeatProgresses[0], Quests.notifyReportReserveQuestList.Count));
    }
}
