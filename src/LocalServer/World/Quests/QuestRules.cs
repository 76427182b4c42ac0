using static ServerApiResult;

namespace LocalServer;

/// <summary>Rules that decide who may accept a quest, and when it is completed.</summary>
static class QuestRules
{
    const int MostAtOnce = 30;

    public static ServerApiResult CheckAccept(Player player, QuestElement quest)
    {
        var character = player.Character;
        if (character.Quests.ContainsKey(quest.questId))
            return GAMEAPIRESULT_ALREADY_ACCEPT_QUEST;
        if (IsDone(player, quest.questId))
            return GAMEAPIRESULT_ALREADY_CLEAR_QUEST;
        if (character.Quests.Count >= MostAtOnce)
            return GAMEAPIRESULT_MAXNUM_ACCEPT_QUEST;
        if (!IsOffered(player, quest) && !HasKey(player, quest) && !IsLedTo(player, quest) || !HasJob(player, quest))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!IsOpen(player, quest))
            return GAMEAPIRESULT_BAD_TIMING;
        if (!quest.CheckAcceptLevel(character.Level))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!FollowsOn(player, quest))
            return GAMEAPIRESULT_NOT_CLEAR_TRIGGER;
        var key = quest.keyItemInfo;
        return key.itemNo > 0 && Owned(player, key.itemNo) < key.count ? GAMEAPIRESULT_TOO_LOW_COSTITEM : GAMEAPIRESULT_OK;
    }

    /// <summary>Whether a player meets the conditions for accepting a quest, regardless of the distance to the NPC who gives it.</summary>
    public static bool IsFor(Player player, QuestElement quest) => !player.Character.Quests.ContainsKey(quest.questId) && !IsDone(player, quest.questId)
        && HasJob(player, quest) && IsOpen(player, quest) && quest.CheckAcceptLevel(player.Character.Level) && FollowsOn(player, quest);

    static bool IsOpen(Player player, QuestElement quest) => player.Session.Server.EventTime.Now is var now
        && quest.isDuringPeriod(now) && quest.isDuringPeriodInNoAccept(now) && quest.isDuringWeek(now);

    static bool FollowsOn(Player player, QuestElement quest) => quest.triggerQuestIds.TrueForAll(trigger => trigger < 1 || IsDone(player, trigger));

    /// <param name="player">Player who reports the quest as completed.</param>
    /// <param name="quest">The quest.</param>
    /// <param name="usesItem">Whether the player uses an item instead of doing the quest. This is also possible for quests that were not
    /// accepted.</param>
    public static ServerApiResult CheckReport(Player player, QuestElement quest, bool usesItem)
    {
        if (quest.endDate < player.Session.Server.EventTime.Now)
            return GAMEAPIRESULT_BAD_TIMING;
        var isAccepted = player.Character.Quests.ContainsKey(quest.questId);
        if (usesItem)
            return quest.openItemInfo.itemNo < 1 || !isAccepted && CheckAccept(player, quest) != GAMEAPIRESULT_OK ? GAMEAPIRESULT_INVAILD_STATE
                : Owned(player, quest.openItemInfo.itemNo) < quest.openItemInfo.count ? GAMEAPIRESULT_TOO_LOW_COSTITEM
                : GAMEAPIRESULT_OK;
        var reportsItself = quest.isAutoReportType && player.Session.Server.Tables.constData.enableCollectQuestAutoFinish;
        return isAccepted && IsMet(player, quest) && (reportsItself || IsOffered(player, quest) && IsListenedTo(player, quest))
            ? GAMEAPIRESULT_OK
            : GAMEAPIRESULT_INVAILD_STATE;
    }

    /// <summary>Whether a quest was completed and cannot be repeated yet.</summary>
    public static bool IsDone(Player player, int no)
    {
        if (!player.Character.DoneQuests.TryGetValue(no, out var day))
            return false;
        var today = player.Session.Server.EventTime.Today;
        return player.Session.Server.Tables.questData.Find(no)?.repeatType switch
        {
            QuestElement.RepeatType.Repeat => false,
            // A day in the future was recorded while the clock was wrong, and does not make the player wait.
            QuestElement.RepeatType.Daily => day == today,
            QuestElement.RepeatType.Weekly => EventDay.WeekOf(day) == EventDay.WeekOf(today),
            _ => true,
        };
    }

    /// <summary>Whether a player has done everything that an accepted quest requires.</summary>
    public static bool IsMet(Player player, QuestElement quest)
    {
        if (!player.Character.Quests.TryGetValue(quest.questId, out var kills))
            return false;
        var asked = false;
        var collected = Collected(player, quest);
        for (var i = 0; i < kills.Length; i++)
        {
            var mob = quest.targetMobs[i];
            var item = quest.targetItems[i];
            var achievement = quest.targetAchieves[i].achieveNo;
            if (quest.isTargetDefeat && kills[i] < mob.count || quest.isTargetCollect && collected[i] < item.count
                || achievement > 0 && !player.Character.Achievements.Contains(achievement))
                return false;
            asked |= mob.count > 0 || item.count > 0 || achievement > 0;
        }
        return quest.isTargetSpDefeat ? kills[0] > 0 : asked;
    }

    /// <summary>For each item that a quest requires, the amount that the player has.</summary>
    public static int[] Collected(Player player, QuestElement quest) =>
        Array.ConvertAll(quest.targetItems, target => target.itemNo > 0 ? Owned(player, target.itemNo) : 0);

    /// <summary>Whether a player needs more of an item for an accepted quest.</summary>
    public static bool Lacks(Player player, int item) => player.Character.Quests.Keys.Any(no =>
        player.Session.Server.Tables.questData.Find(no) is { isTargetCollect: true } quest
        && Array.Exists(quest.targetItems, target => target.itemNo == item && Owned(player, item) < target.count));

    static int Owned(Player player, int item) => player.Bag.Free(item).Sum(pile => pile.Count);

    // Whether a quest is offered here: by an NPC nearby or, after the fight against a boss, in the same room as the quest for the next
    // boss.
    static bool IsOffered(Player player, QuestElement quest) =>
        player.Field.Room is QuestRoom { IsOver: true } room && room.Quest.nextRaidQuestId == quest.questId
        || Keepers.ShopsNear(player, NPCType.Quest).Any(shop => shop == 0 || quest.shopNo < 1 || shop == quest.shopNo);

    // Quests that are required for an achievement or a skill can be accepted anywhere, because the achievement and skill windows offer
    // them.
    static bool IsLedTo(Player player, QuestElement quest)
    {
        var server = player.Session.Server;
        return !quest.isTargetSpDefeat
            && (server.Tables.achievementData.FindAll(deed => deed.kind == AchieveType.QuestClear && deed.targets.Contains(quest.questId))
                    .Exists(deed => DeedRules.IsLeft(player.Character, deed, server))
                || server.Tables.skillItemData.values.Any(skill => skill.clear_quest_no == quest.questId));
    }

    // Players who have the item that unlocks a quest can accept it without being near the NPC who gives it.
    static bool HasKey(Player player, QuestElement quest) =>
        quest.openItemInfo is { itemNo: > 0, count: > 0 } key && Owned(player, key.itemNo) >= key.count;

    // Whether the NPC to whom the player has to report the quest is in this map. It may be another NPC than the one who gave the quest.
    static bool IsListenedTo(Player player, QuestElement quest) =>
        player.Session.Server.Tables.npcData.FindListener(quest.shopNo, quest.acceptNpc) is not { } listener || listener.fieldNo == player.Field.No;

    // Does not call the table row's own method, because that uses the client's tables, which do not exist on the server.
    static bool HasJob(Player player, QuestElement quest)
    {
        var job = player.Character.Job;
        var wanted = quest.featureNos;
        return !quest.needFeatureCheck || wanted.Contains(job)
            || player.Session.Server.Tables.jobData.FindByJobID(job) is { formerJobId: > 0 } own && wanted.Contains(own.formerJobId);
    }
}
