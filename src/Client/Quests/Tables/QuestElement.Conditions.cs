public sealed partial class QuestElement
{
    bool? _enableTrackProgress;

    public bool isTargetDefeat => targetType is TargetType.Defeat or TargetType.DefeatCollect;
    public bool isTargetCollect => targetType is TargetType.Collect or TargetType.DefeatCollect;
    public bool isTargetSpDefeat => targetType == TargetType.SpecialDefeat;
    public bool isTargetAchieve => targetType == TargetType.Achieve;

    /// <summary>Whether the quest can be reported from anywhere, because the player hands in no items.</summary>
    public bool isAutoReportType => targetType is TargetType.Defeat or TargetType.Achieve;
    public bool isAccountType => type == Type.Account;
    public bool isWorldType => type is Type.Event or Type.World or Type.WorldBoss;

    /// <summary>Whether the main screen can show the quest's progress.</summary>
    public bool enableTrackProgress => _enableTrackProgress ??= !autoDisable && targetType != TargetType.None;

    public bool needFeatureCheck => featureNos.Exists(no => no > 0);
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangs);

    public bool isDuringPeriod(DateTime now) => IsWithin(now, startDate, endDate);
    public bool isDuringPeriodInNoAccept(DateTime now) => IsWithin(now, showNoAcceptStartDate, showNoAcceptEndDate);
    public bool isDuringWeek(DateTime now) => EventDay.IsOn(week, EventDay.Of(now).DayOfWeek);

    /// <summary>
    /// Whether characters with this job can accept the quest. Jobs that are a later stage of an allowed job are also allowed.
    /// </summary>
    public bool CheckFeatureFamily(int jobNo) => !needFeatureCheck || CommonUtilBase.CheckFeature(tables.jobData.FindByJobID(jobNo), featureNos, true);

    public bool CheckAcceptLevel(int level) =>
        showLvRange.InRange(level, true, true) && (type != Type.Raid || raidJoinLvRange.InRange(level, true, true));

    // Comparisons with null are always false, so missing limits have no effect.
    static bool IsWithin(DateTime now, DateTime? start, DateTime? end) => !(start > now || end < now);
}
