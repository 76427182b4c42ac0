using static ServerApiResult;

namespace LocalServer;

/// <summary>Gives quests to players, counts their progress, and gives the rewards when players report them as completed.</summary>
public sealed class Quests : Feature
{
    static readonly TimeSpan Remembered = TimeSpan.FromDays(14);

    public Quests(Server server) : base(server)
    {
        OnPlayer<QuestAcceptListRequest>((player, _) =>
        {
            ForgetWhatIsOver(player.Character);
            player.Session.Send(new QuestAcceptListResponse
            {
                result = GAMEAPIRESULT_OK,
                acceptInfos = [.. player.Character.Quests.Keys.Select(server.Tables.questData.Find).OfType<QuestElement>().Select(quest => Accepted(player, quest))],
            });
        });
        OnPlayer<QuestClearListRequest>((player, _) => player.Session.Send(new QuestClearListResponse
        {
            result = GAMEAPIRESULT_OK,
            infoS = [.. player.Character.DoneQuests.Keys.Where(no => QuestRules.IsDone(player, no)).Select(no => new QuestClearInfo { questId = no })],
        }));
        OnQuest("QuestOrderAccept", Accept);
        OnQuest("QuestOrderStop", (player, quest) =>
        {
            // A player inside a quest's room cannot abandon the quest, because the room would continue without a reward.
            if (server.Get<Rooms>().Of(player.Character) is QuestRoom room && room.Quest == quest && room.IsInside(player.Character))
                return GAMEAPIRESULT_INVAILD_STATE;
            if (!player.Character.Quests.Remove(quest.questId))
                return GAMEAPIRESULT_INVAILD_STATE;
            server.Characters.Save(player.Character);
            return GAMEAPIRESULT_OK;
        });
        OnQuest("QuestClearCheck", (player, quest) => QuestRules.IsMet(player, quest) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE);
        // Slots can only be reserved for quests that all players of the server do together. This game has no such quests.
        OnQuest("QuestOrderAcceptReserve", (_, _) => GAMEAPIRESULT_INVAILD_STATE);
        // Quests in a room are completed as soon as the last monster is defeated.
        OnPlayer<QuestClearReserveRequest>((player, request) => player.Session.Send(new QuestClearReserveResponse
        {
            result = server.Tables.questData.Find(request.quest_id) is { isTargetSpDefeat: true } quest && QuestRules.IsMet(player, quest)
                ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE,
        }));
        OnPlayer<QuestWorldItemSendRequest>((player, _) => Answer<QuestWorldItemSendResponse>(player, GAMEAPIRESULT_INVAILD_STATE));
        OnPlayer<QuestFinishRequest>(Report);
    }

    // Removes quests that expired long ago. Clients remove recently expired quests on their own when the player next talks about quests,
    // and show a message.
    void ForgetWhatIsOver(Character character)
    {
        var over = character.Quests.Keys.Where(no => Server.Tables.questData.Find(no)?.endDate + Remembered < Server.EventTime.Now).ToArray();
        foreach (var no in over)
            character.Quests.Remove(no);
        if (over.Length > 0)
            Server.Characters.Save(character);
    }

    /// <summary>Counts a defeated monster towards the quests of a player who helped to defeat it.</summary>
    public static void CountKill(Player player, int monster)
    {
        foreach (var (no, kills) in player.Character.Quests)
        {
            if (player.Session.Server.Tables.questData.Find(no) is not { isTargetDefeat: true } quest)
                continue;
            var isChanged = false;
            for (var i = 0; i < kills.Length; i++)
            {
                if (quest.targetMobs[i].monsterNo != monster || kills[i] >= quest.targetMobs[i].count)
                    continue;
                kills[i]++;
                isChanged = true;
            }
            if (!isChanged)
                continue;
            player.Session.Server.Characters.Save(player.Character);
            Tell(player, "notify_que_def", no, kills);
        }
    }

    /// <summary>Counts a cleared room towards a player's quest.</summary>
    public static void CountRoom(Character character, QuestElement quest, Server server)
    {
        if (!character.Quests.TryGetValue(quest.questId, out var done))
            return;
        done[0] = 1;
        server.Characters.Save(character);
        if (server.World.Find(character.No) is { } player)
            Tell(player, "notify_que_def", quest.questId, done);
    }

    /// <summary>Sends the player the new amount of an item that one of the player's quests requires.</summary>
    public static void CountItem(Player player, int item)
    {
        foreach (var no in player.Character.Quests.Keys)
        {
            if (player.Session.Server.Tables.questData.Find(no) is { isTargetCollect: true } quest && Array.Exists(quest.targetItems, target => target.itemNo == item))
                Tell(player, "notify_que_col", no, QuestRules.Collected(player, quest));
        }
    }

    void OnQuest(string word, Func<Player, QuestElement, ServerApiResult> run) => OnCommand(word, (session, args) =>
    [
        (int)(session.Player is { } player && Server.Tables.questData.Find(args.TryInt(0) ?? 0) is { } quest ? run(player, quest) : GAMEAPIRESULT_INVAILD_PARAMETER),
    ]);

    ServerApiResult Accept(Player player, QuestElement quest)
    {
        var result = QuestRules.CheckAccept(player, quest);
        if (result != GAMEAPIRESULT_OK)
            return result;
        player.Character.Quests[quest.questId] = new int[quest.targetMobs.Length];
        Server.Characters.Save(player.Character);
        if (quest.isTargetCollect)
            Tell(player, "notify_que_col", quest.questId, QuestRules.Collected(player, quest));
        return GAMEAPIRESULT_OK;
    }

    void Report(Player player, QuestFinishRequest request)
    {
        var reply = new QuestFinishResponse { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        var tellGrowth = () => { };
        if (Server.Tables.questData.Find(request.quest_id) is { } quest)
        {
            reply.result = QuestRules.CheckReport(player, quest, request.useOpenItem);
            if (reply.result == GAMEAPIRESULT_OK)
                Server.Database.Transact(Pay);

            void Pay()
            {
                reply.result = QuestReward.Pay(player, quest, request.useOpenItem, out reply.rewardInfo);
                if (reply.result == GAMEAPIRESULT_OK)
                {
                    var paid = reply.rewardInfo;
                    var more = reply.rewardInfo.addCampaignReward;
                    tellGrowth = Growth.Grow(player, monster: null, paid.add_exp + more.exp, paid.add_jexp + more.jexp);
                }
            }
        }
        player.Session.Send(reply);
        tellGrowth();
        if (reply.result != GAMEAPIRESULT_OK)
            return;
        Server.Get<Rankings>().Count(player.Character, TotalRankingElement.RankingType.QuestClearCount, request.quest_id);
        if (Server.Tables.questData.Find(request.quest_id) is { repeatType: QuestElement.RepeatType.Daily })
            Deeds.Note(player, DeedFlag.DailyQuest);
    }

    static QuestAcceptInfo Accepted(Player player, QuestElement quest)
    {
        var kills = player.Character.Quests[quest.questId];
        return new()
        {
            questId = quest.questId,
            defeatCount1 = kills[0],
            defeatCount2 = kills[1],
            defeatCount3 = kills[2],
            isWaitReport = QuestRules.IsMet(player, quest),
        };
    }

    static void Tell(Player player, string news, int quest, int[] counts) =>
        player.Session.SendCommand("syschatlog", news, quest, counts[0], counts[1], counts[2]);
}
