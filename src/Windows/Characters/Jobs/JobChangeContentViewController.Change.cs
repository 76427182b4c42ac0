using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// Changing to another job.
public partial class JobChangeContentViewController
{
    const string taskBlockKey = "TaskBlocking";

    /// <summary>Job for which skill bar and weapon were last set up.</summary>
    JobElement? fittedOut;

    /// <summary>Result of a visit: whether the job changed, and to which.</summary>
    public sealed class JobChangeReport
    {
        public bool isSuccess;

        /// <summary>Whether equipment was taken off that the new job cannot wear.</summary>
        public bool isEquipStripped;
        public JobElement? afterJobElement;
    }

    /// <summary>
    /// Changes the character's job. To reach a later job of another job line, the character takes that line's first job in between.
    /// </summary>
    IEnumerator JobChange(JobElement target, bool needUnlock)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            var isReached = false;
            yield return Reach(target, needUnlock, () => isReached = true);
            if (!isReached)
                yield break;
        }
        if (currentJobElement.jobRank >= Tables.jobData.maxJobRank)
        {
            yield return Tell(GetStringTable(FifthJobChangeMenuUI7));
            frameWindowController.Close();
        }
        else if (isReChange)
            frameWindowController.Close();
        else
            CanvasManager.instance.LeadTo(contentView.firstControl);
    }

    IEnumerator Reach(JobElement target, bool needUnlock, Action reached)
    {
        if (needUnlock)
        {
            var isOpen = false;
            yield return Unlock(() => isOpen = true, target);
            if (!isOpen)
                yield break;
        }
        if (JobConditions.RankRefusal(currentJobElement, target) is { } refusal)
        {
            yield return Tell(refusal);
            yield break;
        }
        var isWanted = true;
        if (currentJobElement.jobRank == 0 && PlayerController.inst.playerStatus.level > Tables.constData.reJobChangeLv)
            yield return YesNoDialog.Create(isYes => isWanted = isYes, target.name, $"{PathIsForGood}\n{JobAllTheSame}");
        if (!isWanted)
            yield break;
        var message = GetStringTable(JobChangeUI12);
        CommonUtilBase.CreateConnectDialog();
        try
        {
            foreach (var job in WayTo(target))
            {
                var reply = new JobChangeRespons();
                yield return CommonApi.JobChangeStart(answer => reply = answer, job.id);
                if (reply.result != GAMEAPIRESULT_OK)
                    break;
                Took(job, isStripped: reply.takeOff != 0);
            }
            if (currentJobElement == target)
            {
                EffectManager.StartJobChangeEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.JobChange);
                message = GetStringTable(JobChangeUI4, target.name);
            }
            // Sets up the character for the job that it has now, because the change may have stopped at the first job of another job line.
            yield return FitOut(skills =>
            {
                if (currentJobElement == target && skills.Count > 0)
                    message += $"\n\n{GetStringTable(SkillDetailUI78)}\n{string.Join('\n', skills.Select(skill => skill.japanese_name))}";
            });
            yield return UpdateContentInternal();
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
        yield return Tell(message);
        if (currentJobElement == target)
            reached();
    }

    void Took(JobElement job, bool isStripped)
    {
        currentJobElement = job;
        jobChangeReport.isSuccess = true;
        jobChangeReport.afterJobElement = job;
        jobChangeReport.isEquipStripped |= isStripped;
    }

    /// <summary>
    /// Jobs to take one after the other. A later job of another job line needs that line's first job in between, which counts as a full
    /// change.
    /// </summary>
    JobElement[] WayTo(JobElement target) =>
        target.jobRank is >= 2 and <= 6 && target.jobGroupNo != currentJobElement.jobGroupNo && Tables.jobData.FindBaseJobElement(target.id) is { } first
            ? [first, target] : [target];

    /// <summary>Opens the page with the conditions of a locked job. Calls back if the job was unlocked.</summary>
    IEnumerator Unlock(Action opened, JobElement target)
    {
        void Report(bool isOpen)
        {
            if (isOpen)
                opened();
        }
        var page = Tables.constData.enableForceJobQuestClear
            ? JobUnlockContentViewControllerV2.Create(Report, target)
            : JobUnlockContentViewController.Create(Report, target);
        var window = FrameWindowSingleView.Create(GetStringTable(SecondJobChangeMainUI8), page.contentView, helpBookElement: null);
        frameWindowController.frameWindowNavigation.PushFrameWindow(window, isOverlay: true);
        page.UpdateContent();
        yield return Until.Gone(window);
        // Loads the jobs again, because other jobs may have been unlocked or taken in the meantime, even if this one stayed locked.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => jobStrageInfos = list));
        if (page.currentJobElement is { } job && job != currentJobElement)
        {
            Took(job, isStripped: false);
            yield return CommonUtilBase.WhileConnecting(FitOut());
        }
        OnSelectJob(target);
    }
}
