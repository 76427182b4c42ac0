/*
 * Registers a handler for each kind of quest message when the module is loaded. Add wraps each
 * handler so that it gets the quest found by the ID in argument 0, along with all arguments. The
 * handlers then tell the player, update the quest data or change the map, and some do several of
 * these. Later arguments depend on the message: counts or flags for the targets, or the index of
 * one target.
 */
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Handles messages about quests that the server sends without a request.</summary>
static class QuestNews
{
    /// <summary>
    /// Looked up at each use, because the handlers are registered at module load but need the
    /// game's data only when a message arrives.
    /// </summary>
    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;

    [ModuleInitializer]
    internal static void Register()
    {
        Add("notify_quest_accept", (quest, _) =>
        {
            Chat.AddSystemMessage(string.Format(StringTable.SystemUI46, quest.name));
            Quests.OnQuestAccept(quest.questId);
        });
        Add("notify_quest_stop", (quest, _) =>
        {
            Chat.AddSystemMessage(string.Format(StringTable.SystemUI47, quest.name));
            Quests.OnQuestAbort(quest.questId);
        });
        Add("notify_quest_finish", (quest, _) =>
        {
            TweenMessageManager.Instance.AddMessageQueue(new(StringTable.GetStringTable(QuestFinishUI11, quest.name), ApplyMessage.TYPE.QUEST));
            Quests.OnQuestReport(quest.questId);
        });
        Add("notify_que_def", (quest, args) =>
        {
            Quests.UpdateDefeatCount(quest.questId, Counts(args));
            // This must come after the update, since it checks whether the new counts fulfil the
            // quest.
            ShowWhatFollows(quest);
        });
        Add("notify_que_col", (quest, args) =>
        {
            Quests.UpdateCollectCount(quest.questId, Counts(args));
            ShowWhatFollows(quest);
        });
        Add("notify_guerrilla_accept", (quest, _) =>
        {
            if (SceneManager.inst.GuerrillaNotifyEnable)
                InformTextWindow.ShowText(StringTable.GetStringTable(QuestDetailUI23, quest.name, GlobalResources.instance.npcData.Find(quest.acceptNpc)?.name), true);
        });
        Add("notify_world_quest_start", (quest, _) => Say(QuestWorldStartNotifyUI1, quest.name));
        Add("notify_world_quest_clear", (quest, _) =>
        {
            Say(QuestWorldItemSendUI4, quest.name);
            SceneManager.portalManager.PortalUnlockCheck();
        });
        Add("notify_world_quest_item_clear", (quest, args) =>
        {
            // Argument 1 belongs to the first item, argument 2 to the second. With the arguments
            // 7, 0, 1, only the second item of quest 7 is announced.
            for (var i = 0; i < quest.targetItems.Length; i++)
                if (args.TryInt(i + 1) is not (null or 0) && quest.targetItems[i].itemElement is { } item)
                    Say(QuestWorldItemSendUI3, item.fullName);
        });
        Add("notify_world_boss_quest_defeat", (quest, args) =>
        {
            // Argument 1 is an index from 0, so 1 means the second monster. An index outside the
            // list ends the handler without a message.
            if (args.TryInt(1) is not { } target || quest.targetMobs.ElementAtOrDefault(target)?.monsterElement is not { } boss)
                return;
            Say(QuestWorldBossNotifyUI1, boss.monster_jname);
            SceneManager.fieldObjectManager.SetQuestState(quest.questId, true);
        });
    }

    // Ignore messages about quests that are unknown or not available in the player's language.
    static void Add(string key, Action<QuestElement, string[]> run) => NetManager.AddNotification(key, args =>
    {
        // Without a readable ID, the search is for quest 0.
        if (GlobalResources.instance.questData.Find(args.TryInt(0) ?? 0) is { isPermitLocale: true } quest)
            run(quest, args);
    });

    /// <summary>
    /// The counts for the three targets follow the quest ID; one that can't be read becomes 0.
    /// </summary>
    static int[] Counts(string[] args) => [args.TryInt(1) ?? 0, args.TryInt(2) ?? 0, args.TryInt(3) ?? 0];

    // Some objects on the map appear after a quest. Show them as soon as the quest is fulfilled, before it is reported.
    static void ShowWhatFollows(QuestElement quest)
    {
        // The check runs after each count message, so the map can change before the server
        // announces the end of the quest.
        if (Quests.CheckQuestConditionClear(quest.questId))
            SceneManager.fieldObjectManager.SetQuestState(quest.questId, true);
    }

    static void Say(StringTable.TableData text, string name) => Chat.AddSystemMessage(StringTable.GetStringTable(text, name));
}
