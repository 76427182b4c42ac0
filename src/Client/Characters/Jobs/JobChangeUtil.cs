/// <summary>Rules that decide which jobs are offered to a character.</summary>
public static class JobChangeUtil
{
    public static bool CheckJobRankChange(JobElement current, JobElement target) => CheckJobRankChange(current.jobRank, target.jobRank);

    public static bool CheckJobRankChange(int current, int target) => target switch
    {
        >= 1 and <= 5 => current < 5,
        6 or 7 => current < 7,
        _ => false,
    };

    /// <summary>Whether a job's rank can be reached from the current job. The last two ranks must be reached one after the other.</summary>
    public static bool FollowsOn(JobElement current, JobElement target) => target.jobRank < 6 || current.jobRank >= target.jobRank - 1;

    /// <summary>
    /// Whether a character may change to a job of another job line. A job line is a series of jobs that build on each other.
    /// </summary>
    public static bool CheckJobGroupChange(int level, JobElement current, JobElement target) => current.jobRank == 0
        || target.jobRank != 0
        && (target.jobRank == 7 || current.jobGroupNo == target.jobGroupNo || level <= GlobalResources.instance.constData.reJobChangeLv);

    /// <summary>Jobs that an NPC offers. If the NPC has shop IDs, it only offers jobs whose ranks are among them.</summary>
    public static List<JobElement> SearchShowJob(NPCElement npc, JobElement current, int level, bool is2thJobReleased, bool isReChange)
    {
        var jobs = GlobalResources.instance.jobData;
        var ranks = npc.shopNos.FindAll(rank => rank != 0);
        var offered = jobs.FindAll(target => ranks.Contains(target.jobRank)
            && (npc.npcType == NPCType.JobChangeRank || target.jobGroupNo == current.jobGroupNo)
            && CheckJobRankChange(current, target) && CheckJobGroupChange(level, current, target));
        if (offered.Count > 0)
            return offered;
        if (isReChange || current.jobRank == 0)
            return jobs.GetFirstJobElements(include_novice: false);
        if (is2thJobReleased)
        {
            if (current.jobRank <= 6)
                offered.AddRange([.. jobs.Get7thJobElements(), .. jobs.Get6thJobElements(current.id)]);
            if (current.jobRank < 6)
                offered.AddRange(jobs.Get5thJobElements(current.id));
            if (current.jobRank > 4)
                return offered;
            offered.AddRange([.. jobs.Get4thJobElements(current.id), .. jobs.Get3thJobElements(current.id), .. jobs.Get2thJobElements(current.id)]);
        }
        if (jobs.FindBaseJobElement(current.id) is { } first)
            offered.Add(first);
        return offered;
    }
}
