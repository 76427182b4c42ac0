/// <summary>
/// Holds the table of jobs and finds them by number, with the novice standing in for unknown
/// numbers and null for 0.
/// </summary>
public sealed class JobData : DataAbstract<JobElement>
{
    const int NoviceId = 1;
    const int UnusedId = 255;

    public override bool Create(byte[]? bytes) => Create("Features", bytes, ReadElement);

    /// <summary>
    /// DefaultIfEmpty makes the result 0 for a table without usable jobs, where Max alone would
    /// throw.
    /// </summary>
    public int maxJobRank => elements.Where(job => job.id != UnusedId).Select(job => job.jobRank).DefaultIfEmpty().Max();
    public int job1thChangeLv => GlobalResources.instance.constData.GetValue("FirstJobChangeLevel", 5);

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
        // Follows formerJobId back to rank 1, for example from rank 3 over rank 2. The step limit
        // ends the loop even if the entries refer to each other in a circle.
        for (var steps = elements.Length; steps > 0 && job is { jobRank: not 1, formerJobId: > 0 }; steps--)
            job = FindByJobID(job.formerJobId);
        return job;
    }
}
