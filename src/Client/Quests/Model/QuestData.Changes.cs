using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static ServerApiResult;

namespace GELM.Quest;

// Accepts, abandons and reports quests. The server decides whether that is allowed. Changes that the server makes itself are handled by the
// same methods.
public sealed partial class QuestData
{
    public IEnumerator QuestAccept(Action<ServerApiResult>? dest, int questId, bool isServerCashUpdate) =>
        Change(result => Morvik.ServerAPI.QuestAccept(result, questId, isServerCashUpdate), () => OnQuestAccept(questId), dest);

    public IEnumerator QuestAcceptReserve(Action<ServerApiResult>? dest, int questId, bool isServerCashUpdate) =>
        Change(result => Morvik.ServerAPI.QuestAcceptReserve(result, questId, isServerCashUpdate), () => OnQuestAcceptReserve(questId), dest);

    public IEnumerator QuestAbort(Action<ServerApiResult>? dest, int questId, bool isServerCashUpdate) =>
        Change(result => Morvik.ServerAPI.QuestAbort(result, questId, isServerCashUpdate), () => OnQuestAbort(questId), dest);

    public IEnumerator QuestReportReserve(Action<ServerApiResult>? dest, int questId) =>
        Change(result => Morvik.ServerAPI.QuestReportReserve(reply => result(reply.result), questId), () => OnQuestReportReserve(questId), dest);

    /// <summary>Lets the server choose and accept a random quest that follows after the given one.</summary>
    public IEnumerator QuestRandomAccept(Action<ServerApiResult>? dest, int questId)
    {
        int[] accepted = [];
        return Change(result => Morvik.ServerAPI.QuestRandomAutoAccept(reply =>
        {
            accepted = reply.acceptQuestIdS ?? [];
            result(reply.result);
        }, questId, true), () => Array.ForEach(accepted, OnQuestAccept), dest);
    }

    /// <param name="dest">Receives the response. Not called if the quest's ID is below 1.</param>
    /// <param name="questId">ID of the quest.</param>
    /// <param name="isUseForceItem">Whether the player uses up an item instead of fulfilling the quest.</param>
    /// <param name="campaignId">ID of the campaign that increases the rewards, if it is running.</param>
    public IEnumerator QuestReport(Action<QuestFinishResponse>? dest, int questId, bool isUseForceItem, int campaignId)
    {
        if (questId < 1)
            yield break;
        var reply = new QuestFinishResponse { result = GAMEAPIRESULT_FAIL };
        yield return Morvik.ServerAPI.QuestReport(answer => reply = answer, questId, isUseForceItem, RoutineCampaignUtil.FindActiveCampaignById(campaignId)?.id ?? 0);
        if (reply.result == GAMEAPIRESULT_OK && FindQuestInfo(questId) is { } quest)
        {
            if (quest.element.isTargetCollect && !isUseForceItem)
            {
                foreach (var item in quest.element.targetItems.Where(item => item.isValid))
                    UpdateCollectDiff(item.itemNo, -item.count);
            }
            var given = reply.rewardInfo;
            foreach (var (reward, isGiven, hasFit) in quest.element.rewardItems.Zip((bool[])[given.item1_get, given.item2_get, given.item3_get],
                [given.item1_send_bag, given.item2_send_bag, given.item3_send_bag]))
            {
                if (!isGiven)
                    continue;
                UpdateCollectDiff(reward.itemInfo);
                if (hasFit && GlobalResources.instance.itemData.Find(reward.itemInfo.itemNo) is { isFurniture: true } furniture)
                    InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.NoticeMailUI34, furniture.jpName));
            }
            OnQuestReport(quest);
        }
        dest?.Invoke(reply);
    }

    public void OnQuestAccept(int questId) => With(questId, OnQuestAccept);

    public void OnQuestAccept(QuestInfo quest)
    {
        quest.QuestAccept();
        CharacterConfig.NotifiedConditionClearQuest(quest.element.questId, false);
        AddNotifyReportReserveQuest(quest);
        AutoSelectTrackingQuest();
        onQuestAccept.Raise(quest.element.questId);
    }

    public void OnQuestAcceptReserve(int questId) => With(questId, quest =>
    {
        quest.QuestAcceptReserve();
        onQuestAcceptReserve.Raise(questId);
    });

    public void OnQuestReportReserve(int questId) => With(questId, quest =>
    {
        quest.QuestAcceptReserve();
        onQuiestReportReserve.Raise(questId);
    });

    public void OnQuestAbort(int questId) => With(questId, quest =>
    {
        quest.QuestAbort();
        End(questId);
        onQuestAbort.Raise(questId);
    });

    public void OnQuestReport(int questId) => With(questId, OnQuestReport);

    public void OnQuestReport(QuestInfo quest)
    {
        quest.QuestReport();
        End(quest.element.questId);
        onQuestReport.Raise(quest.element.questId);
    }

    void End(int questId)
    {
        RemoveNotifyReportReserveQuest(questId);
        AutoSelectTrackingQuest();
    }

    void With(int questId, Action<QuestInfo> change)
    {
        if (FindQuestInfo(questId) is { } quest)
            change(quest);
    }

    static IEnumerator Change(Func<Action<ServerApiResult>, TaskHandle> ask, Action change, Action<ServerApiResult>? dest)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return ask(answer => result = answer);
        if (result == GAMEAPIRESULT_OK)
            change();
        dest?.Invoke(result);
    }
}
