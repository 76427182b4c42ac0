using System.Globalization;

public static partial class PvCreateUtility
{
    /// <summary>The hours of the day in which a rule is offered that has some.</summary>
    public sealed class LimitedGvgPeriod
    {
        public int ruleId;
        public DateTime startTime, endTime;

        public bool isInPeriod => CheckInPeriod(SceneManager.serverTimeManager.SeverTime);

        /// <summary>Those of today, as the constants have them.</summary>
        public static LimitedGvgPeriod Create()
        {
            if (Tables.constData.Find("LimitedRankingMatchTimePeriod") is not { } row)
                return new();
            var today = SceneManager.serverTimeManager.SeverTime.Date;
            return new() { ruleId = row.GetValue<int>(), startTime = today + TimeOf(row.value[1]), endTime = today + TimeOf(row.value[2]) };
        }

        public bool CheckInPeriod(DateTime now) => now >= startTime && now < endTime;

        public bool IsLimited(int id) => id == ruleId && !isInPeriod;

        static TimeSpan TimeOf(string? text) => TimeSpan.Parse(text ?? "", CultureInfo.InvariantCulture);
    }
}
