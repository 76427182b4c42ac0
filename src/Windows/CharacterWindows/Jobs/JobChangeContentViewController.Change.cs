/*
 * Carries out a job change on the server and keeps currentJobElement and jobChangeReport in line
 * with each accepted step. JobChange guards against overlapping runs and decides whether the
 * window closes; Reach does the checks, the requests and the messages. RankRefusal can stop the
 * change before anything is sent, and WayTo says which jobs to take in turn. A change in two steps
 * can stop after the first, which then stays in force.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// The change itself.
public partial class JobChangeContentViewController
{
    const string taskBlockKey = "TaskBlocking";

    /// <summary>What came of a visit.</summary>
    public sealed class JobChangeReport
    {
        /// <summary>
        /// Set with the first accepted step, so it can be true although the target was not reached.
        /// </summary>
        public bool isSuccess;

        /// <summary>The new job could not wear everything.</summary>
        public bool isEquipStripped;
        /// <summary>
        /// Job of the last accepted step. If the second of two steps fails, this is the first job
        /// of the other line, not the target.
        /// </summary>
        public JobElement? afterJobElement;
    }

    /// <summary>Gives the character a job, by way of the first one of another line if it comes from there.</summary>
    IEnumerator JobChange(JobElement target, bool needUnlock)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        // Covers Reach with its dialogs; the closing message and Close below run after the block
        // is released.
        using (taskBlockGroup.Block(taskBlockKey))
        {
            // An iterator can't return a value or take a ref parameter, so Reach reports success
            // through a callback.
            var isReached = false;
            yield return Reach(target, needUnlock, () => isReached = true);
            if (!isReached)
                yield break;
        }
        // By now currentJobElement is the target. At the highest rank a message comes before the
        // window closes; below it, the window closes only for isReChange.
        if (currentJobElement.jobRank >= Tables.jobData.maxJobRank)
        {
            yield return Tell(GetStringTable(FifthJobChangeMenuUI7));
            frameWindowController.Close();
        }
        else if (isReChange)
            frameWindowController.Close();
    }

    IEnumerator Reach(JobElement target, bool needUnlock, Action reached)
    {
        if (needUnlock)
        {
            NotOpenYet.Tell($"the way to the job '{target.name}'");
            yield break;
        }
        if (RankRefusal(target) is { } refusal)
        {
            yield return Tell(refusal);
            yield break;
        }
        // Message for a change that does not get to the target; replaced below once it does.
        var message = GetStringTable(JobChangeUI12);
        CommonUtilBase.CreateConnectDialog();
        try
        {
            // WayTo is evaluated once, before the first step changes currentJobElement, so the way
            // stays fixed while it is walked.
            foreach (var job in WayTo(target))
            {
                // New for each step, so that the answer to the step before can't pass for this
                // one's.
                var reply = new JobChangeRespons();
                yield return CommonApi.JobChangeStart(answer => reply = answer, job.id);
                if (reply.result != GAMEAPIRESULT_OK)
                    break;
                currentJobElement = job;
                (jobChangeReport.isSuccess, jobChangeReport.afterJobElement) = (true, job);
                // Gathers over the steps: if the first strips something and the second nothing, it
                // stays true.
                jobChangeReport.isEquipStripped |= reply.takeOff != 0;
            }
            if (currentJobElement == target)
            {
                EffectManager.StartJobChangeEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.JobChange);
                message = GetStringTable(JobChangeUI4, target.name);
                // The callback adds the names of the learned skills to message, one per line after
                // a blank line, so this has to end before Tell shows the text.
                yield return Morvik.CommonUtil.AutoLearnSkillMasterToZeroCost(skills =>
                {
                    if (skills.Count > 0)
                        message += $"\n\n{GetStringTable(SkillDetailUI78)}\n{string.Join('\n', skills.Select(skill => skill.japanese_name))}";
                }, target.id);
            }
            // Runs after a failure too, since a first step may already have changed the job.
            yield return UpdateContentInternal();
        }
        finally
        {
            // In a finally, so the connect dialog also goes away when a step throws or the task is
            // disposed. It is gone before the message appears.
            CommonUtilBase.DeleteConnectDialog();
        }
        yield return Tell(message);
        if (currentJobElement == target)
            reached();
    }

    /// <summary>A later job of another line is reached by way of that line's first one, which counts like any change.</summary>
    JobElement[] WayTo(JobElement target) =>
        target.jobRank is >= 2 and <= 6 && target.jobGroupNo != currentJobElement.jobGroupNo && Tables.jobData.FindBaseJobElement(target.id) is { } first
            ? [first, target] : [target];

    /// <summary>
    /// Needs the rank just below for ranks 6 and 7: from 4 to 6 is refused, from 5 to 6 passes, and
    /// from 5 to 7 is refused. Other target ranks get null, meaning no objection.
    /// </summary>
    string? RankRefusal(JobElement target) => (target.jobRank, currentJobElement.jobRank) switch
    {
        (6, <= 4) => $"{GetStringTable(SixthJobChangeMenuUI4)}\n\n{GetStringTable(FifthJobChangeMenuUI8)}",
        (7, <= 5) => $"{GetStringTable(SeventhJobChangeMenuUI4)}\n\n{GetStringTable(SeventhJobChangeMenuUI7)}",
        _ => null,
    };
}
