using GELM.Achievement;
using GELM.Quest;
using static ServerApiResult;
using META = GELM.Achievement.META;

public sealed class AchievementWindowTests : AchievementTest
{
    FrameWindowSingleView _window = null!;

    [Fact]
    public void CollectingAllRewardsKeepsThoseThatDoNotFitIntoBag()
    {
        clears.AddRange([new() { achive_no = 1 }, new() { achive_no = 2 }, new() { achive_no = 3, gained = true }]);
        server.Answer<AchieveGainRequest>(request =>
        {
            if (request.achieve_no == 2)
                return new AchieveGainResponsePacket { result = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, gainInventoryType = InventoryType.BAG };
            clears[0] = new() { achive_no = 1, gained = true };
            return new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK, gainInventoryType = InventoryType.BAG };
        });
        Open(0, Deed(1, "Bells"), Deed(2, "Rams"), Deed(3, "Crabs"), Deed(4, "Foxes"));
        Press("allReceiptButton");
        Answer("noButton");
        Assert.Empty(server.Received.OfType<AchieveGainRequest>());

        Press("allReceiptButton");
        Answer("yesButton");
        Assert.Equal("10 G", Top().GetAllBelow<Text>().First(text => text.Value.EndsWith(" G")).Value);
        Answer("button");
        Assert.Contains(Top().GetAllBelow<Text>(), text => text.Value.EndsWith("\nRams"));
        Answer("button");
        Assert.Equal([1, 2], server.Received.OfType<AchieveGainRequest>().Select(request => request.achieve_no).Order());
        Assert.Equal([2], Deeds.GainWaitAchievementInfos().Select(info => info.element.achive_no));
    }

    [Theory]
    [InlineData(InventoryType.MYROOM_FURNITURE, "In your storeroom for furniture now: Lamp")]
    [InlineData(InventoryType.GARAGE, "In your storage\nLamp")]
    public void MessageNamesInventoryThatReceivedFurnitureReward(InventoryType place, string told)
    {
        Tables.itemData.Fill(new ItemElement { itemNo = 1, jpName = "Lamp", itemsubKind = ItemElement.NewItemSubKind.GUILD_FURNITURE });
        clears.Add(new() { achive_no = 1 });
        server.Answer<AchieveGainRequest>(_ => new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK, gainInventoryType = place });
        var deed = Deed(1, "Bells");
        deed.rewardItems[0] = new() { item_no = 1, item_num = 1 };
        Open(0, deed);
        Press("allReceiptButton");
        Answer("yesButton");
        Assert.Contains(Top().GetAllBelow<Text>(), text => text.Value.Contains(told));
    }

    [Theory]
    [InlineData(false, 0, 10)]
    [InlineData(true, 0, 10)]
    [InlineData(true, 35, 7)]
    [InlineData(true, 100, 0)]
    public void InstantCompletionPriceFallsWithAchievementProgress(bool isReduced, int progress, int price)
    {
        var deed = new AchievementElement { forceClearItemNo = 1, forceClearItemAmount = 10, isOpenItemReduce = isReduced, denominatorValue = 100 };
        Assert.Equal(price, new AchievementInfo(deed) { status = new() { value_a = progress } }.forceClearItemCount);
    }

    // A season that ends early in the morning is labelled with the previous day as its last day. Otherwise players would come during the
    // labelled day, when the season is already over.
    [Fact]
    public void SeasonEndingEarlyInMorningShowsPreviousDayAsLastDay()
    {
        server.AnswerCommand("GetSrvTime", new DateTimeOffset(2027, 1, 1, 12, 0, 0, CommonUtilBase.eventTimeOffset).ToUnixTimeSeconds());
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        Settle();
        var frost = new ScheduleElement { startDate = new(2026, 11, 29, 4, 0, 0), endDate = new(2099, 12, 31, 4, 0, 0), cycleDays = 364, enableDays = 92 };
        Assert.Equal("29 November～27 February", CommonUtil.PeriodToCurrentText(frost, withLabel: false));
    }

    [Fact]
    public void AchievementTutorialGuidesPlayerToRewardsAndBack()
    {
        clears.Add(new() { achive_no = 1 });
        server.Answer<AchieveGainRequest>(_ =>
        {
            clears[0] = new() { achive_no = 1, gained = true };
            return new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK };
        });
        var lessons = GameSystem.inst.tutorialFlowManager;
        var lesson = new TutorialActionElement { id = 1, action = TutorialActionElement.Action.Create(TutorialActionElement.ActionType.AchieveAutoReceive, []) };
        Tables.achievementData.Fill(Deed(1, "Bells"));
        Deeds.UpdateAchieveInfoAsync();
        Settle();
        lessons.StartTutorial(lesson);
        Open(0, Deed(1, "Bells"));
        for (var presses = 0; lessons.currentTutorialTask is not null; presses++)
        {
            Assert.True(presses < 8, "The finger does not lead out.");
            Click(GELM.UIGuideModalFinger.share.focusTarget!);
            Settle();
        }
        Assert.False(_window.Exists());
        Assert.True(Morvik.Context.PlayerPrefsService.CharacterConfig.TutorialFinish(1));
    }

    [Fact]
    public void CollectingRewardsBeforeTutorialMarksTutorialAsFinished()
    {
        Tables.tutorialActionData.Fill(new TutorialActionElement { id = 1 });
        Tables.tutorialActionData.Find(1)!.action = TutorialActionElement.Action.Create(TutorialActionElement.ActionType.AchieveAutoReceive, []);
        clears.Add(new() { achive_no = 1 });
        server.Answer<AchieveGainRequest>(_ => new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK });
        Open(0, Deed(1, "Bells"));
        Press("allReceiptButton");
        Answer("yesButton");
        Assert.True(Morvik.Context.PlayerPrefsService.CharacterConfig.TutorialFinish(1));
    }

    [Fact]
    public void BackKeyEndsTutorialButKeepsWindowOpen()
    {
        var lessons = GameSystem.inst.tutorialFlowManager;
        lessons.StartTutorial(new() { id = 1, action = TutorialActionElement.Action.Create(TutorialActionElement.ActionType.RecommendEquip, []) });
        Open(0, Deed(1, "Bells"));
        lessons.currentTutorialTask!.SetFocus(_window.frameWindow, Cells("deeds")[0].cellButton, null);
        Settle();
        Tap(KeyCode.Escape);
        Settle();
        Assert.Equal((null, true), (lessons.currentTutorialTask, _window.Exists()));
    }

    [Fact]
    public void SelectedAchievementStaysSelectedWhenListIsReordered()
    {
        clears.Add(new() { achive_no = 1 });
        server.Answer<AchieveGainRequest>(_ =>
        {
            clears[0] = new() { achive_no = 1, gained = true };
            return new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK };
        });
        Open(1, Deed(1, "Bells"), Deed(2, "Rams"), Deed(3, "Crabs", "Loom"));
        Assert.Equal(["Bells", "Rams"], Rows("deeds"));
        Cells("deeds")[0].cellButton.Select();
        Tap(KeyCode.RightArrow);
        Tap(KeyCode.Return);
        Answer("yesButton");
        Answer("button");
        Assert.Equal(["Rams", "Bells"], Rows("deeds"));
        Assert.Equal(("Bells", false),
            (Part<Text>(Part<AchievementDetailView>(View, "achievementDetailView"), "titleText").Value, Part<Button>(View, "receiptButton").Interactable));
        Assert.False(Part<Button>(View, "allReceiptButton").Interactable);
    }

    [Fact]
    public void KeysGoOnToNextRewardInAnotherGroup()
    {
        clears.AddRange([new() { achive_no = 1 }, new() { achive_no = 2 }, new() { achive_no = 3 }]);
        server.Answer<AchieveGainRequest>(_ =>
        {
            clears[0] = new() { achive_no = 1, gained = true };
            return new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK };
        });
        // Achievements of the guild are in another window.
        var rams = Deed(2, "Rams");
        rams.isGuildAchieve = true;
        Open(1, Deed(1, "Bells"), rams, Deed(3, "Crabs", "Loom"));
        Cells("deeds")[0].cellButton.Select();
        Tap(KeyCode.RightArrow);
        // Takes the reward, answers the question, and closes the list of what was gained. The key has to rest before each new dialog.
        for (var i = 0; i < 3; i++)
        {
            Tap(KeyCode.Return);
            Step(40);
        }
        Assert.Equal("Crabs", Part<Text>(Part<AchievementDetailView>(View, "achievementDetailView"), "titleText").Value);
        Assert.Same(Part<Button>(View, "receiptButton").Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void CollectingRewardKeepsFavouriteCategoryOpen()
    {
        Tables.constData.Fill(["EnableAchieveFavorite", "true"]);
        clears.Add(new() { achive_no = 1 });
        server.Answer<AchievCategoryFavoriteListRequest>(_ => new AchievCategoryFavoriteListResponsePacket { achieve_category_favorite_infoS = [new() { achieveCategoryNo = 7 }] })
            .Answer<AchieveGainRequest>(_ =>
            {
                clears[0] = new() { achive_no = 1, gained = true };
                return new AchieveGainResponsePacket { result = GAMEAPIRESULT_OK };
            });
        var bells = Deed(1, "Bells");
        bells.categoryNo = 7;
        Open(0, bells, Deed(2, "Rams", "Loom"));
        Click(Cells("groups")[0].cellButton);
        Press("receiptButton");
        Answer("yesButton");
        Answer("button");
        Assert.EndsWith("Rise", Assert.Single(Rows("categories")));
    }

    [Fact]
    public void AchievementCompletedWhileWindowIsOpenIsMarkedNewUntilClosing()
    {
        Open(1, Deed(1, "Bells"));
        Deeds.AchieveClear(1);
        Assert.True(Deeds.FindAchieveInfo(1)!.isNew);
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(_window.Exists() || Deeds.FindAchieveInfo(1)!.isNew);
        Assert.DoesNotContain(Logged, line => line.Text.Contains("failed", StringComparison.Ordinal));
    }

    [Fact]
    public void CompletingSeveralAchievementsOfGroupGivesExtraReward()
    {
        clears.Add(new() { achive_no = 1, gained = true });
        Tables.achieveQuotaData.Fill(new AchieveQuotaElement { id = 5, clearCount = 2 });
        server.Answer<AchieveClearCountAddRewardGainRequest>(_ => new AchieveClearCountAddRewardGainResponse { result = GAMEAPIRESULT_OK });
        Open(0, Deed(1, "Bells"), Deed(2, "Rams"));
        Deeds.AchieveClear(2);
        Click(View.Object.GetAllBelow<QuestQuotaCell>().Find(mark => mark.Object.Active)!.button);
        Answer("button");
        Assert.Equal(5, Assert.Single(server.Received.OfType<AchieveClearCountAddRewardGainRequest>()).reward_id);
        Assert.True(Deeds.achieveQuotaInfoList![0].progressInfoList[0].isGained);
    }

    FrameContentViewAbstract View => _window.currentCategoryInfo!.contentView!;

    void Open(int deed, params AchievementElement[] deeds)
    {
        Tables.achievementData.Fill(deeds);
        _window = META.CreateMainWindow(deed, null);
        Settle();
    }

    static SceneObject Top() => Scenes.FindComponents<DialogBase>().Last(dialog => dialog is not WindowDialog).Object;

    static void Answer(string button)
    {
        Settle();
        Click(Part<Button>(Top().Get<DialogBase>()!, button));
        Settle();
    }

    void Press(string button)
    {
        Click(Part<Button>(View, button));
        Settle();
    }

    string[] Rows(string list) => [.. Cells(list).Select(cell => cell.titleText.Value)];

    List<QuestCellView> Cells(string list) => View.Object.FindDeep(list)!.GetAllBelow<QuestCellView>();
}
