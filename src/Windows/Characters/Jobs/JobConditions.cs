using static StringTable;
using static StringTable.TableData;

/// <summary>Texts for the conditions of later jobs, with whether a character meets them.</summary>
static class JobConditions
{
    public static string Level(int level) => GetStringTable(ThirdJobChangeUnlockMenuUI3, level);

    /// <summary>Jobs that must be mastered before a job of the given rank.</summary>
    public static IEnumerable<(string text, bool isMet)> Mastered(SecondFeatureSettingElement setting, int rank, IEnumerable<JobStrageRespons.JobStrageInfo> stored) =>
        from job in setting.needMasterJobIDList.Select(GlobalResources.instance.jobData.FindByJobID).OfType<JobElement>()
        select (GetStringTable(rank switch
        {
            4 => FourthJobUnlockUI2,
            5 => FifthJobChangeMenuUI4,
            6 => SixthJobChangeMenuUI3,
            _ => ThirdJobChangeUnlockMenuUI4,
        }, job.name), stored.Any(had => had.job_no == job.id && had.is_skill_complete));

    /// <summary>
    /// Reason why a character cannot take a job yet; null if it can. Jobs of the last two ranks can only be taken after a job of the rank
    /// before.
    /// </summary>
    public static string? RankRefusal(JobElement current, JobElement target) => JobChangeUtil.FollowsOn(current, target) ? null
        : target.jobRank == 6 ? $"{GetStringTable(SixthJobChangeMenuUI4)}\n\n{GetStringTable(FifthJobChangeMenuUI8)}"
        : $"{GetStringTable(SeventhJobChangeMenuUI4)}\n\n{GetStringTable(SeventhJobChangeMenuUI7)}";
}
