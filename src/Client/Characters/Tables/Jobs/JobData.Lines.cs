using static StringTable.TableData;

// Jobs build on each other, rank by rank. All jobs of such a line have the same group ID.
public partial class JobData
{
    static readonly StringTable.TableData[] rankNames =
    [
        TotalJobChangeUI1, TotalJobChangeUI2, TotalJobChangeUI3, FourthJobChangeMenuUI2, FifthJobChangeMenuUI2, SixthJobChangeMenuUI1, SeventhJobChangeMenuUI1,
    ];

    public JobElement? FindByIndex(int i) => i >= 0 && i < elements.Length ? elements[i] : null;
    public List<JobElement> FindElementsByFormer(int formerId) => FindAll(job => job.formerJobId == formerId);

    /// <summary>Whether other jobs build on this one. Always false for the novice.</summary>
    public bool CheckJobTree(int id) => id != NoviceId && FindElementsByFormer(id).Count > 0;

    public List<JobElement> GetFirstJobElements(bool include_novice) =>
        FindAll(job => job.id != UnusedId && (job.jobRank == 1 || include_novice && job.id == NoviceId));

    public List<JobElement> Get2thJobElements(int id) => GetTargetRankJobElements(2, id);
    public List<JobElement> Get3thJobElements(int id) => GetTargetRankJobElements(3, id);
    public List<JobElement> Get4thJobElements(int id) => GetTargetRankJobElements(4, id);
    public List<JobElement> Get5thJobElements(int id) => GetTargetRankJobElements(5, id);
    public List<JobElement> Get6thJobElements(int id) => GetTargetRankJobElements(6, id);

    /// <summary>
    /// Level at which the next job of this job's line is unlocked; 0 for novices, because the first jobs require no level.
    /// </summary>
    public int NextJobLevel(JobElement job) => job.jobRank == 0 ? 0
        : FindAll(next => next.jobRank > job.jobRank && next.jobGroupNo == job.jobGroupNo)
            .Select(next => tables.secondFeatureSettingData.Find(next.id)?.unlockLevel ?? 0).DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>Jobs of the last rank, which are available to every job line.</summary>
    public List<JobElement> Get7thJobElements() => FindAll(job => job.jobRank == 7);

    /// <summary>Jobs of a certain rank that belong to the same job line as this job.</summary>
    public List<JobElement> GetTargetRankJobElements(int rank, int id) =>
        FindByJobID(id) is { } line ? FindAll(job => job.jobRank == rank && job.jobGroupNo == line.jobGroupNo) : [];

    public string GetJobRankName(int rank) => rank >= 1 && rank <= rankNames.Length ? StringTable.GetStringTable(rankNames[rank - 1]) : "";
}
