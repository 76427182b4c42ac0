namespace GELM.Achievement;

// Passes achievements on to the games service of the device's system, if the tables ask for it.
public partial class AchieveData
{
    static bool HasGamesService => GlobalResources.instance.constData.enableGoogleAchieve;

    /// <summary>Passes on everything that is completed or in progress, because the service may have missed some of it.</summary>
    public void ResumeGooglePlayService()
    {
        if (!HasGamesService || achieveInfoList is not { } achievements)
            return;
        Services.gpgsManager.ResumeAchievement(
            [.. achievements.Where(info => info is { clearInfo: not null, element.googleAchieveId.Length: > 0 }).Select(info => info.element.googleAchieveId)], null);
        Services.gpgsManager.ResumeStats([.. achievements.Select(CreateStatsValue).Where(stats => stats is { isValid: true, value: > 0 })], null);
    }

    static void TellGamesService(AchievementInfo info)
    {
        if (!HasGamesService)
            return;
        if (info.element.googleAchieveId.Length > 0)
            Services.gpgsManager.UnlockAchievement(info.element.googleAchieveId, null);
        if (CreateStatsValue(info) is { isValid: true } stats)
            Services.gpgsManager.ReportStats(stats);
    }

    static GPGSManager.StatsValue CreateStatsValue(AchievementInfo info) => new(info.element.googleStatEventId, info.element.googleStatEventProperty,
        info.isClear ? info.element.denominatorValue : Math.Min(info.progressValueA, info.element.denominatorValue));
}
