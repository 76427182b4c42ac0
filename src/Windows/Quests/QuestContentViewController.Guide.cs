using System.Collections;
using Morvik.AutoGuide;
using static GuideLineElement;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Quest;

// During auto-play, quests are taken on and reported without asking.
public sealed partial class QuestContentViewController
{
    // Step of the guide line (recommended goals) for the quest that brought auto-play here, or else the step that the guide line follows
    // now.
    static GuideLineElement? Step =>
        GameSystem.inst.guideLineManager.FindStep(GlobalParameter.Get(ParameterType.QuestId, 0))
        ?? GameSystem.inst.guideLineManager.leadingGuideLine;

    /// <summary>
    /// Goes through the steps of the guide line (recommended goals) that concern this NPC. Calls back with true if any quest was taken on,
    /// reported or refused, so that the guide can move on.
    /// </summary>
    IEnumerator QuickAcceptReport(Action<bool> dest)
    {
        if (!PlayerController.isAutoGuideing || !GlobalResources.instance.constData.enableAutoPlayQuest)
            yield break;
        List<QuestInfo> accepted = [], reported = [], refused = [];
        var replies = new Dictionary<QuestInfo, QuestFinishResponse>();
        for (var done = -1; done < accepted.Count + reported.Count;)
        {
            done = accepted.Count + reported.Count;
            yield return WhileItWorks(reported, refused, ConditionType.QuestReport, quest => META.CanReport(quest, npcElement), Report);
            yield return WhileItWorks(accepted, refused, ConditionType.QuestAccept,
                quest => !IsUpToThePlayer(quest) && META.CheckCanAcceptCondition(quest, npcElement) == META.QuestCondition.None, Accept);
        }
        if (reported.Count > 0)
            UISoundManager.PlaySound(UISoundManager.SoundType.QuestClear);
        else if (accepted.Count > 0)
            UISoundManager.PlaySound(UISoundManager.SoundType.QuestOrder);
        foreach (var quest in accepted.Except(reported))
        {
            questData.SetTrackingQuest(quest);
            Tell(IntegrateQuestUI2, quest);
        }
        foreach (var quest in reported)
        {
            ThankFor(quest.element);
            META.TellOfReport(accepted.Contains(quest) ? IntegrateQuestUI15 : IntegrateQuestUI6, new(quest.element, replies[quest]));
        }
        if (showQuestInfoList.Find(quest => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false, element.isTargetSpDefeat: true }
            && !IsUpToThePlayer(quest)) is { } battle)
        {
            var room = ChooseRoom(battle);
            if (room is null)
                yield return CommonUtilBase.WhileConnecting(FindOwnRoom(own => room = own, battle));
            // Leaves out quests for which the player would lose their place in another room, because during auto-play nobody may be there
            // to answer a question.
            yield return PlaceAtStake.Find(place =>
            {
                InformTextWindow.ShowText(place, isDuplicationCheck: true);
                PlayerController.inst.autoGuideController.GiveUp(battle);
                refused.Add(battle);
            }, room?.room_uid ?? 0);
            if (!refused.Contains(battle))
                yield return InstanceRoomJoin(null, battle, room);
        }
        dest(accepted.Count + reported.Count + refused.Count > 0);

        static IEnumerator Accept(QuestInfo quest, Action<ServerApiResult> answer) => questData.QuestAccept(answer, quest.element.questId, isServerCashUpdate: true);
        IEnumerator Report(QuestInfo quest, Action<ServerApiResult> answer) => questData.QuestReport(reply =>
        {
            replies[quest] = reply;
            answer(reply.result);
        }, quest.element.questId, isUseForceItem: false, quest.element.campaignId);
    }

    // A quest for several players is only taken on if auto-play came here for it, not in passing.
    static bool IsUpToThePlayer(QuestInfo quest) => AutoGuideUtils.IsForSeveral(quest) && quest.element.questId != GlobalParameter.Get(ParameterType.QuestId, 0);

    /// <summary>Sends a request for each step of the given kind, until another kind follows or the server refuses.</summary>
    IEnumerator WhileItWorks(List<QuestInfo> done, List<QuestInfo> refused, ConditionType kind, Predicate<QuestInfo> isPossible,
        Func<QuestInfo, Action<ServerApiResult>, IEnumerator> ask)
    {
        while (Step is { } step && step.conditionType == kind
            && showQuestInfoList.Find(quest => step.CheckConditionId(quest.element.questId) && !refused.Contains(quest) && isPossible(quest)) is { } next)
        {
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(ask(next, answer => result = answer));
            if (result != GAMEAPIRESULT_OK)
            {
                InformTextWindow.ShowText(META.GetErrorText(result), isDuplicationCheck: true);
                PlayerController.inst.autoGuideController.GiveUp(next);
                refused.Add(next);
                yield break;
            }
            done.Add(next);
        }
    }

    /// <summary>
    /// Returns the room to join for a quest: the one that the player has reserved, or else one in which others are fighting. Null if there
    /// is none.
    /// </summary>
    PvpRoomDetailInfo? ChooseRoom(QuestInfo quest)
    {
        var rooms = spDefeatGroupedInfoList.Where(info => info.questInfo == quest).Select(info => info.roomDetailInfo).ToArray();
        return rooms.Length == 0 ? null
            : rooms.MaxBy(room => (room.room_uid == questData.reserveRoomUid, room.alivePlayerNum > 0, room.createPlayerNo == PlayerController.inst.playerNo));
    }
}
