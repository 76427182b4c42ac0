/*
 * Carries out the unlocking that the buttons or UpdateContentInternal start through UnlockJob. It
 * checks the rank, asks for consent if the job has a warning, and then either sends one request or
 * goes through OpenWithStones. The stone path buys the items first and then unlocks the jobs still
 * closed, in order of rank. Results come back through callbacks; on the stone path, a result that
 * stays null means that nothing was bought. Once there is a result, good or bad, resultAction is
 * told and the window closes.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// Unlocks the job in exchange for its materials, or with bought stones if conditions are not met.
public partial class JobUnlockContentViewController
{
    protected const string taskBlockKey = "TaskBlocking";
    /// <summary>
    /// Number of attempts for each job, not for the whole series.
    /// </summary>
    const int MostTries = 3;
    const float Pause = 0.1f;

    /// <summary>Whether the shop sells items that unlock this job and all locked jobs before it.</summary>
    protected virtual bool CheckUnlockItemBuy() => MorvikSetting.Instance.HasShop && Tables.secondFeatureSettingData.FindNeedUnlockJobs(unlockJobElement.id)
        .TrueForAll(setting => setting is { IsStoneUnlockOk: true, forceUnlockItemNo: >= 1 } && Tables.itemData.Find(setting.forceUnlockItemNo) is not null);

    protected IEnumerator UnlockJob(bool isStone)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            // Reads currentJobElement, so SetContent must have run. The check applies to both
            // paths, so stones do not get round it.
            if (JobConditions.RankRefusal(currentJobElement, unlockJobElement) is { } refusal)
            {
                yield return OkDialog.Create(null, "", refusal);
                yield break;
            }
            // Starts as true, so that jobs without a warning go ahead without a question.
            var isWanted = true;
            if (Warning is { } warning)
                yield return YesNoDialog.Create(isYes => isWanted = isYes, unlockJobElement.name, $"{warning}\n{Farewell}{JobAllTheSame}");
            if (!isWanted)
                yield break;
            // With stones, null stands for a cancelled purchase. Without stones there is nothing
            // to cancel, so a missing answer has to count as a failure.
            ServerApiResult? result = isStone ? null : GAMEAPIRESULT_FAIL;
            if (isStone)
                yield return OpenWithStones(answer => result = answer);
            else
                yield return CommonUtilBase.WhileConnecting(CommonApi.LiberationJobStart(answer => result = answer, unlockJobElement.id));
            // If nothing was bought, the page stays open, so that the player can still decide.
            if (result is null)
                yield break;
            if (result != GAMEAPIRESULT_OK)
                yield return OkDialog.Tell(SecondJobChangeUnlockUI8);
            resultAction?.Invoke(result == GAMEAPIRESULT_OK);
        }
        // Reached only if an attempt was made; a refusal, a "no" or a cancelled purchase leaves
        // the method earlier and keeps the window.
        frameWindowController.Close();
    }

    /// <summary>Unlocks the job with bought stones. Calls back with the result, but not if the player cancels.</summary>
    protected virtual IEnumerator OpenWithStones(Action<ServerApiResult> dest)
    {
        // Each job appears once, jobs already stored are left out, and lower ranks come first so
        // that earlier jobs are open before those that follow.
        var closed = Tables.secondFeatureSettingData.FindNeedUnlockJobs(unlockJobElement.id).DistinctBy(setting => setting.jobId)
            .Where(setting => !jobStrageInfoList.Exists(job => job.job_no == setting.jobId))
            .OrderBy(setting => Tables.jobData.FindByJobID(setting.jobId)?.jobRank).ToArray();
        var hasStones = false;
        // One item is needed for each job: three jobs with the items 7, 7 and 8 give two of item 7
        // and one of item 8.
        var stones = closed.GroupBy(setting => setting.forceUnlockItemNo).ToDictionary(same => same.Key, same => same.Count());
        yield return Buy(isThere => hasStones = isThere, stones,
            ProductSituationCodeType.second_job_change, withGarage: false);
        // If nothing was bought, dest is not called, and UnlockJob sees that its result is still
        // null.
        if (hasStones)
            yield return CommonUtilBase.WhileConnecting(StoneLiberationJob(dest, closed));
    }

    /// <summary>
    /// Reports true if at least one item was received. Items missing from the item table are
    /// filtered out first, because the table entry becomes the dictionary key.
    /// </summary>
    protected static IEnumerator Buy(Action<bool> dest, Dictionary<int, int> items, ProductSituationCodeType situation, bool withGarage) =>
        WebItemBuyAndReceiveControl.Create(received => dest(received.Length > 0), situation,
            items.Where(item => Tables.itemData.Find(item.Key) is not null).ToDictionary(item => Tables.itemData.Find(item.Key)!, item => item.Value),
            GetStringTable(SecondJobChangeUnlockUI9), withGarage);

    /// <summary>Unlocks several jobs one after the other, up to the first failure.</summary>
    static IEnumerator StoneLiberationJob(Action<ServerApiResult> dest, SecondFeatureSettingElement[] closed)
    {
        // With no jobs to unlock, this value is reported as it is, as a success.
        var result = GAMEAPIRESULT_OK;
        foreach (var setting in closed)
        {
            // The test for zero tries forces a first attempt at each job. Without it, the second
            // job would be skipped, because result is still OK from the first. After that, the
            // loop repeats only on failure, up to three attempts.
            for (var tries = 0; tries == 0 || tries < MostTries && result != GAMEAPIRESULT_OK; tries++)
            {
                // Clears the result of the last attempt, so that a missing answer is not taken for
                // success.
                result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.LiberationJobStoneStart(answer => result = answer, setting.jobId);
                yield return new Seconds(Pause);
            }
            if (result != GAMEAPIRESULT_OK)
                break;
        }
        dest(result);
    }
}
