using System.Collections;
using Morvik.Context.PlayerPrefsService;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Quest;

// Tells the player that a quest is fulfilled and can be reported. This happens once per quest.
public sealed partial class QuestData
{
    const int noticeInterval = 1000;

    readonly Stopwatch _notifyReportReserveSw = Stopwatch.StartNew();

    /// <summary>Fulfilled quests about which the player has not been told yet.</summary>
    public List<QuestElement> notifyReportReserveQuestList { get; } = [];

    /// <summary>IDs of the quests that are currently being reported automatically.</summary>
    public List<int> autoReportingQuestList { get; } = [];

    void AddNotifyReportReserveQuest(QuestInfo quest)
    {
        var element = quest.element;
        if (quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } && !CharacterConfig.NotifiedConditionClearQuest(element.questId)
            && !notifyReportReserveQuestList.Exists(waiting => waiting.questId == element.questId))
            notifyReportReserveQuestList.Add(element);
    }

    void RemoveNotifyReportReserveQuest(int questId) => notifyReportReserveQuestList.RemoveAll(quest => quest.questId == questId);

    void NotifyNowAndThen()
    {
        if (_notifyReportReserveSw.ElapsedMilliseconds <= noticeInterval)
            return;
        _notifyReportReserveSw.Restart();
        UpdateNotifyReportReserveQuest();
    }

    void UpdateNotifyReportReserveQuest()
    {
        if (notifyReportReserveQuestList.Count == 0 || !UIManager.MainUIVisible)
            return;
        QuestElement[] waiting = [.. notifyReportReserveQuestList];
        foreach (var quest in waiting)
        {
            var reportsItself = GlobalResources.instance.constData.enableCollectQuestAutoFinish && !autoReportingQuestList.Contains(quest.questId)
                && (quest.isAutoReportType || CheckCurrentGuideLineTarget(quest.questId));
            // Wait while other lines of text are waiting. The player may report the quest in the meantime.
            if (!reportsItself && InformTextWindow.hasNews)
                continue;
            RemoveNotifyReportReserveQuest(quest.questId);
            if (reportsItself)
                StartTask(AutoReport(quest));
            // Check again, because the player may have sold or locked the quest's items in the meantime.
            else if (CheckQuestConditionClear(quest.questId) && FindQuestInfo(quest.questId) is { isOver: false })
                ShowGoalNotice(quest);
        }
    }

    IEnumerator AutoReport(QuestElement quest)
    {
        autoReportingQuestList.Add(quest.questId);
        try
        {
            yield return QuestReport(reply =>
            {
                if (reply.result != ServerApiResult.GAMEAPIRESULT_OK)
                    return;
                UISoundManager.PlaySound(UISoundManager.SoundType.QuestClear);
                META.TellOfReport(IntegrateQuestUI6, new(quest, reply));
            }, quest.questId, false, quest.campaignId);
        }
        finally
        {
            autoReportingQuestList.Remove(quest.questId);
        }
    }

    static void ShowGoalNotice(QuestElement quest)
    {
        var text = StringTable.GetStringTable(QuestDetailUI48, UIUtil.StripSymbols(quest.name.ToFlatText(true)));
        if (META.FindListener(quest) is { } person)
            text += $"\n{StringTable.GetStringTable(QuestDetailUI45, person.name)}";
        InformTextWindow.ShowText(text);
        UISoundManager.PlaySound(UISoundManager.SoundType.GuildeLine);
        CharacterConfig.NotifiedConditionClearQuest(quest.questId, true);
    }
}
