using GELM.Quest;
using Morvik.Context.PlayerPrefsService;
using static GuideLineElement;

public sealed class GuidelineManagerTests : GuideLineTest
{
    const int Deed = 5;

    readonly List<int> _missions = [];

    public GuidelineManagerTests()
    {
        Groups(new GuideLineGroupElement { id = 1, groupName = "Story" }, new GuideLineGroupElement { id = 2, groupName = "Chores", triggerAchieveNo = Deed });
        Guide.onMissionUpdate.Add(step => _missions.Add(step?.guideID ?? 0));
    }

    [Theory]
    [InlineData(TargetType.VisibleMainButton, 1, 8, null, null)]
    [InlineData(TargetType.VisibleMainButton, 1000, 1, null, null)]
    [InlineData(TargetType.VisibleMainButton, 1011, 13, null, null)]
    [InlineData(TargetType.VisibleSubButton, 210000001, null, 129, null)]
    [InlineData(TargetType.VisibleSubButton, 10000001, null, null, null)]
    [InlineData(TargetType.VisibleShopButton, 11, null, null, 48)]
    public void GuideStepsMakeMenuButtonsVisible(TargetType type, int id, int? main, int? secondPage, int? shop)
    {
        Steps(Step(1, ConditionType.None, 0, type, id));
        Guide.UpdateGuideLine(isFlash: true);
        var group = new GuidelineManager.GuideLineGroup(Tables.guideLineGroupData.elements[0]);
        group.Flash();
        var result = Guide.ProgressGroup(group);
        Assert.Equal((main, secondPage, shop, null), (result.mainMenuMask, result.subMenuMask[1], result.shopMenuMask, group.processingGuideLine));
    }

    [Fact]
    public void GuideChapterStepFollowsQuestStatus()
    {
        Steps(
            Step(1, ConditionType.QuestAccept, 7), Step(2, ConditionType.QuestProgress100, 7),
            Step(3, ConditionType.QuestReport, 7), Step(4, ConditionType.QuestAccept, 8));
        var quest = Have(Defeat(7, 1), AcceptStatus.NoAccept);
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(1, _missions[^1]);
        Quests.OnQuestAccept(quest);
        Assert.Equal((2, 7), (_missions[^1], Quests.trackingQuestId));
        Quests.OnQuestAbort(7);
        Assert.Equal(1, _missions[^1]);
        Quests.OnQuestAccept(quest);
        Quests.UpdateDefeatDiff(Bell, 1);
        Assert.Equal(3, _missions[^1]);
        Quests.OnQuestReport(quest);
        Assert.Equal(4, _missions[^1]);
    }

    [Fact]
    public void GuideChapterReturnsToRepeatableDailyQuest()
    {
        Steps(Step(1, ConditionType.QuestReport, 7), Step(2, ConditionType.QuestAccept, 8));
        var daily = Have(Defeat(7, 1), AcceptStatus.Reported);
        Have(Defeat(8, 1), AcceptStatus.NoAccept);
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(2, _missions[^1]);
        daily.acceptStatus = AcceptStatus.NoAccept;
        Quests.onUpdateTrackingQuest.Raise(0);
        Assert.Equal(1, _missions[^1]);
    }

    [Fact]
    public void GuideLineLeadsFromEachNpcToTheNextWhomTheQuestWantsMet()
    {
        const int greetings = 1, tansy = 2, pip = 3;
        Tables.npcData.Fill(new NPCElement { npcNo = 50, fieldNo = 1, position = new(5, 0, 0) }, new NPCElement { npcNo = 60, fieldNo = 1, position = new(6, 0, 0) });
        AchievementElement[] deeds = [
            new() { achive_no = greetings, kind = AchieveType.MultipleTypesAchieve, value = { [0] = $"{tansy}&{pip}" } },
            new() { achive_no = tansy, kind = AchieveType.NpcTalk, value = { [0] = "50" } },
            new() { achive_no = pip, kind = AchieveType.NpcTalk, value = { [0] = "60" } },
        ];
        Tables.achievementData.Fill(deeds);
        GameSystem.inst.achieveData.achieveInfoList = [.. deeds.Select(deed => new GELM.Achievement.AchievementInfo(deed))];
        Steps(Step(1, ConditionType.QuestProgress100, 7, targetId: 50));
        Have(new() { questId = 7, targetType = QuestElement.TargetType.Achieve, targetAchieves = { [0] = new() { achieveNo = greetings } } });
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(5, End());
        GameSystem.inst.achieveData.AchieveClear(tansy);
        Assert.Equal(6, End());

        static float? End() => GuideLineObject.GetFieldPosition(Guide.leadingGuideLine, out _, out var end) ? end?.X : null;
    }

    [Fact]
    public void TrackedQuestHasPriorityOverGuideChapter()
    {
        Steps(Step(1, ConditionType.QuestAccept, 7), Step(2, ConditionType.QuestProgress100, 8, group: 2), Step(3, ConditionType.QuestReport, 8, group: 2));
        Have(Defeat(8, 1));
        Guide.UpdateGuideLine(isFlash: true);
        Quests.SetTrackingQuest(8);
        Assert.Equal((1, 2), (Guide.processingGuideLine!.guideID, _missions[^1]));
        Quests.UpdateDefeatDiff(Bell, 1);
        Assert.Equal(3, _missions[^1]);
        Quests.SetTrackingQuest(null);
        Assert.Equal(1, _missions[^1]);
    }

    [Fact]
    public void GuideChapterSkipsUnavailableAndEndlessQuestsUnlessAccepted()
    {
        Steps(
            Step(1, ConditionType.QuestAccept, 7), Step(2, ConditionType.QuestReport, 7), Step(3, ConditionType.QuestAccept, 8),
            Step(4, ConditionType.QuestAccept, 9), Step(5, ConditionType.QuestAccept, 10));
        var now = SceneManager.serverTimeManager.EmulationTime;
        var tomorrow = Defeat(7, 1);
        tomorrow.week = (Week)(((int)EventDay.Of(now).DayOfWeek + 1) % 7 + 1);
        var quest = Have(tomorrow, AcceptStatus.NoAccept);
        Tables.questData.Fill(tomorrow, Defeat(8, 1), Defeat(9, 1));
        Tables.questData.Find(8)!.showNoAcceptEndDate = now.AddHours(-1);
        Tables.questData.Find(9)!.repeatType = QuestElement.RepeatType.Repeat;
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(5, _missions[^1]);
        quest.acceptStatus = AcceptStatus.Accept;
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(2, _missions[^1]);
    }

    [Fact]
    public void CompletedGuideChapterContinuesWithNextUnlockedOne()
    {
        Steps(Step(1, ConditionType.QuestReport, 7), Step(2, ConditionType.QuestReport, 8, group: 2));
        GameSystem.inst.achieveData.achieveInfoList = [new(new() { achive_no = Deed })];
        var quest = Have(Defeat(7, 1));
        Guide.UpdateGuideLine(isFlash: true);
        Quests.OnQuestReport(quest);
        Assert.Equal(0, _missions[^1]);
        GameSystem.inst.achieveData.AchieveClear(Deed);
        Assert.Equal(2, _missions[^1]);
    }

    [Fact]
    public void AchievementUnlocksSelectableGuideChapter()
    {
        Steps(Step(1, ConditionType.QuestAccept, 7), Step(2, ConditionType.QuestAccept, 8, group: 2));
        GameSystem.inst.achieveData.achieveInfoList = [new(new() { achive_no = Deed })];
        Guide.UpdateGuideLine(isFlash: true);
        Assert.False(Guide.ChangeActiveGroup(2));
        GameSystem.inst.achieveData.AchieveClear(Deed);
        // A chapter of the guide is marked as new until the player has looked at it, even if the player enters another map first.
        Guide.UpdateGuideLine(isFlash: true);
        Assert.True(Guide.FindGroup(2)!.isNew);
        Assert.True(Guide.ChangeActiveGroup(2));
        Assert.False(Guide.ChangeActiveGroup(2));
        Assert.Equal((2, 2), (_missions[^1], CharacterConfig.guideLineGroupdId));
        // A chapter that is still locked does not guide the player, even if it is saved as the selected one.
        CharacterConfig.guideLineGroupdId = 3;
        Guide.UpdateGuideLine(isFlash: true);
        Assert.Equal(1, Guide.activeGroupdId);
    }
}
