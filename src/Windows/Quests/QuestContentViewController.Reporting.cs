using System.Collections;
using SystemExtension.GameNumber;
using SystemExtension.String;
using static DialogBase.BackgroundType;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Quest;

// Reporting finished quests.
public sealed partial class QuestContentViewController
{
    void OnSelectReportQuest(QuestInfo questInfo) => StartTask(Guarded(ReportAndReload(false, questInfo)));

    void OnSelectPayableReportQuest(QuestInfo questInfo) => StartTask(Guarded(ReportAndReload(true, questInfo)));

    void OnSelectCategoryPayableReport() => StartTask(Guarded(ReportAndReload(true, [.. currentQuestInfoList.Where(quest => quest.canForceClear)])));

    IEnumerator ReportAndReload(bool isUseForceItem, params QuestInfo[] questInfos)
    {
        var isReported = false;
        yield return Report(reported => isReported = reported, isUseForceItem, questInfos);
        if (isReported)
            GoOn();
    }

    /// <summary>Asks for confirmation, reports quests one after the other, and tells the rewards.</summary>
    /// <param name="dest">Called with true if any quest was reported; not called if the player cancels.</param>
    /// <param name="isUseForceItem">Whether special items are used up instead of doing what the quests ask for.</param>
    /// <param name="reportQuestInfos">The quests.</param>
    IEnumerator Report(Action<bool> dest, bool isUseForceItem, params QuestInfo[] reportQuestInfos)
    {
        var isReady = false;
        yield return YesNoDialogMultiBlock.Create(yes => isReady = yes, ReportQuestion(isUseForceItem, reportQuestInfos));
        if (isReady && isUseForceItem)
            yield return GetForceItems(hasAll => isReady = hasAll, reportQuestInfos);
        if (!isReady)
            yield break;

        List<ReportInfoPair> reported = [], failed = [];
        yield return ReportAll(isUseForceItem, reportQuestInfos, reported, failed);
        if (reported.Count > 0)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.QuestClear);
            // The next quests are fetched while the player reads the rewards.
            var next = StartTask(Load(isForce: false));
            yield return OkDialogMultiBlock.Create(
                null, StringTable.GetStringTable(AchievementCategoryUI18), META.GetQuestSuccessText(reported), StringTable.GetStringTable(CloseUI1), "");
            yield return next;
        }
        if (failed.Count > 0)
        {
            var names = string.Join('\n', failed.Select(pair => META.FlatName(pair.element)));
            yield return OkDialog.Create(null, "", $"{StringTable.GetStringTable(IntegrateQuestLabel14)}\n{names}\n\n{Reason(failed[^1])}");
        }
        dest(reported.Count > 0);
    }

    static string Reason(ReportInfoPair failed)
    {
        var furniture = failed.element.rewardItems.Select(reward => reward.itemInfo.itemElement).FirstOrDefault(item => item is { isFurniture: true });
        return NoRoomText.Of(failed.response.result, furniture, orStorage: true) is { } reason ? StringTable.GetStringTable(reason) : META.GetErrorText(failed.response.result);
    }

    /// <summary>Reports quests one after the other, up to the first failure.</summary>
    IEnumerator ReportAll(bool isUseForceItem, QuestInfo[] quests, List<ReportInfoPair> reported, List<ReportInfoPair> failed)
    {
        var progress = WindowDialog.Create("", ProgressText(0), Tint);
        try
        {
            foreach (var (index, quest) in quests.Index())
            {
                progress.SetMessage(ProgressText(index + 1));
                if (quest.acceptStatus == AcceptStatus.NoAccept)
                {
                    var accepted = GAMEAPIRESULT_FAIL;
                    yield return questData.QuestAccept(answer => accepted = answer, quest.element.questId, isServerCashUpdate: true);
                    if (accepted != GAMEAPIRESULT_OK)
                    {
                        yield return OkDialog.Create(null, "", META.GetErrorText(accepted));
                        yield break;
                    }
                    yield return new Seconds(0.1f);
                }
                var reply = new QuestFinishResponse { result = GAMEAPIRESULT_FAIL };
                yield return questData.QuestReport(answer => reply = answer, quest.element.questId, isUseForceItem, quest.element.campaignId);
                if (reply.result != GAMEAPIRESULT_OK)
                {
                    failed.Add(new(quest.element, reply));
                    yield break;
                }
                reported.Add(new(quest.element, reply));
                ThankFor(quest.element);
                Tell(IntegrateQuestUI6, quest);
                yield return new Seconds(0.1f);
            }
        }
        finally
        {
            progress.Close();
        }

        string ProgressText(int index) => $"{StringTable.GetStringTable(IntegrateQuestLabel12)}\n{index} / {quests.Length}";
    }

    // Shows the NPC's thanks for a reported quest. If the NPC has already thanked for it before the window opened, this is not repeated.
    void ThankFor(QuestElement quest)
    {
        if (quest != questData.thankedFor && META.FindThanks(npcElement, quest) is { } thanks)
            CommonApi.SayInPassing(thanks, npcElement!.name);
    }

    static IEnumerator GetForceItems(Action<bool> dest, QuestInfo[] quests)
    {
        var needed = quests.Select(quest => quest.element.openItemInfo).Where(item => item.isValid)
            .GroupBy(item => item.itemNo).ToDictionary(items => items.First().itemElement!, items => items.Sum(item => item.count));
        yield return WebItemBuyAndReceiveControl.Create(items => dest(items.Length > 0), ProductSituationCodeType.quest_open, needed,
            StringTable.GetStringTable(IntegrateQuestTitle1), withGarage: true);
    }

    static string ReportQuestion(bool isUseForceItem, QuestInfo[] quests)
    {
        var lines = new List<string>();
        foreach (var quest in quests)
        {
            if (lines.Count > 0)
                lines.Add(StringTable.GetStringTable(IntegrateQuestLabel4));
            lines.Add(quest.element.name);
            if (quest.acceptStatus == AcceptStatus.NoAccept)
                lines.AddRange(KeyItem(quest.element));
            if (!isUseForceItem)
                lines.AddRange(HandedIn(quest.element));
            if (RewardLines(quest).ToArray() is { Length: > 0 } rewards)
                lines.AddRange(["", StringTable.GetStringTable(IntegrateQuestLabel2), .. rewards]);
            if (isUseForceItem && quest.element.openItemInfo.isValid)
                lines.Add($"{StringTable.GetStringTable(IntegrateQuestLabel5)}: {quest.element.openItemInfo}");
        }
        return string.Join('\n', [.. lines, "", StringTable.GetStringTable(IntegrateQuestUI5)]);
    }

    static IEnumerable<string> RewardLines(QuestInfo questInfo)
    {
        var quest = questInfo.element;
        var campaign = questInfo.campaignElement;
        if (quest.rewardExpRange.isValid)
            yield return quest.rewardExpRange.ExpText(campaign).TrimEnd().ToFlatText(nonBreak: true).ExpPrefixed();
        if (quest.rewardJexpRange.isValid)
            yield return quest.rewardJexpRange.JexpText(campaign).TrimEnd().ToFlatText(nonBreak: true).JexpPrefixed();
        if (quest.rewardMoneyRange.isValid)
            yield return quest.rewardMoneyRange.MoneyText(campaign).TrimEnd().ToFlatText(nonBreak: true).MoneyPrefixed();
        foreach (var reward in quest.rewardItems.Where(reward => reward.isValid))
        {
            yield return $"{reward}";
            if (reward.itemInfo.itemElement!.fixing_owner_flg)
                yield return StringTable.GetStringTable(IntegrateQuestLabel3);
        }
    }
}
