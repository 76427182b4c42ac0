using static StringTable.TableData;
using static StringTable;

// The job that the player is looking at.
public partial class JobChangeContentViewController
{
    void OnSelectJob(JobElement job)
    {
        contentView.skillButton.OnClick.Clear();
        contentView.skillButton.OnClick.Add(() => ShowSkillsOf(job));
        JobChangeButtonSetup(job);
        SetJobDescription(job);
        StartPreview(job);
        // Marks the hint about second jobs as known, because this page shows their conditions.
        if (job.jobRank >= 2 && IsAvailable(job))
            GameSystem.inst.tutorialFlowManager.MarkKnown(TutorialJobChange1);
    }

    void ShowSkillsOf(JobElement job)
    {
        if (job.isSkillTree)
        {
            frameWindowController.frameWindowNavigation.PushFrameWindow(SkillTreeController.Create(job.id, new(), isPreview: true), isOverlay: false);
            return;
        }
        var page = JobChangeSkillContentViewController.Create(isChanged =>
        {
            if (isChanged && this.Exists())
                StartTask(UpdateContentInternal());
        }, job);
        frameWindowController.frameWindowNavigation.PushFrameWindow(GetStringTable(SecondJobChangeMainUI4), page.contentView, helpBookElement: null);
        page.UpdateContent(isDataReload: true);
    }

    void JobChangeButtonSetup(JobElement job)
    {
        var needsUnlock = job.jobRank >= 2 && !IsStored(job);
        contentView.jobChangeButtonText.Value = GetStringTable(needsUnlock ? SecondJobChangeMainUI8 : JobChangeUI3);
        contentView.jobChangeButton.Interactable = IsAvailable(job) && job.id != currentJobElement.id;
        contentView.jobChangeButton.OnClick.Clear();
        contentView.jobChangeButton.OnClick.Add(() => StartTask(JobChange(job, needsUnlock)));
    }

    void SetJobDescription(JobElement job)
    {
        List<string> lines = [job.descript];
        if (!IsAvailable(job) && job.jobRank < 2)
            lines.AddRange(["", JobConditions.Level(UnlockLevel(job))]);
        if (job.jobRank >= 2 && !IsStored(job) && Tables.secondFeatureSettingData.Find(job.id) is { } setting)
            lines.AddRange(ConditionsOf(setting, job));
        contentView.jobNameText.Value = job.name;
        contentView.jobDescMasterText.Object.Active = Array.Exists(jobStrageInfos, stored => stored.job_no == job.id && stored.is_skill_complete);
        contentView.jobDescriptionText.Value = string.Join('\n', lines);
        contentView.descriptionScrollRect.VerticalNormalizedPosition = 1;
    }

    IEnumerable<string> ConditionsOf(SecondFeatureSettingElement setting, JobElement job)
    {
        if (setting.unlockLevel > 0)
            yield return "\n" + JobConditions.Level(setting.unlockLevel);
        var needed = JobConditions.Mastered(setting, job.jobRank, jobStrageInfos).Select(condition => condition.text).ToArray();
        if (needed.Length > 0)
            yield return "\n" + string.Join('\n', needed);
        var items = setting.unlockItemDict.Select(part => (item: Tables.itemData.Find(part.Key), count: part.Value))
            .Where(part => part.item is not null).Select(part => $"{part.item!.jpName} x {part.count}").ToArray();
        if (items.Length > 0)
            yield return $"\n{GetStringTable(SecondJobChangeMainUI3).TrimEnd()}\n{string.Join('\n', items)}";
    }
}
