/*
 * Unlocks a job by paying for the quests that lead to it. SearchNeedClearQuest works out which
 * quests are still open, and OpenWithStones asks for consent, buys their items in one purchase,
 * has ClearQuests complete them and finally requests the job itself. Clear handles a single quest
 * and, where the current job does not fit, first changes job through TakeJobFor. That change
 * updates the inherited currentJobElement and jobStrageInfoList, so later quests and searches
 * start from the new job. The steps report through callbacks, and a negative answer stops the
 * sequence before the next request.
 */
using System.Collections;
using GELM.Achievement;
using GELM.Quest;
using SystemExtension.String;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Unlocks a job by completing the quests that lead to it: the player buys items, and the quests then count as done.</summary>
public sealed class JobUnlockContentViewControllerV2 : JobUnlockContentViewController
{
    static GELM.Quest.QuestData questData => GameSystem.inst.questData;

    public static new JobUnlockContentViewControllerV2 Create(Action<bool>? resultAction, JobElement unlockJobElement) =>
        Create<JobUnlockContentViewControllerV2>(resultAction, unlockJobElement);

    /// <summary>
    /// Quests that must be completed. For each locked job up to the wanted one, the shortest remaining sequence is taken; no quest is
    /// listed twice.
    /// </summary>
    public List<QuestElement> SearchNeedClearQuest(int jobNo)
    {
        var level = PlayerController.inst.playerStatus.level;
        // Each road keeps only quests that have a valid item, are not yet cleared and accept the
        // player's level. If two roads to a job leave 3 and 2 such quests, the 2 are taken. Roads
        // with nothing left are dropped before MinBy, which returns null if no road remains, hence
        // the empty fallback. Distinct merges quests shared by several jobs.
        return [.. Tables.secondFeatureSettingData.FindNeedUnlockJobs(jobNo).Where(setting => !IsStored(setting.jobId))
            .SelectMany(setting => Tables.forceJobChangeQuestData.FindAll(currentJobElement.id, setting.jobId)
                .Select(road => road.questIds.Select(Tables.questData.Find).OfType<QuestElement>()
                    .Where(quest => quest.openItemInfo.isValid && !questData.CheckQuestClear(quest.questId) && quest.CheckAcceptLevel(level)).ToArray())
                .Where(road => road.Length > 0).MinBy(road => road.Length) ?? [])
            .Distinct()];
    }

    protected override bool CheckUnlockItemBuy() => MorvikSetting.Instance.HasShop && SearchNeedClearQuest(unlockJobElement.id).Count > 0;

    protected override IEnumerator OpenWithStones(Action<ServerApiResult> dest)
    {
        // The sorting only serves the dialog, since ClearQuests finds its own order. It has to be
        // a list, because ClearQuests removes what it completes.
        var quests = SearchNeedClearQuest(unlockJobElement.id).OrderBy(quest => quest.questId).ToList();
        // Carries the answer of one step after another. It starts as false, so a dialog that
        // closes without an answer counts as a no.
        var goesOn = false;
        yield return YesNoDialog.Create(isYes => goesOn = isYes, string.Join('\n', quests
            .Select(quest => GetStringTable(QuestDetailUI58, quest.name, quest.openItemInfo.itemElement!.jpName, quest.openItemInfo.count))
            .Prepend(GetStringTable(QuestDetailUI57))));
        if (!goesOn)
            yield break;
        // Quests that need the same item are added up, because a dictionary accepts each key once:
        // needs of 2 and 3 become one entry of 5.
        yield return Buy(hasAll => goesOn = hasAll, quests.GroupBy(quest => quest.openItemInfo.itemNo)
            .ToDictionary(items => items.Key, items => items.Sum(quest => quest.openItemInfo.count)), ProductSituationCodeType.quest_open, withGarage: true);
        if (!goesOn)
            yield break;
        // Buy has left this at true, so it is cleared before the next step reports.
        goesOn = false;
        yield return ClearQuests(hasAny => goesOn = hasAny, quests);
        // One completed quest is enough to get here, even if a later one failed; the server's
        // answer to this request decides about the job. The early exits above leave dest uncalled.
        if (goesOn)
            yield return CommonUtilBase.WhileConnecting(CommonApi.LiberationJobStart(dest, unlockJobElement.id));
    }

    bool IsStored(int jobNo) => jobStrageInfoList.Exists(job => job.job_no == jobNo);

    /// <summary>
    /// Completes the quests in the order in which they unlock each other, up to the first failure. The callback receives true if any was
    /// completed.
    /// </summary>
    IEnumerator ClearQuests(Action<bool> dest, List<QuestElement> quests)
    {
        var gain = new AchievementGain();
        // Taken before the list shrinks, so that the total in the progress text stays the same.
        var count = quests.Count;
        var done = 0;
        (QuestElement quest, ServerApiResult result)? failure = null;
        var progress = WindowDialog.Create("", Progress(0), DialogBase.BackgroundType.Tint);
        try
        {
            // The search starts again after each quest, because completing one can bring another
            // within reach. If 11 needs 12, the first pass skips 11 and completes 12, and the
            // second finds 11. The loop also ends when no remaining quest is within reach.
            while (failure is null && quests.Find(IsWithinReach) is { } quest)
            {
                progress.SetMessage(Progress(done + 1));
                // Preset to failure, because Clear returns without calling back if the job change
                // or the acceptance fails.
                var reply = new QuestFinishResponse { result = GAMEAPIRESULT_FAIL };
                yield return Clear(answer => reply = answer, quest);
                if (reply.result != GAMEAPIRESULT_OK)
                {
                    failure = (quest, reply.result);
                    break;
                }
                gain.Add(quest, reply.rewardInfo);
                InformTextWindow.ShowText($"<color=yellow>{quest.name.ToFlatText(true)}</color>");
                // Taken out so that the next Find moves on to another quest.
                quests.Remove(quest);
                done++;
            }
        }
        finally
        {
            progress.Close();
        }
        // The rewards are shown before a failure is, because the quests completed up to then still
        // count.
        if (done > 0)
        {
            yield return OkDialog.Create(null, GetStringTable(AchievementCategoryUI18), gain.ToString());
            if (ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
        if (failure is { } stopped)
            yield return OkDialogWithList.Create(null, "", "", $"{stopped.quest.name.ToFlatText(true)}\n\n{GetStringTable(Reason(stopped.result))}");
        dest(done > 0);

        string Progress(int number) => $"{GetStringTable(QuestDirectClearUI3)}\n{number} / {count}";
    }

    /// <summary>
    /// An accepted quest is within reach at once; any other needs all its trigger quests cleared.
    /// Trigger numbers below 1 are skipped, and an empty list passes. A quest without quest info is
    /// out of reach.
    /// </summary>
    static bool IsWithinReach(QuestElement quest) => questData.FindQuestInfo(quest.questId) is { } info
        && (info.acceptStatus == AcceptStatus.Accept || quest.triggerQuestIds.TrueForAll(trigger => trigger < 1 || questData.CheckQuestClear(trigger)));

    IEnumerator Clear(Action<QuestFinishResponse> dest, QuestElement quest)
    {
        // A quest that is already accepted goes straight to the report, without a job change.
        if (!questData.CheckQuestAccept(quest.questId))
        {
            // Starts as OK so that a quest that suits the current job passes the check below
            // without a job change.
            var result = GAMEAPIRESULT_OK;
            if (!quest.CheckFeatureFamily(currentJobElement.id))
                yield return TakeJobFor(answer => result = answer, quest);
            if (result == GAMEAPIRESULT_OK)
            {
                // Back to failure before the request, so that a missing answer is not taken for an
                // acceptance.
                result = GAMEAPIRESULT_FAIL;
                yield return questData.QuestAccept(answer => result = answer, quest.questId, isServerCashUpdate: true);
            }
            if (result != GAMEAPIRESULT_OK)
                yield break;
        }
        yield return questData.QuestReport(dest, quest.questId, isUseForceItem: true, quest.campaignId);
    }

    /// <summary>Takes another job of the same job line, because some quests are only available to that job.</summary>
    IEnumerator TakeJobFor(Action<ServerApiResult> dest, QuestElement quest)
    {
        var result = GAMEAPIRESULT_FAIL;
        // The target must share the job group and be named by the quest. If there is none, the
        // preset failure is reported.
        if (Tables.jobData.FindAll(job => job.jobGroupNo == currentJobElement.jobGroupNo && quest.featureNos.Contains(job.id)).FirstOrDefault() is { } target)
        {
            if (!IsStored(target.id))
            {
                yield return CommonApi.LiberationJobStart(answer => result = answer, target.id);
                // Recorded locally at once, so that the IsStored check below and later searches
                // see the job as unlocked.
                if (result == GAMEAPIRESULT_OK)
                    jobStrageInfoList.Add(new() { job_no = target.id });
            }
            // Not stored at this point means that the unlock failed; its result is then kept and
            // reported.
            if (IsStored(target.id))
            {
                result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.JobChangeStart(reply => result = reply.result, target.id);
            }
            // The family check of the next quest uses this job. Nothing here changes back to the
            // earlier one.
            if (result == GAMEAPIRESULT_OK)
                currentJobElement = target;
        }
        dest(result);
    }

    static TableData Reason(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_MANY_MONEY => QuestDirectClearUI12,
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => QuestDirectClearUI10,
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => QuestDirectClearUI11,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => QuestDirectClearUI14,
        _ => QuestDirectClearUI13,
    };
}
