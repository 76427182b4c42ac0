using static GuideLineElement;
using static ServerApiResult;

/// <summary>
/// The golden guide line leads the player to every NPC who has something new to say. Fights and choices are tested elsewhere.
/// </summary>
public sealed class QuestGuideJourneyTests : FieldJourney
{
    const int OldBell = 21, LastErrand = 146, FarLine = 3;
    const int Town = 10001, Underloom = 10003;

    static readonly int[] Fields = [10001, 10101, 10102];

    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;

    [Fact]
    public void QuestGuideLeadsToImportantNpcsInIntendedOrder()
    {
        Server.Characters.Find(Chosen.PlayerNo)!.DoneQuests[OldBell] = new(2026, 1, 1);
        // Keeps the event calendar closed, which would otherwise open whenever the character stands still.
        Set("PickupShowTriggerAchieveNo", "999999");
        EnterField();
        var way = new List<string>();
        while (!Quests.CheckQuestClear(LastErrand))
        {
            var step = GameSystem.inst.guideLineManager.leadingGuideLine!;
            var quest = Server.Tables.questData.Find(step.conditionIdList[0][0])!;
            if (step.targetInfo.type == TargetType.Npc)
                way.Add(GoTo(step.targetInfo.id));
            Do(step, quest);
            Until(() => GameSystem.inst.guideLineManager.leadingGuideLine != step, $"the end of step {step.guideID}", seconds: 10);
        }
        string[] doors = ["Linnet", "Liselot", "Tansy", "Tolla", "Garland", "Latch", "Delve", "Ferrule", "Hazel", "Bly", "Encore"];
        Assert.Equal(doors, way.Where(doors.Contains));
        Assert.Equal("The far line", GlobalResources.instance.guideLineGroupData.Find(FarLine)!.groupName);
    }

    string GoTo(int no)
    {
        var person = Server.Tables.npcData.Find(no)!;
        while (Net.channelFieldNo is var here && here != person.fieldNo)
        {
            Rest();
            Until(() => IsFree, "a free moment");
            if (here == Underloom)
                GoThroughPortal(Town);
            else if (here == Town && person.fieldNo == Underloom)
                FollowTreadle();
            else
                GoThroughPortal(Fields[Array.IndexOf(Fields, here) + Math.Sign(Array.IndexOf(Fields, person.fieldNo) - Array.IndexOf(Fields, here))]);
        }
        Approach(person.name);
        return person.name;
    }

    void FollowTreadle()
    {
        Tap(Approach("Treadle"));
        ReadOn(() => Scenes.FindComponent<YesNoDialog>() is not null);
        AnswerYes();
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
    }

    void Do(GuideLineElement step, QuestElement quest)
    {
        var result = GAMEAPIRESULT_FAIL;
        switch (step.conditionType)
        {
            case ConditionType.QuestAccept:
                OnServer!.Character.Level = Math.Max(OnServer.Character.Level, quest.showLvRange.minValue);
                OnServer.ShowStatus();
                Wait(Quests.QuestAccept(answer => result = answer, quest.questId, true));
                break;
            case ConditionType.QuestReport:
                Wait(Quests.QuestReport(answer => result = answer.result, quest.questId, false, 0));
                break;
            default:
                Meet(step, quest);
                return;
        }
        Assert.True(result == GAMEAPIRESULT_OK, $"{GlobalResources.instance.questData.Find(quest.questId)!.name} ({quest.questId}): {result}");
    }

    void Meet(GuideLineElement step, QuestElement quest)
    {
        foreach (var deed in quest.targetAchieves.Select(target => Server.Tables.achievementData.Find(target.achieveNo)).OfType<AchievementElement>())
        {
            if (deed.kind == AchieveType.NpcTalk && deed.targets.Contains(step.targetInfo.id))
                Call(step.targetInfo.id, deed.achive_no);
            else
                Make(deed);
        }
        foreach (var item in quest.targetItems.Where(item => item.isValid))
        {
            OnServer!.Bag.Add(Server.Tables.itemData.Find(item.itemNo)!, item.count);
            LocalServer.Quests.CountItem(OnServer, item.itemNo);
        }
        foreach (var mob in quest.targetMobs.Where(mob => mob.isValid))
        {
            for (var i = 0; i < mob.count; i++)
                LocalServer.Quests.CountKill(OnServer!, mob.monsterNo);
        }
    }

    void Call(int no, int deed)
    {
        Tap(Approach(Server.Tables.npcData.Find(no)!.name));
        ReadOn(() => OnServer!.Character.Achievements.Contains(deed));
        Until(() =>
        {
            Leave();
            return IsFree;
        }, "the end of a visit", seconds: 20);
    }

    void Make(AchievementElement deed)
    {
        if (deed.kind == AchieveType.MultipleTypesAchieve)
            deed.targets.Select(part => Server.Tables.achievementData.Find(part)!).ToList().ForEach(Make);
        else
            Deeds.Note(OnServer!, deed.kind, deed.targets.First(), (int)Math.Max(deed.denominatorValue, 1));
    }

    void Wait(System.Collections.IEnumerator task)
    {
        var running = Own.StartTask(task);
        Until(() => running.IsDone, "an answer");
    }
}
