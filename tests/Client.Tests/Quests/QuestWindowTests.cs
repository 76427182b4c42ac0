using GELM.GuideLine;
using GELM.Quest;
using static ServerApiResult;
using static StringTable.TableData;

public sealed class QuestWindowTests : QuestTest
{
    const int Ticket = 13, Here = 5, Elsewhere = 6;

    static readonly NPCElement Odile = new() { npcNo = 1, name = "Odile\nthe weaver", shopNos = { Here } };

    readonly List<int> _accepted = [], _cleared = [];
    readonly List<InventoryListResponsePacket.Bag> _bag = [];
    FrameWindowSingleView _window = null!;

    public QuestWindowTests()
    {
        Tables.itemData.Fill(new ItemElement { itemNo = Dew, jpName = "Dew" }, new ItemElement { itemNo = Ticket, jpName = "Ticket" });
        server.Answer<QuestAcceptListRequest>(_ => new QuestAcceptListResponse { acceptInfos = [.. _accepted.Select(quest => new QuestAcceptInfo { questId = quest })] })
            .Answer<QuestClearListRequest>(_ => new QuestClearListResponse { infoS = [.. _cleared.Select(quest => new QuestClearInfo { questId = quest })] })
            .Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [.. _bag] })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket())
            .Answer<PvpListRequest>(_ => new PvpListRoomResponsePacket());
    }

    [Fact]
    public void QuestCanBeAcceptedTrackedAndCancelled()
    {
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)), Offer(Defeat(3, 3), Elsewhere));
        Assert.Equal("Odile\u00A0the weaver", _window.frameTitle);
        Assert.Equal(["Quest 1", "Quest 2"], Rows("quests"));

        Cells("quests")[0].cellButton.Select();
        Tap(KeyCode.RightArrow);
        Tap(KeyCode.Return);
        Answer("noButton");
        Assert.DoesNotContain(server.Received.OfType<CommandRequestPacket>(), request => request.command == "QuestOrderAccept");

        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_MAXNUM_ACCEPT_QUEST);
        Press("acceptButton");
        Answer("yesButton");
        Answer("button");
        Assert.True(Quests.CheckQuestNoAccept(1));

        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK).AnswerCommand("QuestOrderStop", (int)GAMEAPIRESULT_OK);
        Press("acceptButton");
        Answer("yesButton");
        Assert.Equal((true, 1), (Quests.CheckQuestAccept(1), Quests.trackingQuestId));
        Assert.Equal(["Quest 2"], Rows("quests"));

        PressRow("groups", 1);
        Assert.Equal(["Quest 1 (0%)"], Rows("quests"));
        Press("trackingButton");
        Assert.Equal(0, Quests.trackingQuestId);
        Press("abortButton");
        Answer("yesButton");
        Assert.True(Quests.CheckQuestNoAccept(1));
        Assert.False(IsShown("questContentArea"));
        Assert.True(IsShown("emptyText"));
    }

    [Fact]
    public void NonDailyQuestReplacesTrackedDailyQuest()
    {
        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK);
        Open(Odile, Offer(Daily(1)), Offer(Daily(2)), Offer(Repeated(3, QuestElement.RepeatType.Normal)));
        foreach (var followed in (int[])[1, 1, 3])
        {
            Press("acceptButton");
            Answer("yesButton");
            Assert.Equal(followed, Quests.trackingQuestId);
        }

        static QuestElement Daily(int id) => Repeated(id, QuestElement.RepeatType.Daily);

        static QuestElement Repeated(int id, QuestElement.RepeatType repeatType)
        {
            var quest = Defeat(id, 3);
            quest.repeatType = repeatType;
            return quest;
        }
    }

    [Fact]
    public void KeyboardStartsAtFirstQuestAndWindowClosesAfterLast()
    {
        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK);
        CanvasManager.instance.isButtonMode = true;
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        foreach (var quest in (int[])[1, 2])
        {
            Assert.True(_window.Exists());
            Tap(KeyCode.Return);
            Answer("yesButton");
            Assert.True(Quests.CheckQuestAccept(quest));
        }
        Settle();
        Assert.False(_window.Exists());
    }

    [Fact]
    public void ConfirmKeyDoesNotStopFollowingQuest()
    {
        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK);
        CanvasManager.instance.isButtonMode = true;
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        Press("acceptButton");
        Answer("yesButton");
        PressRow("groups", 1);
        Cells("quests")[0].cellButton.Select();
        Tap(KeyCode.Return);
        Tap(KeyCode.Return);
        Assert.Equal(1, Quests.trackingQuestId);

        Tap(KeyCode.RightArrow);
        Tap(KeyCode.Return);
        Assert.Equal(0, Quests.trackingQuestId);
    }

    [Fact]
    public void ConfirmKeyLeadsFromCategoryToItsQuests()
    {
        CanvasManager.instance.isButtonMode = true;
        var (town, hills) = (Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        hills.categoryName = "Hills";
        Open(Odile, town, hills);
        foreach (var row in (int[])[1, 1, 0])
        {
            Cells("categories")[row].cellButton.Select();
            Tap(KeyCode.Return);
            Settle();
            Assert.Equal([$"Quest {row + 1}"], Rows("quests"));
            Assert.Same(Cells("quests")[0].cellButton.Object, EventSystem.Current!.Selected);
        }
    }

    [Fact]
    public void FinishedFavouriteQuestDoesNotKeepWindowOpenAfterLast()
    {
        Tables.constData.Fill(["EnableAchieveFavorite", "true"]);
        _cleared.Add(1);
        server.Answer<AchievCategoryFavoriteListRequest>(_ => new AchievCategoryFavoriteListResponsePacket { achieve_category_favorite_infoS = [new() { achieveCategoryNo = 1 }] })
            .AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK);
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        Assert.Equal(["Quest 1", "Quest 2"], Rows("quests"));
        Press("acceptButton");
        Answer("yesButton");
        Assert.True(Quests.CheckQuestAccept(2));
        Settle();
        Assert.False(_window.Exists());
    }

    [Fact]
    public void BackKeyReturnsToQuestRowBeforeClosingWindow()
    {
        CanvasManager.instance.isButtonMode = true;
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        var row = Cells("quests")[1].cellButton;
        row.Select();
        Tap(KeyCode.Return);
        Tap(KeyCode.Return);
        Settle();
        Tap(KeyCode.Escape);
        Settle();
        Assert.Equal("acceptButton", EventSystem.Current!.Selected!.Name);
        Tap(KeyCode.Escape);
        Assert.Same(row.Object, EventSystem.Current.Selected);
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(_window.Exists());
    }

    [Fact]
    public void ReportingAllQuestsStopsAtFirstFailure()
    {
        _bag.Add(new() { itemUniqueNo = 1, itemNo = Ticket, itemCount = 3 });
        server.AnswerCommand("QuestOrderAccept", (int)GAMEAPIRESULT_OK)
            .Answer<QuestFinishRequest>(request => new QuestFinishResponse { result = request.quest_id == 2 ? GAMEAPIRESULT_FAIL : GAMEAPIRESULT_OK });
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)), Offer(Defeat(3, 3)));
        Quests.questInfoList.ForEach(quest => quest.element.openItemInfo = new(Ticket, 1));
        PressRow("groups", 1);
        PressRow("groups", 0);

        Press("categoryPayableReportButton");
        Answer("yesButton");
        // Answers the second confirmation, which asks whether to use the tickets.
        Answer("yesButton");
        Wait(1);
        Answer("button");
        Answer("button");
        Assert.Equal([(1, true), (2, true)], server.Received.OfType<QuestFinishRequest>().Select(request => (request.quest_id, request.useOpenItem)));
        Assert.Equal((true, true, true), (Quests.CheckQuestClear(1), Quests.CheckQuestAccept(2), Quests.CheckQuestNoAccept(3)));
        Assert.Equal(["Quest 3"], Rows("quests"));
    }

    [Fact]
    public void NpcThanksOnceForEachReportedQuest()
    {
        var npc = new NPCElement { npcNo = 1, name = "Odile", npcType = NPCType.Quest, textType = NPCElement.NpcTextType.Normal, shopNos = { Here } };
        Tables.npcTextData.Fill(
        [
            new NpcTextElement { text_no = 1, npc_no = 1, raise_lv_min = 300, text = "Thanks 300" },
            new NpcTextElement { text_no = 2, npc_no = 1, special_conditions = 2, text = "Thanks 2" },
        ]);
        server.Answer<QuestFinishRequest>(_ => new QuestFinishResponse { result = GAMEAPIRESULT_OK });
        _accepted.AddRange([300, 2]);
        QuestElement[] quests = [Offer(Collect(300, 1)), Offer(Collect(2, 1))];
        quests[1].sortPriority = int.MaxValue;
        _bag.Add(new() { itemUniqueNo = 1, itemNo = Dew, itemCount = 9 });
        Open(npc, quests);
        // The NPC has already thanked the player for quest 2 in the dialogue before the window opened, and must not do so again.
        Quests.thankedFor = META.FindNewsFor(npc);
        Assert.Equal(2, Quests.thankedFor?.questId);
        foreach (var quest in (int[])[2, 300])
        {
            Press("reportButton");
            Answer("yesButton");
            Wait(1);
            Answer("button");
            Assert.True(Quests.CheckQuestClear(quest));
        }
        Assert.Equal(["Thanks 300"], GameSystem.inst.chatDatas.allLogDatas.Select(line => line.message).Where(line => line.StartsWith("Thanks")));
    }

    [Theory]
    [InlineData(AcceptStatus.NoAccept, true, false, "accept")]
    [InlineData(AcceptStatus.NoAccept, false, false, "")]
    [InlineData(AcceptStatus.Accept, true, false, "abort tracking")]
    [InlineData(AcceptStatus.Accept, true, true, "abort tracking report")]
    [InlineData(AcceptStatus.Accept, false, true, "abort tracking")]
    [InlineData(AcceptStatus.Reported, true, false, "")]
    public void QuestWindowShowsOnlyAvailableActions(AcceptStatus status, bool isWithOdile, bool isDone, string buttons)
    {
        Open(Odile, Offer(Defeat(1, 3)));
        var quest = new QuestInfo { element = Offer(Defeat(1, 3)), acceptStatus = status, isWaitReport = isDone };
        var detail = Part<QuestDetailView>(_window.currentCategoryInfo!.contentView!, "detailView");
        detail.UpdateContent(isWithOdile ? Odile : null, META.acceptGroupKey, quest);
        string[] all = ["accept", "abort", "tracking", "report", "payableReport", "roomJoin"];
        Assert.Equal(buttons, string.Join(' ', all.Where(button => IsShown($"{button}Button"))));
    }

    [Fact]
    public void QuestMenuSelectsTrackedQuest()
    {
        _accepted.AddRange([1, 2]);
        Tables.questData.Fill(Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        Run(Quests.QuestInfoList());
        Quests.SetTrackingQuest(2);
        _window = META.CreateTrackingQuestWindow();
        Settle();
        Assert.Equal("Quest 2", Part<Text>(Part<QuestDetailView>(_window.currentCategoryInfo!.contentView!, "detailView"), "titleText").Value);
    }

    [Fact]
    public void SelectedGuideChapterStaysMarkedWhileQuestIsTracked()
    {
        Tables.guideLineGroupData.Fill(new GuideLineGroupElement { id = 1 }, new GuideLineGroupElement { id = 2 });
        Tables.guideLineData.Fill(new GuideLineElement { guideID = 1, groupdId = 2, conditionType = GuideLineElement.ConditionType.QuestAccept, conditionIdList = [[2]] });
        _accepted.Add(1);
        Open(Odile, Offer(Defeat(1, 3)), Offer(Defeat(2, 3)));
        Assert.True(Quests.SetTrackingQuest(1));
        PressRow("groups", 3);
        var chapters = _window.currentCategoryInfo!.contentView!.Object.GetBelow<GuideLineContentViewController>()!;
        Click(chapters.CellOf(1));
        var button = Scenes.FindComponent<GuideLineDetailView>()!.changeButton;
        Assert.True(button.Object.ActiveInHierarchy);
        Click(button);
        Assert.Equal((2, false), (GameSystem.inst.guideLineManager.activeGroupdId, button.Object.ActiveInHierarchy));
        Assert.True(chapters.CellOf(1).Object.GetAbove<QuestCellView>()!.selectImageArea.Active);
    }

    [Fact]
    public void RewardsOfSeveralQuestsAreAddedUp()
    {
        foreach (var (key, text) in new[] { (IntegrateQuestLabel4, "--"), (IntegrateQuestLabel15, "All"), (QuestFinishUI10, "Stored:"), (CommonLabel_NoReward, "nothing") })
            StringTable.SetStringTable(key, text);
        var reply = new QuestFinishResponse
        {
            rewardInfo = new() { add_exp = 100, add_money = 5, item1_get = true, item1_send_bag = true, item2_get = true, addCampaignReward = new() { exp = 10 } },
        };
        var quest = Defeat(1, 3);
        quest.showRewardType = QuestElement.ShowRewardType.All;
        quest.rewardExpRange = new(100, 100);
        quest.rewardItems[0].itemInfo = new(Dew, 2);
        quest.rewardItems[0].rate = 100;
        quest.rewardItems[1].itemInfo = new(Dew, 1);

        const string one = "Quest 1\n\n110\nDew x 2\nStored:\nDew x 1";
        Assert.Equal($"{one}|--|{one}|--|All\n\n220\nDew x 4\nStored:\nDew x 2", Told(quest, quest));
        Assert.Equal("Quest 2\n\nnothing", Told(Defeat(2, 3)));

        string Told(params QuestElement[] quests) => META.GetQuestSuccessText([.. quests.Select(quest => new ReportInfoPair(quest, reply))])
            .Replace("\u00A0", " ").Replace(" \n", "\n").Replace("\n--\n", "|--|");
    }

    [Fact]
    public void QuestRoomIsListedOnlyUntilStart()
    {
        var cell = UIUtil.CreateUI("GELM/Quest/QuestCell", CanvasManager.instance.GetLayer(CanvasManager.Layer.Dialog)).Add<QuestRoomCellViewController>();
        cell.UpdateContent(new(Have(Defeat(1, 3)), new() { waitTime_sec = 12, initTime = Clock.Real }));
        Assert.EndsWith("<color=white>00:12</color>", cell.contentView.restTimeText!.Value);
        Wait(3);
        // Refreshes the row, as happens when another quest is selected.
        cell.UpdateContent();
        Assert.EndsWith("<color=yellow>00:09</color>", cell.contentView.restTimeText.Value);
        Wait(10);
        Assert.False(cell.Object.Active);
    }

    [Fact]
    public void RewardsForManyQuestsAppearAtRequiredCountOnProgressBar()
    {
        Open(Odile, Offer(Defeat(1, 3)));
        var view = Part<QuestQuotaView>(_window.currentCategoryInfo!.contentView!, "quotaView");
        view.Object.Active = true;
        var quota = new QuestQuotaInfo { clearCount = 3 };
        foreach (var count in (int[])[2, 8])
            quota.progressInfoList.Add(new(new() { id = count, clearCount = count }, isClear: count <= 3, isGained: false));
        var chosen = 0;
        view.onSelectRewardDetailEvent.Add((_, element) => chosen = element.id);
        view.UpdateContent(quota);
        view.UpdateContent(quota);
        Settle();
        var marks = view.Object.GetAllBelow<QuestQuotaCell>().FindAll(mark => mark.Object.Active);
        Assert.Equal([0.25f, 1], marks.Select(mark => mark.Object.Rect!.AnchorMin.X));
        Click(marks[1].button);
        Assert.Equal(8, chosen);
    }

    static QuestElement Offer(QuestElement quest, int shopNo = Here)
    {
        quest.shopNo = shopNo;
        quest.categoryName = "Low Loom";
        quest.showNoAcceptList = true;
        return quest;
    }

    static void Wait(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
    }

    static void Answer(string button)
    {
        Settle();
        Click(Part<Button>(Scenes.FindComponents<DialogBase>().Last(dialog => dialog is not WindowDialog), button));
        Settle();
    }

    void Open(NPCElement npc, params QuestElement[] quests)
    {
        Tables.questData.Fill(quests);
        _window = META.CreateMainWindow(npc, null);
        Settle();
    }

    void Press(string button)
    {
        Click(Part<Button>(_window.currentCategoryInfo!.contentView!, button));
        Settle();
    }

    void PressRow(string list, int row)
    {
        Click(Cells(list)[row].cellButton);
        Settle();
    }

    bool IsShown(string part) => _window.currentCategoryInfo!.contentView!.Object.FindDeep(part)!.ActiveInHierarchy;

    string[] Rows(string list) => [.. Cells(list).Select(cell => cell.titleText.Value)];

    List<QuestCellView> Cells(string list) => _window.currentCategoryInfo!.contentView!.Object.FindDeep(list)!.GetAllBelow<QuestCellView>();
}
