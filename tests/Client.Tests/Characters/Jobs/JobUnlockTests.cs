/*
 * Opens the two kinds of unlock page with scripted server answers. The constructor fills the job
 * and unlock tables and answers the requests for status, stored jobs and items. The stone test
 * clicks through the dialogs and compares the commands the server received; the quest test asks
 * the page which quests are still to be cleared. Dispose empties the tables filled here before the
 * base class cleans up.
 */
using static ServerApiResult;

/// <summary>
/// New jobs can be unlocked with a stone or by completing quests. The jobs in these tests follow each other in the order Blade, Knight,
/// Warden.
/// </summary>
public sealed class JobUnlockTests : QuestTest
{
    const int Blade = 2, Knight = 12, Warden = 22, Stone = Dew;

    readonly List<bool> _reports = [];
    /// <summary>
    /// Only Blade is owned at the start, so Warden cannot be unlocked before Knight.
    /// </summary>
    readonly List<JobStrageRespons.JobStrageInfo> _stored = [new() { job_no = Blade }];

    public JobUnlockTests()
    {
        Tables.jobData.Fill(Job(1, 0), Job(Blade, 1), Job(Knight, 2), Job(Warden, 3));
        Tables.secondFeatureSettingData.Fill(Setting(Knight, 10), Setting(Warden, 20, Knight));
        server.Answer<ChrStatRequestPacket>(_ => new ChrStatResponsePacket { inJobNo = Blade, inBaseLv = 12 })
            .Answer<JobStrageRequest>(_ => new JobStrageRespons { infoS = [.. _stored] })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [new() { itemUniqueNo = 1, itemNo = Stone, itemCount = 9 }] });
    }

    /// <summary>
    /// The former job follows from the number: 22 comes after 12 and 12 after 2, while Blade comes
    /// after job 1.
    /// </summary>
    static JobElement Job(int id, int rank) => new() { id = id, jobRank = rank, jobGroupNo = 1, formerJobId = id == Blade ? 1 : id - 10, name = $"Job {id}" };

    static SecondFeatureSettingElement Setting(int job, int level, int before = 0) => new()
    {
        jobId = job, unlockLevel = level, needMasterJobIDs = [before, 0], unlockItems = [new() { item = Wool, count = 1 }, default, default, default, default],
        IsStoneUnlockOk = true, forceUnlockItemNo = Stone,
    };

    /// <summary>
    /// The page's view is placed in a window and pushed before its content is updated. Settle then
    /// lets the pending requests finish, so the returned view can be clicked.
    /// </summary>
    JobUnlockContentView Open(JobUnlockContentViewController page)
    {
        var window = FrameWindowSingleView.Create("Open", page.contentView, helpBookElement: null);
        new FrameWindowNavigation().PushFrameWindow(window, false);
        page.UpdateContent();
        Settle();
        return page.contentView;
    }

    /// <summary>
    /// Joins the arguments of all requests with this command in the order they were sent, so both
    /// the order and any repetition can be compared.
    /// </summary>
    string Sent(string command) =>
        string.Join(' ', server.Received.OfType<CommandRequestPacket>().Where(request => request.command == command).Select(request => request.all_args.Trim()));

    /// <summary>
    /// Warden requires Knight, so one confirmation sends 12 and then 22. When the server refuses,
    /// 12 is sent three times in all and 22 is never requested.
    /// </summary>
    [Theory]
    [InlineData(GAMEAPIRESULT_OK, "12 22")]
    [InlineData(GAMEAPIRESULT_FAIL, "12 12 12")]
    public void UnlockStonesUnlockRequiredJobsUntilServerRefuses(ServerApiResult answer, string sent)
    {
        server.AnswerCommand("LiberationJob_stone", (int)answer);
        var view = Open(JobUnlockContentViewController.Create(_reports.Add, Job(Warden, 3)));
        // Level 12 is below the required 20, so the ordinary unlock is not available and only the
        // stone remains.
        Assert.False(view.unlockButton.Interactable);
        Click(view.stoneButton);
        Settle();
        Answer<YesNoDialog>("yesButton");
        Settle();
        Assert.Equal(sent, Sent("LiberationJob_stone"));
        if (answer != GAMEAPIRESULT_OK)
            Answer<OkDialog>("button");
        Assert.Equal([answer == GAMEAPIRESULT_OK], _reports);
    }

    [Fact]
    public void JobUnlockSelectsShortestRemainingQuestSeries()
    {
        Tables.questData.Fill(Defeat(1, 3), Defeat(2, 3), Defeat(3, 3), Defeat(4, 3));
        foreach (var no in (int[])[1, 2, 3, 4])
        {
            Tables.questData.Find(no)!.openItemInfo = new(Dew, 1);
            // Quest 4 is already reported. This makes the road 4, 2, 3 shorter than 1, 2, 3,
            // because only two of its quests are left.
            Have(Tables.questData.Find(no)!, no == 4 ? GELM.Quest.AcceptStatus.Reported : GELM.Quest.AcceptStatus.NoAccept);
        }
        // The quests are set after the record was loaded, because the table's file stores them as text.
        Tables.forceJobChangeQuestData.Fill(new() { forJobNo = Knight }, new() { forJobNo = Knight }, new ForceJobChangeQuestElement { forJobNo = Warden });
        var roads = Tables.forceJobChangeQuestData.FindAll(Blade, Knight);
        roads[0].questIds = [1, 2, 3];
        roads[1].questIds = [4, 2, 3];
        Tables.forceJobChangeQuestData.Find(Blade, Warden)!.questIds = [3];
        var page = JobUnlockContentViewControllerV2.Create(_reports.Add, Job(Warden, 3));
        Open(page);
        // Warden's own quest 3 comes first, followed by what Knight's shorter road still needs.
        // Quest 3 is on that road too but is listed only once.
        Assert.Equal([3, 2], page.SearchNeedClearQuest(Warden).Select(quest => quest.questId));
    }

    public override void Dispose()
    {
        Tables.jobData.Clear();
        Tables.secondFeatureSettingData.Clear();
        Tables.forceJobChangeQuestData.Clear();
        base.Dispose();
    }
}
