/*
 * Checks a quest against its period, shop, level, earlier quests and job, and collects the failed
 * checks as flags, so None means that no check failed. The CheckValidCondition overload that takes
 * a job and a time does the basic work; the checks for showing a quest, accepting it and joining a
 * room build on its result, some dropping or adding flags. The short overloads fill in the
 * player's job and the server's time. GetErrorText turns the flags, or a result from the server,
 * into text for the player.
 */
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Quest;

/// <summary>Quest rules that the client can check without the server.</summary>
public static partial class META
{
    /// <summary>Reasons why a quest is not available.</summary>
    [Flags]
    public enum QuestCondition
    {
        None = 0,
        OutOfPeriod = 1,
        NotMachShopNo = 2,
        NotEnoughLv = 4,
        NotClearTriggerQuest = 8,
        NotEnoughKeyItem = 16,
        NotMachFeature = 32,
        NotCanAcceptState = 64,
    }

    /// <summary>
    /// GetErrorText lists the reasons in this order. NotCanAcceptState has no entry, so it adds no
    /// line and on its own gives an empty text.
    /// </summary>
    static readonly (QuestCondition Condition, StringTable.TableData Text)[] ConditionTexts =
    [
        (QuestCondition.OutOfPeriod, IntegrateQuestError9),
        (QuestCondition.NotMachShopNo, IntegrateQuestError10),
        (QuestCondition.NotEnoughLv, IntegrateQuestError11),
        (QuestCondition.NotClearTriggerQuest, IntegrateQuestError12),
        (QuestCondition.NotEnoughKeyItem, IntegrateQuestError13),
        (QuestCondition.NotMachFeature, IntegrateQuestError14),
    ];

    public static string accountQuestAttention => StringTable.GetStringTable(IntegrateQuestUI9);
    public static string spDefeatQuestAttention => StringTable.GetStringTable(IntegrateQuestDescLabel7);
    public static string waitTimeLabel => StringTable.GetStringTable(IntegrateRoomConditionLabel14);

    public static QuestData questData => GameSystem.inst.questData;

    static int JobNo => PlayerController.inst.jobNo;
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>Checks whether a quest may appear in an NPC's quest window.</summary>
    public static QuestCondition CheckShowCondition(QuestInfo quest, NPCElement? npc) => CheckShowCondition(quest, npc, JobNo, Now);

    public static QuestCondition CheckShowCondition(QuestInfo quest, NPCElement? npc, int jobNo, DateTime time)
    {
        var condition = CheckValidCondition(quest, npc, jobNo, time);
        // Clears only the trigger flag: NotEnoughLv and NotClearTriggerQuest together are 4 + 8 =
        // 12, which becomes 4, so a level that is too low still counts.
        return quest.element.showIgnoreTrigger ? condition & ~QuestCondition.NotClearTriggerQuest : condition;
    }

    /// <summary>
    /// Checks whether a quest can be accepted. The server itself checks whether it was already accepted, and whether the player has the
    /// required item.
    /// </summary>
    public static QuestCondition CheckCanAcceptCondition(QuestInfo quest, NPCElement? npc) => CheckValidCondition(quest, npc, JobNo, Now);

    /// <summary>
    /// Adds the two checks that the overload without job and time leaves to the server. An accepted
    /// quest for which the player's level is too low gives 4 + 64 = 68.
    /// </summary>
    public static QuestCondition CheckCanAcceptCondition(QuestInfo quest, NPCElement? npc, int jobNo, DateTime time)
    {
        var condition = CheckValidCondition(quest, npc, jobNo, time);
        var key = quest.element.keyItemInfo;
        if (quest.acceptStatus != AcceptStatus.NoAccept)
            condition |= QuestCondition.NotCanAcceptState;
        if (key.isValid && !questData.CheckInventoryInfo(key.itemNo, key.count))
            condition |= QuestCondition.NotEnoughKeyItem;
        return condition;
    }

    public static QuestCondition CheckValidCondition(QuestInfo quest, NPCElement? npc) => CheckShowCondition(quest, npc, JobNo, Now);

    public static QuestCondition CheckValidCondition(QuestInfo quest, NPCElement? npc, int jobNo, DateTime time)
    {
        var element = quest.element;
        var condition = QuestCondition.None;
        // These time limits apply only to accepting a quest. A quest that was accepted can still be finished later.
        if (quest.acceptStatus == AcceptStatus.NoAccept && (!element.isDuringPeriodInNoAccept(time) || !element.isDuringWeek(time)))
            condition |= QuestCondition.OutOfPeriod;
        // Two separate cases, because && binds tighter than ||. A quest with a shop number needs
        // an NPC with that shop whatever its status, so a null npc fails. The comparison with
        // other NPCs applies only until the quest is accepted.
        if (element.shopNo >= 1 && npc?.ContainShopNo(element.shopNo) != true || quest.acceptStatus == AcceptStatus.NoAccept && IsAskedByAnother(element, npc))
            condition |= QuestCondition.NotMachShopNo;
        // The level comes from the current player, even if the caller passes a different job and
        // time.
        if (!element.CheckAcceptLevel(PlayerController.inst.playerStatus.level))
            condition |= QuestCondition.NotEnoughLv;
        // One uncleared trigger quest is enough to set the flag. IDs below 1 are skipped, and an
        // empty list passes.
        if (element.triggerQuestIds.Exists(trigger => trigger >= 1 && !questData.CheckQuestClear(trigger)))
            condition |= QuestCondition.NotClearTriggerQuest;
        if (!element.CheckFeatureFamily(jobNo))
            condition |= QuestCondition.NotMachFeature;
        return condition;
    }

    public static QuestCondition CheckRoomJoinCondition(QuestInfo quest, NPCElement? npc) => CheckRoomJoinCondition(quest, npc, JobNo, Now);

    /// <summary>
    /// Needs neither the key item nor an unaccepted quest, so a player who has already accepted the
    /// quest can pass.
    /// </summary>
    public static QuestCondition CheckRoomJoinCondition(QuestInfo quest, NPCElement? npc, int jobNo, DateTime time) =>
        CheckValidCondition(quest, npc, jobNo, time);

    /// <summary>
    /// True for any flag, including NotCanAcceptState, so the error text can be empty although this
    /// returns true.
    /// </summary>
    public static bool CheckAbortCondition(QuestCondition condition) => condition != QuestCondition.None;

    /// <summary>Text with the reasons why a quest is not available, one per line.</summary>
    public static string GetErrorText(QuestCondition condition) =>
        string.Join('\n', ConditionTexts.Where(reason => condition.HasFlag(reason.Condition)).Select(reason => StringTable.GetStringTable(reason.Text)));

    /// <summary>
    /// Results not listed here take their text from NoRoomText, or the general error if it has
    /// none.
    /// </summary>
    public static string GetErrorText(ServerApiResult result) => StringTable.GetStringTable(result switch
    {
        GAMEAPIRESULT_NOT_CLEAR_TRIGGER => IntegrateQuestError5,
        GAMEAPIRESULT_ALREADY_ACCEPT_QUEST => IntegrateQuestError3,
        GAMEAPIRESULT_ALREADY_CLEAR_QUEST => IntegrateQuestError4,
        GAMEAPIRESULT_MAXNUM_ACCEPT_QUEST => IntegrateQuestError2,
        _ => NoRoomText.Of(result) ?? Common_Error_Default,
    });
}
