public sealed partial class JobData : DataAbstract<JobElement>
{
    const int NoviceId = 1;
    const int UnusedId = 255;

    /// <summary>Last rank at which a job keeps the skills of the jobs on which it builds.</summary>
    const int LastJointRank = 3;

    public override bool hasUniqueKeys => true;

    public override bool Create(byte[]? bytes) => Create("Features", bytes, ReadElement);

    /// <summary>Other tables refer to jobs by this ID, although it is not the first field of the record.</summary>
    public override object? KeyOf(object record) => ((JobElement)record).id;

    public int maxJobRank => elements.Where(job => job.id != UnusedId).Select(job => job.jobRank).DefaultIfEmpty().Max();
    public int job1thChangeLv => tables.constData.firstJobChangeLevel;

    public int job2thChangeLv => JobChangeMinLv(2);
    public int job3thChangeLv => JobChangeMinLv(3);

    /// <summary>Lowest level at which a job of this rank is unlocked.</summary>
    public int JobChangeMinLv(int rank) => FindAll(job => job.jobRank == rank)
        .Select(job => tables.secondFeatureSettingData.Find(job.id)?.unlockLevel ?? int.MaxValue)
        .DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>The job with this ID, or the novice if there is none.</summary>
    public JobElement? FindByJobID(int id) =>
        id == 0 ? null : FindInternal(job => job.id == id) ?? FindInternal(job => job.id == NoviceId);

    public JobElement? GetNovice() => FindByJobID(NoviceId);
    public string GetFullName(int id) => FindByJobID(id)?.name ?? "";
    public string GetShortName(int id) => FindByJobID(id)?.shortname ?? "";
    public List<JobElement> FindAll(Predicate<JobElement> match) => FindAllInternal(match);

    /// <summary>First job of the job line to which this job belongs.</summary>
    public JobElement? FindBaseJobElement(int id)
    {
        var job = FindByJobID(id);
        for (var steps = elements.Length; steps > 0 && job is { jobRank: not 1, formerJobId: > 0 }; steps--)
            job = FindByJobID(job.formerJobId);
        return job;
    }

    /// <summary>A job and all jobs on which it builds, the latest first.</summary>
    public JobElement[] FindJobSeries(int id)
    {
        var series = new List<JobElement>();
        for (var job = FindByJobID(id); job is not null && !series.Contains(job); job = FindByJobID(job.formerJobId))
            series.Add(job);
        return [.. series];
    }

    /// <summary>
    /// Jobs whose skills a character with this job has: up to the third rank the job and all jobs on which it builds; afterwards only the
    /// job itself.
    /// </summary>
    public JobElement[] FindSkillJobs(int id) => FindByJobID(id) is { jobRank: > LastJointRank } alone ? [alone] : FindJobSeries(id);

    /// <summary>
    /// Whether a character with this job can still learn the skills of another job. The novice's skills can always be learned.
    /// </summary>
    public bool CanLearnAs(int id, int teacher) => teacher == NoviceId || Array.Exists(FindSkillJobs(id), job => job.id == teacher);

    /// <summary>
    /// Jobs whose skills a character with this job can use: the job itself and the first one of its job line, but none in between.
    /// </summary>
    public JobElement[] FindUsableJobs(int id) => FindByJobID(id) is not { } now ? []
        : Array.FindAll(FindJobSeries(id), job => job == now || job.jobRank < (now.isRank4 ? 1 : 2));
}
