using static GuideLineElement;
using static ServerApiResult;

namespace LocalServer;

public sealed class QuestTests : TownTest
{
    const int Bells = 1, Pot = 2, Lunch = 3, NightDelivery = 6, SoupOfTheDay = 13;
    const int Dewbell = 1, Soup = 1010033, PuffcapSlice = 4010051;

    [Fact]
    public void QuestIsAcceptedCompletedAndRewardedOnce()
    {
        Visit(NPCType.Quest);
        Assert.Equal(GAMEAPIRESULT_NOT_CLEAR_TRIGGER, Accept(Pot));
        Assert.Equal(GAMEAPIRESULT_OK, Accept(Bells));
        Assert.Equal(GAMEAPIRESULT_ALREADY_ACCEPT_QUEST, Accept(Bells));
        for (var i = 0; i < 2; i++)
            Quests.CountKill(Player, Dewbell);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Report(Bells).result);
        Quests.CountKill(Player, Dewbell);
        Assert.Equal("notify_que_def 1 3 0 0", Peer.Wait<CommandPacket>(news => news.all_args.EndsWith(" 3 0 0", StringComparison.Ordinal)).all_args);

        Crash();
        var taken = Assert.Single(Peer.Ask<QuestAcceptListResponse>(new QuestAcceptListRequest()).acceptInfos!);
        Assert.Equal((Bells, 3, true), (taken.questId, taken.defeatCount1, taken.isWaitReport));
        var money = Player.Character.Money;
        var reply = Report(Bells);
        Assert.Equal((GAMEAPIRESULT_OK, 15, true, true), (reply.result, reply.rewardInfo.add_exp, reply.rewardInfo.item1_get, reply.rewardInfo.item1_send_bag));
        Assert.Equal((money + 30, 15L), (Player.Character.Money, Player.Character.Exp));
        Assert.Equal(reply.rewardInfo.reward1_unique, ItemOf(101010201));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Report(Bells).result);
        Assert.Equal(GAMEAPIRESULT_ALREADY_CLEAR_QUEST, Accept(Bells));
        Assert.Equal([Bells], Peer.Ask<QuestClearListResponse>(new QuestClearListRequest()).infoS!.Select(quest => quest.questId));
    }

    [Fact]
    public void QuestItemsAreTakenOnlyIfRewardFitsIntoInventory()
    {
        Player.Character.DoneQuests[Bells] = default;
        Visit(NPCType.Quest);
        Give(Dewdrop, 4);
        Assert.Equal(GAMEAPIRESULT_OK, Accept(Pot));
        Assert.Equal("notify_que_col 2 4 0 0", Peer.Wait<CommandPacket>(news => news.command == "syschatlog").all_args);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Report(Pot).result);
        Give(Dewdrop, 4);
        FillBag();
        while (In(InventoryType.GARAGE).Count < Bag.Capacity)
            Bag.Add(Server, Player.Character, InventoryType.GARAGE, Server.Tables.itemData.Find(Blade)!, 1);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Report(Pot).result);
        Assert.Equal(8, Count(Dewdrop));

        Player.Bag.Take(In(InventoryType.BAG).Last(item => item.No == Blade), 1);
        Assert.Equal(GAMEAPIRESULT_OK, Report(Pot).result);
        Assert.Equal((2, 3), (Count(Dewdrop), Count(Soup)));
    }

    [Fact]
    public void QuestNeedsNearbyNpcUnlessLinkedToAchievement()
    {
        Player.Character.Level = 5;
        Visit(NPCType.Quest);
        LeaveTown();
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Accept(SoupOfTheDay));
        Assert.Equal(GAMEAPIRESULT_OK, Accept(Bells));
        Player.Character.Quests[Bells] = [3, 0, 0];
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Report(Bells).result);
        Assert.Equal((int)GAMEAPIRESULT_OK, int.Parse(Peer.Ask("QuestOrderStop", Bells, 1)));
        Assert.Empty(Player.Character.Quests);
    }

    [Fact]
    public void DeliveryQuestCannotBeReportedToNpcWhoGaveQuest()
    {
        Player.Character.Level = 2;
        Player.Character.DoneQuests[Pot] = default;
        Visit(NPCType.Quest);
        Give(PuffcapSlice, 3);
        Assert.Equal(GAMEAPIRESULT_OK, Accept(Lunch));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Report(Lunch).result);
    }

    [Fact]
    public void DailyQuestCanBeRepeatedNextDay()
    {
        Player.Character.Level = 5;
        foreach (var quest in (int[])[Bells, NightDelivery, SoupOfTheDay])
            Player.Character.DoneQuests[quest] = DateOnly.FromDateTime(running.Now.DateTime);
        Visit(NPCType.Quest);
        Assert.Equal(GAMEAPIRESULT_ALREADY_CLEAR_QUEST, Accept(SoupOfTheDay));
        Player.Character.DoneQuests[SoupOfTheDay] = DateOnly.MaxValue;
        Assert.Equal([Bells, NightDelivery], Peer.Ask<QuestClearListResponse>(new QuestClearListRequest()).infoS!.Select(quest => quest.questId));
        Player.Character.DoneQuests[SoupOfTheDay] = DateOnly.FromDateTime(running.Now.DateTime);
        running.Now = running.Now.AddDays(1);
        Assert.Equal(GAMEAPIRESULT_OK, Accept(SoupOfTheDay));
        Assert.Equal([Bells, NightDelivery], Peer.Ask<QuestClearListResponse>(new QuestClearListRequest()).infoS!.Select(quest => quest.questId));
    }

    [Fact]
    public void TimeLimitedQuestIsAnnouncedAndCannotBeReportedAfterItsEnd()
    {
        var favour = Server.Tables.questData.FindAll(quest => quest.showNoAcceptStartDate > Server.EventTime.Now).MinBy(quest => quest.startDate)!;
        running.Now += favour.startDate!.Value.AddMinutes(-1) - Server.EventTime.Now;
        Player.Character.Level = favour.showLvRange.minValue;
        foreach (var before in favour.triggerQuestIds)
            Player.Character.DoneQuests[before] = default;
        running.Now = running.Now.AddMinutes(2);
        running.Run();
        Peer.Wait<CommandPacket>(news => news.all_args == $"notify_guerrilla_accept {favour.questId}");
        Player.Character.Quests[favour.questId] = new int[3];

        // Players who return after a quest's end are told that the quest is over, and it is removed from their list.
        running.Now += favour.endDate!.Value.AddDays(1) - Server.EventTime.Now;
        Assert.Single(Peer.Ask<QuestAcceptListResponse>(new QuestAcceptListRequest()).acceptInfos!);
        Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Report(favour.questId).result);
        running.Now = running.Now.AddDays(20);
        Assert.Empty(Peer.Ask<QuestAcceptListResponse>(new QuestAcceptListRequest()).acceptInfos!);
    }

    [Fact]
    public void CompletionItemFinishesQuestFromAnywhere()
    {
        const int milk = 171, thimble = 6028001;
        var quest = Server.Tables.questData.Find(milk)!;
        Player.Character.Level = quest.showLvRange.minValue;
        foreach (var before in quest.triggerQuestIds)
            Player.Character.DoneQuests[before] = default;
        Assert.NotEqual(GAMEAPIRESULT_OK, Finish());
        Give(thimble, 1);
        Assert.Equal(GAMEAPIRESULT_OK, Finish());
        Assert.Equal(0, Count(thimble));
        Assert.Contains(milk, Player.Character.DoneQuests.Keys);

        ServerApiResult Finish() => Peer.Ask<QuestFinishResponse>(new QuestFinishRequest(milk, [0, 0, 0], true, 0)).result;
    }

    /// <summary>
    /// For each quest there is an NPC who gives it, it requires only quests of the same or a lower level, and its monsters exist.
    /// </summary>
    [Fact]
    public void EveryQuestCanBeCompletedAtItsLevel()
    {
        var tables = Server.Tables;
        var people = tables.fieldData.values.SelectMany(field => tables.npcData.FindAll(field.field_no)).Where(person => person.npcType == NPCType.Quest).ToArray();
        var lives = tables.fieldMonsterData.values.ToLookup(home => home.field_no, home => home.monster_no);
        foreach (var quest in tables.questData.FindAll(_ => true))
        {
            var name = Server.Named(quest);
            Assert.True(Array.Exists(people, person => person.npcNo == quest.acceptNpc && person.shopNos.Contains(quest.shopNo)), $"Nobody offers {name}.");
            Assert.All(quest.triggerQuestIds, before => Assert.True(tables.questData.Find(before)!.showLvRange.minValue <= quest.showLvRange.minValue,
                $"{name} follows on {before}, which is for a higher level."));
            var there = lives[quest.defeatFieldNo].ToArray();
            var mobs = quest.targetMobs.Where(mob => mob.count > 0);
            var items = quest.targetItems.Where(item => item.count > 0);
            Assert.All(mobs, mob => Assert.True(there.Contains(mob.monsterNo), $"{name} asks for {mob.monsterNo}, who lives elsewhere."));
            Assert.All(items, item => Assert.True(Array.Exists(there, monster => tables.monsterDropData.Find(monster).Exists(drop => drop.itemNo == item.itemNo)),
                $"{name} asks for {item.itemNo}, which nobody leaves there."));
            Assert.True(mobs.Any() || items.Any() || quest.isTargetSpDefeat && lives[quest.specialDefeatFieldNo].Any()
                || quest.targetAchieves.Any(deed => tables.achievementData.Find(deed.achieveNo) is not null), $"{name} asks for nothing.");
        }
    }

    /// <summary>
    /// Auto-play leads the player to the NPC who gives a quest, then to the quest's target, and then to the NPC to whom the player reports.
    /// </summary>
    [Fact]
    public void EveryQuestHasCompleteAutoPlayGuide()
    {
        var tables = Server.Tables;
        foreach (var quest in tables.questData.FindAll(_ => true))
        {
            var steps = tables.guideLineData.FindAllTargetQuest(quest.questId);
            Assert.True(steps.Select(step => step.conditionType).SequenceEqual([ConditionType.QuestAccept, ConditionType.QuestProgress100, ConditionType.QuestReport]),
                $"GuideLine.tsv needs three steps for quest {quest.questId}: to take it on, to do it and to tell of it.");
            if (tables.npcData.FindListener(quest.shopNo, quest.acceptNpc) is { } listener
                && steps.Find(step => step.conditionType == ConditionType.QuestReport) is { } end)
                Assert.True(end.targetInfo.id == listener.npcNo,
                    $"Step {end.guideID} leads to {end.targetInfo.id}, but {Server.Named(listener)} wants to hear of quest {quest.questId}.");
            Assert.All([steps[0], steps[2]], step => Assert.True(tables.npcData.Find(step.targetInfo.id)!.shopNos.Contains(quest.shopNo),
                $"Step {step.guideID} leads to {step.targetInfo.id}, who has nothing to do with quest {quest.questId}."));
            Assert.All(steps, step => Assert.True(step.targetInfo.type != TargetType.Npc || tables.npcData.Find(step.targetInfo.id)!.IsForLevel(quest.showLvRange.minValue),
                $"Step {step.guideID} leads to somebody who is not there yet at the level of quest {quest.questId}."));
        }
    }

    /// <summary>
    /// Auto-play leads to no quest whose required quests are not completed, and to none above the player's level while there are others
    /// that suit.
    /// </summary>
    [Fact]
    public void AutoPlayGuidesQuestsInOrderOfLevelAndRequirements()
    {
        var tables = Server.Tables;
        foreach (var chapter in tables.guideLineGroupData.elements)
        {
            var quests = tables.guideLineData.FindByGroupId(chapter.id).Where(step => step.conditionType == ConditionType.QuestAccept)
                .Select(step => tables.questData.Find(step.conditionIdList[0][0])!).ToList();
            foreach (var (place, quest) in quests.Index())
                Assert.All(quest.triggerQuestIds,
                    before => Assert.True(quests.FindIndex(other => other.questId == before) < place, $"{Server.Named(quest)} comes too early in chapter {chapter.id}."));
            foreach (var (quest, next) in quests.Zip(quests.Skip(1)))
                Assert.True(quest.showLvRange.minValue <= next.showLvRange.minValue, $"{Server.Named(next)} has to come before {Server.Named(quest)} in chapter {chapter.id}.");
        }
    }

    ServerApiResult Accept(int quest) => (ServerApiResult)int.Parse(Peer.Ask("QuestOrderAccept", quest, 1));

    QuestFinishResponse Report(int quest) => Peer.Ask<QuestFinishResponse>(new QuestFinishRequest(quest, [0, 0, 0], false, 0));
}
