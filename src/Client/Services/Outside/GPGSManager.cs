/// <summary>
/// Passes achievements on to the games service of the device's system. It does nothing on desktops, which have no such service.
/// </summary>
public sealed class GPGSManager : Component
{
    public bool isAuthenticated => false;

    public void Initialize()
    {
    }

    public void Authenticate() => Log.Info("services", "There is no games service on a desktop.");

    public void UnlockAchievement(string achievementId, Action<bool>? dest) => dest?.Invoke(false);

    public bool ReportStats(StatsValue stats) => false;

    public void ResumeAchievement(IEnumerable<string> clearedAchievementIds, Action<bool>? dest) => dest?.Invoke(false);

    public void ResumeStats(IEnumerable<StatsValue> statsValues, Action<bool>? dest) => dest?.Invoke(false);

    public record struct StatsValue(string eventId, string propertyName, long value)
    {
        public readonly bool isValid => !string.IsNullOrEmpty(eventId) && !string.IsNullOrEmpty(propertyName);
    }
}
