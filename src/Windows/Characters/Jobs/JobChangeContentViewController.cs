/*
 * Lists the jobs that JobChangeUtil finds for an NPC and reports back when the page is destroyed.
 * Create only binds the view and sets the fixed texts, so UpdateContentInternal has to run
 * afterwards to load the level, current job and stored jobs. ShowJobs, IsStored and IsAvailable
 * read these from the fields, which is why the list is built after both requests. Jobs are sorted
 * first, because ShowJobs places its headings by comparing neighbours.
 */
using System.Collections;
using static StringTable.TableData;
using static StringTable;

/// <summary>Shows the jobs that an NPC offers, and lets the player take one.</summary>
public sealed partial class JobChangeContentViewController : FrameContentViewControllerAbstract
{
    const string ViewPath = "GELM/JobChange/JobChangeContentView";

    JobChangeContentView contentView = null!;
    NPCElement npcElement = null!;
    bool isReChange;
    Action<JobChangeReport>? resultAction;

    JobElement currentJobElement = null!;
    int currentLevel;
    JobStrageRespons.JobStrageInfo[] jobStrageInfos = [];

    /// <summary>
    /// Lives as long as the page and goes to resultAction in OnDestroy, even if the player has
    /// changed nothing.
    /// </summary>
    readonly JobChangeReport jobChangeReport = new();

    static GlobalResources Tables => GlobalResources.instance;

    public static JobChangeContentViewController Create(Action<JobChangeReport>? resultAction, NPCElement npcElement, bool isRechange)
    {
        var view = UIUtil.CreateUI<JobChangeContentView>(ViewPath);
        // Uses the controller already on the view's object if there is one, so that the object
        // does not get a second.
        var page = view.Get<JobChangeContentViewController>() ?? view.Object.Add<JobChangeContentViewController>();
        page.contentView = view;
        page.resultAction = resultAction;
        page.npcElement = npcElement;
        page.isReChange = isRechange;
        page.SetTexts();
        return page;
    }

    /// <summary>Fetches the character's state, and shows the jobs accordingly.</summary>
    public IEnumerator UpdateContentInternal()
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(status =>
        {
            currentLevel = status.inBaseLv;
            currentJobElement = Tables.jobData.FindByJobID(status.inJobNo)!;
        }));
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => jobStrageInfos = list));
        // Still null if no status arrived or its job number is unknown; the page then stays as
        // SetTexts left it.
        if (currentJobElement is null)
            yield break;
        var first = Tables.jobData.FindBaseJobElement(currentJobElement.id);
        // The order by rank, then group, then id keeps jobs with a common heading together.
        // Without it, ShowJobs would repeat headings.
        List<JobElement> jobs = [.. JobChangeUtil.SearchShowJob(npcElement, currentJobElement, currentLevel, first is not null && IsStored(first), isReChange)
            .OrderBy(job => job.jobRank).ThenBy(job => job.jobGroupNo).ThenBy(job => job.id)];
        // ShowJobs has no cell to return for an empty list, so this case ends here.
        if (jobs.Count == 0)
        {
            yield return Tell(GetStringTable(JobChangeUI35));
            frameWindowController.Close();
            yield break;
        }
        if (jobs.Exists(job => job.jobRank >= 2))
            contentView.coutionText.Value = OneSkillGoesOn;
        var chosen = ShowJobs(jobs);
        // Gives the new cells a frame to be laid out before the list scrolls to one of them.
        yield return null;
        Morvik.Util.GelmUtil.ScrollToChil(contentView.jobCellScrollRect, chosen.Object, 0.5f);
        chosen.toggle.IsOn = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        resultAction?.Invoke(jobChangeReport);
    }

    /// <summary>
    /// Lists the jobs under headings for their ranks and, if there are several, their job lines. Returns the job that is chosen at first.
    /// </summary>
    JobCell ShowJobs(List<JobElement> jobs)
    {
        contentView.jobCell.Object.Parent!.ClearCopies();
        // Line headings appear only if a job of rank 2 to 6 differs in group from the first job.
        // Groups 1, 1, 2 at rank 3 give true; a single group gives false.
        var hasLines = jobs.Exists(job => job.jobRank is >= 2 and <= 6 && job.jobGroupNo != jobs[0].jobGroupNo);
        JobElement? before = null;
        JobCell? chosen = null;
        foreach (var job in jobs)
        {
            // For the first job, before is null and the comparison is true, so the list starts
            // with a rank heading.
            if (job.jobRank != before?.jobRank)
                contentView.jobRankCell.AddCopy().UpdateContent(job.jobRank);
            // Rank 2 group 1, rank 2 group 2, rank 3 group 2 gives the headings rank 2, group 1,
            // group 2, rank 3. The last job gets no new line heading because its group stays the
            // same.
            if (hasLines && job.jobGroupNo != before?.jobGroupNo)
                contentView.jobRankCell.AddCopy().UpdateContent(Tables.jobData.FindBaseJobElement(job.id) is { jobRank: > 0 } first ? first : job);
            var cell = contentView.jobCell.AddCopy();
            cell.UpdateContent(OnSelectJob, job, IsAvailable(job));
            cell.toggle.GetOrAddComponent<PressedByFocus>().next = contentView.skillButton;
            // The first cell is the fallback; the cell of the current job replaces it if that job
            // is listed.
            if (chosen is null || job.id == currentJobElement.id)
                chosen = cell;
            before = job;
        }
        return chosen!;
    }

    void SetTexts()
    {
        contentView.coutionText.Value = GetStringTable(JobChangeUI31);
        contentView.jobDescMasterText.Value = GetStringTable(SecondJobChangeMainUI6);
        contentView.skillButtonText.Value = GetStringTable(JobChangeUI30);
        // The page stays empty until the server has sent the character's state.
        contentView.jobNameText.Value = "";
        contentView.jobDescriptionText.Value = "";
        contentView.jobDescMasterText.Object.Active = false;
        contentView.jobChangeButton.Interactable = false;
        contentView.skillArea.Active = false;
    }

    bool IsStored(JobElement job) => Array.Exists(jobStrageInfos, stored => stored.job_no == job.id);
    /// <summary>
    /// A stored job stays available even if the level is below its unlock level.
    /// </summary>
    bool IsAvailable(JobElement job) => IsStored(job) || currentLevel >= UnlockLevel(job);

    /// <summary>
    /// Jobs below rank 2, and later jobs without a setting, fall back to the level for the first
    /// job change.
    /// </summary>
    static int UnlockLevel(JobElement job) =>
        job.jobRank >= 2 && Tables.secondFeatureSettingData.Find(job.id) is { } setting ? setting.unlockLevel : Tables.jobData.job1thChangeLv;

    static OkDialog Tell(string message) => OkDialog.Create(null, "", message);
}
