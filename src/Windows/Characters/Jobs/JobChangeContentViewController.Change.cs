using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// The change itself.
public partial class JobChangeContentViewController
{
    const string taskBlockKey = "TaskBlocking";

    /// <summary>The job for which bar and weapon were laid out last.</summary>
    JobElement? fittedOut;

    /// <summary>What came of a visit.</summary>
    public sealed class JobChangeReport
    {
        public bool isSuccess;

        /// <summary>The new job could not wear everything.</summary>
        public bool isEquipStripped;
        public JobElement? afterJobElement;
    }

    /// <summary>Gives the character a job, by way of the first one of another line if it comes from there.</summary>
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
            // The way to another line may have broken halfway.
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

    /// <summary>A later job of another line is reached by way of that line's first one, which counts like any change.</summary>
    JobElement[] WayTo(JobElement target) =>
        target.jobRank is >= 2 and <= 6 && target.jobGroupNo != currentJobElement.jobGroupNo && Tables.jobData.FindBaseJobElement(target.id) is { } first
            ? [first, target] : [target];

    /// <summary>Shows what a closed job asks for, and calls back when it was opened.</summary>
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
        // Even a visit that failed may have opened something on the way, or taken another job for it.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => jobStrageInfos = list));
        if (page.currentJobElement is { } job && job != currentJobElement)
        {
            Took(job, isStripped: false);
            yield return CommonUtilBase.WhileConnecting(FitOut());
        }
        OnSelectJob(target);
    }
}
