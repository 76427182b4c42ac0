public sealed partial class JobData : DataAbstract<JobElement>
{
    const int NoviceId = 1;
    const int UnusedId = 255;

    /// <summary>Up to here jobs build on each other.</summary>
    const int LastJointRank = 3;

    public override bool hasUniqueKeys => true;

    public override bool Create(byte[]? bytes) => Create("Features", bytes, ReadElement);

    /// <summary>Other tables refer to jobs by their number, which does not stand first.</summary>
    public override object? KeyOf(object record) => ((JobElement)record).id;

    public int maxJobRank => elements.Where(job => job.id != UnusedId).Select(job => job.jobRank).DefaultIfEmpty().Max();
    public int job1thChangeLv => tables.constData.firstJobChangeLevel;

    public int job2thChangeLv => JobChangeMinLv(2);
    public int job3thChangeLv => JobChangeMinLv(3);

    /// <summary>The level from which a job of a rank can be had.</summary>
    public int JobChangeMinLv(int rank) => FindAll(job => job.jobRank == rank)
        .Select(job => tables.secondFeatureSettingData.Find(job.id)?.unlockLevel ?? int.MaxValue)
        .DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>The job, or the novice's for a number that no job has.</summary>
    public JobElement? FindByJobID(int id) =>
        id == 0 ? null : FindInternal(job => job.id == id) ?? FindInternal(job => job.id == NoviceId);

    public JobElement? GetNovice() => FindByJobID(NoviceId);
    public string GetFullName(int id) => FindByJobID(id)?.name ?? "";
    public string GetShortName(int id) => FindByJobID(id)?.shortname ?? "";
    public List<JobElement> FindAll(Predicate<JobElement> match) => FindAllInternal(match);

    /// <summary>The first job of the line that led to a job.</summary>
    public JobElement? FindBaseJobElement(int id)
    {
        var job = FindByJobID(id);
        for (var steps = elements.Length; steps > 0 && job is { jobRank: not 1, formerJobId: > 0 }; steps--)
            job = FindByJobID(job.formerJobId);
        return job;
    }

    /// <summary>A job and those that led to it, the latest first.</summary>
    public JobElement[] FindJobSeries(int id)
    {
        var series = new List<JobElement>();
        for (var job = FindByJobID(id); job is not null && !series.Contains(job); job = FindByJobID(job.formerJobId))
            series.Add(job);
        return [.. series];
    }

    /// <summary>The jobs whose skills somebody of a job has: its own, and up to the third rank all that led to it.</summary>
    public JobElement[] FindSkillJobs(int id) => FindByJobID(id) is { jobRank: > LastJointRank } alone ? [alone] : FindJobSeries(id);

    /// <summary>Whether somebody of a job goes on learning what another one teaches. What all begin with stays open to everybody.</summary>
    public bool CanLearnAs(int id, int teacher) => teacher == NoviceId || Array.Exists(FindSkillJobs(id), job => job.id == teacher);

    /// <summary>The jobs of its line whose skills somebody of a job can use: its own, and the first one's. What lies between is left behind.</summary>
    public JobElement[] FindUsableJobs(int id) => FindByJobID(id) is not { } now ? []
        : Array.FindAll(FindJobSeries(id), job => job == now || job.jobRank < (now.isRank4 ? 1 : 2));
}
